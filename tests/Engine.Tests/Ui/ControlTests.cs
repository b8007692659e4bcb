/*
 * Plays pointer, wheel and keys against widgets on a TestCanvas and checks what their callbacks
 * report. A test builds the widgets, hands them to the canvas and then acts through Click, Press,
 * Drag, Release and Type, or sets fields of test.Input and calls Step so that a frame takes them
 * in. Places are reckoned from a widget's Centre or Box after the canvas was made. Callbacks write
 * into local counters and lists, which the assertions read.
 */
using System.Numerics;

namespace Vardholm.Engine.Tests;

public class ControlTests
{
    static readonly TextStyle style = new(Face.Body, 30, default);

    static TextField Field(int lines = 1) =>
        new()
        {
            Style = style,
            Lines = lines,
            Width = 400,
            Height = 70 * lines,
        };

    [Fact]
    public void A_button_answers_when_press_and_release_meet_it()
    {
        var told = new List<string>();
        var button = new Button
        {
            Width = 200,
            Height = 80,
            Clicked = () => told.Add("click"),
            Held = on => told.Add(on ? "down" : "up"),
        };
        var test = new TestCanvas(button);
        test.Click(button.Centre);
        test.Press(button.Centre);
        // With a height of 80 the button ends 40 below its centre, so 200 is well outside: Held
        // tells the release, but no click follows.
        test.Drag(button.Centre + new Vector2(0, 200));
        test.Release();
        Assert.Equal(["down", "up", "click", "down", "up"], told);
    }

    [Theory]
    [InlineData(6, false, 0)]
    [InlineData(40, false, 1)]
    [InlineData(6, true, 1)]
    public void A_double_click_spares_what_its_first_half_brings_up(int frames, bool takesIt, int clicks)
    {
        int bought = 0;
        var buy = new Button
        {
            Active = false,
            TakesDoubleClicks = takesIt,
            Clicked = () => bought++,
        };
        var price = new Button { Clicked = () => buy.Active = true };
        // The button buy comes later and so lies over price. The first click shows it, and the
        // second lands on it: after 6 frames that is half of a double click and is spared, unless
        // TakesDoubleClicks is set; after 40 it is a click of its own.
        var test = new TestCanvas(price, buy);
        test.Click(price.Centre);
        test.Step(frames);
        test.Click(price.Centre);
        Assert.Equal(clicks, bought);
    }

    /// <summary>It fell on a screen that was fading out: on a button of it, or beside.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_click_that_did_nothing_can_be_made_again_at_once(bool onButton)
    {
        int count = 0;
        var wanted = new Button { Clicked = () => count++ };
        Widget fading = onButton ? new Button() : new Scroll();
        var test = new TestCanvas(wanted, fading);
        test.Canvas.Allows = widget => widget != fading;
        // Lands on the refused widget lying on top and does nothing. The click that follows at the
        // same place must therefore not be taken for the second half of a double click.
        test.Click(wanted.Centre);
        fading.Active = false;
        test.Click(wanted.Centre);
        Assert.Equal(1, count);
    }

    [Fact]
    public void A_click_that_just_missed_is_put_right_at_once()
    {
        int count = 0;
        var button = new Button
        {
            Width = 200,
            Height = 80,
            Anchor = Anchor.Centre,
            Clicked = () => count++,
        };
        var test = new TestCanvas(button);
        // Half the width is 100, so 103 misses by 3 and 97 hits by 3. The miss must not make the
        // hit count as a double click.
        foreach (int beside in (int[])[103, 97])
            test.Click(button.Centre + new Vector2(beside, 0));
        Assert.Equal(1, count);
    }

    [Theory]
    [InlineData(1, true, true, 1)]
    [InlineData(0, true, true, 0)]
    [InlineData(1, false, true, 0)]
    [InlineData(1, true, false, 0)]
    public void What_is_unseen_blocked_or_refused_does_not_answer(float opacity, bool interactable, bool allowed, int clicks)
    {
        int count = 0;
        var button = new Button { Clicked = () => count++ };
        // Opacity and Interactable are set on the parent, so the rows also show that a button
        // obeys the state of what contains it.
        var test = new TestCanvas(
            new Stack
            {
                Opacity = opacity,
                Interactable = interactable,
                Children = [button],
            }
        );
        test.Canvas.Allows = _ => allowed;
        test.Click(button.Centre);
        Assert.Equal(clicks, count);
    }

    [Fact]
    public void A_turned_and_scaled_button_is_touched_where_it_is_seen()
    {
        int count = 0;
        var button = new Button
        {
            Width = 400,
            Height = 20,
            Turn = 90,
            Scale = .5f,
            Clicked = () => count++,
        };
        var test = new TestCanvas(button);
        // Turned and halved, 400 by 20 becomes 10 wide and 200 high: 90 below the centre is
        // inside, 90 to the side is not.
        test.Click(button.Centre + new Vector2(0, 90));
        test.Click(button.Centre + new Vector2(90, 0));
        Assert.Equal(1, count);
    }

    [Fact]
    public void Values_tell_only_what_the_player_changed()
    {
        var told = new List<object>();
        var toggle = new Toggle { Height = 60, Changed = on => told.Add(on) };
        var slider = new Slider
        {
            Height = 60,
            Max = 10,
            Whole = true,
            Changed = value => told.Add(value),
        };
        var test = new TestCanvas(new Column { Width = 400, Children = [toggle, slider] });
        (toggle.On, slider.Value) = (true, 3);
        test.Click(toggle.Centre);
        test.Press(slider.Centre);
        test.Drag(slider.Centre + new Vector2(500, 0), 1);
        test.Release();
        // Setting On and Value from code has told nothing. The click turns true into false, the
        // press in the middle of 0 to 10 gives 5, and the drag beyond the end is held to 10.
        Assert.Equal([false, 5f, 10f], told);
        test.Input.Pointer = slider.Centre;
        // Parts of a notch are added up: -.6 moves nothing, -1.2 one step with -.2 left over, and
        // then -2.2 two more, so 10 becomes 7. Rounding each turn singly would give 6, cutting it
        // off 8.
        foreach (float notches in (float[])[-.6f, -.6f, -2])
        {
            test.Input.Wheel = notches;
            test.Step();
        }
        Assert.Equal(7, slider.Value);
    }

    /// <summary>Half of it lies beyond the end.</summary>
    [Theory]
    [InlineData(0, -.55f)]
    [InlineData(10, .55f)]
    public void The_knob_of_a_slider_is_taken_wherever_it_is_seen(float value, float beside)
    {
        var slider = new Slider
        {
            Width = 400,
            Height = 80,
            Max = 10,
            Value = value,
            Anchor = Anchor.Centre,
        };
        var test = new TestCanvas(slider);
        // The press falls 220 from the centre, 20 beyond the slider's end, where half of the knob
        // still lies. It has to take the knob, or the drag to the middle would not give 5.
        test.Press(slider.Centre + new Vector2(beside * 400, 0));
        test.Drag(slider.Centre);
        test.Release();
        Assert.Equal(5, slider.Value, .1f);
    }

    /// <summary>A quick hand, or a slow frame.</summary>
    [Theory]
    [InlineData("k", 0, Key.Enter, "attack", "")]
    [InlineData("kn", 1, Key.Enter, "attack", "n")]
    [InlineData("x", 0, Key.Backspace, "", "attac")]
    [InlineData("x", 1, Key.SelectAll, "", "x")]
    public void Keys_and_letters_of_one_frame_count_in_their_order(string typed, int late, Key key, string sent, string left)
    {
        // TypedLate says how many of the letters came after the key. With "kn" and 1, k still
        // joins "attac" before Enter sends "attack", and n stays behind. With "x" and 1, SelectAll
        // marks "attac" first and x replaces it.
        string entered = "";
        var field = Field();
        // Empties the field on sending, so what is left at the end came after the Enter.
        field.Entered = text => (entered, field.Text) = (text, "");
        var test = new TestCanvas(field);
        field.Focus();
        test.Type("attac");
        (test.Input.Typed, test.Input.TypedLate) = (typed, late);
        test.Type(key);
        Assert.Equal((sent, left), (entered, field.Text));
    }

    [Fact]
    public void A_field_is_written_in_with_keys_selection_and_clipboard()
    {
        var field = Field();
        field.Limit = 12;
        string entered = "";
        field.Entered = text => entered = text;
        var test = new TestCanvas(field);
        test.Type("lost"); // nobody has the caret
        test.Click(field.Centre);
        test.Type("Aelis 👑\n<b>");
        Assert.Equal("Aelis 👑 <b>", field.Text);
        // Delete at the start takes the A. From the end four steps left pass ">", "b", "<" and the
        // space, so Backspace removes the crown as one letter.
        test.Type(Key.Home, Key.Delete, Key.End, Key.Left, Key.Left, Key.Left, Key.Left, Key.Backspace);
        Assert.Equal("elis  <b>", field.Text);
        // Cut leaves the field empty, the first Paste puts back 9 letters, and of the second just
        // 3 fit within the limit of 12.
        test.Type(Key.SelectAll, Key.Cut, Key.Paste, Key.Paste);
        Assert.Equal("elis  <b>eli", field.Text);
        test.Input.Shift = true;
        // With Shift held, four steps left select ">eli", which the "!" then replaces.
        test.Type(Key.Left, Key.Left, Key.Left, Key.Left);
        test.Input.Shift = false;
        test.Type("!");
        test.Type(Key.Enter);
        Assert.Equal("elis  <b!", entered);
    }

    [Fact]
    public void The_caret_never_stands_within_a_letter()
    {
        var field = Field();
        var test = new TestCanvas(field);
        // In UTF-16 a crown is two chars, and a caret between them would tear it apart when "|" is
        // typed. The clicks sweep across the text in steps of 4, and the text is set anew each
        // time because typing changes it.
        for (int x = 0; x < 80; x += 4)
        {
            field.Text = "👑👑";
            test.Click(new(field.Box.Left + 20 + x, field.Centre.Y));
            test.Type("|");
            Assert.Contains(field.Text, new[] { "|👑👑", "👑|👑", "👑👑|" });
        }
    }

    [Fact]
    public void A_long_text_keeps_its_rows_and_the_caret_finds_them()
    {
        var field = Field(3);
        var test = new TestCanvas(field);
        field.Focus();
        test.Type("one two three four five six seven eight nine ten");
        // Home goes to the start of the caret's row, not of the whole text, or the break would
        // stand before "one". Enter adds a line here instead of sending, and the two Up lead back
        // to the first row.
        test.Type(Key.Home, Key.Enter, Key.Up, Key.Up);
        test.Type("|");
        Assert.Matches("^\\|one[a-z ]+\n[a-z ]+ten$", field.Text);
    }

    [Fact]
    public void The_caret_goes_on_with_tab_and_leaves_a_hidden_field()
    {
        var (first, second) = (Field(), Field());
        var left = new List<string>();
        first.Left = second.Left = left.Add;
        var test = new TestCanvas(new Column { Children = [first, second] });
        first.Focus();
        test.Type("a");
        test.Type(Key.Tab);
        test.Type("b");
        second.Active = false;
        // The hidden field gives up the caret in this step, and Left then reports its text just as
        // it did after Tab.
        test.Step();
        Assert.Null(test.Canvas.Caret);
        Assert.Equal(["a", "b"], left);
    }

    [Fact]
    public void A_list_opens_over_everything_and_closes_with_the_choice()
    {
        int chosen = -1;
        var list = new DropDown
        {
            Style = style,
            Height = 60,
            Width = 300,
            Anchor = Anchor.Bottom,
            Options = ["A", "B", "C"],
            Changed = i => chosen = i,
        };
        var test = new TestCanvas(list);
        // The open list is a further child of the canvas, so a count back at this number shows
        // that it has closed.
        int before = test.Canvas.Children.Count;
        test.Click(list.Centre);
        // 120 is two rows of 60 up from the closed list: C lies nearest, B above it, so index 1 is
        // chosen.
        test.Click(list.Centre - new Vector2(0, 120)); // above, since there is no room below
        Assert.Equal((1, 1, before), (chosen, list.Index, test.Canvas.Children.Count));
        test.Click(list.Centre);
        test.Input.Back = true;
        test.Step();
        Assert.Equal(before, test.Canvas.Children.Count);
    }

    [Fact]
    public void Sparks_arrive_where_they_are_pulled()
    {
        int arrived = 0;
        var sparks = new Sparks { Towards = new(900, 0), Arrived = () => arrived++ };
        var test = new TestCanvas(sparks);
        sparks.Burst(5);
        Assert.Equal(5, sparks.Count);
        // Ninety frames are enough for the five sparks to reach the target; each calls Arrived
        // once and leaves Count.
        test.Step(90);
        Assert.Equal((0, 5), (sparks.Count, arrived));
    }
}
