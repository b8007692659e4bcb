using System.Text.Json.Nodes;

namespace Vardholm.LocalServer;

/// <summary>The fair of the month: stalls that take moon coins, treasures that hold them, and the land in other colours.</summary>
sealed class Fairs(Game game)
{
    /// <summary>The treasure that holds the coins.</summary>
    const int Coins = 3;

    readonly Book book = DataFile.Read<Book>("Fairs.json");

    /// <summary>The one that is open.</summary>
    public EventShop? Open => Next is var next && next.StartDate < game.Now ? next : null;

    /// <summary>The one that is open, or opens next.</summary>
    public EventShop Next =>
        Enumerable
            .Range(0, 13)
            .Select(months => game.Now.Date.AddDays(1 - game.Now.Day).AddMonths(months))
            .SelectMany(month => book.Fairs.Where(fair => fair.Month == month.Month).Select(fair => fair.In(month)))
            .First(fair => fair.EndDate > game.Now);

    /// <summary>The kinds of the day's treasures.</summary>
    public int[] Treasures =>
        [.. game.Settings.TreasureSpawnList.Select((kind, place) => Open != null && book.Treasures.Contains(place) ? Coins : kind)];

    /// <param name="Treasures">Which of the day's treasures hold coins, from 0.</param>
    sealed record Book(int[] Treasures, Fair[] Fairs);

    sealed record Fair(int Month, int From, int Days, string Name, string Currency, JsonObject Content, JsonObject Look)
    {
        public EventShop In(DateTime month) => new(Name, Currency, month.AddDays(From - 1), month.AddDays(From - 1 + Days), Content, Look);
    }
}
