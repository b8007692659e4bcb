/*
 * Builds the one window in which PopUpPromo tells a promo. Layout wires the closing and lays the
 * window over a shade; Show then fills in title and page for the promo at hand, activates the node
 * and opens the window. "Not now" only hides the node, while the golden button hands the promo to
 * OnClick.
 */
namespace Vardholm.Client;

partial class PopUpPromo
{
    readonly Window window = new()
    {
        Name = "PopUpPromo",
        Width = 1120,
        Height = 780,
    };

    public Widget Layout()
    {
        window.Close = Close;
        return Shade.Over(window, this);
    }

    /// <summary>
    /// Nothing is stored here: whatever marks a promo as shown was written before Show ran.
    /// </summary>
    void Close() => Node.Active = false;

    /// <summary>One picture, one sentence, and "Not now" as large as the other button.</summary>
    void Show(PopUpPromoDefinition promo)
    {
        window.TitleKey = promo.title;
        // The page is built anew each time because the golden button captures the promo it was
        // made for.
        window.Page = new Column
        {
            Gap = 22,
            Children =
            [
                Picture(promo.type),
                ShopParts.Named(promo.head, Theme.Heading.At(40)),
                ShopParts.Named(promo.text, Theme.Body.At(32), .5f, 2),
                new Row
                {
                    Gap = 24,
                    Children =
                    [
                        new PlainButton
                        {
                            // Size, Grow and Width must match those of PromoGo, or the two buttons
                            // would no longer be equally large.
                            Name = "NotNow",
                            Key = "VH_POPUP_NOTNOW",
                            Size = ButtonSize.Large,
                            Grow = 1,
                            Width = 10,
                            Clicked = Close,
                        },
                        new GoldButton
                        {
                            Name = "PromoGo",
                            Key = promo.button,
                            Size = ButtonSize.Large,
                            Grow = 1,
                            Width = 10,
                            Clicked = () => OnClick(promo),
                        },
                    ],
                },
            ],
        };
        Node.Active = true;
        window.Opens();
    }

    static Widget Picture(PopUpType type)
    {
        // Advisors get a portrait for each entry of Council; the other types go on to the painted
        // scene.
        if (type == PopUpType.Advisors)
            return new Row
            {
                Grow = 1,
                Gap = 26,
                Align = .5f,
                Margin = 8,
                Children = [.. MasterShopItemScript.Council.Select(who => new AdvisorPortrait(who, 232) { Move = new(0, 14) })],
            };
        // The last arm serves Discord and would also take a new type that has no arm of its own.
        var (mood, main) = type switch
        {
            PopUpType.Templars => (Vista.Mood.Dusk, "templar"),
            PopUpType.Notices => (Vista.Mood.Dusk, "bell"),
            PopUpType.Facebook => (Vista.Mood.Day, "camera"),
            PopUpType.Twitter => (Vista.Mood.Day, "news"),
            _ => (Vista.Mood.Day, "chat"),
        };
        return new Vista(mood, ("place-city", .16f, .6f, .5f), (main, .5f, .5f, .8f), ("place-temple", .84f, .6f, .5f)) { Grow = 1 };
    }
}
