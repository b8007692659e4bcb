/*
 * Trades sapphires, event currency or a promo code for goods, over five POST routes. Each handler
 * looks up the offer, checks it against what the client showed or against limits, takes the
 * payment and only then hands over the goods. Rewards go through game.Granter, except the gem,
 * which is added to the stock directly. Payment has to stay the last check, because no handler
 * gives sapphires back.
 */
namespace Vardholm.LocalServer;

/// <summary>
/// What is bought with currencies of the game. Prices are those of the settings, which the client shows. Where an offer changes from day to day,
/// orders name what the player has seen: he gets that or pays nothing.
/// </summary>
sealed class ShopCalls(Game game) : ICalls
{
    const int Bought = 201;

    readonly NamedReward[] codes = DataFile.Read<NamedReward[]>("Codes.json");

    public void Declare(Routes routes)
    {
        routes.Post("/player/inventory/genLoot", BuyBoxes);
        routes.Post("/player/inventory/buyGem", BuyGem);
        routes.Post("/player/buyPromoBundle", BuyPromoBundle);
        routes.Post("/player/claimPromoCode", ClaimCode);
        routes.Post("/shop/liveops/buy", BuyEventItem);
    }

    Answer BuyBoxes(Call call)
    {
        int id = call.Read<IdBody>().Id;
        // An unknown id ends the condition before PaySapphires runs, so nothing is charged for it.
        if (Array.Find(game.Settings.ShopOffers, offer => offer.Id == id) is not { } offer || !game.Purse.PaySapphires(call.Me, offer.P))
            return Answer.Refused;
        call.Me.Deeds.Count("BUY_1LB", 1);
        return Answer.Ok(game.Granter.Grant(call.Me, offer.R));
    }

    /// <summary>The gem of the day, of the player's league.</summary>
    Answer BuyGem(Call call)
    {
        // The remainder keeps the index inside Gems: with 5 entries, league 7 gives rarity 2.
        int rarity = call.Me.League % game.Settings.Gems.Count;
        var offer = game.Settings.Gems[rarity];
        var skills = offer.GemOffer.GemPerDay;
        // The skills take turns by day of the year: with 4 of them, day 10 gives index 2.
        var gem = new Gem(1, rarity, skills[game.Now.DayOfYear % skills.Length]);
        // An order without a body or without Ge skips this check and buys the gem of the moment.
        if (call.HasBody && call.Read<ShownBody>().Ge is { } shown && shown != gem)
            return new(Codes.OfferOver);
        if (!game.Purse.PaySapphires(call.Me, offer.GemPrice))
            return Answer.Refused;
        call.Me.Stock.Gems.Add(gem);
        return Answer.Ok(new { gems = new[] { gem } });
    }

    /// <summary>Each purchase makes the next one dearer.</summary>
    Answer BuyPromoBundle(Call call)
    {
        if (call.HasBody && call.Read<ShownBody>().Type is { } shown && shown != PromoOffers.Type(game.Now))
            return new(Codes.OfferOver);
        if (!game.Purse.PaySapphires(call.Me, PromoOffers.Price(call.Me, game.Now)))
            return Answer.Refused;
        // Only after payment, as this raises the number that Price multiplies: with price 100 and
        // mult 20, the first costs 100 and the second 120.
        PromoOffers.Count(call.Me, game.Now);
        return Answer.Ok(game.Granter.Grant(call.Me, PromoOffers.Reward(game.Now)));
    }

    Answer ClaimCode(Call call)
    {
        var text = call.Read<CodeBody>().Code.Trim();
        // Add is reached only for a known code and gives false if the player has used it, so a
        // repeat is answered like a wrong code. It stores the key and not the typed text, so other
        // casing does not count as a new code.
        return
            Array.Find(codes, code => code.Key.Equals(text, StringComparison.OrdinalIgnoreCase)) is { } code && call.Me.Purchases.Codes.Add(code.Key)
            ? Answer.Ok(game.Granter.Grant(call.Me, code.Reward))
            : new(Codes.WrongPromoCode);
    }

    Answer BuyEventItem(Call call)
    {
        var name = call.Read<ItemBody>().Data;
        if (game.Fairs.Open is not { } shop || shop.Find(name) is not { } item)
            return Answer.Refused;
        var count = call.Me.Purchases.EventItems.GetValueOrDefault(name, new(0, 0));
        int held = call.Me.Stock.EventCurrency.GetValueOrDefault(shop.Currency);
        // A DailyLimit of 0 skips only the daily check, whereas an EventLimit of 0 refuses even
        // the first purchase, as 0 >= 0.
        if (count.Total >= item.EventLimit || item.DailyLimit > 0 && count.Today >= item.DailyLimit || held < item.Price)
            return Answer.Refused;
        call.Me.Stock.EventCurrency[shop.Currency] = held - item.Price;
        call.Me.Purchases.EventItems[name] = new(count.Today + 1, count.Total + 1);
        return new(Bought, game.Granter.Grant(call.Me, item.Reward));
    }

    record IdBody(int Id);

    /// <summary>
    /// BuyGem reads Ge and BuyPromoBundle reads Type; null means that the client named nothing.
    /// </summary>
    record ShownBody(Gem? Ge = null, string? Type = null);

    record CodeBody(string Code);

    record ItemBody(string Data);
}
