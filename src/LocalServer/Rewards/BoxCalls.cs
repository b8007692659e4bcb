/*
 * Takes boxes from the player's stock and grants what is in them. Season chests get their gain
 * from the heralds; other kinds become a list of item draws that Granter resolves into items. The
 * answer carries the granted reward.
 */
namespace Vardholm.LocalServer;

/// <summary>Opening boxes.</summary>
sealed class BoxCalls(Game game) : ICalls
{
    const string Season = "s";

    public void Declare(Routes routes) => routes.Post("/player/inventory/openLoot", Open);

    Answer Open(Call call)
    {
        var (code, all) = call.Read<BoxBody>();
        var boxes = call.Me.Stock.Boxes;
        // Season chests open one at a time, whatever All says. With none left, the code is looked
        // up like any other.
        if (code == Season && boxes.SeasonChests > 0)
            return OpenSeasonChest(call.Me);
        if (BoxKinds.Find(code) is not { } kind || boxes[code] < 1)
            return Answer.Refused;
        int opened = all ? boxes[code] : 1;
        boxes[code] -= opened;
        var draws = Enumerable.Range(0, opened).SelectMany(_ => Draw(kind));
        return Answer.Ok(game.Granter.Grant(call.Me, new() { Type = kind.Type, ItemRand = [.. draws] }));
    }

    /// <summary>The types take turns: nobody finds five belts in his first chest.</summary>
    IEnumerable<ItemDraw> Draw(BoxKind kind)
    {
        var s = game.Settings;
        int[] oneIn = [s.RareItemPT, s.EpicItemPT, s.MythicalItemPT, s.LegendaryItemPT];
        // Starts at a random type and steps on by one for each item: with four types and a start
        // at 2, the items get types 2, 3, 0, 1, then 2 again. Each box starts anew.
        int turn = game.Random.Next(kind.Types.Length);
        // The position of a count is its rarity. Each item becomes a draw of its own with one
        // rarity and one type, so Granter has no choice left in these two.
        return from draw in BoxKinds.Draw(kind.Items, oneIn, game.Random.NextDouble).Select((count, rarity) => (count, rarity))
            from _ in Enumerable.Range(0, draw.count)
            select new ItemDraw(1, [draw.rarity], [kind.Types[turn++ % kind.Types.Length]]);
    }

    Answer OpenSeasonChest(Player player)
    {
        var gain = game.Heralds.Chests(player).First();
        player.Stock.Boxes.SeasonChests--;
        return Answer.Ok(game.Granter.Grant(player, gain));
    }

    record BoxBody(string P, bool All = false);
}
