namespace Vardholm.Client;

/// <summary>What a <see cref="BandBadge"/> shows: the band, in the colour of its league.</summary>
public readonly record struct RankBadge(int Band, Ramp Face);
