using SkiaSharp;

namespace Vardholm.Client;

/// <summary>A part of an avatar or a banner as a bundle describes it.</summary>
public sealed class DeliveredPart
{
    static readonly SKSamplingOptions smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    /// <summary>Of the three that stand for nobody; other parts need none.</summary>
    public string name = "";
    public string _id = "";
    public string custoNameKey = "";

    /// <summary>As in <see cref="RaceMask"/>, several with commas between.</summary>
    public string race = nameof(RaceMask.All);
    public int type;
    public int targetLayerImage0;
    public int targetLayerImage1;

    /// <summary>Titles of pictures.</summary>
    public string image0 = "";
    public string image1 = "";

    /// <summary>Such as "#47628f".</summary>
    public string color = "";
    public bool isEtendard;

    public AvatarCustoScriptable Make(AssetBundle bundle)
    {
        Enum.TryParse<RaceMask>(race, out var races);
        var sheet = bundle.Sheet(isEtendard ? "Etendart" : SheetOf(races));
        if (isEtendard && Find(image0) is { } motif)
            Icons.Deliver(image0, motif);
        return new()
        {
            _id = _id,
            custoNameKey = custoNameKey,
            race = races,
            type = (CustoType)type,
            targetLayerImage0 = targetLayerImage0,
            targetLayerImage1 = targetLayerImage1,
            image0 = isEtendard ? null : Painter(Find(image0)),
            image1 = isEtendard ? null : Painter(Find(image1)),
            color = SKColor.TryParse(color, out var colour) ? colour : default,
            motif = isEtendard ? image0 : "",
            isEtendard = isEtendard,
        };

        SKImage? Find(string title) => sheet?.GetValueOrDefault(title);
    }

    /// <summary>What suits several races lies on the common one.</summary>
    static string SheetOf(RaceMask race) =>
        race switch
        {
            RaceMask.Human => "HumanMaleAvatar",
            RaceMask.FemaleHuman => "HumanFemaleAvatar",
            RaceMask.Lion => "LionMaleAvatar",
            RaceMask.FemaleLion => "LionFemaleAvatar",
            RaceMask.Panther => "PantherMaleAvatar",
            RaceMask.FemalePanther => "PantherFemaleAvatar",
            RaceMask.Tiger => "TigerMaleAvatar",
            RaceMask.FemaleTiger => "TigerFemaleAvatar",
            _ => "CommonAvatar",
        };

    static PartPainter? Painter(SKImage? picture) =>
        picture == null ? null : (c, _) => c.DrawImage(picture, SKRect.Create(Portrait.Units, Portrait.Units), smooth);
}
