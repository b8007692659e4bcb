/*
 * Drives real widgets in a scene that draws into a picture, without a window. Each test puts its
 * widgets on a canvas with Show, lets time pass in steps of a sixtieth of a second with Wait, and
 * then reads the state of the widgets. Pointer and buttons are plain flags on the scene's input,
 * so a change to them tells only after a further step. The scene is a field, and xUnit makes a new
 * instance for each test case, so no case sees the widgets of another.
 */
using System.Numerics;
using Vardholm.Engine;

namespace Vardholm.Client.Tests;

public class WidgetTests
{
    readonly Scene scene = new(new Clock(TestScene.Start)) { Renderer = new PictureRenderer(960, 540) };

    void Show(params Widget[] widgets)
    {
        scene.Add(new Canvas { Children = widgets, Components = [new Sharpness()] });
        Wait(.1);
    }

    void Wait(double seconds)
    {
        // A part of a step counts as a whole one: .05 seconds are 3 steps, and .06 would be 4.
        for (int i = 0; i < seconds * 60; i++)
            scene.Step(1 / 60.0);
    }

    void Click(Widget widget)
    {
        // Press and release take one step each, since a widget sees the flags only while the scene
        // steps. Released is cleared by hand at the end, or the next Wait would let go again.
        scene.Input.Pointer = widget.Centre;
        (scene.Input.Pressed, scene.Input.Down) = (true, true);
        scene.Step(1 / 60.0);
        (scene.Input.Pressed, scene.Input.Down, scene.Input.Released) = (false, false, true);
        scene.Step(1 / 60.0);
        scene.Input.Released = false;
    }

    [Fact]
    public void A_hint_explains_a_blocked_button_and_goes_with_the_pointer()
    {
        var button = new PriceButton
        {
            Text = "5",
            Interactable = false,
            Anchor = Anchor.TopRight,
            Components = [new Hint { Text = "Win sapphires first." }],
        };
        Show(button);
        scene.Input.Pointer = button.Centre;
        Wait(.2);
        // After .2 seconds there is no tip yet, and after .8 there is one: the pointer has to rest
        // on the button first.
        Assert.Empty(Tips());
        Wait(.6);
        scene.Draw();
        var tip = Assert.Single(Tips());
        Assert.True(tip.Under);
        // The button sits in the top right corner, so it is the right edge of the tip, with its
        // move added, that could leave the canvas.
        Assert.InRange(tip.Box.Left + tip.Move.X + tip.Box.Width, 0, 1920);
        scene.Input.Pointer = Vector2.Zero;
        Wait(.1);
        Assert.Empty(Tips());

        IEnumerable<Tooltip> Tips() => button.Canvas!.Children.OfType<Tooltip>();
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_list_that_grows_stays_where_it_is_read_or_with_its_newest_row(bool newestLast)
    {
        var list = new ListPage { NewestLast = newestLast };
        var scroll = list.Children.OfType<Scroll>().Single();
        Show(list);
        Grow(20);
        Assert.Equal(newestLast ? scroll.End : 0, scroll.Position);
        // 300 is neither the start nor the end: someone is reading there, and a new row must not
        // move him, whichever way the list grows.
        scroll.Position = 300;
        Grow(21);
        Assert.Equal(300, scroll.Position);
        // Keeps the end as it was with 21 rows. With the 22nd, a list with its newest row last
        // follows to the new end, and the other stays at the old one.
        float end = scroll.Position = scroll.End;
        Grow(22);
        Assert.Equal(newestLast ? scroll.End : end, scroll.Position);

        void Grow(int rows)
        {
            list.Show(Enumerable.Range(0, rows).Select(_ => new Card { Height = 90 }));
            Wait(.1);
        }
    }

    [Fact]
    public void A_list_waits_shows_rows_says_that_it_is_empty_and_offers_to_try_again()
    {
        var list = new ListPage();
        Show(list);
        list.Wait();
        Wait(.1);
        list.Show([new Card { Height = 90 }, new Card { Height = 90 }]);
        // No step has passed since the rows came, so they are still unseen. They fade in because
        // the list was waiting; the next Show replaces rows without a wait, and its row is there
        // at once.
        Assert.Equal([0f, 0f], Seen());
        Wait(1);
        Assert.Equal([1f, 1f], Seen());
        list.Show([new Card { Height = 90 }]);
        Assert.Equal([1f], Seen());
        list.Show([]);
        Wait(.1);
        Assert.Equal(["Nothing here yet."], Words());
        int tries = 0;
        list.Fail(() => tries++);
        Wait(.1);
        // The two are the message and the label of the button, which is clicked next.
        Assert.Equal(2, Words().Count());
        Click(Gallery.Labels(list).Single(l => l.Shows == "Try again"));
        Assert.Equal(1, tries);

        IEnumerable<float> Seen() => list.Rows.Cast<Card>().Select(row => row.Opacity);
        IEnumerable<string> Words() => Gallery.Labels(list).Where(l => l.Shown && l.Shows != "").Select(l => l.Shows);
    }

    [Fact]
    public void Tabs_tell_only_what_the_player_chose()
    {
        var chosen = new List<int>();
        var tabs = new Tabs(new Tab("clan", "Clan"), new Tab("quest", "Quest")) { Changed = chosen.Add };
        Show(tabs);
        // Neither this choice by code nor the click on the tab that is already chosen may be told.
        // Only the click on the first tab is, which leaves a single 0 in the list.
        tabs.Chosen = 1;
        Click(tabs.All[1]);
        Click(tabs.All[0]);
        Assert.Equal([0], chosen);
        Assert.True(tabs.All[0].Chosen);
        Assert.False(tabs.All[1].Chosen);
    }

    [Fact]
    public void A_motion_that_is_taken_over_or_hidden_leaves_nothing_half_way()
    {
        var window = new Panel { Width = 100, Height = 100 };
        bool closed = false;
        Show(window);
        window.Closes(() => closed = true);
        Wait(.05);
        // Opening takes over after .05 seconds, so the closing never ends and its callback must
        // not run.
        window.Opens();
        Wait(.5);
        Assert.True(window.Active);
        Assert.False(closed);
        Assert.Equal((1f, 1f), (window.Scale, window.Opacity));

        window.Unfolds();
        Wait(.1);
        // Switching the window off in the middle of its motion puts it at rest at once, which is
        // why no step comes before the check.
        window.Active = false;
        Assert.Equal((Vector2.Zero, 1f), (window.Move, window.Opacity));

        window.Active = true;
        // Turns from 40 to 0 in .3 seconds. After .1 it stands near 27, and the shaking that takes
        // over must not leave it there.
        Mover.Of(window).Play(.3, Ease.Linear, t => window.Turn = 40 * (1 - t));
        Wait(.1);
        window.Shakes();
        Wait(.5);
        window.Closes();
        Wait(.5);
        window.Unfolds();
        Wait(.5);
        Assert.Equal((0f, 1f), (window.Turn, window.Scale));
    }

    [Theory]
    [InlineData("VH_MAIL_TITLE", "VH_A_MUCH_LONGER_TITLE_THAN_BEFORE")]
    [InlineData("VH_A_MUCH_LONGER_TITLE_THAN_BEFORE", "VH_MAIL_TITLE")]
    [InlineData("", "Mail")]
    public void The_name_plate_of_an_open_window_follows_its_title(string before, string after)
    {
        var window = new Window { TitleKey = before };
        Show(window);
        Picture();
        window.TitleKey = after;
        var changed = Picture();
        window.Dark = true;
        Picture();
        window.Dark = false; // all is painted again
        // If the new title had been painted over remains of the old plate, or cut to its size, the
        // bytes would differ from those of the full painting.
        Assert.Equal(Picture(), changed);

        byte[] Picture()
        {
            var picture = ((PictureRenderer)scene.Renderer).Bitmap;
            Wait(.1);
            // The same bitmap serves each picture, so it is emptied first. Bytes hands out a copy,
            // which later drawing leaves alone.
            picture.Erase(SkiaSharp.SKColors.Empty);
            scene.Draw();
            return picture.Bytes;
        }
    }
}
