/*
 * Answers requests about cities: who owns one, raising its level, renaming it, making it the main
 * city, and buying templars. The handlers that change something check the order first, then take
 * the payment and only then write the change, so a refusal leaves the city as it was. Levels cost
 * gold, names and moves cost sapphires or a saved-up right from the stock, and templars cost
 * skydust.
 */
namespace Vardholm.LocalServer;

/// <summary>What owners do with their cities.</summary>
sealed class CityCalls(Game game) : ICalls
{
    public void Declare(Routes routes)
    {
        routes.Read("/city/owner", Owner);
        routes.Post("/city/levelUp", LevelUp);
        routes.Post("/city/rename", Rename);
        routes.Post("/city/moveMainCity", MoveMainCity);
        routes.Post("/player/buyTemplarSd", BuyTemplar);
    }

    /// <summary>
    /// An unknown city and one without an owner both give an empty answer, not a refusal.
    /// </summary>
    Answer Owner(Call call) =>
        Answer.Ok(
            game.World.Cities.TryGetValue(call.Read<CityId>().IdCity, out var city) && city.Owner is { } owner
                ? game.PlayerRecords.Public(game.World.Players[owner])
                : null
        );

    Answer LevelUp(Call call)
    {
        var order = call.Read<LevelOrder>();
        // The level arrives as text and is the one to reach, not the number of steps. It must lie
        // above the present level, so the loop below runs at least once.
        if (
            game.World.OwnCity(call.Me, order.IdCity) is not { } city
            || TileTypes.IsTemple(city.Type)
            || !int.TryParse(order.L, out int level)
            || level <= city.Level
        )
            return new(Codes.NoLevelUp);
        if (game.Marches.Threatens(city))
            return new(Codes.UnderAttack);
        // From level 3 to 6 the loop adds the costs at levels 3, 4 and 5. Gold that just equals
        // the sum is enough.
        double gold = game.Purse.Gold(call.Me),
            price = 0;
        // Prices grow without end, so a made-up level is refused long before its sum is known.
        for (int l = city.Level; l < level; l++)
            if ((price += CityRules.LevelUpCost(game.Settings.LevelUpBaseCost, game.Settings.LevelUpMultiplicator, l)) > gold)
                return new(Codes.TooLittleGold, new { error = "Not enough gold.", obj = gold });
        game.Realm.Settle(call.Me);
        game.Purse.PayGold(call.Me, price);
        // Books the soldiers grown so far at the old level's rate. After the change of level, Army
        // would count all hours since ArmyDate at the new rate.
        game.Garrisons.Settle(city);
        call.Me.Deeds.LevelsToday += level - city.Level;
        call.Me.Deeds.Event.CityLevels += level - city.Level;
        call.Me.Deeds.Count("CLV", level - city.Level);
        call.Me.Deeds.Count("GOLD", (long)price);
        city.Level = level;
        game.Realm.TellPower(call.Me);
        return new(201, game.Purse.Gold(call.Me));
    }

    Answer Rename(Call call)
    {
        var order = call.Read<NameOrder>();
        if (game.World.OwnCity(call.Me, order.C) is not { } city || !Names.IsValid(order.N.Trim()))
            return Answer.Refused;
        // A rename from the stock is used up before sapphires are asked for.
        if (call.Me.Stock.CityRenames > 0)
            call.Me.Stock.CityRenames--;
        else if (!game.Purse.PaySapphires(call.Me, game.Settings.CityRenamePrice))
            return new(Codes.TooFewSapphires);
        city.Name = order.N.Trim();
        return Answer.Done;
    }

    /// <summary>The two cities swap their types.</summary>
    Answer MoveMainCity(Call call)
    {
        var me = call.Me;
        var old = game.World.HomeOf(me);
        // Only a plain owned city fits, which rules out temples and the present main city.
        if (game.World.OwnCity(me, call.Read<MoveOrder>().C) is not { Type: TileTypes.OwnedCity } city)
            return new(Codes.MoveRefused);
        if (game.Marches.IsUnderAttack(city))
            return new(Codes.UnderAttack);
        // Without an OwnerSince the comparison is false, so such a city need not wait.
        if (city.OwnerSince?.AddHours(game.Settings.MoveMainCityHoldingTime) > game.Now)
            return new(Codes.MoveRefused);
        // The first move costs nothing, and after two counted moves the price is twice
        // MoveMainCityPrice. A move from the stock is spent only when there is a price, and it
        // leaves the counter alone, so the next price stays the same.
        int price = me.MainCityMoves * game.Settings.MoveMainCityPrice;
        if (price > 0 && me.Stock.MainCityMoves > 0)
            me.Stock.MainCityMoves--;
        else if (game.Purse.PaySapphires(me, price))
            me.MainCityMoves++;
        else
            return new(Codes.MoveRefused);
        (old.Type, city.Type) = (TileTypes.OwnedCity, TileTypes.MainCity);
        me.MainCity = city.Id;
        // Cities reserved for the old home follow to the new place, since the reservation is kept
        // by location.
        foreach (var reserved in game.World.Cities.Values.Where(c => c.ReservedFor == old.Loc))
            reserved.ReservedFor = city.Loc;
        return Answer.Done;
    }

    Answer BuyTemplar(Call call)
    {
        int skill = call.Read<TemplarOrder>().K,
            owned = call.Me.Templars.GetValueOrDefault(skill);
        if (!game.Settings.Templars.TryGetValue(skill, out var rule))
            return Answer.Refused;
        // The price is that of the next templar: with two owned, it is worked out for the third.
        if (!game.Purse.PaySkydust(call.Me, PlayerRules.TemplarPrice(rule.SkydustPrice, rule.PriceMultiplicator, owned + 1)))
            return Answer.Refused;
        game.Granter.AddTemplars(call.Me, skill, 1);
        return new(201);
    }

    sealed record CityId(string IdCity);

    sealed record LevelOrder(string IdCity, string L);

    sealed record NameOrder(string C, string N);

    sealed record MoveOrder(string C);

    sealed record TemplarOrder(int K);
}
