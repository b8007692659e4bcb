using SkiaSharp;

namespace Vardholm.Client;

/// <summary>One line of a board: place, picture, name and the ranked value. A click opens the sheet of whoever stands there.</summary>
public abstract class TopLeaderBoardItem : TouchButton
{
    public const float RowHeight = 104;

    readonly bool chosen;

    /// <param name="sprite">The icon of the value.</param>
    /// <param name="mine">The player's own line.</param>
    protected TopLeaderBoardItem(LeaderBoardItemData entry, string sprite, bool mine)
    {
        (this.entry, Sprite, chosen) = (entry, sprite, mine);
        Height = RowHeight;
        Sound = Sounds.EachTap;
    }

    public LeaderBoardItemData entry { get; }
    public string Sprite { get; }
    public virtual string Value => $"{NumberFormat.Format(entry.lB)} <sprite=0>";

    public abstract Widget Picture(float size);

    /// <summary>Once the kind of line knows all it shows.</summary>
    /// <param name="marks">Before the value.</param>
    /// <param name="ways">After it.</param>
    protected void Fill(IEnumerable<Widget> marks, params IEnumerable<Widget> ways) =>
        Add(
            new Row
            {
                Margin = 10,
                Gap = 18,
                Children =
                [
                    new Label
                    {
                        Text = entry.r < 0 ? Utils.Text("VH_UNRANKED") : $"{entry.r + 1}",
                        Style = entry.r < 0 ? Theme.Small : Theme.Figure.At(38),
                        Align = .5f,
                        Width = 116,
                    },
                    Picture(82),
                    new Label
                    {
                        Text = Markup.Plain(entry.u ?? ""),
                        Style = Theme.Strong.At(32),
                        Grow = 1,
                    },
                    .. marks,
                    new Label
                    {
                        Text = Value,
                        Style = Theme.Strong.At(32),
                        Sprites = [Sprite],
                    },
                    .. ways,
                ],
            }
        );

    protected override void Ground(SKCanvas c, System.Numerics.Vector2 size, State state, byte alpha) =>
        Frames.Card(c, SKRect.Create(size.X, size.Y), chosen || state is State.Hover or State.Pressed);
}
