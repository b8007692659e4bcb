/*
 * Checks what the store keeps on the device from one start to the next: battle reports, letters
 * and sightings of armies. A test fills the store, calls SaveGameData and then test.SetUp, which
 * stands for a restart and uses the saved files only with mayReadCache. Reports then shows which
 * ids survived, and in which order. Other tests stay within one run and check limits, duplicates,
 * dates and the cleaning of files.
 */
namespace Vardholm.Client.Tests;

public sealed class LocalCacheTests : IDisposable
{
    readonly TestStore test = new();
    /// <summary>
    /// Read through test at each use and not held in a field, so that after SetUp the tests see the
    /// store of the new start.
    /// </summary>
    GameData store => test.store;

    public void Dispose() => test.Dispose();

    /// <summary>
    /// An army of 1 makes the report a scout's; the default of 50 makes it a battle.
    /// </summary>
    static PvpBattleReportData Report(string id, double daysAgo, long army = 50) =>
        new()
        {
            _id = id,
            endDate = Utils.dateNow.AddDays(-daysAgo),
            fromArmyBefore = army,
        };

    static PveBattleReportData Camp(string id, double daysAgo) => new() { _id = id, endDate = Utils.dateNow.AddDays(-daysAgo) };

    string Reports => string.Join(' ', store.pvpBattleReport.Select(r => r._id).Concat(store.pveBattleReport.Select(r => r._id)));

    [Fact]
    public void Reports_and_letters_come_back_at_the_next_start()
    {
        foreach (var report in new[] { Report("new", .1), Report("scout", 1.5, army: 1), Report("old", 1.5), Report("ancient", 9) })
            store.AddReport(report);
        store.AddPveReport(Camp("camp", 1));
        store.AddReport(new() { _id = "arrival", reportType = ReportType.INTERNAL });
        store.internalMessages.Add(
            new()
            {
                _id = "letter",
                g = new() { saphirs = 5 },
            }
        );
        store.lastDateInternalMessage = TestScene.Start;
        store.SaveGameData();

        test.SetUp(mayReadCache: true);
        // The scout of 1.5 days is gone while the battle of the same age stays, so scouts are kept
        // for a shorter time. The battle of 9 days and the arrival are dropped too.
        Assert.Equal("new old camp", Reports);
        Assert.Equal((5, TestScene.Start), (Assert.Single(store.internalMessages).g!.saphirs, store.lastDateInternalMessage));

        // A start that may not read the cache also leaves nothing for a later start that may.
        test.SetUp(mayReadCache: false);
        Assert.Equal("", Reports);
        test.SetUp(mayReadCache: true);
        Assert.Equal("", Reports);
    }

    [Fact]
    public void Another_player_on_this_device_sees_none_of_them()
    {
        store.AddReport(Report("mine", 1));
        store.SaveGameData();
        test.SetUp(mayReadCache: true, player: "other");
        Assert.Equal("", Reports);
    }

    /// <summary>The server is asked from shortly before the newest battle on. What came again would count as news.</summary>
    [Fact]
    public void What_the_server_sends_again_is_kept_at_any_age()
    {
        foreach (var report in new[] { Report("ancient", 99), Report("scout", 99.001, army: 1), Report("older", 100) })
            store.AddReport(report);
        foreach (var raid in new[] { Camp("raid", 97), Camp("earlier", 98), Camp("first", 100) })
            store.AddPveReport(raid);
        store.SaveGameData();
        test.SetUp(mayReadCache: true);
        // The newest player battle, 99 days old, sets the limit. The scout is 0.001 day older,
        // about 86 seconds, and so lies within the ten minutes that GetLastReportDate goes back;
        // the two reports of 100 days do not. The raids of 97 and 98 days are newer than the
        // limit.
        Assert.Equal("ancient scout raid earlier", Reports);
    }

    /// <summary>A kill while writing leaves a part of a new file beside the old one, never in its place.</summary>
    [Fact]
    public void A_half_written_or_spoilt_file_harms_nothing()
    {
        store.AddReport(Report("a", 1));
        store.AddReport(Report("b", 2));
        store.SaveGameData();
        var path = Path.Combine(test.test.files.Path, "files");
        File.WriteAllText(Path.Combine(path, "battleReport.json.new"), "{half");
        test.SetUp(mayReadCache: true);
        Assert.Equal("a b", Reports);

        var cache = new LocalCache(test.test.files);
        var lines = File.ReadAllText(Path.Combine(path, "battleReport.json"));
        // Each cut is tried, from the empty file to all but the last character. Report b stands
        // last and is never whole, so at most a may be read; the same text offered as letters must
        // yield none.
        for (int length = 0; length < lines.Length; length++)
        {
            File.WriteAllText(Path.Combine(path, "battleReport.json"), lines[..length]);
            File.WriteAllText(Path.Combine(path, "internalMessages_4_1.json"), lines[..length]);
            Assert.Contains(string.Concat(cache.LoadPvpBattleReports().Select(r => r._id)), (string[])["", "a"]);
            Assert.Empty(cache.LoadLetters().Letters);
        }
    }

    [Fact]
    public void The_two_kinds_of_reports_share_one_limit()
    {
        GameSettings.battleReportMaxLoading = 3;
        store.AddReport(Report("a", 3));
        store.AddPveReport(Camp("x", 3));
        store.AddPveReport(Camp("y", 2));
        Assert.True(store.AddReport(Report("b", 1)));
        // Four battles exceed the limit of three. Of the two that are three days old, the camp x
        // gives way and the player battle a stays.
        Assert.Equal("b a y", Reports);
        for (int i = 0; i < 10; i++)
            store.AddReport(
                new()
                {
                    _id = $"arrival or scout {i}",
                    reportType = i < 5 ? ReportType.INTERNAL : ReportType.REPORT,
                    fromArmyBefore = 1,
                    endDate = Utils.dateNow,
                }
            );
        // Arrivals and scouts take no place from battles: six of these ten are left, twice the
        // limit, beside the three battles.
        Assert.Equal(6, store.pvpBattleReport.RemoveAll(report => report.fromArmyBefore == 1));
        Assert.Equal("b a y", Reports);
        // A known id is refused even with a newer date, and so is an empty id; false tells the
        // caller that nothing was added.
        Assert.False(store.AddReport(Report("b", 0)));
        Assert.False(store.AddReport(Report("", 0)));
        Assert.Equal("b a y", Reports);
        Assert.Equal(Utils.dateNow.AddDays(-1).AddMinutes(-10), store.GetLastReportDate());
    }

    [Fact]
    public void A_newer_sight_of_an_army_replaces_the_older()
    {
        var now = Utils.dateNow;
        store.SetLastKnowArmiesByCityPosition(default, 10, now.AddHours(-2));
        // This sighting is reported later but is an hour older, so it must not replace the first:
        // the date decides, not the order of the calls.
        store.SetLastKnowArmiesByCityPosition(default, 20, now.AddHours(-3));
        Assert.Equal(10, store.lastKnownArmies[default].armyAmountInfo);
        store.SetLastKnowArmiesByCityPosition(default, 30, now.AddHours(-1));
        Assert.Equal((30, now.AddHours(-1)), (store.lastKnownArmies[default].armyAmountInfo, WireDate.Read(store.lastKnownArmies[default].dateInfo)));
    }

    [Fact]
    public void What_a_scout_saw_is_known_for_a_day_over_restarts_too()
    {
        var sight = Report("scout", .9, army: 1);
        (sight.toLoc, sight.armyAfterBattle) = (new(3, 4), 700);
        store.AddReport(sight);
        store.SaveGameData();
        test.SetUp(mayReadCache: true);
        Assert.Equal(700, store.ArmySeen(new(3, 4))?.armyAmountInfo);
        // The sighting was 0.9 day old, which is 21.6 hours; three more make 24.6 and pass the
        // limit of a day.
        test.test.scene.Step(3 * 3600);
        Assert.Null(store.ArmySeen(new(3, 4)));
    }

    [Fact]
    public void Cleaning_keeps_the_logs_of_this_run()
    {
        foreach (var name in new[] { "Socket.txt", "chat.bytes", "shopItems.json" })
            test.test.files.Write("files/" + name, [1]);
        store.CleanGameCache();
        Assert.Contains("files/Socket.txt", test.test.files.List("files"));
        Assert.DoesNotContain("files/chat.bytes", test.test.files.List("files"));
    }
}
