/*
 * Says that a reward holds n neutral gems of rarity r; GemCards makes a card of it when n is above
 * 0.
 */
namespace Vardholm.Client;

public sealed class GemByRarity
{
    public int n;
    public int r;
}
