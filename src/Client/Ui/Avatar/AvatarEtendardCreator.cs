namespace Vardholm.Client;

/// <summary>The catalogue of the parts that avatars and banners are made of: those of the game, and behind them what a bundle delivers.</summary>
public sealed class AvatarEtendardCreator : Component
{
    const string NoSeed = "null",
        etendartNeutralName = "NeutralEtendard",
        colorNeutralName = "NeutralColor",
        avatarNeutralName = "Neutral";
    static readonly AvatarCustoScriptable[] own = [.. AvatarParts.All, .. BannerParts.All];
    static readonly AvatarCustoScriptable[] ownNeutralBanner =
    [
        BannerParts.Colour(BannerParts.Ground, "neutral", 0x8d8172),
        BannerParts.Colour(BannerParts.Pattern, "neutral", 0xa89c8c),
        BannerParts.Picture(BannerParts.Pattern, "pattern", "border"),
    ];
    static OrderedDictionary<string, AvatarCustoScriptable> dataBase = Catalogue([]);

    readonly List<AvatarCustoScriptable> custoList = [];

    /// <summary>Nobody: in no category, so that no player can look like it.</summary>
    public static AvatarCustoScriptable[] neutralAvatar { get; private set; } = [AvatarParts.Nobody];
    public static AvatarCustoScriptable[] neutralEtendard { get; private set; } = ownNeutralBanner;

    /// <summary>What an earlier game had delivered is gone.</summary>
    public void Init() => (dataBase, neutralAvatar, neutralEtendard) = (Catalogue([]), [AvatarParts.Nobody], ownNeutralBanner);

    /// <summary>Only once: players may wear the parts by now.</summary>
    public void LoadFromAssetBundle(AssetBundle bundle)
    {
        if (custoList.Count > 0)
            return;
        foreach (var delivered in bundle.Files.Where(file => file.IsText).SelectMany(file => Json.Read<DeliveredPart[]>(file.Data)))
        {
            var part = delivered.Make(bundle);
            switch (delivered.name)
            {
                case etendartNeutralName:
                    neutralEtendard = [part, .. neutralEtendard[1..]];
                    break;
                case colorNeutralName:
                    neutralEtendard = [neutralEtendard[0], part, .. neutralEtendard[2..]];
                    break;
                case avatarNeutralName:
                    neutralAvatar = [part];
                    break;
                default:
                    custoList.Add(part);
                    break;
            }
        }
        dataBase = Catalogue(custoList);
        if (hub.playerLoad is { } player)
            player.SetParts(player.a); // it was read before its parts were known
        UIEventManager.TriggerEvent(Events.RefreshMyAvatar);
    }

    static OrderedDictionary<string, AvatarCustoScriptable> Catalogue(IEnumerable<AvatarCustoScriptable> delivered) =>
        new(own.Concat(delivered).DistinctBy(part => part._id).Select(part => KeyValuePair.Create(part._id, part)));

    public static AvatarCustoScriptable? GetFromID(string id) =>
        neutralAvatar.Concat(neutralEtendard).FirstOrDefault(part => part._id == id) ?? dataBase.GetValueOrDefault(id);

    /// <summary>The parts of these ids, in their order; unknown ids are left out.</summary>
    public static List<AvatarCustoScriptable> GetCustoScriptable(IEnumerable<string> ids)
    {
        var parts = new List<AvatarCustoScriptable>();
        foreach (var id in ids)
            if (dataBase.TryGetValue(id, out var part))
                parts.Add(part);
        return parts;
    }

    /// <summary>The choice of a category for a race, in the order of the catalogue.</summary>
    public static AvatarCustoScriptable[] GetCustoList(int layer, RaceMask race) => Suiting(dataBase.Values, layer, race);

    public static AvatarCustoScriptable[] GetEtendardCustoList(int layer, CustoType type) => OfBanner(dataBase.Values, layer, type);

    static AvatarCustoScriptable[] Suiting(IEnumerable<AvatarCustoScriptable> parts, int layer, RaceMask race) =>
        [.. parts.Where(part => !part.isEtendard && part.targetLayerImage0 == layer && (part.race & race) != 0)];

    static AvatarCustoScriptable[] OfBanner(IEnumerable<AvatarCustoScriptable> parts, int layer, CustoType type) =>
        [.. parts.Where(part => part.isEtendard && part.targetLayerImage0 == layer && part.type == type)];

    /// <summary>The same seed gives the same panther or tiger on every machine, whatever it has been delivered.</summary>
    public static AvatarCustoScriptable[] GetRandomAvatarCustoScriptable(string? seed)
    {
        var dice = new Dice(Hash(seed));
        var race = dice.Real() < .5f ? RaceMask.Panther : RaceMask.Tiger;
        return
        [
            .. Enumerable
                .Range(0, 7)
                .Select(category => Suiting(own, category * 2, race))
                .Where(choice => choice.Length > 0)
                .Select(choice => choice[dice.Next(choice.Length)]),
        ];
    }

    public static AvatarCustoScriptable[] GetRandomEtendardCustoScriptable(string? seed)
    {
        var dice = new Dice(Hash(seed));
        return [Any(BannerParts.Ground, CustoType.COLOR), .. Both(BannerParts.Pattern), .. Both(BannerParts.Icon)];

        AvatarCustoScriptable[] Both(int layer) => [Any(layer, CustoType.COLOR), Any(layer, CustoType.IMAGE)];
        AvatarCustoScriptable Any(int layer, CustoType type)
        {
            var choice = OfBanner(own, layer, type);
            return choice[dice.Next(choice.Length)];
        }
    }

    /// <summary>Two halves of the text, every second letter each.</summary>
    static uint Hash(string? seed)
    {
        uint even = 5381,
            odd = 5381;
        var text = seed ?? NoSeed;
        for (int i = 0; i < text.Length && text[i] != 0; i++)
        {
            if (i % 2 == 0)
                even = even * 33 ^ text[i];
            else
                odd = odd * 33 ^ text[i];
        }
        return unchecked(even + odd * 1566083941);
    }
}
