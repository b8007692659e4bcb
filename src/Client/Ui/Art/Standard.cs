using SkiaSharp;

namespace Vardholm.Client;

/// <summary>What a banner shows: the ground, a pattern on it and an icon, which may be dyed. The rim tells friend from foe.</summary>
public sealed record Standard(
    SKColor Main,
    SKColor Second,
    string Pattern = "halves",
    int Shape = 0,
    string Icon = "",
    SKColor? Dye = null,
    SKColor? Rim = null
)
{
    /// <summary>A banner without a picture of its own shows none.</summary>
    public static Standard Of(IEnumerable<AvatarCustoScriptable> parts, SKColor? rim = null)
    {
        var banner = new Standard(Theme.Neutral, Theme.Neutral, "", Rim: rim);
        foreach (var part in parts)
            banner = (part.type, part.targetLayerImage0) switch
            {
                (CustoType.COLOR, BannerParts.Ground) => banner with { Main = part.color },
                (CustoType.COLOR, BannerParts.Pattern) => banner with { Second = part.color },
                (CustoType.COLOR, BannerParts.Icon) => banner with { Dye = part.color },
                (CustoType.IMAGE, BannerParts.Pattern) => banner with { Pattern = part.motif },
                (CustoType.IMAGE, BannerParts.Icon) => banner with { Icon = part.motif },
                _ => banner,
            };
        return banner;
    }
}
