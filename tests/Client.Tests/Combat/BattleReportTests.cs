/*
 * Turns battle records as the server sends them into report data, writes that data to a one-line
 * text form and reads it back. Pvp and Pve run a JSON text through the record class and
 * ToReportData, and the tests then compare numbers, sides and codes. The disk tests write a
 * report, read the line and write it again, so that a lost field shows as a difference. Other
 * tests cover broken lines, the staged battles of the onboarding and a list that mixes both kinds
 * of record.
 */
namespace Vardholm.Client.Tests;

public sealed class BattleReportTests : IDisposable
{
    /// <summary>
    /// The lord is a JSON text inside a JSON string, hence the escaped quotes. The clan name holds
    /// the marks that the disk format uses itself, and a ready-made %3B, so that escaping has to
    /// work both ways.
    /// </summary>
    const string Foe = """ "{\"_id\":\"foe\",\"l\":3,\"lB\":12.5,\"u\":\"Foe\",\"cLn\":\"A;b}[c]%3B;}; \"}" """;
    const string Me = """ "{\"_id\":\"me\",\"u\":\"Aelis\"}" """;
    const string City = """ "{\"c\":{\"l\":\"4\",\"n\":\"Rook\"},\"l\":[7,8],\"t\":8}" """;
    /// <summary>
    /// The outermost brace stays open on purpose: Pvp appends further fields and then closes it.
    /// </summary>
    const string Battle = $$"""
        {"_id":"r1","fW":true,"fA":10.2,"fLa":3.7,"fD":"2024-03-05T10:00:00.000Z","tD":"2024-03-05T11:30:00.250Z","fCo":{{City}},"tCo":{{City}},
        "fX":{"k":10,"l":5,"w":2,"m":1.5},"fG":{"sc":3,"w":4},"fIt":[5,9],"fWa":2,"m":1.25,"tAb":20.9,"tLa":4,"tAa":6,"tG":{"sa":7,"c":8},
        "d":{"from":[[11,25],[11,40],[3],[]],"to":[[12,30]]}
        """;
    readonly TestStore test = new();

    public void Dispose() => test.Dispose();

    /// <summary>
    /// The sides must begin with a comma, since they are joined to the end of an unfinished object.
    /// </summary>
    static PvpBattleReportData Pvp(string sides = "", string start = Battle) => Json.Read<PvpBattleReport>($"{start}{sides}}}").ToReportData();

    static PveBattleReportData Pve(string json) => Json.Read<PveBattleReport>(json).ToReportData();

    [Fact]
    public void A_battle_is_told_from_the_servers_record()
    {
        var report = Pvp($""","fPo":{Me},"tPo":{Foe}""");
        // Fractions do not survive as soldiers: 10.2 is told as 11, the rest of 10.2 - 3.7 = 6.5
        // as 6, and 20.9 as 20.
        Assert.Equal(
            (11, 6, 20, 16, 6),
            (report.fromArmyBefore, report.fromArmyAfter, report.toArmyBefore, report.toArmyAfter, report.armyAfterBattle)
        );
        // The experience is (10 + 5 + 2) * 1.5 = 25.5. Detail 11 stands twice in the record and
        // the first value, 25, wins; the entries with one number or none are passed over, and a
        // detail that is missing reads as 0.
        Assert.Equal((25.5, 25, 30, 0), (report.fromXP, report.GetDetailFrom(11), report.GetDetailTo(12), report.GetDetailTo(5)));
        Assert.Equal((true, false, true), (report.isAttack, report.isNeutral, report.IWin));
        Assert.Equal(("Rook", 4, new Loc(7, 8)), (report.toCityData!.name, report.toCityData.level, report.toLoc));
    }

    [Fact]
    public void A_side_that_is_missing_is_neutral()
    {
        var nobodys = Pvp();
        Assert.Equal((true, true, ""), (nobodys.isAttack, nobodys.isNeutral, nobodys.toPlayerData!._id));
        // A side that is no JSON object must not break the whole report; it becomes a lord with an
        // empty id.
        var broken = Pvp($""","fPo":"nonsense","tPo":{Foe}""");
        Assert.Equal("", broken.fromPlayerData!._id);
    }

    /// <summary>
    /// The city in the record has level 4, so a decrease of 3 leaves 1. Without a victory the level
    /// stays, whatever the setting says.
    /// </summary>
    [Theory]
    [InlineData(3, true, 1)]
    [InlineData(1, true, 3)]
    [InlineData(1, false, 4)]
    public void A_lost_city_loses_levels(int decrease, bool won, int left)
    {
        GameSettings.cityLevelDecreaseOnBattleLost = decrease;
        var report = Pvp();
        report.hasWon = won;
        Assert.Equal(left, report.toCityLevelAfter);
    }

    /// <summary>
    /// Of these three codes 7 alone counts as an error. Code 5 keeps the place from the record, (7,
    /// 8), while the others point to the home city.
    /// </summary>
    [Theory]
    [InlineData(4, ReportType.RESURECT, false)]
    [InlineData(5, ReportType.INTERNAL, false)]
    [InlineData(7, ReportType.ERROR, true)]
    public void A_code_tells_why_there_was_no_battle(int code, ReportType type, bool isError)
    {
        var report = Pvp($""","fPo":{Foe},"t":{code}""");
        Assert.Equal((type, isError, code), (report.reportType, report.isError, report.errorType));
        Assert.Equal(code == 5 ? new(7, 8) : TestStore.Home, report.toLoc);
    }

    [Fact]
    public void A_report_survives_on_disk()
    {
        var report = Pvp($""","fPo":{Foe},"tPo":{Me}""");
        var line = report.ToSerializeString();
        Assert.StartsWith("{r1;1;0;6;", line);
        // A line break inside a report would split it in two for whoever reads the reports line by
        // line.
        Assert.DoesNotContain('\n', line);
        var kept = PvpBattleReportData.FromSerializeString(line);
        Assert.Equal(line, kept.ToSerializeString());
        Assert.Equal(("A;b}[c]%3B;}; ", 12.5), (kept.fromPlayerData!.clanName, kept.fromPlayerData.power));
        // The kind of the date is compared by itself, because two DateTime values are equal even
        // when one is UTC and the other is not.
        Assert.Equal((report.endDate, DateTimeKind.Utc, 1.25f), (kept.endDate, kept.endDate.Kind, kept.armyMultiplicator));
    }

    [Fact]
    public void Reports_without_sides_or_cities_survive_too()
    {
        foreach (int code in (int[])[-1, 4, 7])
        {
            // The bare record has neither lords nor cities, so writing and reading must both cope
            // with their absence.
            var report = Pvp($""","t":{code}""", """{"_id":"bare","fA":9""");
            var kept = PvpBattleReportData.FromSerializeString(report.ToSerializeString());
            Assert.Equal(("bare", report.reportType, report.isError), (kept._id, kept.reportType, kept.isError));
        }
    }

    /// <summary>
    /// Nothing, an open brace, a line with too few fields, and one with 99999999999, which is too
    /// large for a 32-bit integer. None of them may throw; an empty id marks the report as
    /// unusable.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("{")]
    [InlineData("{r1;x")]
    [InlineData("{r1;0;0;1;99999999999;a;1;8;{};1")]
    public void A_line_that_cannot_be_read_gives_an_empty_report(string line)
    {
        Assert.Equal("", PvpBattleReportData.FromSerializeString(line)._id);
        Assert.Equal("", PveBattleReportData.FromSerializeString(line)._id);
    }

    [Fact]
    public void An_unreadable_multiplier_alone_is_forgiven()
    {
        var line = Pvp().ToSerializeString();
        // Cuts the line after its last separator and puts a text where the multiplier stood. The
        // rest of the report is kept and the multiplier falls back to 1.
        var kept = PvpBattleReportData.FromSerializeString(line[..line.LastIndexOf(';')] + ";x}");
        Assert.Equal(("r1", 1f), (kept._id, kept.armyMultiplicator));
    }

    [Theory]
    [InlineData(true, 41)]
    [InlineData(false, 29)]
    public void Recruits_join_after_a_victory_over_a_camp(bool won, long after)
    {
        // Before the recruits 50 - 20.5 = 29.5 is told as 29. A victory adds the whole part of
        // 12.9, so 29 + 12 = 41 remain.
        var report = Pve(
            $$"""{"_id":"p","fW":{{(won ? "true" : "false")}},"fA":50,"fLa":20.5,"mrd":3,"fG":{"re":7.25,"sa":12.9},"fCo":{{City}},"fPo":{{Me}}}"""
        );
        Assert.Equal((50, 29, after), (report.fromArmyBefore, report.fromArmyAfter, report.armyAfterBattle));
        var kept = PveBattleReportData.FromSerializeString(report.ToSerializeString());
        Assert.Equal(report.ToSerializeString(), kept.ToSerializeString());
        Assert.Equal(("me", 7.25, 3), (kept.fromPlayerData!._id, kept.goldPve.re, kept.marauderLevel));
    }

    /// <summary>
    /// In the plain battle the player attacks and 40 - 10 = 30 defenders are left. The neutral
    /// attack turns the sides round, so the player's id stands with the defender.
    /// </summary>
    [Theory]
    [InlineData(false, "me", "", 4, 30)]
    [InlineData(true, "", "me", 1, 19)]
    public void The_onboarding_stages_its_battles(bool neutralAttack, string attacker, string defender, int level, long left)
    {
        var home = test.store.GetCity(TestStore.Home)!;
        var battle = new StagedBattle
        {
            id = "staged",
            player = test.me,
            fromCity = home,
            toCity = TestStore.City(new(1, 1), level: 4),
            toArmyBefore = 40,
            toLostArmy = 10,
            travelTime = 5,
            neutralAttack = neutralAttack,
        }.ToReport();
        var report = neutralAttack ? battle.ToFakeNeutralAttackReportData() : battle.ToReportData();
        Assert.Equal((attacker, defender), (report.fromPlayerData!._id, report.toPlayerData!._id));
        Assert.Equal((level, left, 25), (report.toCityData!.level, report.toArmyAfter, report.GetDetailFrom(11)));
        Assert.Equal((true, !neutralAttack), (report.isNeutral, report.isAttack));
    }

    [Fact]
    public void A_mixed_list_holds_both_kinds()
    {
        // An entry with a positive mrd becomes a PveBattleReport; without one, or with -1, it does
        // not. The bare 5 is dropped, and the odd value of "from" does not spoil the list.
        var data = Json.Read<FirstData>("""{"reports":[{"_id":"a"},{"_id":"b","mrd":4},5,{"_id":"c","mrd":-1}],"from":"?","seasons":[{"id":2}]}""");
        Assert.Equal(["a", "b", "c"], data.reports!.Select(report => report._id));
        Assert.Equal([4], data.reports!.OfType<PveBattleReport>().Select(report => report.mrd));
    }
}
