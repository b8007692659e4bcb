/*
 * Describes the kinds of expedition, read once from an asset, and works out what each may yield.
 * Of finds a kind by its id and gives null for an unknown one. Drops makes one reward for each
 * drop rate, with tiers counted from 1: id 1 yields a random item, 2 army, 3 gold, any other id
 * consumables. Those last three lists are indexed by the tier itself, so Drops never reads their
 * entry 0.
 */
namespace Vardholm.Client;

/// <summary>Where an expedition of a kind leads.</summary>
public sealed class ExpeditionTypeScriptable
{
    static readonly ExpeditionTypeScriptable[] all = Json.Read<ExpeditionTypeScriptable[]>(Assets.Bytes("ExpeditionTypes"));

    public int id;

    /// <summary>For the tracking.</summary>
    public string expeName = "";
    public string expeditionTypeKey = "";
    public string teaserKey = "";

    /// <summary>
    /// The id doubles as the number of the region, so the ids in the asset have to follow that
    /// enum. The cast checks nothing.
    /// </summary>
    public Region Region => (Region)id;

    public static ExpeditionTypeScriptable? Of(int id) => Array.Find(all, type => type.id == id);

    /// <summary>What may be found there, the most common first.</summary>
    public RewardData[] Drops =>
        [
            .. Enumerable
                .Range(1, GameSettings.expeditionsDropRates.Length)
                .Select(tier =>
                    id switch
                    {
                        1 => new() { itemRand = [new() { n = 1, r = [tier] }] },
                        2 => new() { armyHour = GameSettings.expeditionsArmyDrops.ElementAtOrDefault(tier) },
                        3 => new() { goldHour = GameSettings.expeditionsGoldDrops.ElementAtOrDefault(tier) },
                        _ => GameSettings.expeditionsConsumablesDrops.ElementAtOrDefault(tier) ?? new RewardData(),
                    }
                ),
        ];
}
