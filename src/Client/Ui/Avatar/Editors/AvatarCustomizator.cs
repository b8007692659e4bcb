/*
 * Adapts PartEditor to the player's avatar by giving it the categories to choose from, the look to
 * edit and the preview. OnEnable takes the race from the mouth that is worn, and a race tile
 * changes it through SetRace; Of then asks the catalogue for what suits that race. ShowPreview
 * brings the chosen look, the name of the race and the marked tile up to date. Generate borrows
 * the preview for sample pictures and gives it back at the end.
 */
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>Chooses the own portrait: race and sex first, then its parts.</summary>
public sealed class AvatarCustomizator : PartEditor
{
    /// <summary>
    /// Five males, then the five females in the same order of species: ShowPreview cuts the list in
    /// half to make two rows, so a new species needs an entry at the matching place in each half.
    /// </summary>
    static readonly RaceMask[] races =
    [
        RaceMask.Panther,
        RaceMask.Tiger,
        RaceMask.Human,
        RaceMask.Lion,
        RaceMask.Cheetah,
        RaceMask.FemalePanther,
        RaceMask.FemaleTiger,
        RaceMask.FemaleHuman,
        RaceMask.FemaleLion,
        RaceMask.FemaleCheetah,
    ];
    readonly Avatar preview = new(Array.Empty<AvatarCustoScriptable>(), 470);
    readonly Label name = new() { Style = Theme.Heading, Align = .5f };
    readonly Column faces = new() { Gap = 12 };
    protected override int Across => 4;
    protected override string SaveEvent => Events.SaveCustoAvatar;
    protected override AvatarCustoScriptable[] Edited => Me.GetAvatar();
    protected override AvatarCustoScriptable[] Rest => Me.GetEtendard();

    /// <summary>
    /// Skin and Fur share a layer and are split by mask: for a tiger, Tiger &amp; Humans leaves no
    /// race, so Skin is empty and Fur holds the pelts.
    /// </summary>
    protected override IReadOnlyList<PartCategory> Categories { get; } =
    [
        Of("BackGround", "VH_CUSTO_BACKGROUND", AvatarLayer.Background),
        Of("Armor", "VH_CUSTO_ARMOUR", AvatarLayer.Armour),
        Of("Shape", "VH_CUSTO_SHAPE", AvatarLayer.Shape),
        Of("Skin", "VH_CUSTO_SKIN", AvatarLayer.Skin, RaceMask.Humans),
        Of("Fur", "VH_CUSTO_FUR", AvatarLayer.Skin, RaceMask.Cats),
        Of("Mouth", "VH_CUSTO_MOUTH", AvatarLayer.Mouth),
        Of("Eyes", "VH_CUSTO_EYES", AvatarLayer.Eyes),
        Of("Hair", "VH_CUSTO_HAIR", AvatarLayer.Hair),
        Of("Beard", "VH_CUSTO_BEARD", AvatarLayer.Beard),
    ];

    /// <summary>
    /// A look without a mouth, such as AvatarParts.Nobody, leaves Race as it was.
    /// </summary>
    protected override void OnEnable()
    {
        // The mouth is made for one race, so it tells which one.
        Race = Edited.FirstOrDefault(part => part.targetLayerImage0 == AvatarLayer.Mouth)?.race ?? Race;
        if (Player == null) // one who is only handed in has no game, and so no frames
            preview.Prestige = Me.prestige;
        base.OnEnable();
    }

    protected override IEnumerable<Widget> Preview() => [preview, name, faces];

    protected override void ShowPreview()
    {
        preview.Who = Chosen;
        name.Key = $"VH_RACE_{Race}".ToUpperInvariant();
        // Built on the first call and kept; later calls only move the mark.
        if (faces.Children.Count == 0)
            foreach (var sex in races.Chunk(races.Length / 2))
                faces.Add(new Row { Gap = 12, Children = [.. sex.Select(Face)] });
        foreach (var face in faces.Children.SelectMany(row => row.Children).Cast<PartTile>())
            face.Chosen = face.Name == $"{Race}";
    }

    protected override PartTile Tile(string name, AvatarCustoScriptable[] look, Action choose) => PartTile.Of(name, look, 160, choose);

    /// <summary>Each race by the first parts of its lists.</summary>
    PartTile Face(RaceMask other)
    {
        // A category with nothing for the race gives null, which OfType drops, as Skin does for a
        // tiger.
        AvatarCustoScriptable[] typical = [.. Categories.Select(category => category.For(other).FirstOrDefault()).OfType<AvatarCustoScriptable>()];
        return PartTile.Of($"{other}", typical, 85, () => SetRace(other));
    }

    /// <summary>For designers: random faces as large pictures in the data folder. The own one stays as it is.</summary>
    public void Generate() =>
        Run(async () =>
        {
            // Size is 2350, five times the 470 of the preview.
            const int Samples = 40,
                Size = 5 * 470;
            RaceMask[] painted = [.. races.Where(race => (race & RaceMask.Cheetahs) == 0)];
            for (int i = 0; i < Samples; i++)
            {
                var race = painted[Random.Shared.Next(painted.Length)];
                preview.Who = Any(race);
                // Lets a frame pass for each sample; without it all forty would be painted in one
                // go.
                await NextFrame();
                using var picture = Portrait.Of(preview.Who, Size);
                using var png = picture.Encode(SKEncodedImageFormat.Png, 100);
                hub.files.Write($"avatar{i}.png", png.Span);
                Log.Info("screencaptured");
            }
            // Puts the player's own choice back into the preview.
            ShowPreview();
        });

    /// <summary>
    /// Empty categories go first, since picking from an empty list would throw. Random.Shared is
    /// not seeded here, so the faces differ from run to run, unlike those of
    /// GetRandomAvatarCustoScriptable.
    /// </summary>
    AvatarCustoScriptable[] Any(RaceMask race) =>
        [
            .. Categories
                .Select(category => category.For(race))
                .Where(parts => parts.Length > 0)
                .Select(parts => parts[Random.Shared.Next(parts.Length)]),
        ];

    /// <summary>
    /// Race is set first, so that Offer and Show already work with the new one.
    /// </summary>
    void SetRace(RaceMask other)
    {
        Race = other;
        Offer();
        Show();
    }

    static PartCategory Of(string name, string key, int layer, RaceMask races = RaceMask.All) =>
        new(name, key, race => AvatarEtendardCreator.GetCustoList(layer, race & races));
}
