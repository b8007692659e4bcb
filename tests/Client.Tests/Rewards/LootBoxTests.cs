/*
 * Tests the opening of loot boxes through their panel, from the request to the chest count, the
 * badge and the inventory. The constructor activates the panel and gives three chests and one big
 * box, so the badge starts from four. Give selects a box by event if one is named, opens one or
 * all, and lets the clock run. The tests then compare what the player owns after a success, a
 * refusal or a change made on another device.
 */
namespace Vardholm.Client.Tests;

public sealed class LootBoxTests : IDisposable
{
    const string Open = "/player/inventory/openLoot/";
    readonly TestStore store = new();
    GameManager hub => store.hub;
    MyPlayerData me => store.me;
    /// <summary>
    /// The search includes inactive nodes, because the tests switch the panel off and on.
    /// </summary>
    LootBoxPanelV2 Screen => hub.Scene.First<LootBoxPanelV2>(true)!;

    public LootBoxTests()
    {
        store.test.Do(() => Screen.Node.Active = true);
        new RewardData { chest = 3, bigBox = 1 }.ProcessRewardData();
    }

    public void Dispose() => store.Dispose();

    /// <summary>What came out is the player's before he has seen it, and the treasury counts what is left.</summary>
    [Theory]
    [InlineData("chest", false, 2, 3)]
    [InlineData("Chest", true, 0, 1)]
    public void Opened_boxes_are_gone_and_their_items_owned(string box, bool all, int left, int badge)
    {
        store.server.Answer(Open, """{"type":"Chest","items":[0,0,1004]}""");
        Give(box, all);
        // One chest less leaves 2, and with the big box the badge shows 3. Opening all leaves only
        // the big box.
        Assert.Equal((left, badge), (me.weaponChest, hub.notifUI.GetNotification(Badges.LootBox)));
        // The three items become two entries: the second 0 raises the experience of the first to 2
        // instead of taking a place of its own.
        Assert.Equal([2, 1], hub.inventoryData.inventory.Select(item => item.experience));
        // Opening all must also be a single request.
        Assert.Single(store.server.Asked, call => call.Contains(Open));
    }

    [Fact]
    public void A_refused_box_stays_and_can_be_opened_again()
    {
        store.server.Answer(Open, "", 409);
        Give("chest", false);
        Assert.Equal((3, 0), (me.weaponChest, hub.inventoryData.inventory.Count));
        store.server.Answer(Open, """{"type":"Chest","items":[0]}""");
        // No box is named here, so the selection made before the refusal has to be still in force.
        Give("", false);
        Assert.Equal((2, 1), (me.weaponChest, hub.inventoryData.inventory.Count));
    }

    [Fact]
    public void A_box_opened_on_another_device_is_gone_here_too()
    {
        store.server.Answer(Open, "", 409);
        // After the refusal the player is loaded anew, and this record is what must win: no
        // chests, one big box, 7 sapphires and one worn item. The answers below serve the other
        // calls of that loading.
        store.server.Answer("/player/", """{"iv":{"sa":7,"nP":{"c":0,"bB":1}},"iT":[{"k":1004,"l":1,"x":1,"e":true}]}""");
        store.server.Answer("/player/loadData/", $$"""{"date":{{new DateTimeOffset(Utils.dateNow).ToUnixTimeMilliseconds()}}}""");
        store.server.Answer("/player/updateInfo", "");
        store.server.Answer("/message/", "[]");
        Give("chest", false);
        Assert.Equal((0, 1, 7), (me.weaponChest, me.jewelBigBox, me.sapphire));
        Assert.Equal((1, 1004), (hub.notifUI.GetNotification(Badges.LootBox), Assert.Single(hub.inventoryData.inventory).id));
        // The item came with e set, so its effect has to be worked out again after the reload.
        Assert.NotEmpty(hub.inventoryData.inventoryStats); // what he wears goes on helping
        Assert.Contains(Utils.Text("VH_BOX_CHANGED"), hub.popup.Node.Below().OfType<Label>().Select(label => label.Shows));
    }

    [Fact]
    public void Who_leaves_during_the_cards_finds_the_boxes_next_time()
    {
        store.server.Answer(Open, """{"type":"Chest","items":[0,0,1004]}""");
        Give("chest", false);
        Assert.NotNull(hub.Scene.First<SmallChestPanel>());
        // Switching the panel off while the cards are shown must remove them, or the next visit
        // would begin with the old cards instead of the boxes.
        store.test.Do(() => Screen.Node.Active = false);
        store.test.Do(() => Screen.Node.Active = true);
        Assert.Null(hub.Scene.First<SmallChestPanel>());
    }

    void Give(string box, bool all)
    {
        store.test.Do(() =>
        {
            // An empty name skips the selection and keeps the one the panel already has.
            if (box != "")
                UIEventManager.TriggerEvent(Events.SelectChest, box);
            if (all)
                Screen.OpenMultiLootBox();
            else
                Screen.OpenLootBox();
        });
        store.test.Wait(3);
    }
}
