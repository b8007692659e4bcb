/*
 * Fills a free place on the board with a greyed icon, its number and a hint on how to pin
 * something there. It takes its width from BookmarkItem, so that slots and postcards are equally
 * wide in the row of BookmarkPanel. The constructor builds the content, while Draw paints the
 * frame from the size it is given.
 */
using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>Where a bookmark can still be pinned, and how.</summary>
public sealed class BookmarkSlot : Stack
{
    const float Edge = 14;

    public BookmarkSlot(int index)
    {
        Width = BookmarkItem.CardWidth;
        Add(
            new Column
            {
                Gap = 14,
                Align = .5f,
                Margin = 44,
                Children =
                [
                    new Icon("bookmark", 130)
                    {
                        Grey = true,
                        Opacity = .8f,
                        Anchor = Anchor.Centre,
                    },
                    new Label
                    {
                        Text = Utils.texts.Format("VH_BOOKMARK_SLOT", index + 1),
                        Style = Theme.LightStrong.At(32),
                        Align = .5f,
                    },
                    new Label
                    {
                        Key = "VH_BOOKMARK_HOW",
                        Style = Theme.Light.In(Theme.CreamSoft),
                        Align = .5f,
                        Lines = 0,
                    },
                ],
            }
        );
    }

    /// <summary>
    /// The frame keeps 14 from each edge; the column's margin of 44 leaves another 30 between frame
    /// and content.
    /// </summary>
    protected override void Draw(SKCanvas c, Vector2 size) => Frames.Well(c, new(Edge, Edge, size.X - Edge, size.Y - Edge), 14);
}
