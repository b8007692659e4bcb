namespace Vardholm.Client;

/// <summary>All that has changed since the client last looked, in one answer.</summary>
public sealed class FirstData
{
    /// <summary>The server's time, in milliseconds since 1970.</summary>
    public long date;
    public double gold;

    /// <summary>The own movements, and those towards the own cities.</summary>
    public MultiMovementData[] from = [];
    public MultiMovementData[] to = [];

    /// <summary>New reports: each is a <see cref="PvpBattleReport"/> or a <see cref="PveBattleReport"/>. None when there is nothing new.</summary>
    public BattleReport[]? reports;
    public Tile[] cities = [];
    public Temple[] temples = [];
    public InfoLoading info = new();
    public List<PlayerSeason>? seasons;
    public MessagerieInterneMsg[] messages = [];

    /// <summary>End of the season pass; none leaves it as it is.</summary>
    public string? sbD;
    public Player.Advisors? adv;
}
