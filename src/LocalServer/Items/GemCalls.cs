/*
 * Moves gems between two places: the player's free stock and the gem list of an owned item.
 * Setting and taking out carry a gem from one to the other, while joining, breaking and exchanging
 * work on the free stock alone. Requests name a gem by its values, so equal gems are
 * interchangeable. A refused request leaves both places as they were.
 */
namespace Vardholm.LocalServer;

/// <summary>Setting, joining, exchanging and breaking gems. A gem that sits in an item is not free.</summary>
sealed class GemCalls(Game game) : ICalls
{
    const int MostLevel = 20;

    public void Declare(Routes routes)
    {
        routes.Post("/player/inventory/equipGem", Set);
        routes.Post("/player/inventory/unequipGem", TakeOut);
        routes.Post("/player/inventory/craftGem", Join);
        routes.Post("/player/inventory/uncraftGem", Break);
        routes.Post("/player/inventory/swapGem", Exchange);
    }

    Answer Set(Call call)
    {
        var (id, gem) = call.Read<SetBody>();
        // Remove stands last because it changes the stock: the gem leaves only when the item is
        // owned and has a slot left.
        if (Find(call.Me, id) is not { } item || item.Gems.Count >= Items.GemSlots(item.Id) || !call.Me.Stock.Gems.Remove(gem))
            return new(Codes.GemPutBack);
        game.Realm.Settle(call.Me);
        item.Gems.Add(gem);
        return Answer.Done;
    }

    Answer TakeOut(Call call)
    {
        var (id, gem) = call.Read<SetBody>();
        if (Find(call.Me, id) is not { } item || !item.Gems.Contains(gem))
            return Answer.Refused;
        game.Realm.Settle(call.Me);
        item.Gems.Remove(gem);
        call.Me.Stock.Gems.Add(gem);
        return Answer.Done;
    }

    static Answer Join(Call call)
    {
        var gem = call.Read<GemBody>().Ge;
        var free = call.Me.Stock.Gems;
        // The gem to be raised counts as one of the equal ones, so ForNextLevel of them go and a
        // single better one comes.
        if (gem.Level >= MostLevel || free.Count(other => other == gem) < Gems.ForNextLevel)
            return Answer.Refused;
        for (int i = 0; i < Gems.ForNextLevel; i++)
            free.Remove(gem);
        free.Add(gem with { Level = gem.Level + 1 });
        return Answer.Done;
    }

    Answer Break(Call call)
    {
        var gem = call.Read<GemBody>().Ge;
        // Remove is also the check that the gem is free. Dust doubles with each level: level 1
        // gives the rarity's Skydust once, level 4 eight times.
        return call.Me.Stock.Gems.Remove(gem)
            ? Answer.Ok(game.Granter.Grant(call.Me, new() { Skydust = game.Settings.Gems[gem.Rarity].Skydust << (gem.Level - 1) }))
            : Answer.Refused;
    }

    /// <summary>The same gem for another skill.</summary>
    Answer Exchange(Call call)
    {
        var gem = call.Read<GemBody>().Ge;
        var free = call.Me.Stock.Gems;
        // Looked for before paying, so a gem that is not free costs nothing. Level 3 costs three
        // times GemSwapPrice.
        if (!free.Contains(gem) || !game.Purse.PaySapphires(call.Me, gem.Level * game.Settings.Gems[gem.Rarity].GemSwapPrice))
            return Answer.Refused;
        int[] others = [.. game.Settings.Gems[gem.Rarity].GemOffer.GemPerDay.Where(skill => skill != gem.Skill)];
        var other = gem with { Skill = others[game.Random.Next(others.Length)] };
        free.Remove(gem);
        free.Add(other);
        return Answer.Ok(new { gems = new[] { other } });
    }

    static OwnedItem? Find(Player player, int id) => player.Items.Find(item => item.Id == id);

    record SetBody(int K, Gem Ge);

    record GemBody(Gem Ge);
}
