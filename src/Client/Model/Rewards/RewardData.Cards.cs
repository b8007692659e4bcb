namespace Vardholm.Client;

/// <summary>The reward as a row of cards: a key for the picture, and an amount.</summary>
public sealed partial class RewardData
{
    /// <summary>The words in the keys of items that are still to be drawn.</summary>
    public static readonly string[] rarities = ["common", "rare", "epic", "mythical", "legendary"];
    static readonly string[] kinds = ["Basic", "Jewel", "Gear"],
        specialities = ["Attack", "Defense", "Army", "Gold"];

    /// <summary>In the order in which the cards are shown. The amount of a "cityskin" is the skin's id.</summary>
    public List<(string Key, double Amount)> GetRewardDict() => [.. RewardKinds.All.SelectMany(kind => kind.Cards(this))];

    public IEnumerable<(string Key, double Amount)> ItemCards()
    {
        foreach (int id in items ?? [])
            yield return (ItemKey(id), 1);
        if (itemPerDay is { Length: > 0 })
            yield return (ItemKey(OfToday(itemPerDay)), 1);
    }

    /// <summary>A gem's id is its skill × 100 + its rarity; gems without a rarity are of the own league's.</summary>
    public IEnumerable<(string Key, double Amount)> GemCards()
    {
        var seasons = hub.seasonController;
        int league = seasons.myLeagueId;
        if (gem > 0)
            yield return (seasons.myLeagueSO.id + "RandomGem", gem);
        if (gemPerDay is { Length: > 0 })
            yield return ($"gem{league + OfToday(gemPerDay) * 100}", 1);
        foreach (int skill in gemByType ?? [])
            yield return ($"gem{league + skill * 100}", 1);
        foreach (var neutral in gemByRarity ?? [])
            if (neutral.n > 0)
                yield return ($"GemNeutral{neutral.r}", neutral.n);
        foreach (var exact in gems ?? [])
            yield return ($"gem{exact.b * 100 + exact.r}", 1);
    }

    /// <summary>Items that are still to be drawn.</summary>
    public IEnumerable<(string Key, double Amount)> DrawCards() =>
        [.. OfKind(itemKind, "Item"), .. OfKind(basicKind, "Basic"), .. OfKind(jewelKind, "Jewel"), .. Draws()];

    IEnumerable<(string, double)> Draws() => (itemRand ?? []).Where(draw => draw.n > 0).Select(draw => (DrawKey(draw), (double)draw.n));

    static IEnumerable<(string, double)> OfKind(int[]? counts, string kind) =>
        rarities.Zip(ByRarity(counts)).Where(pair => pair.Second > 0).Select(pair => (pair.First + kind, (double)pair.Second));

    static string ItemKey(int id) => $"item{id:D4}";

    static int OfToday(int[] offers) => offers[Utils.dateNow.DayOfYear % offers.Length];

    /// <summary>Such as "rareJewelAttack". What the draw leaves open, or no word exists for, is left out.</summary>
    static string DrawKey(ItemRand draw)
    {
        var kind =
            draw.s == null ? "Item"
            : draw.s is [var slot, _, _] ? kinds.ElementAtOrDefault(slot / 3)
            : null;
        return Word(rarities, draw.r) + kind + Word(specialities, draw.t);

        static string? Word(string[] words, int[]? first) => first is [var index, ..] ? words.ElementAtOrDefault(index) : null;
    }
}
