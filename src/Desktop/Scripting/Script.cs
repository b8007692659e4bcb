using System.Numerics;
using System.Text.Json;
using System.Text.RegularExpressions;
using Vardholm.Client;

namespace Vardholm.Desktop;

/// <summary>
/// Plays the lines of a file as a player would, one after the other. Words with blanks stand in quotes, # begins a remark.
/// <code>
/// wait state NeutralState        wait text GoldLabel 1,250      wait seconds 2
/// tap ShopButton                 tap tile 12 -4                 tap "Level up"
/// tap city                       tap city neutral               (the nearest to the middle of the picture; also: own)
/// type "Aelis"                   key Enter                      wheel -2       drag 600 300 200 300 0.5
/// expect text GoldLabel 1,250    expect state NeutralState      shot shop.png
/// sleep 8                        (hours in which the machine is off; 0.5 is half an hour)
/// learn OnBoarding12             learn          (does what the lesson asks for, up to a step or to its end)
/// speed 10                       measure 5                      within 120      (seconds of the game for all lines that follow)
/// </code>
/// </summary>
sealed partial class Script(Scene scene, GameLoop loop, IStage stage, TimeSpan? patience = null)
{
    static readonly TimeSpan longWait = TimeSpan.FromMinutes(1);
    readonly Player player = new(scene, patience ?? TimeSpan.FromSeconds(30));
    double limit = double.PositiveInfinity;

    /// <summary>Null once every line was carried out; else the line that failed and why.</summary>
    public async Task<string?> Play(string file)
    {
        int number = 0;
        try
        {
            foreach (var line in File.ReadLines(file))
            {
                number++;
                if (Words(line) is { Length: > 0 } words)
                    await Do(words);
                if (scene.Clock.Now > limit)
                    throw new ScriptException("the time is over");
            }
            return null;
        }
        catch (Exception e) when (e is ScriptException or IOException)
        {
            return $"{file}:{number}: {e.Message}";
        }
    }

    Task Do(string[] words) =>
        words switch
        {
            ["wait", "state", var name] => player.Until(() => InState(name), longWait),
            ["wait", "text", var name, var text] => player.Until(() => Says(name, text), longWait),
            ["wait", "seconds", var time] => scene.Until(After(Number(time))),
            ["expect", "state", var name] => player.Until(() => InState(name)),
            ["expect", "text", var name, var text] => player.Until(() => Says(name, text)),
            ["tap", "tile", var x, var y] => player.Tap(new Loc((int)Number(x), (int)Number(y))),
            ["tap", "city"] => player.TapCity(_ => true),
            ["tap", "city", "own"] => player.TapCity(city => Relations.To(city) == Relation.Own),
            ["tap", "city", "neutral"] => player.TapCity(city => city.isNeutral),
            ["tap", var name] => player.Tap(name),
            ["learn"] => player.Learn(""),
            ["learn", var step] => player.Learn(step),
            ["type", var text] => player.Type(text),
            ["key", var name] => player.Press(name),
            ["wheel", var steps] => player.Wheel((float)Number(steps)),
            ["drag", var x, var y, var toX, var toY, var time] => player.Drag(Place(x, y), Place(toX, toY), Number(time)),
            ["shot", var file] => Shoot(file),
            ["within", var time] => Task.FromResult(limit = scene.Clock.Now + Number(time)),
            ["speed", var times] => Task.FromResult(loop.Speed = Number(times)),
            ["sleep", var hours] => Sleep(Number(hours)),
            ["measure", var time] => Measure(Number(time)),
            _ => throw new ScriptException($"\"{string.Join(' ', words)}\" is no command"),
        };

    Task Sleep(double hours)
    {
        loop.Sleep(TimeSpan.FromHours(hours));
        return Task.CompletedTask;
    }

    static string? InState(string name) =>
        GameManager.instance!.fsmController.State is var state && state == name ? null : $"the state is \"{state}\", not \"{name}\"";

    string? Says(string name, string text) =>
        player.Find(name) is not { } widget ? $"nothing named \"{name}\" is to be seen"
        : Player.Read(widget) is var says && says == text ? null
        : $"\"{name}\" says \"{says}\", not \"{text}\"";

    Func<bool> After(double seconds)
    {
        double end = scene.Clock.Now + seconds;
        return () => scene.Clock.Now >= end;
    }

    /// <summary>What the lines before have changed takes its place in the frame after them.</summary>
    async Task Shoot(string file)
    {
        await player.Frame();
        await player.Frame();
        using var picture = stage.Shot(scene);
        picture.Save(file);
    }

    async Task Measure(double seconds)
    {
        var meter = new Meter(stage);
        loop.Drawn = meter.Frame;
        await scene.Until(After(seconds));
        loop.Drawn = null;
        Console.WriteLine(JsonSerializer.Serialize(meter.Read(), JsonSerializerOptions.Web));
    }

    static Vector2 Place(string x, string y) => new((float)Number(x), (float)Number(y));

    static double Number(string word) => double.TryParse(word, out double number) ? number : throw new ScriptException($"\"{word}\" is no number");

    static string[] Words(string line) =>
        [.. Word().Matches(line).Select(m => m.Value).TakeWhile(w => !w.StartsWith('#')).Select(w => w.StartsWith('"') ? w.Trim('"') : w)];

    [GeneratedRegex(
        """
            "[^"]*"|\S+
            """
    )]
    private static partial Regex Word();
}
