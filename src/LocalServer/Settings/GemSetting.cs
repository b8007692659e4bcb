namespace Vardholm.LocalServer;

sealed record GemSetting(int GemPrice, int GemSwapPrice, int Skydust, GemOffer GemOffer);

/// <summary>Skills of the gem on sale, one a day in turn.</summary>
sealed record GemOffer(int[] GemPerDay);
