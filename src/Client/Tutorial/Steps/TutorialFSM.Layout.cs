/*
 * Draws what a step of a lesson shows, all of it under one cover that Cover switches on and off.
 * Present opens the hole and sends out the hand, SetAdvisorDialog chooses between the steward's
 * speech and the plate, and CloseHole puts the light out. In between, OnLateUpdate keeps hole,
 * plate and hand on their targets. These methods share isLit and handDue, which are reset together
 * when the light goes out.
 */
using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>How a step is seen: darkness with a hole, the hand, and what is said.</summary>
partial class TutorialFSM
{
    /// <summary>Seconds from the light to the hand that taps in it.</summary>
    const float timeToShowClickHand = 2.5f;
    const float Wide = 6,
        CitySize = 175,
        HigherOnMainCity = 25,
        Apart = 24;

    /// <summary>Takes every touch while a lesson runs.</summary>
    readonly Stack cover = new() { Name = "Tutorial", Active = false };
    readonly Spotlight hole = new();
    readonly TutorialHandFocus focusHand = new();
    readonly PlainButton skip = new()
    {
        Name = "Tut_SkipButton",
        Key = "VH_TUTO_SKIP",
        Anchor = Anchor.Bottom,
        Move = new(-120, -40), // between the chat and the bar
    };

    // The steward and what he says.
    readonly Panel stage = new()
    {
        Width = Canvas.Reference.X,
        Height = 560,
        Anchor = Anchor.Bottom,
    };
    readonly Panel advisor = new()
    {
        Width = 500,
        Height = 500,
        Anchor = Anchor.BottomLeft,
        Children = [new Bust(Wulfric.Smiling, 500)],
    };
    readonly Speech speech = new("VH_TUTO_SPEAKER")
    {
        Width = 1560,
        Height = 230,
        Start = 420,
        Anchor = Anchor.Bottom,
        Move = new(30, -44),
    };
    readonly VHTextWriter writer = new();
    readonly Icon goOn = new("next", 60) { Anchor = Anchor.BottomRight, Move = new(-190, -62) };

    /// <summary>What is said without him.</summary>
    readonly Panel plate = new() { Anchor = Anchor.TopLeft };

    /// <summary>The hole lies on its target and follows it.</summary>
    bool isLit;
    /// <summary>
    /// Time on the game clock at which the hand taps; infinity means that no tap is due.
    /// </summary>
    double handDue = double.PositiveInfinity;

    Canvas Canvas => cover.Canvas!;

    public Widget Layout()
    {
        speech.Words.Add(writer);
        stage.Add(speech);
        stage.Add(advisor);
        stage.Add(goOn);
        foreach (var part in (Widget[])[new Button(), hole, stage, plate, new Panel { Children = [skip] }, focusHand.Layout()])
            cover.Add(part);
        return new Stack { Components = [this, new TutorialController()], Children = [cover] };
    }

    void Cover(bool on)
    {
        // The parts are hidden before the cover appears, so that nothing of an earlier lesson
        // shows up with it.
        if (on)
        {
            (stage.Active, plate.Active, advisor.Active, skip.Active, hole.Opacity) = (false, false, false, false, 0);
            cover.Appears();
            return;
        }
        (isLit, handDue) = (false, double.PositiveInfinity);
        focusHand.Hide();
        // The touch that ended the lesson must not reach what lies below.
        Mover.Of(cover).Play(.15, Ease.Linear, t => cover.Opacity = 1 - t, then: () => cover.Active = false);
    }

    /// <summary>A question that the step knows nothing of comes first.</summary>
    bool IsInterrupted =>
        hub.popup.PopupIsActive
        && currentState is { HasToExit: false } step
        && !isChangingState
        && !step.cliquables.Any(name => Find(name)?.Above<Popup>() != null);

    protected override void OnLateUpdate()
    {
        // Stands before the return, so that it is kept up to date even without a step.
        cover.Withheld = isPaused || IsInterrupted;
        if (currentState is not { } step || !cover.Active)
            return;
        // Comes before the plate and the hand, which are placed by hole.Hole. When the light is
        // out, the hole keeps its last place while it closes.
        if (isLit)
            hole.Hole = GetHighlight(step);
        PlacePlate(step);
        var middle = new Vector2(hole.Hole.MidX, hole.Hole.MidY);
        focusHand.Follow(middle);
        // An empty hole only puts the tap off: handDue stays, and the hand taps once the target is
        // seen. After that it is reset, so that there is one tap for each light.
        if (Scene.Clock.Game < handDue || hole.Hole.IsEmpty)
            return;
        handDue = double.PositiveInfinity;
        focusHand.SetClickPosition(middle);
    }

    /// <summary>Shows where to look and what to touch.</summary>
    void Present()
    {
        if (currentState is not { } step)
            return;
        focusHand.Hide();
        if (step.hasFocus && Find(step.itemToFocus) is { } item)
        {
            // Spots count from the item's lower left corner with y up, while the canvas has y
            // down: with the bottom at 500, a y of 30 lies at 470.
            var corner = Place(item);
            Vector2 At(TutorialStep.Spot spot) => new(corner.Left + spot.x, corner.Bottom - spot.y);
            focusHand.SetPositions(At(step.focusPosition2), At(step.focusPosition), step.Speed, step.Delay);
        }
        skip.Active = !hub.gameInfo.IsInOnboardingTutorial && !(step.GoesOnAnywhere && step.exit_id == ""); // there any click ends the lesson
        isLit = step.drawCircle;
        if (!step.drawCircle)
            return;
        (hole.Square, hole.Hole) = (step.square, GetHighlight(step));
        UIEventManager.TriggerEvent(Events.ActivateHelpFocus);
        // Opening shrinks from 6 to 1 as the light comes up; at t = .5 it is 3.5.
        Mover.Of(hole).Play(.3, Ease.OutCubic, t => (hole.Opacity, hole.Opening) = (t, Wide + (1 - Wide) * t), step.fadeDelay);
        // The fade's delay counts too: with a fadeDelay of 1 the tap is due in 3.5 seconds.
        if (step.showHand && step.itemToCircle == step.itemToFocus)
            handDue = Scene.Clock.Game + step.fadeDelay + timeToShowClickHand;
    }

    void CloseHole()
    {
        (isLit, handDue) = (false, double.PositiveInfinity);
        focusHand.Hide();
        UIEventManager.TriggerEvent(Events.DesactivateHelpFocus);
        // Taken once, as the animation overwrites both values while it runs. A hole that is only
        // half lit thus fades from there, without a jump.
        var (light, opening) = (hole.Opacity, hole.Opening);
        // Also while it is dark: it may be about to open.
        Mover.Of(hole).Play(.2, Ease.InCubic, t => (hole.Opacity, hole.Opening) = (light * (1 - t), opening + (Wide - opening) * t));
    }

    /// <summary>In canvas units; empty while there is nothing to be seen.</summary>
    SKRect GetHighlight(TutorialStep step)
    {
        // A named item wins over a city, and gives an empty rectangle while it is missing or
        // hidden.
        if (step.itemToCircle != "")
            return Find(step.itemToCircle) is { Shown: true } item ? Place(item).Grown(step.square ? 6 : 14) : SKRect.Empty;
        if (step.City == TutorialStep.Special.NONE)
            return SKRect.Empty;
        var renderer = Scene.Renderer;
        var middle = renderer.Camera.ToScreen(Hex.World(SpecialPos(step.City)), renderer.Size) / Canvas.Density;
        if (step.City == TutorialStep.Special.MY_MAIN_CITY)
            middle.Y -= HigherOnMainCity;
        return SKRect.Create(middle.X - CitySize / 2, middle.Y - CitySize / 2, CitySize, CitySize);
    }

    SKRect Place(Widget item)
    {
        // Two opposite corners go through the item's matrix and then from pixels to canvas units:
        // at a density of 2, 300 to 500 becomes 150 to 250. This describes the box only while the
        // item is not rotated.
        var (from, to) = (Vector2.Transform(default, item.OnWindow), Vector2.Transform(new(item.Box.Width, item.Box.Height), item.OnWindow));
        return new(from.X / Canvas.Density, from.Y / Canvas.Density, to.X / Canvas.Density, to.Y / Canvas.Density);
    }

    void SetAdvisorDialog(TutorialStep step)
    {
        // Must be worked out before the next line sets advisor.Active; after it, comes would
        // always be false and his entrance would never play.
        bool speaks = step.textIdLocalisation != "",
            comes = speaks && step.advisor && !advisor.Active;
        (stage.Active, advisor.Active, plate.Active) = (speaks && step.advisor, speaks && step.advisor, speaks && !step.advisor);
        goOn.Active = step.GoesOnAnywhere;
        // The steward's words go to the writer, those on the plate are set at once. Only the first
        // line break splits them, so later ones stay in the body.
        if (stage.Active)
            writer.SetAnimatedText(Words(step));
        else if (speaks)
            Write(Words(step).Split('\n', 2), step.textRect.width);
        // He slides from 20 to 100. OutBack overshoots 1, hence the cap on the opacity.
        if (comes)
            Mover.Of(advisor).Play(.25, Ease.OutBack, t => (advisor.Move, advisor.Opacity) = (new(100 - 80 * (1 - t), 0), Math.Min(1, t * 2)));
    }

    /// <summary>The steward greets the player by name.</summary>
    string Words(TutorialStep step) =>
        step._id == "OnBoarding01"
            ? Scene.Texts.Format(step.textIdLocalisation, hub.gameData.player.username.Replace("lord ", ""))
            : Scene.Texts[step.textIdLocalisation];

    /// <param name="lines">Of two, the first is the heading.</param>
    void Write(string[] lines, float width)
    {
        plate.DestroyChildren();
        plate.Width = width;
        var words = new Column { Gap = 8, Margin = 28 };
        if (lines.Length > 1)
            words.Add(new Label { Text = lines[0].Replace("<b>", "").Replace("</b>", ""), Style = Theme.HeadingLight });
        // Without a line break the last line is the whole text, and there is no heading.
        words.Add(
            new Label
            {
                Text = lines[^1],
                Style = Theme.Light.At(32),
                Strong = Theme.Gold.Light,
                Lines = 0,
            }
        );
        plate.Add(new Plate { Children = [words] });
    }

    /// <summary>Where the step wants it, at the same share of every window, but never over the hole.</summary>
    void PlacePlate(TutorialStep step)
    {
        if (!plate.Active)
            return;
        var (window, area) = (Canvas.Box, step.textRect);
        var size = plate.Measure(area.width);
        // The step's rectangle has y up, so it is flipped before its middle becomes a share of the
        // reference size. Half of the plate's own size then leads from the middle to its corner.
        var middle = new Vector2(area.x + area.width / 2, Canvas.Reference.Y - area.y - area.height / 2) / Canvas.Reference;
        var at = middle * new Vector2(window.Width, window.Height) - size / 2;
        if (isLit && Find(step.itemToCircle)?.Above<MapRing>() is { } ring)
        {
            // With the hole at 500 and a plate 400 wide this is 76, and the plate fits. With the
            // hole at 420 it is -4, and the plate goes to the right of the whole ring.
            float left = hole.Hole.Left - Apart - size.X; // where no other button of the ring stands
            at = new(left > 0 ? left : Place(ring).Right, hole.Hole.MidY - size.Y / 2);
        }
        var box = SKRect.Create(at.X, at.Y, size.X, size.Y);
        // Above the hole if there is room, else below: a plate 200 high fits over a hole that
        // starts at 300 (76 is left), but not at 220. Square holes do not push it away.
        if (isLit && !step.square && box.IntersectsWith(hole.Hole))
            at.Y = hole.Hole.Top - Apart - size.Y > 0 ? hole.Hole.Top - Apart - size.Y : hole.Hole.Bottom + Apart;
        plate.Move = at;
    }

    /// <summary>
    /// Fades stage and plate alike, so it need not know which of them the step uses.
    /// </summary>
    Task ShowText() => Animate(.4, Ease.InOutSine, t => stage.Opacity = plate.Opacity = t * t);

    Task HideText() => Animate(.3, Ease.InOutSine, t => stage.Opacity = plate.Opacity = 1 - t * t);
}
