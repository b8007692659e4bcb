namespace Vardholm.Client;

/// <summary>
/// What the player owns and wears. Trying on changes nothing until the screen closes; then the choice goes to the server. While the weapon
/// master serves, his items are arranged in place of the worn ones.
/// </summary>
public sealed partial class InventoryPanelV2 : Component
{
    const int None = -1,
        SameTypeFirst = 1000;

    /// <summary>Seconds between two clicks that mean one thing.</summary>
    const double doubleClick = .4;

    InventoryContext? contextAtOpen;
    double lastClick;
    int selectedItem = None;

    /// <summary>Items of this type lead the list.</summary>
    int firstType = None;
    GemData? selectedGem;

    /// <summary>A free socket was chosen: the next gem goes there.</summary>
    bool waitForGem;

    /// <summary>A gem left its item: the server hears of the items although they are the same.</summary>
    bool changeGem;

    static InventoryData myInventory => hub.inventoryData;

    /// <summary>Made anew whenever the screen opens.</summary>
    public Wardrobe Wardrobe { get; private set; } = null!;

    public InventoryContext context { get; private set; }

    public InventoryItemData? SelectedItem => selectedItem == None ? null : myInventory.inventory.Find(item => item.id == selectedItem);

    /// <summary>For whoever opens the inventory on one of the weapon master's categories.</summary>
    public void SetContextAtOpen(InventoryContext con) => contextAtOpen = con;

    public void ChangeContext(InventoryContext to)
    {
        context = to == InventoryContext.INVENTORY && me.IsWeaponMasterOn ? InventoryContext.WMATTACK : to;
        CloseDetails();
    }

    protected override void OnEnable()
    {
        Wardrobe = new();
        ChangeContext(contextAtOpen ?? InventoryContext.INVENTORY);
        contextAtOpen = null;
        UIEventManager.StartListening(Events.RefreshInfoPlayer, Follow, WhileShown);
        hub.notifUI.SetNotification(Badges.UnusedGem, myInventory.CountUnusedGems());
    }

    /// <summary>News from elsewhere: the lists stay as they are, and where the player has moved them.</summary>
    void Follow(string _)
    {
        var (item, gem) = (itemList.Position, gemList.Position);
        Wardrobe.Follow();
        ShowAll();
        (itemList.Position, gemList.Position) = (item, gem);
    }

    protected override void OnDisable()
    {
        CloseQuestions();
        if (Wardrobe.IsChanged || changeGem)
            UIEventManager.TriggerEvent(Events.SaveInventory, Wardrobe.ToJson());
        changeGem = false;
    }

    public void ClickItemInInventory(int id)
    {
        if (IsSecondClick(id))
        {
            if (Wardrobe[context].Contains(id))
                OnUnequipItem();
            else
                OnEquipItem();
            return;
        }
        bool wereGemsMarked = waitForGem || selectedGem != null;
        Select(id);
        ShowDetails();
        equipment.Show(this);
        MarkChosen();
        if (wereGemsMarked)
            RefreshGemList();
    }

    /// <summary>What could take its place comes first.</summary>
    public void ClickItemEquiped(int id)
    {
        if (IsSecondClick(id))
        {
            OnUnequipItem();
            return;
        }
        Select(id);
        Refresh();
    }

    /// <summary>A double click puts an item on, or takes it off.</summary>
    bool IsSecondClick(int id)
    {
        bool isSecond = id == selectedItem && Scene.Clock.Now - lastClick < doubleClick;
        lastClick = isSecond ? 0 : Scene.Clock.Now;
        return isSecond;
    }

    void Select(int id) => (selectedItem, selectedGem, waitForGem) = (id, null, false);

    public void ClickGemInInventory(GemData gem)
    {
        if (waitForGem)
        {
            SetGem(gem, selectedItem);
            return;
        }
        selectedGem = gem;
        ShowDetails();
        RefreshGemList();
    }

    public void ClickEmptyGem()
    {
        waitForGem = true;
        ShowDetails();
        RefreshGemList();
    }

    public void CloseDetails()
    {
        CloseQuestions();
        Select(None);
        Refresh();
    }

    void CloseQuestions()
    {
        foreach (var question in Questions)
            question.Close();
    }

    public void OnEquipItem() => Arrange(() => Wardrobe.EquipItem(context, selectedItem));

    public void OnUnequipItem() => Arrange(() => Wardrobe.UnequipItem(context, selectedItem));

    public void AutoEquip(BType family) => Arrange(() => Wardrobe.AutoEquip(context, family));

    public void AutoEquipWM() => Arrange(() => Wardrobe.AutoEquipWM(context));

    void Arrange(Action change)
    {
        change();
        Refresh();
    }

    public static void OnClickWeaponMaster()
    {
        UIEventManager.TriggerEvent(Events.ShopPanelMoveTo, "weaponMaster");
        Ways.Open(Screen.Shop);
    }

    /// <summary>The best first.</summary>
    IEnumerable<InventoryItemData> Sorted() =>
        myInventory.inventory.OrderByDescending(item => InventoryData.GetItemWeight(item, Items.Type(item.id) == firstType ? SameTypeFirst : 0));

    /// <summary>The rarest first; while a socket waits, before them those that help its item.</summary>
    IEnumerable<(GemData Gem, int Count, bool Fits)> SortedGems()
    {
        const int FittingFirst = 10;
        var skills = waitForGem ? Items.Bonuses(selectedItem) : null;
        return myInventory
            .gemInventory.Where(stack => stack.Key is { item: GemData.Free, gemSO: not null })
            .Select(stack => (stack.Key, stack.Value, skills?.Contains(stack.Key.gemSO!.skill) != false))
            .OrderByDescending(stack => (int)stack.Key.gemSO!.rarity + (stack.Item3 ? FittingFirst : 0));
    }
}
