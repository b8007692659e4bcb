namespace Vardholm.LocalServer;

/// <summary>What the server saw of each player's realm. Clients count their achievements by themselves; here they are checked and set right.</summary>
sealed class FeatBook(Game game)
{
    /// <summary>Clients round each payment, the server their sum.</summary>
    const double Rounding = .98;

    static readonly string[] byRarity = ["ITE_COM", "ITE_RAR", "ITE_EPI", "ITE_MYT", "ITE_LEG"];

    public static Dictionary<string, long> Begin() => Achievements.CountedByServers.ToDictionary(tag => tag, _ => 0L);

    /// <summary>Players from before this book go on from what their clients have counted.</summary>
    public void Complete()
    {
        foreach (var player in game.World.People)
        {
            var deeds = player.Deeds;
            if (deeds.Feats is { } known && Achievements.CountedByServers.All(known.ContainsKey))
                continue;
            deeds.Feats = Begin();
            Look(player);
            foreach (var (id, counter) in Counters(player))
                if (Achievements.Find(id) is { } rule && deeds.Feats.ContainsKey(rule.Tag))
                    deeds.Reach(rule.Tag, counter.Value);
        }
    }

    /// <summary>Sets the counters of the player's account right: clients lose some, and once took healings for won battles.</summary>
    public void Correct(Player player)
    {
        Look(player);
        var counters = Counters(player);
        foreach (var rule in Achievements.All.Where(rule => Achievements.CountedByServers.Contains(rule.Tag)))
            if (counters.GetValueOrDefault(rule.Id, new(0, false)) is { Rewarded: false } counter)
                counters[rule.Id] = counter with { Value = Math.Min(player.Deeds.Feats![rule.Tag], rule.Max) };
    }

    Dictionary<string, Achievement> Counters(Player player) => game.World.Accounts[player.AccountId!].Achievements;

    /// <summary>What can be seen at any moment: called whenever the player looks at his record.</summary>
    public void Look(Player player)
    {
        var deeds = player.Deeds;
        var cities = game.World.CitiesOf(player.Id).ToList();
        deeds.Reach("CON", cities.Count);
        deeds.Reach("CIT", cities.Where(city => !TileTypes.IsTemple(city.Type)).Select(city => city.Level).DefaultIfEmpty().Max());
        deeds.Reach("PP", (long)game.Realm.Power(player));
        deeds.Reach("LVL", player.Level);
        deeds.Reach("CLN_IN", player.ClanId == null ? 0 : 1);
        deeds.Reach("SKP_1", player.SkillTree.Values.Sum());
        deeds.Reach("PRE", player.Stock.Prestige);
        deeds.Reach("SAI", player.Seasons.Count);
        deeds.Reach("ITE", player.Items.Count);
        deeds.Reach("ITE_UPG", player.Items.Select(item => item.Level).DefaultIfEmpty().Max());
        for (int rarity = 0; rarity < byRarity.Length; rarity++)
            deeds.Reach(byRarity[rarity], player.Items.Count(item => Items.Rarity(item.Id) == rarity));
    }

    /// <summary>An army has left for a foreign city.</summary>
    public static void March(Player player, long army)
    {
        player.Deeds.Count(army > 1 ? "ATT" : "SCT", 1);
        if (army > 1)
            player.Deeds.Reach("ATTARM", army);
    }

    public static void Battle(Player attacker, Player? owner, Fight fight)
    {
        Losses(attacker.Deeds, own: fight.AttackerLoss, other: fight.DefenderLoss);
        if (fight.AttackerWins)
        {
            attacker.Deeds.Count("WIN_ATT", 1);
            attacker.Deeds.Count(owner == null ? "CON_NEU" : "CON_ENE", 1);
        }
        if (owner == null)
            return;
        Losses(owner.Deeds, own: fight.DefenderLoss, other: fight.AttackerLoss);
        if (!fight.AttackerWins)
            owner.Deeds.Count("WIN_DEF", 1);
    }

    static void Losses(Deeds deeds, long own, long other)
    {
        deeds.Count("KIL", other);
        deeds.Count("LOS", own);
    }

    /// <summary>False for a goal that the server knows was never reached.</summary>
    public bool Vouches(Player player, AchievementRule rule)
    {
        Look(player);
        return player.Deeds.Feats?.TryGetValue(rule.Tag, out long known) != true || known >= rule.Max * Rounding;
    }
}
