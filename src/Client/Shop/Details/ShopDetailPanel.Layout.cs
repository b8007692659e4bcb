/*
 * Lays out the shop's detail window for two kinds of goods: offers paid in sapphires and passes
 * paid through the store. Each Show builds its own facts and buttons and passes them to Open,
 * which sets title, height and page and brings the window up. For an offer, ShowPurse then fills
 * in the balance, the remainder and the state of the buy button, and can be run again without
 * building the page anew. For a pass, Terms chooses the lower part by the player's standing.
 */
namespace Vardholm.Client;

partial class ShopDetailPanel
{
    const float Wide = 1480,
        High = 850,
        Low = 760,
        PictureWidth = 600;

    readonly Window window = new() { Name = "ShopDetailPanel", Width = Wide };

    // Of the offer that is shown: they go with its page.
    Label have = null!,
        left = null!;
    Column purse = null!;
    PriceButton buyBtn = null!;

    public Widget Layout()
    {
        window.Close = Close;
        return Shade.Over(window, this);
    }

    /// <summary>
    /// The panel's own offer has to be set before this is called, because ShowPurse reads that and
    /// not the parameter; were it null, purse and button would stay without text.
    /// </summary>
    void Show(ShopDetail offer)
    {
        buyBtn = new PriceButton
        {
            Name = "ShopDetailBuy",
            Size = ButtonSize.Large,
            Grow = 1,
            Clicked = OnClickBuy,
        };
        purse = new()
        {
            Width = 300,
            Anchor = Anchor.Centre,
            Children = [have = ShopParts.Line("", Theme.Body, 0), left = ShopParts.Line("", Theme.Small, 0)],
        };
        // The empty stack between facts and purse takes up the spare height and so keeps the price
        // at the bottom.
        Open(offer.Title, High, offer.Picture(), [.. offer.Facts(), ShopParts.Room(), new Row { Gap = 24, Children = [purse, buyBtn] }]);
        ShowPurse();
    }

    /// <summary>
    /// The picture is held at a fixed width, and the column of facts gets the rest of the row. The
    /// picture passed in is changed, so it must be a fresh one.
    /// </summary>
    void Open(string title, float height, Widget picture, IEnumerable<Widget> facts)
    {
        (picture.Width, picture.Grow) = (PictureWidth, 0);
        (window.Title, window.Height) = (title, height);
        // A new page takes the place of the last one, which is why the labels and the button are
        // made anew for each offer.
        window.Page = new Row
        {
            Gap = 44,
            Margin = 10,
            Children =
            [
                picture,
                new Column
                {
                    Grow = 1,
                    Gap = 16,
                    Children = [.. facts],
                },
            ],
        };
        Node.Active = true;
        window.Opens();
    }

    /// <summary>The price, and before it what the player will have left.</summary>
    void ShowPurse()
    {
        if (offer == null)
            return;
        // With 500 sapphires and a price of 800 the rest is -300: the line says that 300 are
        // missing, in the colour of loss, and the button is blocked. A rest of exactly 0 still
        // allows the purchase.
        int rest = me.sapphire - offer.Price;
        have.Text = Utils.texts.Format("VH_SHOP_HAVE", SpriteFormat.Price(me.sapphire));
        left.Text = Utils.texts.Format(rest < 0 ? "VH_SHOP_MISSING" : "VH_SHOP_LEFT", SpriteFormat.Price(Math.Abs(rest)));
        left.Style = rest < 0 ? Theme.Strong.At(26).In(Theme.Loss) : Theme.Small;
        // What is owned costs nothing more, so the purse is hidden and the button names the use
        // instead of the price.
        purse.Active = !offer.IsOwned;
        buyBtn.Text = offer.IsOwned ? Utils.Text(offer.UseKey) : SpriteFormat.Price(offer.Price);
        // Owned goods block the button only when there is nothing to do with them; others block it
        // when the sapphires do not suffice.
        buyBtn.Blocked = offer.IsOwned ? offer.Use == null : rest < 0;
    }

    void Show(Pass pass)
    {
        // Two advisors fit in one row and a window of 760; four need two rows and get 850 + 30 =
        // 880.
        bool small = pass.Council.Length <= 2;
        // As on the card, the pass must be for sale, since Terms reads its prices from the
        // subscription.
        var subscription = pass.Subscription!;
        Open(
            Utils.Text(pass.NameKey),
            small ? Low : High + 30,
            new Column
            {
                Gap = 26,
                Children =
                [
                    .. pass
                        .Council.Chunk(2)
                        .Select(two => new Row
                        {
                            Grow = 1,
                            Gap = 26,
                            Align = .5f,
                            Children = [.. two.Select(who => new AdvisorPortrait(who, 276))],
                        }),
                ],
            },
            [
                ShopParts.Named("VH_SHOP_EVERY_MONTH", Theme.Heading.At(40), 0),
                new Rule(),
                new Column { Gap = 2, Children = [.. pass.Rewards.GetRewardDict().Select(Brings)] },
                ShopParts.Room(),
                .. Terms(pass, subscription),
            ]
        );
    }

    /// <summary>
    /// Each key among the pass's rewards needs an entry in the reward database, from which image,
    /// name and the form of the quantity are taken.
    /// </summary>
    static Row Brings((string Key, double Amount) thing)
    {
        var look = RewardScriptableDataBase.GetRewardScriptableFromID(thing.Key)!;
        return new()
        {
            Gap = 18,
            Height = 48,
            Children =
            [
                new Drawing((c, size) => Goods.Draw(c, look.image, size.X / 2, size.Y / 2, 50)) { Width = 56 },
                ShopParts.Line(look.name, Theme.Body.At(32), 0),
                ShopParts.Room(),
                ShopParts.Line(AutoRewardPrefab.Quantity(look, thing.Amount), Theme.Strong.At(32), 1),
            ],
        };
    }

    IEnumerable<Widget> Terms(Pass pass, VHSubscription subscription)
    {
        var monthly = Utils.texts.Format("VH_PERMONTH", subscription.price);
        // A subscriber gets no buy button but one that changes the renewal. The line above it and
        // the button's text both follow Renews: while the pass renews, the next price and the way
        // to end it; otherwise that it ends and the way to keep it.
        if (pass.Standing == Pass.State.Subscribed)
            return
            [
                Notice("check", Utils.texts.Format("VH_SHOP_YOURS_UNTIL", Utils.TimeUtils(pass.End))),
                ShopParts.Line(pass.Renews ? Utils.texts.Format("VH_SHOP_THEN", monthly) : Utils.Text("VH_SHOP_PASS_ENDS"), Theme.Body.At(30)),
                new PlainButton
                {
                    Name = "RenewPass",
                    Key = pass.Renews ? "VH_SHOP_PASS_END" : "VH_SHOP_PASS_KEEP",
                    Clicked = () => Run(() => SetRenewal(pass)),
                },
            ];
        var buy = new PriceButton
        {
            Name = "BuyPass",
            Text = monthly,
            Size = ButtonSize.Large,
            Clicked = () => OnBuySeasonBundle(pass),
        };
        var terms = new PlainButton
        {
            Name = "TermsOfUse",
            Key = "VH_SHOP_TERMS",
            Size = ButtonSize.Small,
            Clicked = () => Run(GoToTermOfUse),
        };
        // Both can buy at the monthly price and read the terms; only a player who never had the
        // pass also sees the introductory offer.
        return pass.Standing == Pass.State.Lapsed
            ? [buy, terms]
            : [Notice("gift", Utils.GetSubIntroducyPrice(subscription.introductoryPrice)), buy, terms];
    }

    static Plate Notice(string icon, string text) =>
        new()
        {
            Height = 76,
            Children =
            [
                new Row
                {
                    Gap = 14,
                    Align = .5f,
                    Margin = 8,
                    Children = [new Icon(icon, 54), ShopParts.Line(text, Theme.HeadingLight)],
                },
            ],
        };
}
