/*
 * Draws three pedestals before a painted backdrop and puts the winners of a board on them. Show
 * clears the row and builds each stand anew through Stand, which takes picture, name, value and
 * click action from the winner's board line. A place beyond the end of the list gets a pedestal
 * with its number alone, so an empty list still shows three stands.
 */
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>The three best before rays of light. Places without a winner stay empty.</summary>
sealed class Podium : Stack
{
    public const int Places = 3;
    const float PlinthWidth = 248;

    /// <summary>Letters that stand in one line.</summary>
    const int ShortName = 9;

    readonly Row stands = new()
    {
        Gap = 10,
        Margin = 14,
        Anchor = Anchor.Bottom,
    };

    public Podium()
    {
        Width = 800;
        Add(
            new Drawing(
                (c, size) =>
                {
                    Scenery.Rays(c, SKRect.Create(size.X, size.Y), Theme.Lacquer with { Light = new(0xff9fb8e8) });
                    Glitter.Paper(c, new(20, 20, size.X - 20, size.Y * .5f), 46);
                }
            )
        );
        Add(stands);
    }

    /// <param name="winners">At most three, the best first.</param>
    public void Show(IReadOnlyList<TopLeaderBoardItem> winners)
    {
        stands.DestroyChildren();
        // From left to right the stands are second, first and third, which puts the best in the
        // middle.
        foreach (int place in (int[])[2, 1, 3])
        {
            var stand = Stand(place, place <= winners.Count ? winners[place - 1] : null);
            stands.Add(stand);
            // Each stand rises by 60 while it fades in. The delay is 0 for third place, .12 for
            // second and .24 for first, so the best comes last.
            Mover.Of(stand).Play(.35, Ease.OutCubic, t => (stand.Move, stand.Opacity) = (new(0, (1 - t) * 60), t), (3 - place) * .12);
        }
    }

    public void Clear() => stands.DestroyChildren();

    static Panel Stand(int place, TopLeaderBoardItem? winner)
    {
        float size = place == 1 ? 186 : 158;
        // The height falls by 56 with each place: 374, 318, 262.
        var stand = new Pedestal(place, PlinthWidth, 430 - place * 56, size);
        string name = winner?.entry.u ?? "";
        bool wraps = name.Length > ShortName && name.Contains(' '); // a word is not broken in two
        // A name on two lines needs room, so the figure shrinks to .7 of its size, from 104 to
        // 72.8 for first place.
        stand.Face.Add(Line($"{place}", Theme.Display.At((place == 1 ? 104 : 80) * (wraps ? .7f : 1))));
        if (winner == null)
            stand.Top.DestroyChildren();
        else
        {
            stand.Top.Add(
                new Button
                {
                    Name = $"Winner{place}",
                    Clicked = winner.Clicked,
                    Width = size,
                    Children = [winner.Picture(size - 8)],
                }
            );
            stand.Face.Add(Line(Markup.Plain(name), wraps ? Theme.HeadingLight.At(28) : Pedestal.NameStyle(name, 30), lines: wraps ? 2 : 1));
            stand.Face.Add(Line(winner.Value, Theme.LightStrong, winner.Sprite));
        }
        return new() { Children = [stand], Anchor = Anchor.Bottom };
    }

    static Label Line(string text, TextStyle style, string sprite = "", int lines = 1) =>
        new()
        {
            Text = text,
            Style = style,
            Align = .5f,
            Sprites = [sprite],
            Lines = lines,
        };
}
