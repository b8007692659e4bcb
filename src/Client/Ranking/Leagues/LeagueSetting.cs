namespace Vardholm.Client;

/// <summary>The rules of one league.</summary>
public sealed partial class LeagueSetting
{
    public int index;
    public float woundedArmyPriceMultiplicator = 1;
    public float fearlessBonus = .25f;
    public float braveBonus = .25f;
    public float braveMax = .75f;
    public float fearlessMax = .75f;
    public bool gemsShop;
    public bool temple;
    public bool templar;
    public bool spawnMap;
    public bool marauders;
    public bool skillPointRule;

    /// <summary>The bands, from everybody to the best.</summary>
    public LeagueRank[]? rank;

    /// <summary>They hold until the server's table arrives, which may know other leagues and rewards.</summary>
    public static LeagueSetting[] Defaults => Json.Read<LeagueSetting[]>(Assets.Bytes("LeagueRules"));
}
