/*
 * Builds the window that presents either a bundle or a custom pack. Leave decides how it lives:
 * when null, the panel brings its own shade and opens itself; when set, as OnMap does, the
 * interface states open it and Show only changes the content. Both Show methods size the window,
 * replace its page and finish in OpenWindow. Contents writes the sentence that stands in for a
 * missing description.
 */
namespace Vardholm.Client;

partial class BundlesPanel
{
    readonly Window window = new() { Dark = true };

    /// <summary>The pack being filled; none while a bundle is shown.</summary>
    public CustomPackPanel? OwnPack => window.Page as CustomPackPanel;

    /// <summary>On the map: opened by the states of the interface.</summary>
    public static Widget OnMap()
    {
        // Leave must be set before Layout runs, since Layout reads it to choose the name and
        // whether to add a shade.
        var panel = new BundlesPanel { Leave = Ways.Close };
        var layout = panel.Layout();
        layout.Add(new Door(Screen.EventBundle));
        return layout;
    }

    public Widget Layout()
    {
        window.Close = Close;
        return new Stack
        {
            Name = Leave == null ? "ShopBundle" : "BundlesPanel",
            Active = false,
            Components = [this],
            Children = [.. Leave == null ? [Shade.With(Close)] : Array.Empty<Widget>(), window],
        };
    }

    void Show(FixedContentBundle bundle)
    {
        // Built ahead of the page because its Active state decides the height: 968 with the points
        // line, 900 without.
        var pointsEnd = ShopParts.PointsEnd(bundle.orderedRewards, Anchor.Centre);
        pointsEnd.Move = new(0, -18);
        (window.Width, window.Height, window.Title) = (1320, pointsEnd.Active ? 968 : 900, bundle.Title);
        // A new page for each bundle, which also makes OwnPack null again after a custom pack was
        // shown.
        window.Page = new Column
        {
            Gap = 18,
            Margin = 6,
            Children =
            [
                new Stage(bundle.Look.UIGIcon, 310)
                {
                    Light = bundle.Look.Light,
                    Grow = 1,
                    Children = [Facts(bundle), ShopParts.Off(bundle.Discount)],
                },
                new AutoRewardGenerator(glows: true)
                {
                    TileSize = 170,
                    Align = .5f,
                    Move = new(0, -40),
                }.SetupList(bundle.orderedRewards),
                new Label
                {
                    Text =
                        bundle.Description != "" ? bundle.Description : Contents(bundle.orderedRewards.SelectMany(reward => reward.GetRewardDict())),
                    Style = Theme.Light.At(32),
                    Align = .5f,
                    Lines = 2,
                    Move = new(0, -24),
                },
                pointsEnd,
                Price(bundle),
            ],
        };
        OpenWindow();
    }

    static Row Facts(FixedContentBundle bundle) =>
        new()
        {
            Anchor = Anchor.TopLeft,
            Margin = 18,
            Gap = 12,
            Children =
            [
                ShopParts.Ends(bundle.EndDate),
                new TimeLeft(Utils.Text("VH_SHOP_ONCE"), "star") { Active = bundle.Look.Type == BundleType.ONETIME },
            ],
        };

    /// <summary>Without an old price the button stays in the middle.</summary>
    Row Price(FixedContentBundle bundle)
    {
        // The old price on the left is balanced by an empty stack of the same width on the right.
        // Both appear under the same condition: 190 + 34 + 460 + 34 + 190 makes 908, with the
        // button's middle at 454. Changing one side alone would push the button off centre.
        const float Beside = 190;
        // The button can be blocked only for a PromoBundle, when Utils.CanIBuy refuses its price;
        // other bundles leave it free.
        return new()
        {
            Gap = 34,
            Align = .5f,
            Children =
            [
                new Column
                {
                    Width = Beside,
                    Anchor = Anchor.Centre,
                    Active = bundle.BundleValue != "",
                    Children =
                    [
                        ShopParts.Named("VH_SHOP_SINGLY", Theme.Light.At(26).In(Theme.CreamSoft)),
                        new OldPrice(bundle.BundleValue) { Style = Theme.Light.At(34) },
                    ],
                },
                new PriceButton
                {
                    Name = "BuyBundle",
                    Text = bundle.Price,
                    Size = ButtonSize.Large,
                    Width = 460,
                    Blocked = bundle is PromoBundle promo && !Utils.CanIBuy(promo.GetPrice()),
                    Clicked = () => OnClickBuy(bundle),
                },
                new Stack { Width = Beside, Active = bundle.BundleValue != "" },
            ],
        };
    }

    void Show(CustomPack pack)
    {
        (window.Width, window.Height, window.Title) = (1440, 940, Utils.Text("VH_CUSTOMPACK"));
        // This page type is what OwnPack looks for, so from here on it returns the pack's panel.
        window.Page = new CustomPackPanel(pack);
        OpenWindow();
    }

    /// <summary>On the map the states of the interface say when.</summary>
    void OpenWindow()
    {
        // With Leave set the page is already in place, and showing it is left to the interface
        // states.
        if (Leave != null)
            return;
        Node.Active = true;
        window.Opens();
    }

    /// <summary>The names in one sentence. Different items count as one thing.</summary>
    public static string Contents(IEnumerable<(string Key, double Amount)> things)
    {
        var goods = things.Select(thing => (Look: RewardScriptableDataBase.GetRewardScriptableFromID(thing.Key), thing.Amount)).ToList();
        // Things with a rarity count as items; an unknown id has no look and counts as none.
        bool manyItems = goods.Count(thing => thing.Look?.rarity != null) > 1;
        // Two different items both become the same collective text, and Distinct keeps it once.
        // Unknown ids drop out.
        var names = goods.Where(thing => thing.Look != null).Select(thing => Named(thing.Look!, thing.Amount, manyItems)).Distinct();
        var sentence = string.Join(", ", names);
        // The empty case must be caught first, because sentence[0] would throw on it.
        return sentence == "" ? "" : char.ToUpper(sentence[0], Utils.texts.Culture) + sentence[1..] + ".";
    }

    static string Named(RewardScriptable look, double amount, bool manyItems)
    {
        // A single item keeps its own name; the collective text is used from two on.
        if (look.rarity != null && manyItems)
            return Utils.Text("VH_MULTI_EQUIPMENTS");
        // A quantity of "3" is written " x3" for a thing without a unit and " 3" for one with a
        // unit; an empty quantity leaves the bare name.
        var quantity = AutoRewardPrefab.Quantity(look, amount);
        return look.name.ToLower(Utils.texts.Culture)
            + (
                quantity == "" ? ""
                : look.unit == "" ? $" x{quantity}"
                : $" {quantity}"
            );
    }
}
