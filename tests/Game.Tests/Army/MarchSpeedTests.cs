/*
 * Measures how much longer a frame takes with 200 armies marching on the map, in a real window
 * with the real client. A round times quiet frames, lets March create the armies, times again and
 * sends them away with GoHome. The ratio of both times is judged and not the times themselves, so
 * the speed of the machine matters less.
 */
using System.Diagnostics;
using Vardholm.Client;
using Vardholm.Desktop;
using Vardholm.Rules;

namespace Vardholm.Game.Tests;

/// <summary>What the armies on the map cost in the real window.</summary>
public sealed class MarchSpeedTests(Xunit.Abstractions.ITestOutputHelper output)
{
    const int Armies = 200;

    [WindowFact]
    public void Two_hundred_armies_hardly_slow_the_map_down()
    {
        using var stage = new WindowStage(1280, 720);
        using var game = new LiveGame(renderer: stage.Renderer);
        game.Load();
        // The map has to be complete with its 7 regions before anything is timed, or loading would
        // be counted as drawing.
        game.Until(() => game.Hub.fsmController.IsInState("NeutralState") && game.Hub.mapRegionCreator.regionList.Count == 7);
        Frame(game, stage); // the first frames make what the later ones use

        // Infinity lets the first round run. The loop ends at the first ratio of 1.2 or less, or
        // after four rounds.
        double ratio = double.PositiveInfinity;
        for (int round = 0; ratio > 1.2 && round < 4; round++) // other programs may take the processor during one of them
        {
            double quiet = Frame(game, stage);
            game.Do(() => March(game.Hub));
            Assert.Equal(Armies, game.Hub.actionController.movementsHandler.Count);
            // The result is dropped: these frames take the cost of what the new armies need only
            // once.
            Frame(game, stage);
            double busy = Frame(game, stage);
            output.WriteLine($"{quiet:0.00} ms without armies, {busy:0.00} ms with them");
            ratio = busy / quiet;
            // The next round needs an empty map for its quiet time, and March uses the same ids
            // again.
            game.Do(() => GoHome(game.Hub));
        }
        Assert.InRange(ratio, 0, 1.2);
    }

    static void GoHome(GameManager hub)
    {
        // ToList takes a copy, because the loop removes movements while it goes through them.
        foreach (var (id, marker) in hub.actionController.movementsHandler.CurrentMovements.ToList())
        {
            hub.actionController.RemoveMovementHandler(id);
            marker.Node.Active = false;
        }
    }

    /// <summary>All around the player's city, each at another point of its way.</summary>
    static void March(GameManager hub)
    {
        var home = hub.gameData.player.mainCityLoc;
        // Goals are 9 to 16 steps away, and those without a way are dropped. Should fewer than 200
        // remain, the count checked by the caller fails.
        var ways = Hex.Area(home, 16)
            .Where(goal => goal.StepsTo(home) > 8)
            .Select(goal => hub.pathController.GetPathFinding(home, goal, false))
            .OfType<Loc[]>()
            .Take(Armies);
        // Each march lasts 20 minutes in all. Number 25 began 25 % 20 = 5 minutes ago and has 15
        // to go, so a quarter of its time is over.
        foreach (var (i, way) in ways.Index())
            hub.actionController.CreateMovementInScene(
                new PvpMovementData
                {
                    _id = $"march{i}",
                    fromArmy = 10 + i,
                    fromLoc = home,
                    toLoc = way[0],
                    path = way,
                    fromDate = Utils.dateNow.AddMinutes(-(i % 20)).ToString("O"),
                    toDate = Utils.dateNow.AddMinutes(20 - i % 20).ToString("O"),
                },
                ArmyMovementMono.Type.From
            );
    }

    /// <summary>The milliseconds of a usual frame in the quietest of several stretches.</summary>
    static double Frame(LiveGame game, WindowStage stage) =>
        Enumerable
            .Range(0, 6)
            .Min(_ =>
                Enumerable
                    .Range(0, 30)
                    .Select(_ =>
                    {
                        // Step and draw are timed together. Of 30 sorted times the one at index 15
                        // is taken, so a few slow frames do not matter, and of six such values the
                        // smallest.
                        long start = Stopwatch.GetTimestamp();
                        game.Step(1 / 60.0);
                        game.Do(() => stage.Draw(game.Scene));
                        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
                    })
                    .Order()
                    .ElementAt(15)
            );
}
