namespace Vardholm.LocalServer;

/// <summary>Boxes for sapphires.</summary>
sealed record BoxOffer(int Id, int P, RewardData R);

/// <summary>A bundle of the store, known by its type; the highest index bought decides the next ones.</summary>
sealed record StoreBundle(string Type, int Index, RewardData Gain);

/// <summary>One choice for each slot.</summary>
sealed record CustomPack(string Name, RewardData[][] Content, int MaxQty, DateTime StartDate, DateTime EndDate);

sealed record SapphirePack(int Saphirs, int Promo, string Start, string End);

/// <summary>The shop of a running event, paid in its own currency.</summary>
sealed record EventShop(string Currency, DateTime StartDate, DateTime EndDate, Dictionary<string, EventItem> Content);

/// <summary>No daily limit is 0, but an event limit of 0 means never for sale.</summary>
sealed record EventItem(int Price, int DailyLimit, int EventLimit, RewardData Reward);
