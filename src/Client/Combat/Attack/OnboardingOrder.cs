/*
 * Supplies scripted marches for certain tutorial steps. The attack panel asks Of with the current
 * state when an order is launched; if it gets one it calls Send, else it creates a normal
 * movement. Send passes the march together with its finished report, so the outcome is settled
 * before the army leaves.
 */
namespace Vardholm.Client;

/// <summary>An order of the onboarding: its army marches without the server, and its battle ends as the step needs it.</summary>
sealed record OnboardingOrder(string Id, long Army, double Journey)
{
    /// <summary>
    /// The length of the march itself, which the panel also shows through Travel. Journey is
    /// separate and goes only into the report: 3 for the scout, 6 for the victories.
    /// </summary>
    const int TravelSeconds = 5;

    bool IsWon { get; init; }
    bool IsMove { get; init; }
    long Lost { get; init; }
    XpDetail Mine { get; init; } = Experience(1, 1, 1);
    XpDetail Theirs { get; init; } = new();
    /// <summary>
    /// These defaults serve the scout: the enemy has 10 soldiers before and after, and neither side
    /// loses any.
    /// </summary>
    long After { get; init; } = 10;
    long TheirLoss { get; init; }

    public static TimeSpan Travel => TimeSpan.FromSeconds(TravelSeconds);

    /// <summary>None outside the four steps that need one.</summary>
    public static OnboardingOrder? Of(string state) =>
        state switch
        {
            "OnBoarding05" => new("TUTORIAL_SCOOT_ID", 1, 3),
            "OnBoarding13" => Victory("TUTORIAL_FIRST_ATTACK_IDATTACK", 199, 53, 0, Experience(20, 45, 70), new() { k = 106, l = 9 }),
            "OnBoarding25" => Victory("TUTORIAL_SECOND_ATTACK_ID", 146, 60, 87, Experience(20, 60, 20), new() { k = 120, l = 9 }),
            "OnBoarding34" => Victory("TUTORIAL_DEFENSE_ID", 86, 0, 87, Experience(20, 60, 20), new() { k = 120, l = 9 }) with { IsMove = true },
            _ => null,
        };

    static XpDetail Experience(int k, int l, int w) =>
        new()
        {
            k = k,
            l = l,
            w = w,
        };

    /// <summary>
    /// What the won steps share: a journey of 6 and an enemy loss of 10. In OnBoarding13, 199
    /// soldiers march, 53 fall and none of the enemy are left.
    /// </summary>
    static OnboardingOrder Victory(string id, long army, long lost, long after, XpDetail mine, XpDetail theirs) =>
        new(id, army, 6)
        {
            IsWon = true,
            Lost = lost,
            After = after,
            TheirLoss = 10,
            Mine = mine,
            Theirs = theirs,
        };

    public void Send(Attack attack) =>
        GameManager.instance!.tutorialController.movements.CreateTutorialMovement(attack, Army, TravelSeconds, Report(attack.From, attack.Target));

    /// <summary>What the player will read of it.</summary>
    public PvpBattleReportData Report(CityData from, CityData to)
    {
        // Army sizes and losses come from the script, not from the cities, which say only where it
        // happened.
        var report = new StagedBattle
        {
            id = Id,
            player = hub.gameData.player,
            fromCity = from,
            toCity = to,
            fromCityType = TileTypes.MainCity,
            toCityType = TileTypes.NeutralCity,
            fromDate = Utils.dateNow,
            travelTime = Journey,
            army = Army,
            lostArmy = Lost,
            hasWon = IsWon,
            fromXp = Mine,
            toArmyBefore = 10,
            toArmyAfter = After,
            toLostArmy = TheirLoss,
            toXp = Theirs,
        }
            .ToReport()
            .ToReportData();
        // The battle is staged like the others and its report relabelled afterwards, so that the
        // step with IsMove reads as an internal movement.
        if (IsMove)
            report.reportType = ReportType.INTERNAL;
        return report;
    }
}
