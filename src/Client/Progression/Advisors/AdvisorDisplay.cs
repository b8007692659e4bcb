/*
 * Shows one card for each of four advisors, side by side. Layout builds the frame once and keeps
 * the row in a field; OnEnable empties that row and fills it again through Show, so terms and
 * season state are as fresh as the last time the screen was enabled. A card offers the remaining
 * time while the advisor serves, and otherwise a button that leads to the shop.
 */
namespace Vardholm.Client;

/// <summary>Who serves the player, for how long, and who could.</summary>
public sealed class AdvisorDisplay : Component
{
    readonly Row tiles = new() { Gap = 22, Grow = 1 };

    public Widget Layout()
    {
        var council = new AdvisorsTutBullets();
        var about = new Medallion("help", 64)
        {
            Name = "AboutAdvisors",
            Face = Theme.Walnut,
            Anchor = Anchor.TopRight,
            Move = new(12, -12),
            Clicked = council.Open,
        };
        return new Stack
        {
            Components = [this],
            Children = [new Column { Children = [new Stack { Height = 30 }, tiles, new Stack { Height = 30 }] }, about, council],
        };
    }

    protected override void OnEnable()
    {
        // Without this, each enabling would append four more cards to those already there.
        tiles.DestroyChildren();
        // Passed on for the first two advisors only; the harvester and the watcher keep the
        // default and so show their remaining time even during a season bundle.
        bool unlimited = me.IsSeasonBundleOn;
        Show(Advisor.WeaponMaster, OpenWeaponMasterPanel, unlimited);
        Show(Advisor.Commander, null, unlimited);
        Show(Advisor.Harvester, () => Ways.Open(Screen.Recolter));
        Show(Advisor.Watcher, () => Ways.Open(Screen.Watcher));
    }

    static void OpenWeaponMasterPanel() => hub.uiManager.playerPanelSelector.SelectPanel(PlayerPanelScript.WeaponMaster);

    static void OpenAdvisorShop()
    {
        Ways.Open(Screen.Shop);
        hub.uiManager.shopPanel.SetPositionTo("advisor");
    }

    /// <param name="open">His own screen; the commander has none.</param>
    void Show(Advisor who, Action? open, bool unlimited = false)
    {
        // With an end at 14:00 and the time at 12:30, 1:30 is left and he serves; at 14:00 exactly
        // the rest is zero and he no longer does. The label is written once and does not count
        // down by itself.
        var left = ShopDetail_Advisor.End(who) - Utils.dateNow;
        bool serves = left > TimeSpan.Zero;
        // The unlimited flag only swaps the clock and time for the season icon and text; whether
        // he serves is decided by the end date alone.
        Widget state = serves
            ? new Row
            {
                Height = 76,
                Gap = 12,
                Align = .5f,
                Children =
                [
                    new Icon(unlimited ? "season" : "clock", 44),
                    unlimited
                        ? new Label { Key = "VH_ADVISOR_SEASON", Style = Theme.Strong.At(32) }
                        : new Label { Text = Utils.FormatDate1Infos(left), Style = Theme.Strong.At(32) },
                ],
            }
            : new PriceButton
            {
                Name = $"Hire{who}",
                Key = "VH_ADVISOR_HIRE",
                Clicked = OpenAdvisorShop,
                Active = AdvisorOffer.AreSold,
            };
        // The portrait becomes a button only if he serves and has a screen to open, so the
        // commander's is never clickable and an absent advisor is reached through the hire button
        // alone.
        Widget face = new AdvisorPortrait(who, 270) { Away = !serves };
        if (serves && open != null)
            face = new Button
            {
                Name = $"See{who}",
                Clicked = open,
                Children = [face],
            };
        // Set after the wrapping so that it lands on the outermost widget, be it the bare portrait
        // or the button around it.
        face.Anchor = Anchor.Top;
        tiles.Add(
            new Card
            {
                Grow = 1,
                Width = 10,
                Chosen = serves,
                Children =
                [
                    new Column
                    {
                        // The empty growing Stack ahead of the state takes up the spare height,
                        // which keeps the time or the hire button at the foot of the card however
                        // long the two texts are.
                        Margin = 22,
                        Gap = 14,
                        Children =
                        [
                            new Stack { Height = 70 },
                            face,
                            new Label
                            {
                                Key = ShopDetail_Advisor.Key(who),
                                Style = Theme.Heading.At(36),
                                Align = .5f,
                            },
                            new Rule(),
                            new Prose(ShopDetail_Advisor.FactKey(who, 1)),
                            new Prose(ShopDetail_Advisor.FactKey(who, 2)),
                            new Stack { Grow = 1 },
                            state,
                        ],
                    },
                ],
            }
        );
    }
}
