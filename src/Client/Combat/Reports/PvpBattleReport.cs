/*
 * Holds a city battle as the server's JSON gives it and turns it into PvpBattleReportData.
 * ToReportData fills the common part and the target city, then chooses by t: FillBattle adds the
 * defender's side, while the other codes go through FillSpecial, which resets the outcome to
 * armies as they were sent. ToFakeNeutralAttackReportData starts from that result and overrides
 * the sides, the kind and the garrison.
 */
namespace Vardholm.Client;

/// <summary>A battle for a city, as the server reports it.</summary>
public sealed partial class PvpBattleReport : BattleReport
{
    public XpDetail fX = new();
    public FromGold fG = new();
    public float m;

    /// <summary>The defender's losses, and its army before and after the battle.</summary>
    public double tLa;
    public double tAb;
    public double tAa;

    /// <summary>JSON texts: the defender, none for a neutral city, and the city itself.</summary>
    public string? tPo;
    public string? tCo;
    public XpDetail tX = new();
    public ToGold tG = new();
    public int[] tIt = [];
    public long tWa;

    public override PvpBattleReportData ToReportData()
    {
        var data = new PvpBattleReportData { endDateString = tD ?? "" };
        Fill(data);
        // When the city is missing or cannot be read, toCityData stays null and toLoc keeps its
        // default.
        if (Part<ReportTile>(tCo)?.ToData() is { } target)
            (data.toCityData, data.toLoc) = (target.city, target.loc);
        switch (t)
        {
            case Fought:
                FillBattle(data);
                break;
            case Resurrection:
                FillSpecial(data, ReportType.RESURECT);
                FillResurrection(data);
                break;
            case InternalArrival:
                FillSpecial(data, ReportType.INTERNAL);
                data.toArmyAfter = (long)tAa;
                break;
            default:
                FillSpecial(data, ReportType.ERROR);
                data.toArmyAfter = data.fromArmyBefore;
                // The army is back home, so the place becomes the main city, to which ReportIntake
                // adds the returning soldiers. Without game data the reported target stays.
                data.toLoc = GameManager.Data?.player.mainCityLoc ?? data.toLoc;
                break;
        }
        return data;
    }

    /// <summary>The attack on the player that the onboarding stages: nobody attacks, and the city survives with a fixed garrison.</summary>
    public PvpBattleReportData ToFakeNeutralAttackReportData()
    {
        const long Garrison = 19;
        var data = ToReportData();
        data.reportType = ReportType.FAKE_NEUTRAL_ATTACK;
        data.isAttack = false;
        data.isNeutral = true;
        data.fromPlayerData = ReportPlayerData.neutral;
        // Read again from tPo, because FillBattle puts the neutral player here when there is no
        // attacker, even if the defender is known.
        data.toPlayerData = Part<ReportPlayer>(tPo)?.ToData() ?? new();
        data.toArmyAfter = Garrison;
        if (data.toCityData != null)
            data.toCityData.level = 1;
        return data;
    }

    void FillBattle(PvpBattleReportData data)
    {
        var defender = Part<ReportPlayer>(tPo)?.ToData();
        // This and isNeutral look for a missing attacker, so they must be set before
        // fromPlayerData is replaced by the neutral player below. A missing attacker counts as an
        // attack by the player, which the staged report then overrides.
        data.isAttack = data.fromPlayerData is not { } attacker || attacker.IsMe;
        data.isNeutral = data.fromPlayerData == null || defender == null;
        data.toPlayerData = data.isNeutral ? ReportPlayerData.neutral : defender;
        data.fromPlayerData ??= ReportPlayerData.neutral;
        data.armyMultiplicator = m;
        data.fromXPDetail = fX;
        data.fromXP = fX.Total;
        data.fromGold = fG;
        data.toXPDetail = tX;
        data.toXP = tX.Total;
        data.toGold = tG;
        data.toInventory = tIt;
        data.toWoundedArmy = tWa;
        data.toArmyBefore = (long)tAb;
        // Subtracted first and cut afterwards: 100.2 less 40.9 gives 59, whereas cutting both
        // first would give 60.
        data.toArmyAfter = (long)(tAb - tLa);
        data.armyAfterBattle = (long)tAa;
        data.detailTo = Bonuses(d.to);
    }

    static void FillResurrection(PvpBattleReportData data)
    {
        data.toArmyAfter = data.fromArmyBefore;
        // Without game data the attacker and cities stay as the server reported them.
        if (GameManager.Data is not { } store)
            return;
        data.fromPlayerData = ReportPlayerData.myPlayer;
        data.fromPlayerData.power = store.player.valorPoint;
        data.toLoc = store.player.mainCityLoc;
        var city = store.GetCity(data.toLoc);
        // Both sides share one object, so a change to one city shows in the other. A city that is
        // not found gets level 1 and no name.
        data.fromCityData = data.toCityData = new() { level = city?.level ?? 1, name = city?.name ?? "" };
    }
}
