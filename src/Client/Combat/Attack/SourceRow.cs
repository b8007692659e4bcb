using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>An own city that could send an army, or another way to choose one.</summary>
public sealed class SourceRow : TouchButton
{
    public SourceRow(string name, params Widget[] facts)
    {
        Name = name;
        Add(
            new Row
            {
                Margin = 10,
                Move = new(0, -4), // the card ends where the gap to the next one begins
                Gap = 20,
                Children = [.. facts],
            }
        );
    }

    /// <param name="path">To the target; none without a road.</param>
    public SourceRow(CityData city, Loc[]? path)
        : this(
            "SourceCity",
            new LevelShield(city.level, 60) { Face = Ramp.Of(Theme.Mine) },
            new Label
            {
                Text = city.name,
                Style = Theme.Heading,
                Grow = 1,
            },
            new Icon("clock", 44),
            Value(path == null ? "–" : Utils.FormatDate2Infos(Time(city, path))),
            new Icon("army", 44),
            Value(NumberFormat.Format(Math.Floor(city.armyAmount)))
        ) => Interactable = path != null;

    public static TimeSpan Time(CityData city, Loc[] path) => Utils.CalculateTravelTimeSpan(path.Length, (long)city.armyAmount, false);

    static Label Value(string text) =>
        new()
        {
            Text = text,
            Style = Theme.Figure,
            Width = 200,
        };

    protected override void Ground(SKCanvas c, Vector2 size, State state, byte alpha) =>
        Frames.Card(c, SKRect.Create(size.X, size.Y - 8), state is State.Hover or State.Pressed);
}
