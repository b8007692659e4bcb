/*
 * Drives the list of battle reports: its pages, its filters, the full report that opens over it,
 * the healing of the wounded and the advice on a battle. Fight puts made-up battles into the
 * store, Open shows the list, and Rows counts reports by the one city name that they share. The
 * later tests call the calculations for losses, colours and strength directly. A test that needs
 * reports or wounded at the start must set them before Open.
 */
using Vardholm.Rules;

namespace Vardholm.Client.Tests;

public sealed class ReportListTests : IDisposable
{
    readonly TestStore store = new();

    public ReportListTests()
    {
        store.hub.fsmController.SetTrigger(Triggers.LoadComplete);
        store.test.Step(3);
    }

    public void Dispose() => store.Dispose();

    /// <summary>
    /// The army is part of the id, so calls with different armies add different reports, while a
    /// second call with the same army would repeat the ids.
    /// </summary>
    void Fight(int count, long army = 100)
    {
        for (int i = 0; i < count; i++)
            store.store.AddReport(Battle($"{army}-{i}", army));
    }

    /// <summary>
    /// A victory over a neutral city that costs half the army. The report's own lord is the player,
    /// and tests change single fields for other cases.
    /// </summary>
    static PvpBattleReportData Battle(string id, long army) =>
        new()
        {
            _id = id,
            isAttack = true,
            hasWon = true,
            fromArmyBefore = army,
            fromArmyAfter = army / 2,
            endDate = Utils.dateNow,
            fromPlayerData = ReportPlayerData.myPlayer,
            toPlayerData = ReportPlayerData.neutral,
            toCityData = new() { name = "Fernhollow", level = 3 },
        };

    void Open()
    {
        store.hub.fsmController.SetTrigger(Screen.Reports);
        store.test.Wait(.3);
    }

    IEnumerable<Label> Texts => Gallery.Labels(store.test.scene.Find("BatailleRapportPanel")!);
    /// <summary>
    /// Relies on a row showing the city's name exactly once, and on no other label on the panel
    /// having that text.
    /// </summary>
    int Rows => Texts.Count(label => label.Text == "Fernhollow");

    void Click(string name)
    {
        ((Button)store.test.scene.Find(name)!).Click();
        store.test.Step();
    }

    /// <summary>
    /// An attack uses Striker and a defence Guardian, so the advice appears when the single point
    /// was put into the other one.
    /// </summary>
    [Theory]
    [InlineData(true, Skills.Guardian, "Striker counted here, but you have more points in Guardian.")]
    [InlineData(false, Skills.Striker, "Guardian counted here, but you have more points in Striker.")]
    public void The_advice_compares_the_own_attack_with_the_own_defence(bool attacked, int learnt, string advice)
    {
        store.me.skillTree[learnt] = 1;
        var battle = Battle("1", 100);
        battle.isAttack = attacked;
        Assert.StartsWith(advice, BattleTip.Of(battle)?.Text);
    }

    /// <summary>The level of all skills, whether the league has temples, and whether something better for attacks lies in the bag.</summary>
    [Theory]
    [InlineData(0, false, false, false, null)]
    [InlineData(0, true, false, false, "temple")]
    [InlineData(5, true, false, false, "heal")]
    [InlineData(5, true, true, false, "heal")]
    [InlineData(5, true, true, true, "inventory")]
    public void The_advice_can_be_followed(int level, bool temples, bool defends, bool hasBetter, string? advice)
    {
        // The cases build on each other: without temples there is nothing to advise, and skills at
        // level 5 move the advice from temples to healing. Points that help only in defence change
        // nothing for an attack, while a better item in the bag comes before the rest.
        GameSettings.leagueSettings = [new() { temple = temples }];
        GameSettings.skills = SkillTreePanel.Tree.ToDictionary(skill => skill, _ => new GameSettings.Skills { value = 1, max = 50 });
        foreach (int skill in SkillTreePanel.Tree)
            store.me.skillTree[skill] = level;
        if (defends)
            store.hub.inventoryData.inventoryStats[Skills.Guardian] = 10;
        if (hasBetter)
            store.hub.inventoryData.AddItemInInventory(new() { id = Items.Id(0, 0, 0) });
        var battle = Battle("1", 100);
        battle.isAttack = true;
        Assert.Equal(advice, BattleTip.Of(battle)?.Icon);
        // While this date lies ahead the player does not choose his items himself, so advice to
        // change them could not be followed.
        store.me.dateWeaponMaster = Utils.dateNow.AddDays(1); // he chooses what is worn
        Assert.NotEqual("inventory", BattleTip.Of(battle)?.Icon);
    }

    /// <summary>
    /// A page holds five rows, and the wounded use one of them on the first page: with 10 reports
    /// that gives 4, 5 and 1.
    /// </summary>
    [Theory]
    [InlineData(4, 0, new[] { 4 })]
    [InlineData(10, 0, new[] { 5, 5 })]
    [InlineData(10, 7, new[] { 4, 5, 1 })]
    public void Every_report_stands_on_one_page(int reports, double wounded, int[] pages)
    {
        Fight(reports);
        store.me.woundedArmy = wounded;
        Open();
        foreach (int rows in pages)
        {
            Assert.Equal(rows, Rows);
            // The last click goes from the last page back to the first, which the line after the
            // loop checks.
            if (pages.Length > 1)
                Click("NextPage");
        }
        Assert.Equal(pages[0], Rows);
    }

    /// <summary>The wounded take the place of a report.</summary>
    [Theory]
    [InlineData(0, 700)]
    [InlineData(700, 0)]
    public void Each_report_is_met_once_though_the_wounded_come_or_go(double before, double after)
    {
        Fight(10);
        store.me.woundedArmy = before;
        Open();
        // Changed without an event, so the open list has to notice by itself while it is being
        // leafed through. A page start that shifted by one row would skip a report or show it
        // twice.
        store.me.woundedArmy = after;
        int seen = 0;
        do
        {
            Assert.InRange(Rows, 1, 5);
            seen += Rows;
            Click("NextPage");
            store.test.Step();
        } while (!Page.StartsWith("1 "));
        // The space after the 1 keeps a page such as 10 from ending the loop.
        Assert.Equal(10, seen);
        UIEventManager.TriggerEvent(Events.RebuildReport);
        // After a rebuild 10 reports and the row of the wounded make 11 rows on 3 pages; without
        // the wounded 2 pages are enough.
        Assert.Equal(after > 0 ? "1 / 3" : "1 / 2", Page);
    }

    string Page => ((Label)store.test.scene.Find("PageNumber")!).Text;

    [Fact]
    public void A_kind_that_is_not_wanted_stays_away()
    {
        Fight(2);
        // An army of one is a scout, so it stays when the filter takes the attacks away.
        Fight(1, army: 1);
        Open();
        Assert.Equal(3, Rows);
        Click("AttackFilter");
        Assert.Equal(1, Rows);
        // The default of 1 shows that the 0 was really stored.
        Assert.Equal(0, store.hub.preferences.Int("AttackFilter", 1));
    }

    [Fact]
    public void A_report_opens_over_the_list_and_leads_to_its_place()
    {
        Fight(1);
        store.hub.notifUI.SetNotification(Badges.BattleReport, 1);
        Open();
        // Opening the list counts as having seen the reports, so the badge goes back to 0.
        Assert.Equal(0, store.hub.notifUI.GetNotification(Badges.BattleReport));
        Click("Details");
        var report = store.hub.uiManager.reportPanel.cbr;
        Assert.True(report.Node.Shown);
        Click("BackClick");
        Assert.False(report.Node.Shown);
        Click("Details");
        Click("ShowBattlePlace");
        store.test.Wait(.3);
        Assert.Equal("NeutralState", store.hub.fsmController.State);
    }

    /// <summary>
    /// The player's own part comes first, so an attack reads "attack defend" and an attack on him
    /// "defend attack". A single soldier turns the first mark into a spyglass.
    /// </summary>
    [Theory]
    [InlineData(true, 100, TileTypes.OwnedCity, "attack defend")]
    [InlineData(true, 1, TileTypes.GoldTemple, "spyglass defend")]
    [InlineData(false, 100, TileTypes.GoldTemple, "defend attack")]
    public void A_full_report_tells_who_attacked_and_which_temple(bool isAttack, long army, int type, string marks)
    {
        var battle = Battle("1", army);
        (battle.isAttack, battle.toCityData!.type) = (isAttack, type);
        Open();
        var report = store.hub.uiManager.reportPanel.cbr;
        store.test.Do(() => report.BuildCompleteReport(battle));
        Assert.Equal(marks, string.Join(' ', report.Node.Below().OfType<Seal>().Select(seal => seal.Icon)));
        Assert.Equal(type == TileTypes.GoldTemple, Gallery.Labels(report.Node).Any(label => label.Text == "Temple · Prosperous"));
    }

    [Fact]
    public void Whoever_agreed_to_a_price_for_healing_pays_no_other()
    {
        GameSettings.leagueSettings = [new()];
        (store.me.level, store.me.sapphire, store.me.woundedArmy) = (40, 100000, 1000);
        store.server.Answer("/leaderboard/valor/getAround", "{}");
        store.server.Answer("/player/getWounded", "");
        Open();
        Click("Heal");
        // The popup still shows the price for 1000 wounded. Saying yes to it must send nothing and
        // ask again with the new price.
        store.me.woundedArmy = 100000; // a battle has ended meanwhile
        Yes();
        Assert.Empty(Orders());
        // Read before the second yes, because healing changes the number of wounded on which the
        // price depends.
        int price = store.me.sapphiresToRestore;
        Yes();
        Assert.EndsWith($$"""{"s":{{price}}}""", Assert.Single(Orders()));

        IEnumerable<string> Orders() => store.server.Asked.Where(call => call.Contains("getWounded"));

        void Yes()
        {
            store.test.Do(store.hub.popup.guiPopup.yesBtn.Click);
            store.Settle();
        }
    }

    /// <summary>
    /// A defeat counts as 100 whatever is left, and an army of 0 gives 0 without a division by
    /// zero. Halves go to the even number: 1 of 8 is 12.5 and gives 12, 3 of 8 is 37.5 and gives
    /// 38.
    /// </summary>
    [Theory]
    [InlineData(1000, 670, true, 33)]
    [InlineData(8, 7, true, 12)]
    [InlineData(8, 5, true, 38)]
    [InlineData(500, 400, false, 100)]
    [InlineData(0, 0, true, 0)]
    public void Losses_are_told_in_percent(long before, long after, bool hasWon, int percent) =>
        Assert.Equal(percent, BatailleRapport.LossPercent(before, after, hasWon));

    [Theory]
    [InlineData(1, 33)]
    [InlineData(34, 66)]
    [InlineData(67, 99)]
    [InlineData(100, 100)]
    public void Each_third_of_the_army_lost_has_its_colour(int from, int to)
    {
        Assert.Equal(BatailleRapport.Toll(from), BatailleRapport.Toll(to));
        // Compares with the percent just below the group, so 34 is held against 33. Below 1 there
        // is no loss at all, so 1 is held against 100.
        Assert.NotEqual(BatailleRapport.Toll(from), BatailleRapport.Toll(from - 1 == 0 ? 100 : from - 1));
    }

    [Fact]
    public void A_wall_defends_cities_but_no_temples()
    {
        var (level, br) = (10, Battle("1", 1000));
        (br.toArmyBefore, br.detailFrom, br.detailTo) = (500, [new(Skills.Striker, 20)], [new(Skills.Guardian, 10)]);
        br.toCityData = new() { level = level, type = TileTypes.OwnedCity };
        // Striker adds its 20 percent to the army: 1000 * 1.2 = 1200.
        Assert.Equal(1200, Strength.OfAttacker(br).Total);
        // Guardian gives 500 * 1.1 = 550. The city adds a share for each defender and a fixed
        // amount, both from its level.
        Assert.Equal(550 + 500 * CityData.CalcDefense(level) + CityData.CalcFlatDefenseByCityLevel(level), Strength.OfDefender(br).Total, 6);
        br.toCityData.type = TileTypes.ArmyTemple;
        // The level is still 10, but for a temple just the army and its Guardian count.
        Assert.Equal(550, Strength.OfDefender(br).Total);
    }
}
