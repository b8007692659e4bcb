/*
 * Lays out the event's shop: what the fair is about on the left, its stalls in a scroll on the
 * right. Layout hands out one lasting row, and Show empties and refills it whenever the state has
 * to be drawn again. Each stall gets this panel so that its click can open the question, which
 * lies in an overlay of its own outside the page.
 */
using SkiaSharp;

namespace Vardholm.Client;

partial class ShopLiveOpsPanel
{
    /// <summary>
    /// Eight stalls make two rows, and a ninth would start a third that holds it alone.
    /// </summary>
    const int StallsInARow = 4;

    /// <summary>
    /// Created once and kept, because Layout places this very row in the screen; Show may change
    /// its children but must not replace it.
    /// </summary>
    readonly Row page = new() { Gap = 24 };
    readonly ShopLiveOpsBuyPanel buyPanel = new();

    /// <summary>Lies above the whole screen.</summary>
    public Overlay Question => buyPanel;

    /// <summary>A page of the events' screen.</summary>
    public Widget Layout() => new Stack { Components = [this], Children = [page] };

    void Show()
    {
        // Everything old goes first, or each call would add a second set. New cards are also how
        // changed counts and prices get onto the screen.
        page.DestroyChildren();
        if (hub.shopLiveOpsManager is not { isEventActive: true, CurrentLiveOps: { } fair })
        {
            // The question lies outside the page, so clearing the page doesn't remove it; left
            // open, it would still offer a purchase after the end.
            buyPanel.Close();
            page.Add(new Prose("VH_FAIR_OVER") { Style = Theme.Heading, Grow = 1 });
            return;
        }
        page.Add(About(fair));
        page.Add(
            new Scroll
            {
                Grow = 1,
                Bar = Looks.ScrollBar,
                Children =
                [
                    new Column
                    {
                        // The stalls follow the order in which the content is enumerated; nothing
                        // sorts them here.
                        Gap = 18,
                        Children =
                        [
                            .. GameSettings
                                .shopLiveOps.content.Chunk(StallsInARow)
                                .Select(row => new Row
                                {
                                    Gap = 18,
                                    Height = 370,
                                    Children = [.. row.Select(stall => new ShopLiveOpsItemScript(stall.Key, stall.Value, this))],
                                }),
                        ],
                    },
                ],
            }
        );
    }

    /// <summary>
    /// The coins held are written once, when this is built, while the time left is worked out again
    /// by its ticker.
    /// </summary>
    static Column About(LiveOpsScriptable fair) =>
        new()
        {
            Width = 500,
            Gap = 14,
            Children =
            [
                new Label
                {
                    Key = fair.nameKey,
                    Style = Theme.Heading.At(40),
                    Align = .5f,
                },
                new Stack
                {
                    Grow = 1,
                    Children =
                    [
                        new Drawing((c, size) => Picture(c, SKRect.Create(size.X, size.Y))),
                        new Chip(hub.liveOpsContentServices.GetIconCurrency(), NumberFormat.FormatLong(Held))
                        {
                            Name = "EventCurrency",
                            Width = 200,
                            Anchor = Anchor.TopRight,
                            Margin = 24,
                        },
                    ],
                },
                new Prose(fair.descKey) { Style = Theme.Body.At(30) },
                new TimeLeft(
                    new Label
                    {
                        Style = Theme.LightStrong.At(28),
                        Components =
                        [
                            new Ticker(() => Utils.texts.Format("VH_ENDSIN", Utils.FormatDate2Infos(hub.shopLiveOpsManager.endDate - Utils.dateNow))),
                        ],
                    }
                ),
            ],
        };

    /// <summary>The event's own, or the market at dusk.</summary>
    static void Picture(SKCanvas c, SKRect r)
    {
        // The image depends on the themed period in LiveOpsContentServices, which has dates of its
        // own. The shop can thus be open without one, and the drawn market stands in.
        if (hub.liveOpsContentServices.GetImageShopLiveOps() is not { } image)
        {
            FairArt.Draw(c, r);
            return;
        }
        // Stretched to the whole rectangle whatever the image's own proportions; the mipmaps keep
        // it smooth when it is drawn much smaller. The frame comes last so that it lies over the
        // edges.
        c.DrawImage(image, r, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        Furnishing.Frame(c, r);
    }
}
