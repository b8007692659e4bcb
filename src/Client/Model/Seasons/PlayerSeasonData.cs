namespace Vardholm.Client;

/// <summary>The own player's past seasons.</summary>
public sealed class PlayerSeasonData(List<PlayerSeason>? seasons = null)
{
    public readonly List<PlayerSeason> seasons = seasons ?? [];

    public PlayerSeason? Get(int seasonNumber) => seasons.Find(season => season.id == seasonNumber);

    /// <summary>The newest; none before the first season has ended.</summary>
    public PlayerSeason? GetLast() => seasons.MaxBy(season => season.id);

    /// <summary>The best of each value, the running season's league included.</summary>
    public PlayerSeason GetBests() =>
        new()
        {
            pr = seasons.Sum(season => season.pr),
            lB = seasons.Select(season => season.lB).Append(0).Max(),
            b = seasons.Select(season => season.b).Append(-1).Max(),
            sId = seasons.Select(season => season.sId).Append(GetCurrent().sId).Append(0).Max(),
        };

    /// <summary>The running season, as far as it can be told.</summary>
    public PlayerSeason GetCurrent() =>
        new()
        {
            pr = seasons.Sum(season => season.pr),
            lB = (long)(GameManager.Data?.player.valorPoint ?? 0),
            sId = GameManager.instance?.seasonController.myLeagueId ?? 0,
            b = -1,
        };

    public override string ToString() =>
        string.Concat(seasons.Select(s => $"num : {s.id}, rank {s.r}, percent {s.p}, badge {s.b}, level {s.l}, lB {s.lB}, prestige {s.pr} \n"));
}
