/*
 * Drives the player's inventory screen against a test server and checks what the panel shows, what
 * the bag holds and what was asked. The constructor fills the bag with sword, axe and crown, puts
 * the axe on and opens the screen, so a test starts from there. Where a request is expected its
 * answer is set first; then come the clicks, and time passes before the test looks. Trying items
 * on changes only the panel's Wardrobe, and the bag's equippedItems follow when Close leaves the
 * screen. GameSettings is static and outlives a test, so Dispose resets the level-up base.
 */
using System.Diagnostics;
using Vardholm.Engine;
using Vardholm.Rules;

namespace Vardholm.Client.Tests;

public sealed class InventoryPanelTests : IDisposable
{
    const string Uncraft = "/player/inventory/uncraft/";
    /// <summary>
    /// Sword and axe share the first argument 0 and take each other's place when worn; the crown,
    /// with 8, goes together with the sword.
    /// </summary>
    static readonly int sword = Items.Id(0, 1, 0),
        axe = Items.Id(0, 0, 0),
        crown = Items.Id(8, 3, 0);

    readonly TestStore store = new();

    public InventoryPanelTests()
    {
        GameSettings.skills = Enumerable.Range(1, 12).ToDictionary(id => id, _ => new GameSettings.Skills { value = 2 });
        (GameSettings.itemBaseLevelUp, store.me.skyDust) = (2, 100);
        // Three copies against a base of 2 let a level 1 item rise once with a copy to spare.
        foreach (int id in (int[])[sword, axe, crown])
            bag.AddItemInInventory(new() { id = id, experience = 3 });
        bag.EquipItems([bag.GetItemData(axe)!]);
        store.hub.HideSplashScreen();
        Open();
    }

    InventoryData bag => store.hub.inventoryData;

    /// <summary>
    /// Looked up anew at each use, because a test also reaches the panel while its screen is
    /// closed.
    /// </summary>
    InventoryPanelV2 panel => store.test.scene.First<InventoryPanelV2>(true)!;

    public void Dispose()
    {
        GameSettings.itemBaseLevelUp = 5;
        store.Dispose();
    }

    void Open()
    {
        store.test.Step(4);
        store.hub.fsmController.SetTrigger(Screen.Player);
        store.hub.uiManager.playerPanelSelector.SelectPanel("Inventory");
        store.test.Wait(.5);
    }

    /// <summary>
    /// Leaving the screen is what sends changed equipment, so Settle comes last and the answer has
    /// taken effect before a test looks at the bag.
    /// </summary>
    void Close()
    {
        store.hub.fsmController.SetTrigger(Triggers.ExitClick);
        store.test.Wait(.5);
        store.Settle();
    }

    /// <summary>
    /// Counts over the whole life of the store, so a later check repeats the earlier total when
    /// nothing new may be sent.
    /// </summary>
    int Asked(string path) => store.server.Asked.Count(call => call.Contains(path));

    [Theory]
    [InlineData(200, true)]
    [InlineData(409, false)]
    public void What_was_tried_on_is_saved_when_the_screen_closes(int code, bool worn)
    {
        store.server.Answer("/player/inventory/equip/", "", code);
        panel.ClickItemInInventory(sword);
        store.Click("Wear");
        // Still the axe: Wear has changed only the panel's selection.
        Assert.Equal([axe], bag.equippedItems.Select(item => item.id));
        Close();
        Assert.Equal(1, Asked("/inventory/equip/"));
        Assert.Equal([worn ? sword : axe], bag.equippedItems.Select(item => item.id));

        Open();
        Close();
        Assert.Equal(1, Asked("/inventory/equip/")); // nothing has changed
    }

    [Fact]
    public void News_from_elsewhere_do_not_move_the_items_under_the_players_hand()
    {
        int[] Shown() => [.. panel.Node.Below().OfType<InventoryItemPrefab>().Where(card => card.Shown).Select(card => card.GetItemID)];
        panel.ClickItemInInventory(axe);
        var before = Shown();
        store.test.Do(() => UIEventManager.TriggerEvent(Events.RefreshInfoPlayer));
        // Compares the visible cards as a sequence, so a mere change of order after the event
        // fails too.
        Assert.Equal(before, Shown());
    }

    [Fact]
    public void What_is_open_acts_on_the_same_items_and_gems_after_the_record_was_read_anew()
    {
        store.server.Answer(Uncraft, "{}");
        store.server.Answer("/player/inventory/unequipGem", "");
        bag.AddGemInInventory(new(Skills.Striker, 1, 1) { item = sword });
        panel.ClickItemInInventory(sword);
        store.Click("Disenchant");
        // The details stay open across this reading, so the next click has to work on the item
        // that the new record brings.
        ReadRecord();
        store.Click("DisenchantCopies");
        // The record says three copies, and giving up the spare ones leaves one.
        Assert.Equal(1, bag.GetItemData(sword)!.experience);

        panel.ClickGemInInventory(bag.GetGemFor(sword).Single());
        ReadRecord();
        store.Click("TakeOutGem");
        // One key remains and it is free: the gem left the sword without being doubled.
        Assert.Equal([GemData.Free], bag.gemInventory.Keys.Select(gem => gem.item));
    }

    [Fact]
    public void No_tap_is_lost_while_the_record_is_read_anew()
    {
        bool IsWorn() => panel.Wardrobe[panel.context].Contains(sword);
        store.test.Wait(2); // until nothing of the start covers the screen
        panel.ClickItemInInventory(sword);
        // Each round taps a different number of frames after the reading began, from 0 to 19, so
        // the press meets it at different stages. A tap that counts flips the state, and the
        // button to press alternates with it.
        for (int frames = 0; frames < 20; frames++)
        {
            bool before = IsWorn();
            ReadRecord(frames);
            Tap(before ? "TakeOff" : "Wear");
            store.Settle();
            Assert.True(before != IsWorn(), $"lost after {frames} frames");
        }
    }

    /// <summary>
    /// Starts a reading without awaiting it and then steps the given number of frames; with few
    /// frames it may return while the reading is still under way. The record holds only the sword,
    /// with three copies and one gem in it.
    /// </summary>
    void ReadRecord(int frames = 20)
    {
        // With three dollar signs only triple braces insert a value; the other braces belong to
        // the JSON.
        store.server.Answer(
            "/player/",
            $$$"""{"_id":"me","u":"Aelis","iv":{"sd":100},"iT":[{"k":{{{sword}}},"l":1,"x":3,"g":[{"b":{{{Skills.Striker}}},"r":1,"l":1}]}]}"""
        );
        store.server.Answer("/player/loadData/", """{"cities":[{"l":[10,20],"t":7,"c":{"_id":"home"}}]}""");
        store.server.Answer("/player/updateInfo", "");
        store.test.Do(() => _ = store.hub.dataService.ReadRecord());
        for (int i = 0; i < frames; i++)
        {
            Thread.Yield();
            store.test.Step();
        }
    }

    /// <summary>
    /// Goes through the pointer instead of the button's Click, so the press lasts three frames
    /// before the release. A panel rebuilt in between could lose such a tap.
    /// </summary>
    void Tap(string name)
    {
        var input = store.test.scene.Input;
        input.Pointer = ((Widget)store.test.scene.Find(name)!).Centre;
        input.Pressed = input.Down = true;
        store.test.Step(3);
        (input.Down, input.Released) = (false, true);
        store.test.Step();
    }

    [Fact]
    public void Another_item_ends_the_search_for_a_gem()
    {
        bag.AddGemInInventory(new(Skills.Striker, 1, 1));
        panel.ClickItemInInventory(sword);
        panel.ClickEmptyGem();
        Assert.True(IsSearching());
        panel.ClickItemInInventory(axe);
        Assert.False(IsSearching());

        bool IsSearching() => Gallery.Labels(panel.Node).Any(label => label.Shows == Utils.Text("VH_INV_PICK_GEM"));
    }

    /// <summary>
    /// The pause decides: 1 second apart the clicks stay two single ones and the axe remains, .2
    /// apart they count as a double click. The wait at the end keeps the last click of one pair
    /// from joining the first of the next. Taking the sword off leaves nothing worn; the axe does
    /// not return.
    /// </summary>
    [Fact]
    public void A_double_click_puts_an_item_on_and_takes_it_off()
    {
        int[] Worn() => [.. panel.Wardrobe[panel.context]];
        void DoubleClick(double pause)
        {
            panel.ClickItemInInventory(sword);
            store.test.Wait(pause);
            panel.ClickItemInInventory(sword);
            store.test.Wait(1);
        }
        DoubleClick(1);
        Assert.Equal([axe], Worn());
        DoubleClick(.2);
        Assert.Equal([sword], Worn());
        DoubleClick(.2);
        Assert.Empty(Worn());
    }

    /// <summary>
    /// The first level costs 2 copies, so 3 become 1 and the skydust stays at 100. A 409 leaves
    /// level, copies and dust as they were.
    /// </summary>
    [Theory]
    [InlineData(200, "{}", 2, 1, 100)]
    [InlineData(409, "", 1, 3, 100)]
    public void Copies_pay_for_the_next_level(int code, string answer, int level, int copies, int dust)
    {
        store.server.Answer("/player/inventory/craft/", answer, code);
        panel.ClickItemInInventory(sword);
        store.Click("Craft");
        var item = bag.GetItemData(sword)!;
        Assert.Equal((level, copies, dust), (item.level, item.experience, store.me.skyDust));
    }

    [Fact]
    public void Missing_copies_are_paid_in_skydust_after_a_question()
    {
        store.server.Answer("/player/inventory/craft/", """{"sd":8}""");
        bag.GetItemData(sword)!.level = 2; // one copy is missing
        panel.ClickItemInInventory(sword);
        store.Click("Craft");
        Assert.Equal(0, Asked("/craft/"));
        store.Click("ConfirmCraft");
        // The price comes from the answer: 100 - 8 = 92.
        Assert.Equal((3, 92), (bag.GetItemData(sword)!.level, store.me.skyDust));

        store.me.skyDust = 0;
        panel.ClickItemInInventory(sword);
        store.Click("Craft");
        // Without skydust the click sends nothing further, so the total stays at 1.
        Assert.Equal(1, Asked("/craft/"));
    }

    /// <summary>
    /// ConfirmDestroy sends nothing yet but brings up a popup, and only its yes button leads to the
    /// request. Then two of three items remain, the skydust is 100 + 12 = 112, and the crown's gem
    /// stays in the bag as a free one.
    /// </summary>
    [Fact]
    public void A_rare_item_is_destroyed_only_after_a_second_question()
    {
        store.server.Answer(Uncraft, """{"sd":12}""");
        bag.AddGemInInventory(new(3, 1, 1) { item = crown });
        panel.ClickItemInInventory(crown);
        store.Click("Disenchant");
        store.Click("ConfirmDestroy");
        Assert.Equal(0, Asked("/uncraft/"));
        Assert.DoesNotContain(Gallery.Labels(store.hub.popup.guiPopup.Node), label => label.Shows == Utils.Text("VH_POPUP_MONET"));
        store.test.Do(store.hub.popup.guiPopup.yesBtn.Click);
        store.Settle();
        Assert.Equal((2, 112), (bag.inventory.Count, store.me.skyDust));
        Assert.Equal(GemData.Free, Assert.Single(bag.gemInventory).Key.item);

        panel.ClickItemEquiped(axe);
        Assert.Null(store.test.scene.Find("Disenchant")); // it is worn
    }

    [Fact]
    public void Only_what_nobody_would_miss_goes_at_once()
    {
        var common = bag.AddItemInInventory(new() { id = Items.Id(8, 0, 0), experience = 1 }); // the crown is better
        bag.AddItemInInventory(new() { id = Items.Id(8, 1, 0), level = 2 });
        bag.AddItemInInventory(new() { id = Items.Id(8, 0, 1) }); // the only one for defence
        panel.CloseDetails();
        Assert.Equal([common], panel.Wardrobe.GetMassDisenchantList());
        // Trying the common item on takes it off the list; it is taken off again below so that
        // DestroyAll has something to offer.
        panel.Wardrobe.EquipItem(InventoryContext.INVENTORY, common.id);
        store.me.dateWeaponMaster = Utils.dateNow.AddDays(3);
        Assert.Empty(panel.Wardrobe.GetMassDisenchantList());
        panel.Wardrobe.UnequipItem(InventoryContext.INVENTORY, common.id);

        store.server.Answer(Uncraft, "", 409);
        store.Click("DestroyAll");
        store.Click("ConfirmDestroyAll");
        Assert.Contains(common, bag.inventory);
    }

    [Fact]
    public void The_weapon_master_s_lists_are_arranged_and_saved_instead()
    {
        store.server.Answer("/player/advisor/weaponMaster/setPreferedItems/", "");
        store.me.dateWeaponMaster = Utils.dateNow.AddDays(2);
        Close();
        panel.SetContextAtOpen(InventoryContext.WMDEFENSE);
        Open();
        Assert.Equal(InventoryContext.WMDEFENSE, panel.context);
        // While the weapon master is active, asking for the plain inventory ends in the attack
        // list.
        panel.ChangeContext(InventoryContext.INVENTORY);
        Assert.Equal(InventoryContext.WMATTACK, panel.context);
        panel.AutoEquipWM();
        Close();
        Assert.Equal([sword, crown], store.me.preferedItemWeaponMaster[2]);
        Assert.Equal(0, Asked("/inventory/equip/"));
    }

    [Fact]
    public void The_whole_catalogue_is_sorted_and_compared_within_a_frame()
    {
        foreach (int id in Items.All)
            bag.AddItemInInventory(new() { id = id, level = 1 + id % 5 });
        panel.CloseDetails();
        store.test.Step(3);
        // The fastest of eight runs is held against 1000 / 60, about 16.7 ms, so one pause of the
        // machine does not fail the test. Axe and crown alternate so that a run has to show
        // another item than the one before.
        double best = Enumerable
            .Range(0, 8)
            .Min(i =>
            {
                var watch = Stopwatch.StartNew();
                panel.ClickItemEquiped(i % 2 == 0 ? axe : crown);
                store.test.Step();
                return watch.Elapsed.TotalMilliseconds;
            });
        Assert.InRange(best, 0, 1000 / 60.0);
    }
}
