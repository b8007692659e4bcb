/*
 * Sets up sample games in which the attack, camp and report screens have something to show.
 * Screens maps a screen's name to a factory, and most factories hand SampleGame an action that
 * changes the game data and then opens the panel by event, trigger or click. Attacks on cities go
 * through Prepare, camp attacks through Raid, and single reports through Detail, which calls Fight
 * if there are no reports yet. The actions write to the shared player and settings and restore
 * nothing, so data must be in place before a panel opens.
 */
namespace Vardholm.Client;

/// <summary>Battles to come and battles fought, for the screens that show them.</summary>
static class SampleBattles
{
    /// <summary>
    /// Each call of a factory builds a new SampleGame; the Filling is ignored. The first argument
    /// is empty where an action opens the screen, while SelectTargetPanel gives a trigger and no
    /// action.
    /// </summary>
    public static readonly Dictionary<string, Func<Filling, Widget>> Screens = new()
    {
        ["ConfirmAttackPanel"] = _ => new SampleGame("", Attack),
        ["ConfirmAttackPanelCommander"] = _ => new SampleGame("", CommandedAttack),
        ["ConfirmAttackPanelUnscouted"] = _ => new SampleGame("", BlindAttack),
        ["ConfirmAttackMarauderPanel"] = _ => AtCamp(Raid),
        ["PveMaraudersInfoPanel"] = _ => new SampleGame("", hub => hub.Scene.First<PveMaraudersInfoPanel>(true)!.Setup(Camp)),
        ["PveMaraudersPanel"] = _ => AtCamp(LookAtCamp),
        ["PveSuppliesRefill"] = _ => AtCamp(Refill),
        ["ConfirmAttackPanelMove"] = _ => new SampleGame("", Move),
        ["ConfirmAttackPanelRefused"] = _ => new SampleGame("", Refused),
        ["BatailleRapportPanel"] = _ => new SampleGame("", Reports),
        ["CompleteBattleReport"] = _ => new SampleGame("", hub => Detail(hub, 0)),
        ["CompleteBattleReportDefence"] = _ => new SampleGame("", hub => Detail(hub, 1)),
        ["CompleteBattleReportScout"] = _ => new SampleGame("", hub => Detail(hub, 2)),
        ["CompleteBattleReportCamp"] = _ => new SampleGame("", hub => Detail(hub, 3)),
        ["CompleteBattleReportTemple"] = _ => new SampleGame("", TempleDetail),
        ["SourceList"] = _ => new SampleGame("", ChooseSource),
        ["SelectTargetPanel"] = _ => new SampleGame(Triggers.QuickAttack),
    };

    /// <summary>
    /// Adds a prepared answer for the reward request to the game, for the screens that open a
    /// camp's panels.
    /// </summary>
    static SampleGame AtCamp(Action<GameManager> look) => new("", look) { Said = { ["/player/getPveReward"] = ("0.5", "0.25") } };

    public static void Attack(GameManager hub)
    {
        // This entry is what sets the scouted attack apart from BlindAttack, so it must be there
        // before the panel opens.
        hub.gameData.lastKnownArmies[SampleArmies.foreign] = new() { armyAmountInfo = 5_200, dateInfo = Utils.DateToString(Utils.dateNow) };
        BlindAttack(hub);
    }

    static void BlindAttack(GameManager hub)
    {
        var foe = SampleArmies.Foe(hub);
        hub.gameData.GetCity(SampleArmies.foreign)!.dateChanged = Utils.dateNow.AddHours(-2);
        // Raises the player to the foe's level if he is below it, and never lowers him: 20 against
        // 31 becomes 31, while 40 stays.
        me.level = Math.Max(me.level, foe.level);
        Prepare(hub, SampleArmies.foreign);
    }

    public static void CommandedAttack(GameManager hub)
    {
        // Both dates lie ahead when Attack opens the panel, so they must be set first.
        me.dateCommander = me.dateWeaponMaster = Utils.dateNow.AddDays(3);
        Attack(hub);
    }

    public static void Move(GameManager hub)
    {
        (me.freeSpeedUp, me.level) = (3, 40);
        // If no city is found at this place, Prepare uses the home city as the target.
        Prepare(hub, new(4, 2));
    }

    public static void Refused(GameManager hub)
    {
        // Called for its effect, as the result is dropped: the next line needs a city at
        // SampleArmies.foreign and would fail on null.
        SampleArmies.Foe(hub);
        hub.gameData.GetCity(SampleArmies.foreign)!.cityType = TileTypes.MainCity;
        Prepare(hub, SampleArmies.foreign);
    }

    /// <summary>
    /// Builds a new object on each access, so a change to one camp does not reach the next caller.
    /// </summary>
    public static MaraudersData Camp =>
        new()
        {
            position = new(2, 1),
            level = 12,
            power = 640,
        };

    public static void Raid(GameManager hub)
    {
        // The raid and the supplies are set before the events go out, so that whatever handles
        // them finds both. The home city must exist at the default place.
        hub.actionController.raid = new(hub.gameData.GetCity(default)!, Camp, new Loc[18]);
        (me.pveSupplies, me.iap) = (PveSuppliesDisplay.Most / 3, true);
        UIEventManager.TriggerEvent(nameof(FSMEvents.EventsName.OpenExitPanel));
        UIEventManager.TriggerEvent(nameof(FSMEvents.EventsName.OpenMarauderConfirmeAttackPanel));
    }

    public static void LookAtCamp(GameManager hub)
    {
        (me.pveSupplies, me.iap) = (PveSuppliesDisplay.Most / 3, true);
        // The info panel needs its camp before the click on CampInfo leads on from it.
        hub.Scene.First<PveMaraudersInfoPanel>(true)!.Setup(Camp);
        ((Button)hub.Scene.Find("CampInfo")!).Click();
    }

    public static void Refill(GameManager hub)
    {
        // Raid opens the panel in which the refill button is then looked up; without that button
        // the click fails.
        Raid(hub);
        ((Button)hub.Scene.Find("RefillSupplies")!).Click();
    }

    public static void ChooseSource(GameManager hub)
    {
        Raid(hub);
        (hub.Scene.Find("SendingCity") as Button)?.Click(); // a single city needs no choice
    }

    static void Prepare(GameManager hub, Loc target)
    {
        var home = hub.gameData.GetCity(default)!;
        // The attack is stored before the events, which carry no data themselves. A target without
        // a city falls back to home instead of passing null.
        hub.actionController.attack = new(home, hub.gameData.GetCity(target) ?? home, new Loc[18]);
        UIEventManager.TriggerEvent(nameof(FSMEvents.EventsName.OpenExitPanel));
        UIEventManager.TriggerEvent(nameof(FSMEvents.EventsName.OpenConfirmAttackPanel));
    }

    public static void Reports(GameManager hub)
    {
        // Unlike Detail, this adds no battles: without reports the list opens as it is and the
        // number of wounded is left alone.
        if (hub.gameData.HasReports)
            me.woundedArmy = 4_200;
        hub.fsmController.SetTrigger(Screen.Reports);
    }

    /// <param name="row">Counted from the newest; the camp follows the cities.</param>
    public static void Detail(GameManager hub, int row)
    {
        // Reports already present are kept and shown, so the rows match Fight's battles only if it
        // supplied them.
        if (!hub.gameData.HasReports)
            Fight(hub);
        hub.fsmController.SetTrigger(Screen.Reports);
        hub.Scene.Step(.1);
        var (battles, full) = (hub.gameData.pvpBattleReport, hub.uiManager.reportPanel.cbr);
        // With Fight's three city battles, rows 0 to 2 are the won, the lost and the scouting one,
        // and row 3 falls through to the camp.
        if (row < battles.Count)
            full.BuildCompleteReport(battles[row]);
        else
            full.BuildCompleteReport(hub.gameData.pveBattleReport[0]);
    }

    static void TempleDetail(GameManager hub)
    {
        Detail(hub, 0);
        // This is the stored report itself and not a copy, so the list holds the changed battle
        // from here on.
        var battle = hub.gameData.pvpBattleReport[0];
        (battle.toCityData!.type, battle.fromXPDetail.w) = (TileTypes.GoldTemple, 0);
        // The total is stored apart from its parts and must be renewed once the wall's share is
        // gone: 1.5 * (0 + 7_000 + 0) = 10_500 instead of 15_783.
        battle.fromXP = battle.fromXPDetail.Total;
        hub.uiManager.reportPanel.cbr.BuildCompleteReport(battle);
    }

    /// <summary>Some battles lie behind the player.</summary>
    public static void Fight(GameManager hub)
    {
        // A static setting, which stays changed after this call.
        GameSettings.cityLevelDecreaseOnBattleLost = 1;
        var me = ReportPlayerData.myPlayer;
        var (gruk, sabeth) = (Lord("Gruk Ironjaw", "Iron Tusk", 31, Sample.Gruk), Lord("Sabeth", "Sand Vipers", 44, Sample.Sabeth));
        // Minutes ago decide the age: 0, 130 and 200 here, and a day for the camp, so the battles
        // are created from the newest to the oldest.
        var won = Battle("1", me, gruk, 0, "Ravenmoor", 38);
        (won.fromArmyBefore, won.fromArmyAfter, won.toArmyBefore, won.hasWon) = (22_400, 15_400, 5_200, true);
        // Kept in step with the armies above: 22_400 - 15_400 gives the 7_000 lost. Total is 1.5 *
        // (0 + 7_000 + 3_522) = 15_783.
        won.fromXPDetail = new()
        {
            k = 0,
            l = 7_000,
            w = 3_522,
            m = 1.5f,
        };
        won.fromInventory = [7009, 3004, 6002];
        (won.fromGold.sc, won.fromXP) = (840, won.fromXPDetail.Total);
        // Here the player defends, so isAttack is turned off and the gains go to the "to" side.
        // The 10_700 killed are 30_000 - 19_300, and toXP repeats them by hand.
        var lost = Battle("2", sabeth, me, 130, "Stonebridge", 29);
        (lost.isAttack, lost.fromArmyBefore, lost.fromArmyAfter, lost.toArmyBefore, lost.hasWon) = (false, 30_000, 19_300, 6_100, true);
        (lost.toXPDetail.k, lost.toXP, lost.toGold.sa, lost.toGold.c) = (10_700, 10_700, 120, 640);
        // A scouting trip: one soldier goes and returns, and the defender's 5_200 stay whole.
        var seen = Battle("3", me, Lord("Osmund", "", 26, Sample.Osmund), 200, "Thornwick", 35);
        (seen.fromArmyBefore, seen.fromArmyAfter, seen.toArmyBefore, seen.toArmyAfter) = (1, 1, 5_200, 5_200);
        // Stored directly in the game data, past ReportIntake and its count of unread reports.
        foreach (var battle in (PvpBattleReportData[])[won, lost, seen])
            hub.gameData.AddReport(battle);
        hub.gameData.AddPveReport(
            new()
            {
                _id = "4",
                endDate = Utils.dateNow.AddDays(-1),
                fromPlayerData = me,
                marauderLevel = 12,
                hasWon = true,
                fromArmyBefore = 3_000,
                fromArmyAfter = 2_410,
                toArmyBefore = 640,
                armyAfterBattle = 2_474,
                goldPve = new() { re = 3_200, sa = 64 },
                detailFrom = [new(Skills.Striker, 12), new(Skills.Fearless, 20), new(Skills.Savior, 25), new(Skills.Reclaimer, 10)],
            }
        );
    }

    /// <summary>
    /// Gives what the three city battles have in common, seen as an attack by the player; armies,
    /// outcome and gains are left to the caller. All of them share one place, whatever the city's
    /// name.
    /// </summary>
    static PvpBattleReportData Battle(string id, ReportPlayerData attacker, ReportPlayerData defender, int minutesAgo, string city, int level) =>
        new()
        {
            _id = id,
            endDate = Utils.dateNow.AddMinutes(-minutesAgo),
            isAttack = true,
            fromPlayerData = attacker,
            toPlayerData = defender,
            toLoc = SampleArmies.foreign,
            toCityData = new()
            {
                name = city,
                level = level,
                type = TileTypes.OwnedCity,
            },
            detailFrom = [new(Skills.Striker, 34), new(Skills.Fearless, 20), new(Skills.Scavenger, 12)],
            detailTo = [new(Skills.Guardian, 18), new(Skills.Brave, 10), new(Skills.Salvager, 6), new(Skills.Cautious, 25)],
        };

    /// <summary>
    /// The name doubles as the id, so two lords need different names to count as different players.
    /// </summary>
    static ReportPlayerData Lord(string name, string clan, int level, Person look) =>
        new()
        {
            _id = name,
            userName = name,
            clanName = clan,
            level = level,
            avatar = [.. look.Parts],
            etendard = [.. AvatarEtendardCreator.GetRandomEtendardCustoScriptable(name)],
        };
}
