namespace Vardholm.LocalServer;

/// <summary>What the idle recruiter and the harvester bring.</summary>
sealed class HelperCalls(Game game) : ICalls
{
    const int NoTreasure = 687;
    static readonly TimeSpan Grace = TimeSpan.FromSeconds(2);
    readonly Treasure[] treasures = DataFile.Read<Treasure[]>("Treasures.json");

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
        var kinds = game.Fairs.Treasures;
        if (dailies.Treasures >= kinds.Length || game.Now + Grace < dailies.TreasureDate.AddSeconds(game.Settings.TreasureSpawnCooldown))
            return new(NoTreasure);
        dailies.TreasureDate = game.Now;
        int kind = kinds[dailies.Treasures++];
        return Answer.Ok(game.Granter.Grant(call.Me, Array.Find(treasures, treasure => treasure.Kind == kind)!.Gain));
    }

    /// <param name="Kind">As the list of treasures names it.</param>
    sealed record Treasure(int Kind, RewardData Gain);
}
