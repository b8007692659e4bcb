/*
 * Turns a described reward into exact amounts and adds them to the player. Grant resolves hours,
 * random items and hired days first, then Book adds the result to stock, items, garrison and
 * templars, and the same result goes back to the caller. Hire works during the resolving, not in
 * Book, so the advisors' new ends are already set when the rest is booked.
 */
namespace Vardholm.LocalServer;

/// <summary>Books rewards.</summary>
sealed class Granter(Game game)
{
    /// <summary>
    /// Gives a described reward. The result holds exactly what was granted, with draws, hours and days resolved: clients add it
    /// to their own copy.
    /// </summary>
    public RewardData Grant(Player player, RewardData gift)
    {
        // Works on a copy, so a gift that comes from the settings can be granted again. The
        // members are set in order: hours of gold and army are priced before any hire below
        // begins. With 100 gold, 2 gold hours and 150 gold per hour, 400 are granted.
        var granted = gift with
        {
            Gold = gift.Gold + Math.Round(gift.GoldHour * game.Purse.GoldPerHour(player)),
            GoldHour = 0,
            Army = gift.Army + Math.Round(gift.ArmyHour * game.Purse.ArmyPerHour(player)),
            ArmyHour = 0,
            Items = [.. gift.Items, .. (gift.ItemRand ?? []).SelectMany(Draw)],
            ItemRand = null,
            WmD = Hire(player, Advisor.WeaponMaster, gift.WmDay),
            CoD = Hire(player, Advisor.Commander, gift.CoDay),
            WaD = Hire(player, Advisor.Watcher, gift.WaDay),
            ReD = Hire(player, Advisor.Harvester, gift.ReDay),
        };
        Book(player, granted);
        return granted;
    }

    /// <summary>Adds days to a hire, which starts now when none runs. The new end, or null for no days.</summary>
    public DateTime? Hire(Player player, Advisor advisor, int days)
    {
        if (days <= 0)
            return null;
        // The weapon master chooses the items that count, and with them the income.
        game.Realm.Settle(player);
        // Settling the watch reads the end of the old hire, which is about to be overwritten. A
        // hire that still runs is only extended, so it needs no settling here.
        if (advisor == Advisor.Watcher && !player.Has(advisor, game.Now))
            game.Watchers.Settle(player);
        // Three days added to a hire with two days left end in five days; added to one that has
        // run out, they end in three.
        var start = player.Has(advisor, game.Now) ? player.Advisors[advisor] : game.Now;
        player.Advisors[advisor] = start.AddDays(days);
        if (advisor == Advisor.WeaponMaster)
            PlanFarewell(player);
        return player.Advisors[advisor];
    }

    /// <summary>What came in while the weapon master served keeps his bonus.</summary>
    public void PlanFarewell(Player player)
    {
        // Books the income at the very moment the hire ends, so that later hours are reckoned
        // without the bonus. If gold is already booked past the end, nothing is left to plan.
        if (player.Advisors.TryGetValue(Advisor.WeaponMaster, out var end) && end > player.GoldDate)
            game.Timeline.At(end, () => game.Realm.Settle(player));
    }

    public void AddItem(Player player, int id)
    {
        // One entry for each id: a second find only raises Copies, so the length of the list is
        // the number of different items.
        if (player.Items.Find(item => item.Id == id) is { } owned)
            owned.Copies++;
        else
            player.Items.Add(new() { Id = id });
    }

    IEnumerable<int> Draw(ItemDraw draw) =>
        Enumerable.Range(0, draw.N).Select(_ => Items.Id(Any(draw.S, Items.Types), Any(draw.R, Items.Rarities), Any(draw.T, Items.Families)));

    /// <summary>
    /// A null or empty choice means any index from 0 to count - 1. Each item draws afresh, so one
    /// draw of several items can bring the same one twice.
    /// </summary>
    int Any(int[]? choice, int count) => choice is { Length: > 0 } ? choice[game.Random.Next(choice.Length)] : game.Random.Next(count);

    void Book(Player player, RewardData granted)
    {
        var stock = player.Stock;
        // GoldDate stays as it is, so the income since then is still added at the next settling.
        stock.Gold += granted.Gold;
        stock.Sapphires += granted.Saphirs;
        stock.Skydust += granted.Skydust;
        stock.Supplies += granted.Supplies;
        stock.Add(granted);
        stock.Boxes.Chests += granted.Chest;
        stock.Boxes.BigChests += granted.BigChest;
        stock.Boxes.JewelBoxes += granted.Box;
        stock.Boxes.BigJewelBoxes += granted.BigBox;
        stock.Boxes.LootCases += granted.LootCase;
        stock.Boxes.BigLootCases += granted.BigLootCase;
        stock.Gems.AddRange(granted.Gems);
        stock.Skins.Cities.AddRange(granted.Skin?.City ?? []);
        foreach (var (name, amount) in granted.EventCurrency ?? [])
            stock.EventCurrency[name] = stock.EventCurrency.GetValueOrDefault(name) + amount;

        // Only the experience grows here. The level rises when the client asks for its level
        // rewards.
        player.Experience += granted.Xp;
        player.SkillPoints += granted.SkillPoint;
        // Soldiers go to the garrison of the home city, not to the stock, and the home is looked
        // up only when there are some.
        if (granted.Army > 0)
            game.Garrisons.Add(game.World.HomeOf(player), granted.Army);
        foreach (int item in granted.Items)
            AddItem(player, item);
        AddTemplars(player, Skills.Recruiter, granted.RecruiterTemplars);
        AddTemplars(player, Skills.Striker, granted.StrikerTemplars);
        AddTemplars(player, Skills.Guardian, granted.GuardianTemplars);
        AddTemplars(player, Skills.Rusher, granted.RusherTemplars);
        AddTemplars(player, Skills.Prosperous, granted.ProsperousTemplars);
    }

    public void AddTemplars(Player player, int skill, int count)
    {
        if (count <= 0)
            return;
        // The allies are settled before the count changes; in the other order, time already past
        // would be reckoned with the new templars.
        game.Realm.SettleAllies(player);
        player.Templars[skill] = player.Templars.GetValueOrDefault(skill) + count;
    }
}
