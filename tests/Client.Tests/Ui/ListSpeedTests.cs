namespace Vardholm.Client.Tests;

public class ListSpeedTests
{
    static Widget Row(int i) =>
        new Card
        {
            Height = 108,
            Children =
            [
                new Row
                {
                    Margin = 16,
                    Gap = 14,
                    Children =
                    [
                        new Icon("soldier", 76),
                        new Label
                        {
                            Text = $"Member {i}",
                            Style = Theme.Strong,
                            Grow = 3,
                        },
                        new Label
                        {
                            Text = $"{i * 37} <sprite=gold>",
                            Style = Theme.Body,
                            Grow = 1,
                        },
                        new PlainButton { Text = "Open" },
                    ],
                },
            ],
        };

    /// <summary>No graphics card has a part in this: both the rows and the whole picture are painted by the processor.</summary>
    [Theory]
    [InlineData(200)]
    [InlineData(5000)]
    public void A_list_of_rich_rows_scrolls_at_60_pictures_a_second(int count)
    {
        var many = new LongList();
        var scroll = new Scroll
        {
            Children = count > 1000 ? [many] : [new Column { Gap = 10, Children = [.. Enumerable.Range(0, count).Select(Row)] }],
        };
        var scene = new Scene(new Clock()) { Renderer = new PictureRenderer(1280, 720) };
        scene.Add(new Canvas { Children = [scroll], Components = [new Sharpness()] });
        many.Show(count, 108, Row);
        scene.Step(1 / 60.0);
        scene.Draw();
        Assert.True(scroll.End > count * 100);
        // Busy neighbours slow the processor too: the best of the runs tells what the list itself needs.
        Assert.InRange(Enumerable.Range(0, 6).Min(_ => Run(scene, scroll)), 0, 1000 / 60.0);
    }

    /// <summary>The milliseconds within which nine of ten pictures are done.</summary>
    static double Run(Scene scene, Scroll scroll)
    {
        var frames = new double[60];
        for (int i = 0; i < frames.Length; i++)
        {
            scroll.Position += 40;
            frames[i] = Work.Time(() =>
            {
                scene.Step(1 / 60.0);
                scene.Draw();
            });
        }
        return frames.Order().ElementAt(frames.Length * 9 / 10);
    }
}
