using SkiaSharp;

namespace Vardholm.Client;

/// <summary>How a league looks: its name, its emblem and its colour.</summary>
public sealed class LeagueScriptable
{
    public string id = "";

    /// <summary>Key of the league's name.</summary>
    public string nameTradKey = "";

    /// <summary>Key of a sentence about the league.</summary>
    public string textKey = "";

    /// <summary>The emblem. Frame, shield and cup carry it too.</summary>
    public string leagueIconSprite = "";

    /// <summary>Six hexadecimal digits.</summary>
    public string leagueColor = "";

    /// <summary>The badge of each band, from the lowest.</summary>
    public int[] rankBadgeSprite = [];

    public SKColor Colour => SKColor.Parse(leagueColor);

    public static LeagueScriptable[] Load() => Json.Read<LeagueScriptable[]>(Assets.Bytes("Leagues"));

    /// <summary>A band beyond the ends shows the nearest one.</summary>
    public RankBadge Badge(int band) => new(rankBadgeSprite[Math.Clamp(band, 0, rankBadgeSprite.Length - 1)], Ramp.Of(Colour));
}
