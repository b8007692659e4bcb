/*
 * Battle reports are checked in two ways: that one comes back unchanged from its saved text, and
 * that the store drops old ones by sort. The second test fills a running server's store past its
 * limit, so it depends on the order in which reports are kept.
 */
namespace Vardholm.LocalServer.Tests;

public class ReportTests
{
    [Fact]
    public void A_report_survives_the_saved_world()
    {
        var report = new BattleReport
        {
            Id = "m1s0",
            Start = DateTime.UnixEpoch,
            End = DateTime.UnixEpoch,
            Attacker = """{"u":"Aelis"}""",
            AttackerExperience = new(1, 2, 3, 0.5f),
            AttackerLoot = new(4, 5, 6),
            SkillLists = new(
                [
                    [3, 4],
                ],
                []
            ),
        };
        // Comparing the two texts compares nested lists by content, and a value that is written
        // but not read back shows as a difference.
        var text = Json.Text(new Report("m1s0", report.End, report));
        Assert.Equal(text, Json.Text(Json.Read<Report>(System.Text.Encoding.UTF8.GetBytes(text))!));
    }

    [Fact]
    public async Task Arrivals_and_scouts_push_no_battle_out()
    {
        await using var server = await TestServer.Start();
        var game = server.Game;
        var player = game.World.Players.Values.First();
        int most = game.Settings.BattleReportMaxLoading;
        // A fought report with a single soldier sent plays the scout here; the default of 100
        // makes it a battle.
        void Keep(string id, int kind, int sent = 100) =>
            game.Reports.Keep(
                player,
                new()
                {
                    Id = id,
                    Kind = kind,
                    Start = game.Now,
                    End = game.Now,
                    Sent = sent,
                }
            );
        game.Run(() =>
        {
            Keep("first", BattleReport.Fought);
            for (int i = 0; i < most + 5; i++)
            {
                Keep($"arrival {i}", BattleReport.Arrived);
                Keep($"scout {i}", BattleReport.Fought, 1);
            }
            var kept = game.Reports.Since(player, default).ToList();
            // Arrivals 0 to 4 and their scouts are gone, so 1 battle, most arrivals and most
            // scouts remain.
            Assert.Equal(("first", "arrival 5", 2 * most + 1), (kept[0].Id, kept[1].Id, kept.Count));
            for (int i = 0; i < most; i++)
                Keep($"battle {i}", BattleReport.Fought);
            // With the new ones there are most + 1 battles, one too many, and the oldest goes.
            Assert.DoesNotContain(game.Reports.Since(player, default), report => report.Id == "first");
        });
    }
}
