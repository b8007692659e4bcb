namespace Vardholm.Client;

/// <summary>The catalogue of the parts that avatars and banners are made of.</summary>
public sealed class AvatarEtendardCreator : Component
{
    const string NoSeed = "null";
    static readonly OrderedDictionary<string, AvatarCustoScriptable> dataBase = new(
        AvatarParts.All.Concat(BannerParts.All).Select(part => KeyValuePair.Create(part._id, part))
    );

    /// <summary>Nobody: in no category, so that no player can look like it.</summary>
    public static readonly AvatarCustoScriptable[] neutralAvatar = [AvatarParts.Nobody];
    public static readonly AvatarCustoScriptable[] neutralEtendard =
    [
        BannerParts.Colour(BannerParts.Ground, "neutral", 0x8d8172),
        BannerParts.Colour(BannerParts.Pattern, "neutral", 0xa89c8c),
        BannerParts.Picture(BannerParts.Pattern, "pattern", "border"),
    ];

    public void Init() { }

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
    public static AvatarCustoScriptable[] GetCustoList(int layer, RaceMask race) =>
        [.. dataBase.Values.Where(part => !part.isEtendard && part.targetLayerImage0 == layer && (part.race & race) != 0)];

    public static AvatarCustoScriptable[] GetEtendardCustoList(int layer, CustoType type) =>
        [.. dataBase.Values.Where(part => part.isEtendard && part.targetLayerImage0 == layer && part.type == type)];

    /// <summary>The same seed gives the same panther or tiger on every machine.</summary>
    public static AvatarCustoScriptable[] GetRandomAvatarCustoScriptable(string? seed)
    {
        var dice = new Dice(Hash(seed));
        var race = dice.Real() < .5f ? RaceMask.Panther : RaceMask.Tiger;
        return
        [
            .. Enumerable
                .Range(0, 7)
                .Select(category => GetCustoList(category * 2, race))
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
            var choice = GetEtendardCustoList(layer, type);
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
