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
        var text = Json.Text(new Report("m1s0", report.End, report));
        Assert.Equal(text, Json.Text(Json.Read<Report>(System.Text.Encoding.UTF8.GetBytes(text))!));
    }
}
