/*
 * Plays short text scripts on a hand-built scene without a window and checks the outcome: null if
 * the script went through, otherwise a message with the number of the failing line. The
 * constructor builds the scene, and Play writes the script to a file and runs the loop until it
 * has ended. The buttons change what the tests read afterwards: Buy sets the gold to 75, Hide
 * raises the curtain. xUnit creates a new instance for each test, so each begins with 100 gold and
 * the curtain down.
 */
using SkiaSharp;
using Vardholm.Desktop;

namespace Vardholm.Game;

/// <summary>Scripts act on any scene; here on a small shop.</summary>
public sealed class ScriptTests : IDisposable
{
    static readonly TextStyle style = new(Face.Body, 28, SKColors.Black);
    readonly string folder = Directory.CreateTempSubdirectory().FullName;
    readonly HeadlessStage stage = new(960, 540);
    readonly Scene scene;
    readonly GameLoop loop;
    readonly Label gold = new()
    {
        Name = "Gold",
        Text = "100",
        Style = style,
    };
    /// <summary>
    /// As the last child of the canvas it lies above the column, so once Hide has made it active it
    /// covers the buttons.
    /// </summary>
    readonly Panel curtain = new()
    {
        Name = "Curtain",
        Active = false,
        Look = (c, _, _) => c.Clear(SKColors.Red),
    };

    public ScriptTests()
    {
        scene = new(new Clock()) { Renderer = stage.Renderer };
        loop = new(scene, stage, new Device(new(folder), () => stage.Shot(scene!), false), new());
        var name = new TextField { Name = "Name", Style = style };
        scene.Add(
            new Canvas
            {
                Children =
                [
                    new Column
                    {
                        Children =
                        [
                            gold,
                            new Button
                            {
                                Name = "Buy",
                                Children = [new Label { Text = "Buy a hat", Style = style }],
                                Clicked = () => gold.Text = "75",
                            },
                            new Button
                            {
                                Name = "Hide",
                                Width = 200,
                                Height = 80,
                                Clicked = () => curtain.Active = true,
                            },
                            name,
                        ],
                    },
                    curtain,
                ],
            }
        );
    }

    public void Dispose()
    {
        // The scene quits before the stage it draws on is disposed; the folder goes last, since
        // scripts and pictures lie in it.
        scene.Quit();
        stage.Dispose();
        Directory.Delete(folder, true);
    }

    /// <summary>
    /// Cuts the file's path out of the message, so that "&lt;path&gt;:2: ..." becomes ":2: ..." and
    /// the tests need not know the temporary folder.
    /// </summary>
    string? Play(params string[] lines)
    {
        var file = Path.Combine(folder, "script.txt");
        File.WriteAllLines(file, lines);
        var script = new Script(scene, loop, stage, TimeSpan.FromSeconds(.5)).Play(file);
        // The script acts on the scene while the loop turns, so the loop runs until the task is
        // completed; only then is Result read, which therefore does not block.
        loop.Run(() => script.IsCompleted);
        return script.Result?.Replace(file, "");
    }

    [Fact]
    public void A_script_touches_types_reads_and_takes_pictures()
    {
        var picture = Path.Combine(folder, "shop.png");

        // "Buy" is found by its name and "Buy a hat" by the text on the button. Quotes hold words
        // with spaces together, and what follows a # is skipped.
        Assert.Null(
            Play(
                "# a hat, please",
                "expect text Gold 100",
                "tap Buy # by its name",
                "expect text Gold 75",
                "tap Name",
                "type \"Aelis of Vard\"",
                "expect text Name \"Aelis of Vard\"",
                "tap \"Buy a hat\"",
                $"shot {picture}"
            )
        );
        Assert.Equal(960, SKBitmap.Decode(picture).Width);
    }

    [Theory]
    [InlineData("jump", ":1: \"jump\" is no command")]
    [InlineData("speed fast", ":1: \"fast\" is no number")]
    [InlineData("key F13", ":1: there is no key \"F13\"")]
    public void A_line_that_makes_no_sense_is_named(string line, string reason) => Assert.StartsWith(reason, Play(line));

    [Fact]
    public void What_is_covered_cannot_be_touched()
    {
        // The number 2 shows that the first tap went through and the second was refused; the gold
        // still at 100 shows that Buy's handler did not run.
        Assert.Equal(":2: \"Buy\" lies under \"Curtain\"", Play("tap Hide", "tap Buy"));
        Assert.Equal("100", gold.Text);
        Assert.Equal(":1: \"Gold\" says \"100\", not \"7\"", Play("expect text Gold 7"));
    }
}
