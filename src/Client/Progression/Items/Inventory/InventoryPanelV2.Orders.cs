/*
 * Carries out the orders that upgrade, swap, take apart or move items and gems. Most await
 * Orders.Give inside Run and return on null, leaving the local inventory untouched; after an
 * answer they change the inventory and currency, report to tracking where wanted, and reset the
 * view. Setting a gem goes through the inventory's own EquipGemOnItem instead. The orders that
 * yield skydust end in Crumble, which hands out the reward and starts the animation.
 */
namespace Vardholm.Client;

/// <summary>What changes items and gems for good. The player's copy follows the server's answer, never runs ahead of it.</summary>
partial class InventoryPanelV2
{
    /// <summary>The next level of the chosen item.</summary>
    public void CraftItem() =>
        Run(async () =>
        {
            // Kept before the wait, since the player may choose something else until the answer
            // comes.
            int id = selectedItem;
            if (await Orders.Give(VHApi.CraftItemByItemId(id)) is not { } answer || myInventory.GetItemData(id) is not { } item)
                return;
            // An answer without reward data counts as nothing spent.
            int spent = answer.Read<RewardData>()?.sd ?? 0;
            // Sent before LevelUp, so tracking receives the item at its old level; the achievement
            // below needs the new one.
            hub.vhTracking.SendDDNAUpgradeItem(item, spent);
            item.LevelUp();
            hub.achievementManager.SetAchievement("ITE_UPG", item.level);
            me.skyDust -= spent;
            myInventory.SetPreferedItems();
            craftPanel.Close();
            detail.Celebrate();
        });

    /// <summary>Its spare copies turn to skydust, the item stays.</summary>
    public void DisenchantCopies(InventoryItemData item) =>
        Run(async () =>
        {
            if (await Orders.Give(Disenchant([item.id], copiesOnly: true)) is not { } answer)
                return;
            // Takes off just the experience that came from duplicates.
            item.experience -= item.GetDuplicateXp();
            // The empty name makes Crumble skip the transaction record.
            Crumble(answer, "");
        });

    /// <summary>The items are gone; their gems are free again.</summary>
    public void DestroyItems(int[] ids) =>
        Run(async () =>
        {
            if (await Orders.Give(Disenchant(ids, copiesOnly: false)) is not { } answer)
                return;
            // Gems are looked up by item id, so they are freed before the items are removed.
            foreach (var gem in ids.SelectMany(myInventory.GetGemFor))
                myInventory.UnequipGemFromItem(gem);
            myInventory.RemoveItems(ids);
            // Goes by the number of ids: a mass order that holds a single item is recorded as
            // "disenchant".
            Crumble(answer, ids.Length > 1 ? "massDisenchant" : "disenchant");
        });

    static VHRequestInfo Disenchant(int[] ids, bool copiesOnly) => VHApi.DisenchantItem(BodyHelper.Object(("k", ids), ("s", copiesOnly)));

    void SetGem(GemData gem, int item) =>
        Run(async () =>
        {
            // Cleared before the wait, so another gem clicked meanwhile is selected rather than
            // set into the same socket.
            waitForGem = false;
            await myInventory.EquipGemOnItem(gem, item);
            myInventory.SetPreferedItems();
        });

    /// <summary>Out of its item.</summary>
    public void OnUnEquipGem(GemData gem) =>
        Run(async () =>
        {
            if (await Orders.Give(VHApi.UnequipGemOnItem(gem.ToGemDataJSON(), gem.item)) == null)
                return;
            // Makes OnDisable send the wardrobe even if no item changed. It is set only once the
            // server has agreed.
            changeGem = true;
            myInventory.UnequipGemFromItem(gem);
            selectedGem = null;
            myInventory.SetPreferedItems();
        });

    /// <summary>For another one of the same league and level.</summary>
    public void SwapGem(GemData gem, int price) =>
        Run(async () =>
        {
            // Checked before the order goes out; a player who is short gets the offer and nothing
            // is sent.
            if (!Utils.CanIBuy(price))
            {
                NoSapphires.Offer();
                return;
            }
            if (await Orders.Give(VHApi.SwapGem(gem.ToGemDataJSON())) is not { } answer)
                return;
            myInventory.RemoveGem(gem);
            hub.gameData.AddSapphir(-price);
            // One gem at most; an answer that cannot be read gives an empty reward.
            var reward = new RewardData { gems = [.. answer.Read<GemsDataJson>()?.gems.Take(1) ?? []] };
            hub.rewardList.SetupReward(reward);
            hub.vhTracking.RecordSoftTransaction("rerollGem", price, VC.Sapphire, reward);
            CloseDetails();
        });

    /// <summary>Two become a better one.</summary>
    public void UpgradeGem(GemData gem) =>
        Run(async () =>
        {
            if (await Orders.Give(VHApi.CraftGem(gem.ToGemDataJSON())) == null)
                return;
            // Runs only after the server's consent; closing the details then redraws the gem list
            // from the changed inventory.
            myInventory.UpgradeGem(gem);
            hub.vhTracking.SendDDNAUpgradeGem(gem.ToGemDataJSON());
            CloseDetails();
        });

    public void DestroyGem(GemData gem) =>
        Run(async () =>
        {
            if (await Orders.Give(VHApi.UncraftGem(gem.ToGemDataJSON())) is not { } answer)
                return;
            myInventory.RemoveGem(gem);
            Crumble(answer, "DisenchantGem");
        });

    /// <summary>
    /// An unreadable answer counts as an empty reward. The dust flies last, because CloseDetails
    /// refreshes the panel and writes the counter's plain value, which would otherwise overwrite
    /// the rolling one.
    /// </summary>
    void Crumble(VHResponseInfo answer, string tracked)
    {
        var reward = answer.Read<RewardData>() ?? new();
        if (tracked != "")
            hub.vhTracking.RecordSoftTransaction(tracked, reward);
        hub.rewardList.SetupRewardWithoutAnimation(reward);
        CloseDetails();
        myInventory.SetPreferedItems();
        FlyDust(reward.sd);
    }
}
