/*
 * Shows progress as a bar with four marks, driven by the events for show, hide and increment.
 * Layout builds the widgets, and OnSetUp adds them to the HudRoom, if there is one, and starts
 * listening. Bar and marks are both drawn from targetValue, which goes up by one with each
 * increment.
 */
namespace Vardholm.Client;

/// <summary>How far the newcomer has come: four things to learn.</summary>
public sealed class TutoSlider : Component
{
    static readonly string[] icons = ["spyglass", "attack", "defend", "main-city"];
    const float Width = 760,
        Size = 84;

    readonly Panel all = new()
    {
        Name = "TutoSlider",
        Active = false,
        Width = Width,
        Height = 130,
        Anchor = Anchor.Top,
        Move = new(150, 20), // beside the player's plate
    };
    readonly ProgressBar slider = new()
    {
        Face = Theme.Yellow,
        Height = 34,
        Width = Width - Size,
        Anchor = Anchor.Top,
        Move = new(0, (Size - 34) / 2),
    };
    readonly Seal[] marks = [.. icons.Select(icon => new Seal(icon, Size) { Face = Theme.Smoke })];
    int targetValue;

    public Widget Layout()
    {
        all.Add(slider);
        // Spreads the columns evenly along the bar; the last term takes off half of their width of
        // 240. For i = 1 that is 676 / 3 + 42 - 120, about 147.
        for (int i = 0; i < marks.Length; i++)
            all.Add(
                new Column
                {
                    Width = 240,
                    Anchor = Anchor.TopLeft,
                    Move = new((Width - Size) * i / (marks.Length - 1) + Size / 2 - 120, 0),
                    Children =
                    [
                        marks[i],
                        new Label
                        {
                            Key = $"VH_TUTO_MARK_{i + 1}",
                            Style = Theme.OnMap.At(26),
                            Align = .5f,
                        },
                    ],
                }
            );
        return new Stack { Components = [this], Children = [all] };
    }

    protected override void OnSetUp()
    {
        Scene.First<HudRoom>(true)?.Add(all);
        UIEventManager.StartListening(Events.ShowTutoSlider, Show, Life);
        UIEventManager.StartListening(Events.HideTutoSlider, Hide, Life);
        UIEventManager.StartListening(Events.OnIncrementTutoSlider, Increment, Life);
    }

    void Show(string _)
    {
        // A repeated event would otherwise start the fade again from transparent.
        if (all.Active)
            return;
        all.Active = true;
        Mover.Of(all).Play(.3, Ease.InOutSine, t => all.Opacity = t);
    }

    void Hide(string _) => Mover.Of(all).Play(.3, Ease.InOutSine, t => all.Opacity = 1 - t, then: () => all.Active = false);

    void Increment(string _)
    {
        // The old share is read before the count goes up. The first increment runs from 0 to 0,
        // the second from 0 to 1/3, and the fourth ends at 1. The marks follow when the bar has
        // arrived.
        float from = Share(targetValue),
            to = Share(++targetValue);
        Mover.Of(slider).Play(.3, Ease.InOutSine, t => slider.Value = from + (to - from) * t, then: Mark);
    }

    /// <summary>The first mark stands at the very beginning.</summary>
    float Share(int value) => Math.Clamp((value - 1f) / (marks.Length - 1), 0, 1);

    void Mark()
    {
        for (int i = 0; i < marks.Length; i++)
        {
            bool reached = targetValue > i;
            // Face still has its old colour here, so only a mark that turns yellow now pops.
            // Setting it first would keep them all still.
            if (reached && marks[i].Face != Theme.Yellow)
                marks[i].Pops();
            marks[i].Face = reached ? Theme.Yellow : Theme.Smoke;
        }
    }
}
