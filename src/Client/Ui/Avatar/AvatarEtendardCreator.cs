namespace Vardholm.Client;

/// <summary>The catalogue of the parts that avatars and banners are made of.</summary>
public sealed class AvatarEtendardCreator : Component
{
    static readonly Dictionary<string, AvatarCustoScriptable> dataBase = [];

    public static readonly AvatarCustoScriptable[] neutralAvatar = [];
    public static readonly AvatarCustoScriptable[] neutralEtendard = [];

    public void Init() { }

    /// <summary>The parts of these ids, in their order; unknown ids are left out.</summary>
    public static List<AvatarCustoScriptable> GetCustoScriptable(IEnumerable<string> ids)
    {
        var parts = new List<AvatarCustoScriptable>();
        foreach (var id in ids)
            if (dataBase.TryGetValue(id, out var part))
                parts.Add(part);
        return parts;
    }

    /// <summary>The same seed gives the same avatar on every machine.</summary>
    public static AvatarCustoScriptable[] GetRandomAvatarCustoScriptable(string? seed) => [];

    public static AvatarCustoScriptable[] GetRandomEtendardCustoScriptable(string? seed) => [];
}
