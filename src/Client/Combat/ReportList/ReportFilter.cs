/*
 * A toggle button that carries the predicate and the preference key by which its owner filters the
 * reports and stores the choice. A tap flips On, whose setter updates the icon, check mark and
 * label, and only then calls Changed, so the listener reads the new state. Setting On from code
 * changes the look but does not call Changed.
 */
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>Whether one kind of report is listed.</summary>
public sealed class ReportFilter : TouchButton
{
    readonly Icon icon,
        check = new("check", 32);
    readonly Label label;

    /// <param name="preference">Where the choice is kept.</param>
    /// <param name="takes">Whether a report is of this kind.</param>
    public ReportFilter(string icon, string key, string preference, Predicate<BattleReportData> takes)
    {
        (Preference, Takes, Name, Grow) = (preference, takes, preference, 1);
        Sound = Sounds.EachTap;
        label = new()
        {
            Key = key,
            Style = Theme.Strong,
            Grow = 1,
        };
        Add(
            new Row
            {
                Margin = 10,
                Gap = 10,
                Children = [this.icon = new(icon, 46), label, check],
            }
        );
        Clicked = () =>
        {
            On = !On;
            Changed?.Invoke();
        };
    }

    public string Preference { get; }
    public Predicate<BattleReportData> Takes { get; }

    /// <summary>The player chose.</summary>
    public Action? Changed { get; set; }

    /// <summary>
    /// The initial true goes straight to the backing field without running the setter, so the
    /// constructor itself has to give the label the style that belongs to the switched-on state.
    /// </summary>
    public bool On
    {
        get;
        set
        {
            Set(ref field, value);
            (icon.Grey, check.Active) = (!value, value);
            label.Style = value ? Theme.Strong : Theme.Body.In(Theme.InkSoft);
        }
    } = true;

    protected override void Ground(SKCanvas c, System.Numerics.Vector2 size, State state, byte alpha)
    {
        var r = SKRect.Create(size.X, size.Y);
        if (On)
            Frames.Card(c, r, state == State.Hover);
        else
            Frames.Well(c, r);
    }
}
