namespace Vardholm.LocalServer;

/// <summary>The passes, as the test store sells them: the first week is free, then each month follows by itself until the player ends it.</summary>
sealed class Subscriptions(Game game) : ICalls
{
    const string Monthly = "monthlybundle",
        Season = "seasonbundlerog",
        ClassicSeason = "seasonbundle";
    const int TrialDays = 7,
        MonthDays = 30;

    static readonly string[] products = [Monthly, Season, ClassicSeason];

    public void Declare(Routes routes)
    {
        routes.Get(
            "/teststore/passes",
            call => Answer.Ok(products.Where(pass => End(call.Me, pass) != null).ToDictionary(p => p, p => Record(call.Me, p)))
        );
        routes.Post("/teststore/renewal", SetRenewal);
    }

    /// <summary>Those that ended while the server was off have gone on meanwhile.</summary>
    public void Resume()
    {
        foreach (var player in game.World.Players.Values)
        foreach (var pass in player.Purchases.Renewing)
            PlanRenewal(player, pass);
    }

    static DateTime? End(Player player, string pass) => pass == Monthly ? player.Purchases.MonthlyPass : player.Purchases.SeasonPass;

    static object Record(Player player, string pass) => new { end = End(player, pass), renews = player.Purchases.Renewing.Contains(pass) };

    /// <summary>What the first period brings. None for a product that is no pass.</summary>
    public RewardData? Begin(Player player, string pass)
    {
        if (!products.Contains(pass))
            return null;
        bool isFirst = End(player, pass) == null;
        player.Purchases.Renewing.Add(pass);
        Extend(player, pass, isFirst ? TrialDays : MonthDays);
        return isFirst ? Trial(Month(pass)) : Month(pass);
    }

    void Extend(Player player, string pass, int days)
    {
        var from = End(player, pass) is { } running && running > game.Now ? running : game.Now;
        if (pass == Monthly)
            player.Purchases.MonthlyPass = from.AddDays(days);
        else
            player.Purchases.SeasonPass = from.AddDays(days);
        PlanRenewal(player, pass);
    }

    /// <summary>The sapphires of each day come by mail.</summary>
    RewardData Month(string pass) =>
        pass switch
        {
            Monthly => game.Settings.MonthlyBundleReward with { SapphirEachDay = 0 },
            Season => game.Settings.RogSeasonBundleReward,
            _ => game.Settings.ClassicSeasonBundleReward,
        };

    static RewardData Trial(RewardData month) =>
        new()
        {
            WmDay = Math.Min(month.WmDay, TrialDays),
            CoDay = Math.Min(month.CoDay, TrialDays),
            WaDay = Math.Min(month.WaDay, TrialDays),
            ReDay = Math.Min(month.ReDay, TrialDays),
            NoAds = month.NoAds,
        };

    void PlanRenewal(Player player, string pass)
    {
        if (End(player, pass) is { } end)
            game.Timeline.At(end, () => Renew(player, pass, end));
    }

    /// <param name="end">When this was planned. A pass that was bought again meanwhile ends later.</param>
    void Renew(Player player, string pass, DateTime end)
    {
        if (!player.Purchases.Renewing.Contains(pass) || End(player, pass) != end)
            return;
        Extend(player, pass, MonthDays);
        game.Push(player.Id, "subscription:renewed", game.Granter.Grant(player, Month(pass)));
    }

    /// <summary>An ended pass stays until its last day. Until then the player may change his mind.</summary>
    Answer SetRenewal(Call call)
    {
        var wish = call.Read<RenewalBody>();
        if (!products.Contains(wish.Product) || !(End(call.Me, wish.Product) > game.Now))
            return Answer.Refused;
        if (!wish.Renews)
            call.Me.Purchases.Renewing.Remove(wish.Product);
        else if (call.Me.Purchases.Renewing.Add(wish.Product))
            PlanRenewal(call.Me, wish.Product);
        return Answer.Done;
    }

    record RenewalBody(string Product, bool Renews);
}
