/*
 * Builds the inventory screen and brings it in line with the panel's state. Layout must run once
 * before any refresh, as it creates the two widgets that take turns in the middle and attaches
 * this component to the tree. Refresh picks which item type leads the list and then calls ShowAll,
 * which redraws items, gems, equipment and details in that order. The selection fields and the
 * Wardrobe are read here but set elsewhere in the class. The AskTo methods open the question
 * windows, and FlyDust plays the gain of skydust.
 */
namespace Vardholm.Client;

partial class InventoryPanelV2
{
    /// <summary>
    /// Four cards of 168 and three gaps of 16 take 720 across, before the grid's padding.
    /// </summary>
    const int Columns = 4;
    const float CardSize = 168,
        Gap = 16;

    readonly EquipmentCard equipment = new();
    readonly DetailCard detail = new();
    readonly CustomGridLayout items = new()
    {
        constraint = CustomGridLayout.Constraint.FixedColumnCount,
        constraintCount = Columns,
        cellSize = new(CardSize),
        spacing = new(Gap),
        padding = new(14, 16, 14, 14),
    };
    readonly Scroll itemList = new() { Margin = 3, Bar = Looks.ScrollBar },
        gemList = new() { Sideways = true, Height = 124 };
    readonly Row gems = new() { Gap = 12 };
    readonly Label count = new() { Style = Theme.Heading.At(31), Grow = 1 },
        noGemsContentGO =
            new()
            {
                Key = "VH_INV_NO_GEMS",
                Style = Theme.Small,
                Align = .5f,
                Lines = 2,
                Height = 124,
            },
        advice = new() { Style = Theme.Body, Grow = 1 };
    readonly Chip skyDust = new("skydust") { Width = 220 };
    readonly PlainButton destroyAllBTN = new() { Name = "DestroyAll", Size = ButtonSize.Small };
    readonly Sparks dust = new()
    {
        Spark = (c, size) => Brush.Glow(c, default, size, new(232, 170, 255, 240)),
        Size = 14,
        Life = 1.4f,
        Speed = 260,
    };
    readonly InventoryCraftPanel craftPanel = new();
    readonly InventoryDestroyPanel destroyPanel = new();
    readonly ChangeGemPanel changeGemPanel = new();
    readonly UpgradeGemPanel upgradeGemPanel = new();
    readonly DestroyGemPanel destroyGemPanel = new();
    /// <summary>
    /// Filled by ShowSpare, then read by RefreshGemList for the advice and by the button when it is
    /// clicked.
    /// </summary>
    List<InventoryItemData> unwanted = [];
    /// <summary>
    /// Null until Layout runs; RefreshInventory switches between them, so exactly one is active.
    /// </summary>
    Widget owned = null!,
        noItemContentGO = null!;

    /// <summary>Windows that lie above the whole screen.</summary>
    public Overlay[] Questions => [craftPanel, destroyPanel, changeGemPanel, upgradeGemPanel, destroyGemPanel];

    /// <summary>
    /// Call it once: another call would add the same grid and gem row to their scrolls again.
    /// </summary>
    public Widget Layout()
    {
        itemList.Add(items);
        gemList.Add(gems);
        return new Stack
        {
            Components = [this],
            Children = [new Row { Gap = 22, Children = [equipment, owned = Owned(), noItemContentGO = new NoItems(), detail] }, dust],
        };
    }

    Column Owned() =>
        new()
        {
            Grow = 1,
            Gap = 14,
            Children =
            [
                new Row { Children = [count, skyDust] },
                new Well
                {
                    Grow = 1,
                    Height = 100,
                    Children = [itemList],
                },
                gemList,
                noGemsContentGO,
                new Row
                {
                    Height = Theme.ButtonSmall,
                    Align = .5f,
                    Children = [advice, destroyAllBTN],
                },
            ],
        };

    /// <summary>
    /// The leading type changes only here. A click in the list skips Refresh, so cards do not jump
    /// under the pointer, while a click on a worn item uses it to bring rivals to the front.
    /// </summary>
    void Refresh()
    {
        firstType = selectedItem == None ? None : Items.Type(selectedItem);
        ShowAll();
    }

    /// <summary>
    /// Items come before gems because RefreshInventory ends by filling unwanted, which the gem
    /// list's advice counts.
    /// </summary>
    void ShowAll()
    {
        RefreshInventory();
        RefreshGemList();
        equipment.Show(this);
        ShowDetails();
    }

    /// <summary>Cards are used again: with hundreds of items, making them would be felt.</summary>
    void RefreshInventory()
    {
        // Sorted is lazy; the list fixes one order and one count for all the steps below.
        var all = Sorted().ToList();
        // The grid only grows. With 30 cards and 28 items, the last two cards are hidden and wait
        // to be used again.
        while (items.Children.Count < all.Count)
            items.Add(NewCard());
        var cards = items.Children.OfType<InventoryItemPrefab>().ToList();
        for (int i = 0; i < cards.Count; i++)
        {
            cards[i].Active = i < all.Count;
            if (i < all.Count)
                cards[i].Build(all[i]).SetBlackFilterAndEquipped(Wardrobe.IsDark(context, all[i].id), Wardrobe[context].Contains(all[i].id));
        }
        // Must follow the Build calls, since it compares the ids the cards now carry.
        MarkChosen();
        // Back to the top, as the order may be new. Follow saves the position beforehand and
        // restores it afterwards.
        itemList.Position = 0;
        (owned.Active, noItemContentGO.Active) = (all.Count > 0, all.Count == 0);
        count.Text = Utils.texts.Format("VH_INV_COUNT", all.Count);
        skyDust.Amount.Text = NumberFormat.Skydust(me.skyDust);
        ShowSpare();
    }

    InventoryItemPrefab NewCard()
    {
        var card = new InventoryItemPrefab(CardSize);
        // The id is read at the click, not when the card is made, because a reused card may show
        // another item by then.
        card.Clicked = () => ClickItemInInventory(card.GetItemID);
        return card;
    }

    void MarkChosen()
    {
        foreach (var card in items.Children.OfType<InventoryItemPrefab>())
            card.Chosen = card.GetItemID == selectedItem;
    }

    void ShowSpare()
    {
        // The list and its worth are taken together, so the price on the button matches the items
        // handed to the question window.
        unwanted = Wardrobe.GetMassDisenchantList();
        int worth = unwanted.Sum(item => item.GetSkyDustFromDestroy());
        destroyAllBTN.Active = unwanted.Count > 0;
        destroyAllBTN.Text = Utils.texts.Format("VH_INV_DISENCHANT_FOR", NumberFormat.Skydust(worth));
        destroyAllBTN.Clicked = () => destroyPanel.SetupMass(this, unwanted, worth);
    }

    void RefreshGemList()
    {
        gems.DestroyChildren();
        foreach (var (gem, number, fits) in SortedGems())
        {
            var tile = InventoryGemPrefab.Build(gem, number, 118);
            // While a socket waits, gems that do not help its item stay visible but faded and
            // cannot be clicked.
            tile.Chosen = gem == selectedGem;
            (tile.Interactable, tile.Opacity) = (fits, fits ? 1 : .35f);
            tile.Clicked = () => ClickGemInInventory(gem);
            gems.Add(tile);
        }
        gemList.Position = 0;
        bool any = myInventory.gemInventory.Count > 0;
        (gemList.Active, noGemsContentGO.Active) = (any, !any);
        // A waiting socket outranks the hint about spare items; with neither, the line is empty.
        advice.Style = waitForGem ? Theme.Strong : Theme.Body;
        advice.Text =
            waitForGem ? Utils.Text("VH_INV_PICK_GEM")
            : unwanted.Count > 0 ? Utils.texts.Format("VH_INV_SPARE", unwanted.Count)
            : "";
    }

    void ShowDetails()
    {
        // The gem is tested first because clicking one leaves selectedItem set. Selecting an item
        // clears the gem, and with neither the totals are shown.
        if (selectedGem != null)
            detail.Show(this, selectedGem);
        else if (SelectedItem is { } item)
            detail.Show(this, item, waitForGem);
        else
            detail.ShowStats(this);
    }

    public void AskToCraft(InventoryItemData item) => craftPanel.Setup(this, item);

    public void AskToDestroy(InventoryItemData item) => destroyPanel.Setup(this, item);

    public void AskToSwap(GemData gem) => changeGemPanel.Setup(this, gem);

    public void AskToUpgrade(GemData gem) => upgradeGemPanel.Setup(this, gem);

    public void AskToDestroy(GemData gem) => destroyGemPanel.Setup(this, gem);

    /// <summary>From the middle of the screen into the counter.</summary>
    void FlyDust(int amount)
    {
        // Bounds the number of sparks, not the amount counted: 5 dust gives 12 sparks, 500 gives
        // 40.
        const int least = 12,
            most = 40;
        if (!Node.Shown)
            return;
        // The icon's centre is in window coordinates, so the inverse matrix brings it into the
        // sparks' own. A matrix without an inverse leaves them no target.
        dust.Towards = System.Numerics.Matrix3x2.Invert(dust.OnWindow, out var back)
            ? System.Numerics.Vector2.Transform(skyDust.Icon.Centre, back)
            : null;
        dust.Arrived = skyDust.Bumps;
        dust.Burst(Math.Clamp(amount, least, most));
        // Expects me.skyDust to include the gain already: with 500 now and 120 gained, the counter
        // rolls from 380 to 500.
        skyDust.Amount.Rolls(me.skyDust - amount, me.skyDust, NumberFormat.Skydust);
    }
}
