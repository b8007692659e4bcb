using System.Text.Json.Nodes;

namespace Vardholm.LocalServer;

/// <summary>The bundle for sapphires. Another one comes every fortnight, and its price begins anew with it.</summary>
static class PromoOffers
{
    const int Days = 14;
    static readonly JsonObject[] all = DataFile.Read<JsonObject[]>("PromoBundles.json");

    public static DateTime Start(DateTime now) => Calendar.FirstMonday.AddDays(Days * Turn(now));

    static int Turn(DateTime now) => (int)Math.Floor((now - Calendar.FirstMonday).TotalDays / Days);

    /// <summary>As clients read it.</summary>
    public static JsonObject Now(DateTime now)
    {
        var offer = (JsonObject)all[Turn(now) % all.Length].DeepClone();
        offer["startDate"] = Json.Date(Start(now));
        offer["endDate"] = Json.Date(Start(now).AddDays(Days).AddSeconds(-1));
        return offer;
    }

    public static string Type(DateTime now) => (string)Now(now)["type"]!;

    /// <summary>How many of the present one a player has.</summary>
    public static int Bought(Player player, DateTime now) => player.Purchases.PromoDate >= Start(now) ? player.Purchases.PromoBundles : 0;

    public static int Price(Player player, DateTime now) => (int)Now(now)["price"]! + (int)Now(now)["mult"]! * Bought(player, now);

    public static RewardData Reward(DateTime now) => Json.Read<RewardData>(Json.Bytes(Now(now)["reward"]))!;

    public static void Count(Player player, DateTime now) =>
        (player.Purchases.PromoBundles, player.Purchases.PromoDate) = (Bought(player, now) + 1, now);
}
