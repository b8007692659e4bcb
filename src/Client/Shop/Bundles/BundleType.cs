/*
 * Tells kinds of bundle apart; the panel stars only ONETIME ones.
 */
namespace Vardholm.Client;

public enum BundleType
{
    ONETIME,
    PROGRESSIVE,
    PROMO,
}
