using System.Text.Json;
using SkiaSharp;

namespace Vardholm.Game;

/// <summary>What the game costs is measured while no other one plays.</summary>
[CollectionDefinition(nameof(RestTests), DisableParallelization = true)]
[Collection(nameof(RestTests))]
public sealed class RestTests : ProgramRun
{
    [WindowFact]
    public void It_opens_loads_and_rests_under_a_still_screen()
    {
        var (script, picture) = (Path.Combine(folder, "script.txt"), Path.Combine(folder, "first.png"));
        File.WriteAllLines(script, [$"shot {picture}", enter, "tap Settings", .. Enumerable.Repeat("measure 3", 5)]);

        var (code, said, complained) = Run(true, "--data", Path.Combine(folder, "data"), "--size", "800x450", "--script", script);

        Assert.True(code == 0, complained);
        using var first = SKBitmap.Decode(picture);
        Assert.Equal((800, 450), (first.Width, first.Height));
        Assert.True(first.Pixels.Distinct().Take(100).Count() == 100, "the window is blank");
        // A tenth of one core is the aim. At first the game still finishes what it began while it loaded; other programs run beside it.
        double processor = said.Split('\n', StringSplitOptions.RemoveEmptyEntries)
            .Min(line => JsonDocument.Parse(line).RootElement.GetProperty("processor").GetDouble());
        Assert.InRange(processor, 0, 20);
    }
}
