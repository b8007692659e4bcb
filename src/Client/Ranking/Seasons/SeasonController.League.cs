namespace Vardholm.Client;

/// <summary>The player's league: how it looks, and what it allows.</summary>
public sealed partial class SeasonController
{
    public enum ImageType
    {
        FRAME,
        SHIELD,
        CUP,
    }

    readonly PrestigeScriptable prestigeSO = PrestigeScriptable.Load();

    /// <summary>By league index, from the first league.</summary>
    public LeagueScriptable[] leagueSOs { get; } = LeagueScriptable.Load();

    /// <summary>The league of the server on which the player plays.</summary>
    public int myLeagueId => hub.NetworkSettings.InfoServer?.league_index ?? 0;
    public bool IsBronze => myLeagueId == 0;
    public LeagueScriptable myLeagueSO => GetLeagueSO(myLeagueId);

    public bool gemsShopActive => Mine?.gemsShop ?? false;
    public bool templeActive => Mine?.temple ?? false;
    public bool templarActive => Mine?.templar ?? false;
    public bool spawnMapActive => Mine?.spawnMap ?? false;
    public bool maraudersActive => Mine?.marauders ?? false;

    /// <summary>Factor on the price of healing.</summary>
    public float woundedArmyMultiplicator => Mine?.woundedArmyPriceMultiplicator ?? 1;

    /// <summary>The best bands must do without their wounded.</summary>
    public bool CanHealWounded => GetLeagueSetting(myLeagueId)?.rank?.ElementAtOrDefault(myRank)?.woundedAllowed ?? true;

    LeagueSetting? Mine => GameSettings.leagueSettings.ElementAtOrDefault(myLeagueId);

    public LeagueSetting? GetLeagueSetting(int league) => Array.Find(GameSettings.leagueSettings, setting => setting.index == league);

    public bool DoesLeagueExist(int league) => GetLeagueSetting(league) != null;

    // Leagues and bands beyond the ends look like the nearest one.

    public LeagueScriptable GetLeagueSO(int league) => leagueSOs[Math.Clamp(league, 0, leagueSOs.Length - 1)];

    public string GetLeagueIcon(int league) => GetLeagueSO(league).leagueIconSprite;

    /// <summary>None for a kind that does not exist.</summary>
    public string? GetSpriteFromLeague(ImageType type, int league) => Enum.IsDefined(type) ? GetLeagueIcon(league) : null;

    public string? GetSpriteFromLeague(ImageType type) => GetSpriteFromLeague(type, myLeagueId);

    public RankBadge GetLeagueBadgeFromRank(int league, int band) => GetLeagueSO(league).Badge(band);

    public RankBadge GetBadge(int band) => myLeagueSO.Badge(band);

    public RankBadge GetMyBadge() => GetBadge(myRank);

    public int GetFrameFromPrestige(int prestige) => prestigeSO.GetFrameByPrestige(prestige);

    public int[] GetPrestigeLvls() => [.. prestigeSO.prestigeFrameDatas.Select(step => step.prestigeLvl)];
}
