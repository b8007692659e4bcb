/*
 * Lets the player fill each place of a custom pack and then buy it through the store. The state is
 * selectedRewards and selectedSlot: a click changes them and calls Show, which discards the
 * widgets and builds them anew from that state. Buy saves the choices to the account, notes them
 * as pending and only then starts the purchase. The panel does not react by itself when the
 * purchase limit is reached or lifted; BundlesPanel checks IsOutdated in its OnUpdate and shows
 * the pack again.
 */
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>A pack that the player composes: for each place in it he picks one of several goods.</summary>
public sealed class CustomPackPanel : Stack
{
    /// <summary>
    /// Must stay outside the valid indices, since 0 is a real place and a real choice.
    /// </summary>
    const int None = -1;

    readonly CustomPack pack;
    /// <summary>
    /// Taken once at construction, while pack.IsBuyable is worked out anew at each read from the
    /// purchases counted so far. The difference between the two is what IsOutdated reports.
    /// </summary>
    readonly bool wasBuyable;

    /// <summary>For each place the number of the chosen good.</summary>
    readonly int[] selectedRewards;
    /// <summary>
    /// While it is None the middle card shows the rules; afterwards it shows the choices for this
    /// place.
    /// </summary>
    int selectedSlot = None;

    /// <summary>Of the place that is being filled.</summary>
    readonly VHTweenColorBlink emptyFeedback = new() { classicColor = SKColors.Transparent, blinkColor = Theme.Gold.Light };

    public CustomPackPanel(CustomPack pack)
    {
        (this.pack, wasBuyable) = (pack, pack.IsBuyable);
        // One entry per place, in the order of pack.Content. Place and Chosen pair the two by
        // index, so their lengths must stay equal.
        selectedRewards = [.. pack.Content.Select(_ => None)];
        Add(emptyFeedback);
        Show();
    }

    public CustomPack Pack => pack;

    /// <summary>It can be bought again, or no more.</summary>
    public bool IsOutdated => pack.IsBuyable != wasBuyable;

    /// <summary>
    /// Also true for a pack without places, as there is then no None to find.
    /// </summary>
    bool AreAllSlotsSetted => !selectedRewards.Contains(None);

    /// <summary>As the account keeps it and the server reads it.</summary>
    public string GetChoices() => $"[{string.Join(",", selectedRewards)}]";

    /// <summary>
    /// Unfilled places are dropped before the lookup, because None is no index into a list. With
    /// choices [2, -1, 0] it yields good 2 of the first place and good 0 of the third.
    /// </summary>
    public IEnumerable<RewardData> Chosen =>
        pack.Content.Zip(selectedRewards).Where(slot => slot.Second != None).Select(slot => slot.First[slot.Second]);

    /// <summary>
    /// Only the first entry of a reward is displayed. An empty reward gives the key "", which
    /// Choice tests for.
    /// </summary>
    static (string Key, double Amount) First(RewardData reward) => reward.GetRewardDict().FirstOrDefault(("", 0));

    public void SelectSlot(int slot)
    {
        // A pack at its limit keeps its rules card, which tells when it can be had again.
        if (!pack.IsBuyable)
            return;
        selectedSlot = slot;
        Show();
    }

    /// <summary>
    /// Needs a selected place. Its caller is the button made by Choice, which is built only while
    /// one is selected.
    /// </summary>
    public void SetRewardToCurrentSlot(int choice)
    {
        selectedRewards[selectedSlot] = choice;
        // Goes on to the lowest free place, not to the next one: with [-1, 2, -1] and the third
        // place being filled, a choice leads back to the first. Once nothing is free the selection
        // stays, so the player can still change his mind there.
        if (Array.IndexOf(selectedRewards, None) is >= 0 and var free)
            selectedSlot = free;
        Show();
    }

    /// <summary>The choice is kept with the account first: a purchase that arrives late still finds it.</summary>
    public void Buy()
    {
        // Asked again here because the button's Blocked dates from the last Show, and the count
        // may have changed since.
        if (!pack.IsBuyable)
            return;
        if (!AreAllSlotsSetted)
        {
            // Has to come before the blink: the rebuild makes a new light for this place and hands
            // it to emptyFeedback. In the other order the animation would start on a light that is
            // about to be destroyed.
            SelectSlot(Array.IndexOf(selectedRewards, None));
            emptyFeedback.LaunchAnim();
            return;
        }
        // Read once, so that the account and pendingCustomPack hold the same text whatever happens
        // to the selection while the save is under way.
        var choices = GetChoices();
        UIEventManager.TriggerEvent(Events.BLOCK_SCREEN, "lock");
        hub.playfabService.SetUserData(new() { [PFUserData.CUSTOMPACK] = choices }, Saved);

        void Saved(bool saved)
        {
            // Stands before the test so that a failed save also gives the screen back.
            UIEventManager.TriggerEvent(Events.BLOCK_SCREEN, "unlock");
            if (!saved)
            {
                // No purchase is started without a saved choice. The selection stays in the panel,
                // so the player can try again.
                ShopController.Tell("VH_SHOP_PACK_UNSAVED");
                return;
            }
            // Set before the purchase starts, so that it is in place however soon the store
            // answers.
            hub.gameInfo.pFUserData.pendingCustomPack = choices;
            hub.shopController.BuyProductID(pack.Key);
        }
    }

    /// <summary>
    /// Nothing in the tree is updated in place, so whatever changes the selection must call this
    /// afterwards. It also renews the light that emptyFeedback colours, by way of Place.
    /// </summary>
    void Show()
    {
        DestroyChildren();
        Add(
            new Column
            {
                Gap = 20,
                Margin = 6,
                Children =
                [
                    new Row
                    {
                        Grow = 1,
                        Gap = 34,
                        Children = [.. pack.Content.Select((_, slot) => Place(slot))],
                    },
                    new Card { Height = 270, Children = [selectedSlot == None ? Rules() : Choices()] },
                    new Row
                    {
                        Gap = 28,
                        Children =
                        [
                            new Column
                            {
                                Grow = 1,
                                Gap = 6,
                                Align = .5f,
                                Children =
                                [
                                    ShopParts.Line(BundlesPanel.Contents(Chosen.Select(First)), Theme.Light.At(30), 0, 2),
                                    ShopParts.PointsEnd(Chosen, Anchor.Left),
                                ],
                            },
                            Price(),
                        ],
                    },
                ],
            }
        );
    }

    /// <summary>
    /// Blocked is worked out once per build; the button opens up after the last choice only because
    /// SetRewardToCurrentSlot calls Show.
    /// </summary>
    Stack Price()
    {
        var buy = new PriceButton
        {
            Name = "BuyOwnPack",
            Text = hub.shopController.PriceOf(pack.Key),
            Size = ButtonSize.Large,
            Width = 420,
            Blocked = !pack.IsBuyable || !AreAllSlotsSetted,
            Clicked = Buy,
        };
        var ribbon = ShopParts.Off(pack.Promo);
        ribbon.Move = new(12, -12);
        return new() { Children = [buy, ribbon] };
    }

    /// <summary>A place in the pack; the one being filled has a golden edge, an empty one a plus.</summary>
    Niche Place(int slot)
    {
        // Decides whether the content may be indexed at all; an empty place gets no key, no look
        // and plain walnut.
        bool isFilled = selectedRewards[slot] != None;
        var (key, amount) = isFilled ? First(pack.Content[slot][selectedRewards[slot]]) : ("", 0);
        var look = isFilled ? RewardScriptableDataBase.GetRewardScriptableFromID(key) : null;
        var light = new RayLight
        {
            Width = 240,
            Height = 240,
            Tint = SKColors.Transparent,
        };
        // The light is transparent until the blink colours it. Each rebuild must pass on the new
        // one, as the former went with the old widgets.
        if (slot == selectedSlot)
            emptyFeedback.imageToColorise = light;
        return new(look?.image ?? "", look == null ? Theme.Walnut : Theme.Rarity[look.rarity ?? Goods.Worth(look.image)])
        {
            Name = $"Place{slot}",
            Grow = 1,
            Width = 10,
            Chosen = slot == selectedSlot,
            Opacity = pack.IsBuyable ? 1 : .6f,
            Clicked = () => SelectSlot(slot),
            Children =
            [
                new Label
                {
                    Text = $"{slot + 1}",
                    Style = Theme.OnMap.At(40).In(Theme.CreamSoft),
                    Anchor = Anchor.TopLeft,
                    Margin = 14,
                },
                new Label
                {
                    Text = look == null ? "" : AutoRewardPrefab.Quantity(look, amount),
                    Style = Theme.OnMap.At(44),
                    Anchor = Anchor.TopRight,
                    Margin = 14,
                },
                light,
                new Panel
                {
                    Anchor = Anchor.Centre,
                    Active = !isFilled,
                    Children = [new Icon("plus", 96)],
                },
            ],
        };
    }

    /// <summary>What there is to know before the first choice.</summary>
    Column Rules() =>
        new()
        {
            Margin = 20,
            Gap = 10,
            Align = .5f,
            Children =
            [
                pack.IsBuyable
                    ? ShopParts.Named("VH_CUSTOM_CHOOSE", Theme.Heading.At(40))
                    : new Label
                    {
                        Style = Theme.Heading.At(40),
                        Align = .5f,
                        Components = [new Expiry(pack.Again, "VH_CUSTOMPACK_AGAIN")],
                    },
                .. pack.IsBuyable ? [ShopParts.Named("VH_CUSTOM_HOW", Theme.Body.At(32))] : Array.Empty<Widget>(),
                ShopParts.Line(Limit(), Theme.Strong.In(pack.IsBuyable ? Theme.Ink : Theme.Loss)),
            ],
        };

    /// <summary>
    /// Empty without a limit. The name of the period is part of the text key, so renaming an enum
    /// member loses the text: weekly reads VH_CUSTOMPACK_LIMIT_WEEKLY. With 2 of 5 bought the line
    /// ends in [2/5].
    /// </summary>
    string Limit() =>
        pack.MaxQty == 0
            ? ""
            : $"{Utils.texts.Format($"VH_CUSTOMPACK_LIMIT_{pack.Periodicity}".ToUpperInvariant(), pack.MaxQty)}  [{pack.Bought}/{pack.MaxQty}]";

    /// <summary>
    /// May be called only with a place selected, since selectedSlot indexes the content. Empty
    /// rewards are left out after numbering, so the remaining buttons keep their index in
    /// pack.Content: if good 1 is empty, the buttons are 0 and 2.
    /// </summary>
    Column Choices() =>
        new()
        {
            Margin = 20,
            Gap = 14,
            Children =
            [
                ShopParts.Line(Utils.texts.Format("VH_CUSTOM_PLACE", selectedSlot + 1), Theme.Heading),
                new Row
                {
                    Grow = 1,
                    Gap = 18,
                    Children = [.. pack.Content[selectedSlot].Select(Choice).OfType<Button>()],
                },
            ],
        };

    /// <summary>None for a reward that holds nothing.</summary>
    Button? Choice(RewardData reward, int number)
    {
        var (key, amount) = First(reward);
        if (key == "")
            return null;
        var look = RewardScriptableDataBase.GetRewardScriptableFromID(key)!;
        bool isChosen = selectedRewards[selectedSlot] == number;
        return new()
        {
            Name = $"Choice{number}",
            Grow = 1,
            Width = 10,
            Clicked = () => SetRewardToCurrentSlot(number),
            Children =
            [
                new Well(),
                new Column
                {
                    Margin = 12,
                    Gap = 4,
                    Align = .5f,
                    Children =
                    [
                        new RewardTile(look.image, AutoRewardPrefab.Quantity(look, amount), 108, look.rarity) { Chosen = isChosen },
                        ShopParts.Line(look.name, Theme.Strong.At(26)),
                    ],
                },
                new Icon("check", 44)
                {
                    Anchor = Anchor.TopRight,
                    Margin = 8,
                    Active = isChosen,
                },
            ],
        };
    }
}
