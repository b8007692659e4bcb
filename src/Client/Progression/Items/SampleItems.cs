/*
 * Fills the game's shared state with made-up belongings and builds sample screens on it, found by
 * name. The entries are functions, so nothing is set up until one is called. Inventory screens run
 * Fill, then an optional change, then open the panel and act on it. Supplies and Soldiers do
 * without Fill and set only what they show.
 */
namespace Vardholm.Client;

/// <summary>Somebody who has collected for a season, for the gallery.</summary>
static class SampleItems
{
    const int Gauntlet = 7012,
        League = 3;

    public static readonly Dictionary<string, Func<Filling, Widget>> Screens = new()
    {
        ["InventoryPanelV2"] = _ => Inventory(panel => panel.ClickItemInInventory(Gauntlet)),
        ["InventoryPanelV2-Empty"] = _ => Inventory(_ => { }, hub => hub.inventoryData.Take(new())),
        ["InventoryPanelV2-Gem"] = _ => Inventory(panel => panel.ClickGemInInventory(Gem)),
        ["InventoryPanelV2-Socket"] = _ => Inventory(Socket),
        ["InventoryPanelV2-All"] = _ => Inventory(_ => { }),
        ["InventoryPanelV2-WeaponMaster"] = _ => Inventory(_ => { }, HireMaster),
        ["InventoryCraftPanel"] = _ => Inventory(panel => panel.AskToCraft(Item)),
        ["InventoryDestroyPanel"] = _ => Inventory(panel => panel.AskToDestroy(Item)),
        ["InventoryDestroyPanel-All"] = _ => Inventory(panel => ((Button)panel.Scene.Find("DestroyAll")!).Click()),
        ["ChangeGemPanel"] = _ => Inventory(panel => panel.AskToSwap(Gem)),
        ["SoldierCustomization"] = _ => new SampleGame("", Soldiers),
        ["UpgradeGemPanel"] = _ => Inventory(panel => panel.AskToUpgrade(Gem)),
        ["ConsoInventoryPanel"] = _ => Supplies(true),
        ["ConsoInventoryPanel-Empty"] = _ => Supplies(false),
        ["DestroyGemPanel"] = _ => Inventory(panel => panel.AskToDestroy(Gem)),
    };

    static InventoryData Bag => hub.inventoryData;

    /// <summary>
    /// Never null after Fill, which puts the gauntlet in by name. The empty bag has neither it nor
    /// a gem, so that screen must not ask for them.
    /// </summary>
    static InventoryItemData Item => Bag.GetItemData(Gauntlet)!;

    static GemData Gem => Bag.gemInventory.Keys.First(gem => gem.item == GemData.Free);

    static SampleGame Inventory(Action<InventoryPanelV2> act, Action<GameManager>? before = null) =>
        new(
            Screen.Player,
            hub =>
            {
                Fill(hub);
                // After Fill, so that it can empty the bag or choose from it, and before the panel
                // opens on the result.
                before?.Invoke(hub);
                Open(hub, act);
            }
        );

    static void Open(GameManager hub, Action<InventoryPanelV2> act)
    {
        hub.uiManager.playerPanelSelector.SelectPanel("Inventory");
        hub.Scene.Step(.1);
        act(hub.Scene.First<InventoryPanelV2>()!);
    }

    /// <summary>
    /// Without riches only the chests and the jewel box are set to 0; the other supplies keep what
    /// they held.
    /// </summary>
    static SampleGame Supplies(bool rich) =>
        new(
            Screen.Player,
            hub =>
            {
                (me.weaponChest, me.weaponBigChest, me.jewelBox) = rich ? (3, 1, 12) : (0, 0, 0);
                if (rich)
                    (me.freeSpeedUp, me.freeExpeditionStart, me.playerRenameFree, me.skillTreeFreeReset, me.skyDust) = (8, 2, 1, 1, 1860);
                hub.uiManager.playerPanelSelector.SelectPanel(PlayerPanelScript.Supplies);
            }
        );

    /// <summary>From a recruit to a hero.</summary>
    static void Soldiers(GameManager hub) =>
        hub
            .Scene.First<Sharpness>()!
            .Node.Add(
                new Window
                {
                    Page = new Row
                    {
                        Children =
                        [
                            .. ((int[])[0, 1, 5, 10, 20]).Select(level => new SoldierCustomization(400)
                            {
                                attackLevel = level,
                                defenseLevel = level,
                                goldLevel = level,
                                armyLevel = level,
                            }),
                        ],
                    },
                }
            );

    static void HireMaster(GameManager hub)
    {
        me.dateWeaponMaster = Utils.dateNow.AddDays(9);
        // One rack for each category, in the order of WeaponMaster.Categories, because
        // PreferredStats pairs them by position. The choice is made from the inventory, so Fill
        // has to come first.
        me.preferedItemWeaponMaster = [.. Enumerable.Range(0, WeaponMaster.Categories.Length).Select(Bag.GetBestForCategory)];
    }

    static void Socket(InventoryPanelV2 panel)
    {
        panel.ClickItemInInventory(Gauntlet);
        panel.ClickEmptyGem();
    }

    /// <summary>Every item once, of many levels.</summary>
    public static void Fill(GameManager hub)
    {
        // Settings that are loaded already stay. Without an entry for a skill, CalculateBonus
        // would give 0.
        GameSettings.skills ??= Enumerable.Range(Skills.Knight, Skills.Brave).ToDictionary(id => id, _ => new GameSettings.Skills());
        GameSettings.itemBaseLevelUp = 2;
        var bag = hub.inventoryData;
        // Items are added straight to the list below, past the check for duplicates, so a second
        // Fill on a full bag would give each id two entries.
        bag.Take(new());
        foreach (int skill in (int[])[Skills.Striker, Skills.Guardian, Skills.Recruiter, Skills.Prosperous])
            me.skillTree[skill] = 2 + skill;
        hub.NetworkSettings.InfoServer = new() { league_index = League };
        me.skyDust = 1860;
        // 7012 % 7 is 5, so the gauntlet has to be named to get in. It comes to level 1 + 35060 %
        // 7 = 5 with 1 + 16 = 17 copies, short of the 32 (2 to the 5th) for the next level.
        // Remainder 0 gives level 1, remainder 1 gives level 6.
        foreach (int id in Items.All.Where(id => id == Gauntlet || id % 7 < 2))
            bag.inventory.Add(
                new()
                {
                    id = id,
                    level = 1 + id * 5 % 7,
                    experience = 1 + id % 53,
                }
            );
        // The last but one of each type, so the filter above must let through at least two of
        // each. No boots are worn.
        bag.EquipItems([.. Enum.GetValues<IType>().Where(type => type != IType.Boots).Select(type => bag.GetItemList(type)[^2])]);
        (int Skill, int Rarity, int Level, int Count)[] gems =
        [
            (Skills.Striker, 3, 3, 2),
            (Skills.Recruiter, 2, 2, 1),
            (Skills.Prosperous, 3, 1, 3),
            (Skills.Guardian, 1, 4, 1),
            (Skills.Brave, 2, 1, 1),
            (Skills.Rusher, 0, 2, 5),
        ];
        foreach (var (skill, rarity, level, count) in gems)
            for (int i = 0; i < count; i++)
                bag.AddGemInInventory(new(skill, rarity, level));
        // The gem is for the item's own first bonus, since GetCalculatedBonus passes over gems for
        // skills that the item lacks.
        foreach (var item in bag.inventory.Where(item => item.rarity > IRarity.Epic && item.id % 2 == 0))
            bag.AddGemInInventory(new(Items.Bonuses(item.id)[0], 2, 2) { item = item.id });
        // Last, because the sum reads the worn items and the gems in them.
        bag.CalculatingLocalBonus();
    }
}
