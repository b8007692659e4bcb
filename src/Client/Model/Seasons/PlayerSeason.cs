namespace Vardholm.Client;

/// <summary>One season of the own player.</summary>
public sealed class PlayerSeason
{
    /// <summary>Rank as a share of all players, in percent.</summary>
    public float p;
    public int r;

    /// <summary>Band of the league that was reached.</summary>
    public int b;
    public int l;
    public long lB;
    public int pr;

    /// <summary>Number of the season.</summary>
    public int id;
    public int li;
    public int sId;
    public string? end;
    public string? start;
    public string? loc;

    public override string ToString() =>
        $"PayerSeasonInfo[NumSeason(id):{id}, leagueIndex(li):{li}, leagueId(sId):{sId}, rang(r):+{r}, badge(b):{b}, ServLoc(loc):{loc}, playerLevel(l):{l}, percent(p):{p}]";
}
