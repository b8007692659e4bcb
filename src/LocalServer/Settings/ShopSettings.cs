using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Vardholm.LocalServer;

/// <summary>Boxes for sapphires.</summary>
sealed record BoxOffer(int Id, int P, RewardData R);

/// <summary>A bundle of the store, known by its type; the highest index bought decides the next ones.</summary>
sealed record StoreBundle(string Type, int Index, RewardData Gain);

/// <summary>One choice for each slot.</summary>
/// <param name="MaxQty">So many in each period; 0 is no limit.</param>
sealed record CustomPack(string Name, RewardData[][] Content, int MaxQty, PackPeriod Periodicity, DateTime StartDate, DateTime EndDate);

/// <summary>By the numbers of the settings.</summary>
enum PackPeriod
{
    Day,
    Week,
    Season,
}

/// <param name="Promo">More of them between the two dates; without dates there is none.</param>
sealed record SapphirePack(int Saphirs, int Promo, string Start, string End)
{
    public int At(DateTime now) => Saphirs + (Read(Start) <= now && now < Read(End) ? Promo : 0);

    static DateTime? Read(string date) =>
        DateTime.TryParse(date, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal, out var read)
            ? read
            : null;
}

/// <summary>The shop of an event, paid in its own currency.</summary>
/// <param name="Content">The items by name, as clients read them.</param>
/// <param name="Look">The colours of the land meanwhile.</param>
sealed record EventShop(string Name, string Currency, DateTime StartDate, DateTime EndDate, JsonObject Content, JsonObject Look)
{
    public EventItem? Find(string item) => Content[item]?.Deserialize<EventItem>(Json.Options);
}

/// <summary>No daily limit is 0, but an event limit of 0 means never for sale.</summary>
sealed record EventItem(int Price, int DailyLimit, int EventLimit, RewardData Reward);
