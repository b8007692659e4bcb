/*
 * Builds one row for a skill: icon, name, a bar split by where the worth comes from, a mark when
 * the skill is full, and the total. The constructor reads the SkillValue once, so a changed value
 * needs a new row, which StatOverviewPanel.OnRefresh makes. All rows of that panel get the same
 * scale, which keeps their bars comparable.
 */
using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>One skill with a bar of what gives it its worth. Its description shows while the pointer rests on it.</summary>
public sealed class StatItemScript : Stack
{
    /// <summary>
    /// The order is fixed: Bar pairs these by position with its parts, so moving one here without
    /// the other gives a part the wrong colour.
    /// </summary>
    public static readonly Source[] Sources =
    [
        new("VH_SKILLS_BASE", Theme.Grey),
        new("VH_SKILLS_TREE", Theme.Green),
        new("VH_SKILLS_ITEMS", Theme.Blue),
        new("VH_SKILLS_TEMPLES", Theme.Yellow),
    ];

    /// <param name="scale">Percent that fill the bar.</param>
    public StatItemScript(SkillValue value, float scale)
    {
        Height = 68;
        var name = SkillDatabase.GetName(value.Skill);
        Add(new Hint { Title = name, Text = SkillDatabase.GetDesc(value.Skill) });
        Add(
            new Row
            {
                Gap = 18,
                Children =
                [
                    new Icon(SkillDatabase.skillIcone[value.Skill], 66),
                    new Label
                    {
                        Text = name,
                        Style = Theme.Strong.At(32),
                        Width = 230,
                    },
                    new Column
                    {
                        Grow = 1,
                        Align = .5f,
                        Children = [new Bar(value, scale) { Height = 50 }],
                    },
                    new Label
                    {
                        Key = value.IsFull ? "VH_SKILLS_FULL" : "",
                        Style = Theme.Strong.In(Theme.Loss),
                        Width = 90,
                        Align = 1,
                    },
                    new Label
                    {
                        Text = SkillDatabase.Percent(value.Total),
                        Style = Theme.Figure.At(42).In(value.IsFull ? Theme.Loss : Theme.Gain),
                        Width = 170,
                        Align = 1,
                    },
                ],
            }
        );
    }

    /// <summary>
    /// Legend and bar both take their colour from Face, so a change in Sources reaches the two
    /// together.
    /// </summary>
    public sealed record Source(string Key, Ramp Face)
    {
        public Row Legend() =>
            new()
            {
                Gap = 12,
                Children =
                [
                    new Drawing((c, size) => Brush.Gem(c, 16, size.Y / 2, 15, Face)) { Width = 32 },
                    new Label { Key = Key, Style = Theme.Strong },
                ],
            };
    }

    sealed class Bar(SkillValue value, float scale) : Widget
    {
        /// <summary>
        /// Base, tree, items, temples, as in Sources. The base is converted to percent first, to
        /// share one unit with the others.
        /// </summary>
        readonly float[] parts = [SkillDatabase.FlatPercent(value.Skill), value.Tree, value.Items, value.Temples];

        protected override void Draw(SKCanvas c, Vector2 size)
        {
            Frames.Well(c, SKRect.Create(size.X, size.Y), 16);
            // Five units stay free at each end. With a width of 510 and a scale of 50, one percent
            // is 10 wide.
            float x = 5,
                unit = (size.X - 10) / scale;
            using var inside = Brush.Box(new(5, 5, size.X - 5, size.Y - 5), 12);
            c.Save();
            // Rounds the outer corners of the parts and cuts off what would run past the well if
            // they add up to more than the scale.
            c.ClipPath(inside, SKClipOperation.Intersect, true);
            // A part of zero is left out, or its closing line would still be drawn.
            foreach (var (part, source) in parts.Zip(Sources).Where(part => part.First > 0))
            {
                float wide = part * unit;
                Brush.Fill(c, new SKRect(x, 5, x + wide, size.Y - 5), 0, source.Face.Light, source.Face.Dark, source.Face.Mid);
                Brush.Line(c, x + wide, 5, x + wide, size.Y - 5, 3, Theme.Outline);
                // A number needs room: at 10 for each percent, a part of 5 is 50 wide and stays
                // bare, while one of 12 is 120 wide and gets its figure.
                if (wide > 64)
                    Fonts.Draw(c, $"+{SkillDatabase.Number(part)}", x + wide / 2, size.Y / 2, Theme.OnMap.At(28), .5f);
                // The next part begins where this one ends, so skipped parts leave no gap.
                x += wide;
            }
            c.Restore();
        }
    }
}
