using System.Text.Json;

namespace Vardholm.LocalServer;

/// <summary>Wearing, raising and breaking items.</summary>
sealed class ItemCalls(Game game) : ICalls
{
    /// <summary>The cost doubles with each level; farther on it would no longer fit.</summary>
    const int MostLevel = 20;

    public void Declare(Routes routes)
    {
        routes.Post("/player/inventory/equip", Wear);
        routes.Post("/player/inventory/craft", Raise);
        routes.Post("/player/inventory/uncraft", Break);
    }

    /// <summary>The list replaces what is worn: one item for each type.</summary>
    Answer Wear(Call call)
    {
        var ids = call.Read<WearBody>().K;
        if (!ids.All(id => call.Me.Items.Exists(item => item.Id == id)) || ids.DistinctBy(Items.Type).Count() != ids.Length)
            return Answer.Refused;
        game.Realm.Settle(call.Me);
        foreach (var item in call.Me.Items)
            item.Worn = ids.Contains(item.Id);
        return Answer.Done;
    }

    /// <summary>Copies pay for a level; skydust stands in for those that lack.</summary>
    Answer Raise(Call call)
    {
        int id = call.Read<ItemBody>().K;
        if (call.Me.Items.Find(item => item.Id == id) is not { Level: < MostLevel } item)
            return Answer.Refused;
        int needed = (int)Math.Pow(game.Settings.IndiceLevelUpItem, item.Level);
        int price = game.Settings.SkydustUpgradeCost[Items.Rarity(item.Id)] * Math.Max(0, needed - item.Copies);
        if (!game.Purse.PaySkydust(call.Me, price))
            return Answer.Refused;
        game.Realm.Settle(call.Me);
        item.Copies = Math.Max(0, item.Copies - needed);
        item.Level++;
        // Here the amount is what was spent.
        return Answer.Ok(new RewardData { Skydust = price });
    }

    Answer Break(Call call)
    {
        var body = call.Read<BreakBody>();
        var items = call.Me.Items.Where(item => body.K.Contains(item.Id)).ToList();
        if (items.Count == 0 || items.Count != body.K.Length)
            return Answer.Refused;
        game.Realm.Settle(call.Me);
        bool copiesOnly = body.S.ToString() is "1" or "True";
        int dust = items.Sum(item => copiesOnly ? BreakCopies(item) : BreakItem(call.Me, item));
        return Answer.Ok(game.Granter.Grant(call.Me, new() { Skydust = dust }));
    }

    /// <summary>At level 1 the first copy is the item itself.</summary>
    int BreakCopies(OwnedItem item)
    {
        int kept = item.Level == 1 ? 1 : 0;
        int dust = Dust(item, Math.Max(0, item.Copies - kept));
        item.Copies = Math.Min(item.Copies, kept);
        return dust;
    }

    int BreakItem(Player player, OwnedItem item)
    {
        player.Items.Remove(item);
        player.Stock.Gems.AddRange(item.Gems);
        return Dust(item, item.Copies + (item.Level > 1 ? (1 << item.Level) - 2 : 0));
    }

    int Dust(OwnedItem item, int copies) => game.Settings.SkydustReward[Items.Rarity(item.Id)] * copies;

    record WearBody(int[] K);

    record ItemBody(int K);

    /// <summary>Clients send S as a number or as a truth value.</summary>
    record BreakBody(int[] K, JsonElement S = default);
}
