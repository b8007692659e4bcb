namespace Vardholm.LocalServer;

/// <summary>Opening boxes.</summary>
sealed class BoxCalls(Game game) : ICalls
{
    const int InSmall = 5,
        InBig = 50;

    /// <summary>The types of items that each family of boxes holds.</summary>
    static readonly int[] Arms = [0, 1, 2],
        Jewels = [3, 4, 5],
        Gear = [6, 7, 8];

    public void Declare(Routes routes) => routes.Post("/player/inventory/openLoot", Open);

    Answer Open(Call call)
    {
        var (kind, all) = call.Read<BoxBody>();
        var boxes = call.Me.Stock.Boxes;
        return kind switch
        {
            "c" => Open(call.Me, "Chest", InSmall, Arms, boxes.Chests, all, left => boxes.Chests = left),
            "bC" => Open(call.Me, "BigChest", InBig, Arms, boxes.BigChests, all, left => boxes.BigChests = left),
            "b" => Open(call.Me, "Box", InSmall, Jewels, boxes.JewelBoxes, all, left => boxes.JewelBoxes = left),
            "bB" => Open(call.Me, "BigBox", InBig, Jewels, boxes.BigJewelBoxes, all, left => boxes.BigJewelBoxes = left),
            "lc" => Open(call.Me, "LootCase", InSmall, Gear, boxes.LootCases, all, left => boxes.LootCases = left),
            "bLc" => Open(call.Me, "BigLootCase", InBig, Gear, boxes.BigLootCases, all, left => boxes.BigLootCases = left),
            "s" when boxes.SeasonChests > 0 => OpenSeasonChest(call.Me),
            _ => Answer.Refused,
        };
    }

    Answer Open(Player player, string type, int size, int[] types, int held, bool all, Action<int> keep)
    {
        if (held < 1)
            return Answer.Refused;
        int opened = all ? held : 1;
        keep(held - opened);
        var draws = Enumerable.Repeat(Guaranteed(size, types), opened).SelectMany(draws => draws);
        return Answer.Ok(game.Granter.Grant(player, new() { Type = type, ItemRand = [.. draws] }));
    }

    /// <summary>So many of each rarity are sure among this many items; the rest is common.</summary>
    ItemDraw[] Guaranteed(int size, int[] types)
    {
        var s = game.Settings;
        int[] sure = [size / s.RareItemPT, size / s.EpicItemPT, size / s.MythicalItemPT, size / s.LegendaryItemPT];
        return [new(size - sure.Sum(), [0], types), .. sure.Select((count, i) => new ItemDraw(count, [i + 1], types))];
    }

    /// <summary>Pays the reward of the band that the player reached.</summary>
    Answer OpenSeasonChest(Player player)
    {
        player.Stock.Boxes.SeasonChests--;
        var season = player.Seasons[^1];
        return Answer.Ok(game.Granter.Grant(player, game.Settings.ServersParameters[season.League].Rank[season.Band].Gain));
    }

    record BoxBody(string P, bool All = false);
}
