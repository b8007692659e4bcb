/*
 * Checks what a player's history of seasons answers: the last season, the best values and the
 * current standing. One test builds it from a list, the other reads it from an object whose keys
 * are the season ids. GetCurrent and GetBests also draw on the store's player and league, so the
 * test sets these first.
 */
namespace Vardholm.Client.Tests;

public sealed class SeasonTests : IDisposable
{
    readonly TestStore test = new();

    public void Dispose() => test.Dispose();

    [Fact]
    public void The_history_knows_the_best_of_each_value()
    {
        var history = new PlayerSeasonData([Season(3, 10, 2), Season(5, 40, 1), Season(4, 20, 5)]);
        // The list is not in order of id: season 5 stands second and is still the last one.
        Assert.Equal((5, 20), (history.GetLast()!.id, history.Get(4)!.lB));
        var best = history.GetBests();
        // The highest lB and the highest b come from different seasons, while pr is a sum, 1+1+1 =
        // 3.
        Assert.Equal((40, 5, 3), (best.lB, best.b, best.pr));

        test.me.valorPoint = 99.9;
        test.hub.NetworkSettings.InfoServer = new() { league_index = 2 };
        Assert.Equal((99, 2, -1), (history.GetCurrent().lB, history.GetCurrent().sId, history.GetCurrent().b));
        var none = new PlayerSeasonData();
        Assert.Equal((null, 0, -1, 2), (none.GetLast(), none.GetBests().lB, none.GetBests().b, none.GetBests().sId));

        static PlayerSeason Season(int id, long power, int badge) =>
            new()
            {
                id = id,
                lB = power,
                b = badge,
                pr = 1,
            };
    }

    [Fact]
    public void The_older_form_of_the_history_is_read()
    {
        const string Whole = """{"percent":1.5,"rank":"4","badge":2,"l":30,"lB":900,"prestige":5}""";
        // The entries note, which is no object, and 9, which lacks most values, are skipped. The
        // space before the last brace is needed, as two closing braces together would be taken for
        // the end of an interpolation.
        var history = Json.Read<PlayerSeasonData>($$"""{"7":{{Whole}},"note":5,"8":{{Whole}},"9":{"rank":1} }""");
        Assert.Equal([7, 8], history.seasons.Select(season => season.id));
        Assert.Equal((4, 900), (history.seasons[0].r, history.seasons[0].lB));
    }
}
