namespace Vardholm.LocalServer;

/// <summary>What the idle recruiter and the harvester bring.</summary>
sealed class HelperCalls(Game game) : ICalls
{
    const int NoTreasure = 687,
        TreasureSapphires = 5,
        TreasureCurrency = 10;
    static readonly TimeSpan Grace = TimeSpan.FromSeconds(2);

    public void Declare(Routes routes)
    {
        routes.Get("/player/idlearmy/get", Pot);
        routes.Post("/player/IdleArmy/claim", ClaimPot);
        routes.Post("/player/claimTreasure", ClaimTreasure);
    }

    Answer Pot(Call call)
    {
        game.Recruiter.Settle(call.Me);
        return Answer.Ok((long)call.Me.Stock.RecruiterPot);
    }

    Answer ClaimPot(Call call) =>
        game.Recruiter.Claim(call.Me) is { } soldiers ? Answer.Ok(game.Granter.Grant(call.Me, new() { Army = soldiers })) : Answer.Refused;

    /// <summary>The list tells the kind of each treasure of the day. Only the client knows where it lies.</summary>
    Answer ClaimTreasure(Call call)
    {
        var dailies = call.Me.Dailies;
        var kinds = game.Settings.TreasureSpawnList;
        if (dailies.Treasures >= kinds.Length || game.Now + Grace < dailies.TreasureDate.AddSeconds(game.Settings.TreasureSpawnCooldown))
            return new(NoTreasure);
        dailies.TreasureDate = game.Now;
        return Answer.Ok(game.Granter.Grant(call.Me, Treasure(kinds[dailies.Treasures++])));
    }

    static RewardData Treasure(int kind) =>
        kind switch
        {
            0 => new() { GoldHour = 1 },
            1 => new() { ArmyHour = 1 },
            2 => new() { Saphirs = TreasureSapphires },
            _ => new() { EventCurrency = new() { ["sun"] = TreasureCurrency } },
        };
}
