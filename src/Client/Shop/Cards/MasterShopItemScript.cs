/*
 * Builds the cards of the shop's advisors and the one for the templars, which share the frame made
 * by Sheet. An advisor's card takes its terms from AdvisorOffer and shows a price button for each,
 * which opens the detail page for just that term. The templars' card leads to their own panel
 * instead and gives it BackToAdvisors as the way back. Texts are worked out when a card is built
 * and do not count down.
 */
namespace Vardholm.Client;

/// <summary>An advisor on the wall of the shop, with the price of each length of service in sight.</summary>
public sealed class MasterShopItemScript : Card
{
    /// <summary>
    /// Pass.Monthly holds this same array, so a change here also changes the advisors shown for
    /// that pass, and their order.
    /// </summary>
    public static readonly Advisor[] Council = [Advisor.WeaponMaster, Advisor.Commander, Advisor.Watcher, Advisor.Harvester];

    public MasterShopItemScript(Advisor who)
    {
        (Grow, Width) = (1, 10);
        // Terms stand two to a row: four make two rows, three a full row and a single one. Where
        // there is just one term, Term draws it with larger type and a large button.
        var terms = AdvisorOffer.Of(who);
        Add(
            Sheet(
                new AdvisorPortrait(who, 290),
                ShopDetail_Advisor.NameKey(who),
                Does(who),
                [.. terms.Chunk(2).Select(two => new Row { Gap = 14, Children = [.. two.Select(term => Term(term, terms.Count == 1))] })]
            )
        );
    }

    /// <summary>What he is good for; of one who serves already, for how long.</summary>
    static Label Does(Advisor who)
    {
        // An end that has passed counts as not serving, and the line then falls back to the
        // advisor's fact.
        var end = ShopDetail_Advisor.End(who);
        bool serves = end > Utils.dateNow;
        return ShopParts.Line(
            serves ? Utils.texts.Format("VH_SHOP_SERVING", Utils.FormatDate1Infos(end - Utils.dateNow)) : ShopDetail_Advisor.Fact(who),
            serves ? Theme.Strong.In(Theme.Gain) : Theme.Body,
            .5f,
            2
        );
    }

    /// <summary>
    /// Advisor and pack together make the button's name, so that the terms on the wall can be told
    /// apart.
    /// </summary>
    static Column Term(AdvisorOffer term, bool alone) =>
        new()
        {
            Grow = 1,
            Width = 10,
            Gap = 2,
            Children =
            [
                ShopParts.Line(Utils.texts.Format("VH_SHOP_DAYS", term.Days), Theme.Strong.At(alone ? 32 : 28)),
                new PriceButton
                {
                    Name = $"{term.Who}{term.Pack}",
                    Text = SpriteFormat.Price(term.Price),
                    Size = alone ? ButtonSize.Large : ButtonSize.Small,
                    Clicked = () => ShopPanel.DetailPanel.Open(new ShopDetail_Advisor(term)),
                },
            ],
        };

    /// <summary>Templars are had for skydust, on a screen of their own.</summary>
    public static Card Templars() =>
        new()
        {
            Width = 396,
            Children =
            [
                Sheet(
                    new Stage("templar", 230),
                    "VH_SHOP_TEMPLARS",
                    ShopParts.Named("VH_SHOP_TEMPLARS_TEXT", Theme.Body, .5f, 2),
                    [
                        new PlainButton
                        {
                            Name = "Templars",
                            Key = "VH_SHOP_SEE",
                            Size = ButtonSize.Large,
                            Clicked = () => TemplierPanelScript.Open(BackToAdvisors),
                        },
                    ]
                ),
            ],
        };

    /// <summary>
    /// The shop is opened before its panel is moved to the advisors, so the position is set on a
    /// screen that is already up.
    /// </summary>
    static void BackToAdvisors()
    {
        Ways.Open(Screen.Shop);
        hub.uiManager.shopPanel.SetPositionTo("advisor");
    }

    /// <summary>
    /// Text and buttons have fixed heights, 72 and 208, and the picture takes what is left. So
    /// names and buttons line up across neighbouring cards, whether a card has one row of buttons
    /// or two.
    /// </summary>
    static Column Sheet(Widget picture, string name, Label does, IEnumerable<Widget> buttons)
    {
        // The widgets passed in are changed here, so each card needs its own. Only an advisor's
        // portrait is moved down, by 20.
        does.Height = 72;
        (picture.Grow, picture.Move) = (1, picture is AdvisorPortrait ? new(0, 20) : default);
        return new()
        {
            Margin = 22,
            Gap = 10,
            Children =
            [
                picture,
                ShopParts.Named(name, Theme.Heading),
                does,
                new Column
                {
                    Height = 208,
                    Gap = 10,
                    Align = .5f,
                    Children = [.. buttons],
                },
            ],
        };
    }
}
