namespace Vardholm.Client;

/// <summary>The reward as a row of cards: a key for the picture, and an amount.</summary>
public sealed partial class RewardData
{
    static readonly string[] rarities = ["common", "rare", "epic", "mythical", "legendary"],
        kinds = ["Basic", "Jewel", "Gear"],
        specialities = ["Attack", "Defense", "Army", "Gold"];

    /// <summary>In the order in which the cards are shown. The amount of a "cityskin" is the skin's id.</summary>
    public List<(string Key, double Amount)> GetRewardDict()
    {
        var cards = new List<(string Key, double Amount)>();
        AddAmounts(Card);
        foreach (int id in skin?.city ?? [])
            cards.Add(("cityskin", id));
        foreach (int id in items ?? [])
            Card(ItemKey(id), 1);
        if (itemPerDay is { Length: > 0 })
            Card(ItemKey(OfToday(itemPerDay)), 1);
        AddGems(Card);
        AddKinds(Card, itemKind, "Item");
        AddKinds(Card, basicKind, "Basic");
        AddKinds(Card, jewelKind, "Jewel");
        foreach (var draw in itemRand ?? [])
            Card(DrawKey(draw), draw.n);
        return cards;

        void Card(string key, double amount)
        {
            if (amount > 0)
                cards.Add((key, amount));
        }
    }

    void AddAmounts(Action<string, double> card)
    {
        card("prestige", p);
        card("gold", gold);
        card("goldHour", goldHour);
        card("saphir", saphirs);
        card("sapphirEachDay", sapphirEachDay);
        card("supplies", supplies);
        card("army", army);
        card("armyHour", armyHour);
        card("chest", chest);
        card("box", box);
        card("lootCase", lootCase);
        card("bigChest", bigChest);
        card("bigBox", bigBox);
        card("bigLootCase", bigLootCase);
        card("wmDay", wmDay);
        card("coDay", coDay);
        card("waDay", waDay);
        card("reDay", reDay);
        card("skillPoint", skillPoint);
        card("sTfr", sTfr);
        foreach (var (name, amount) in curr)
            card(name, amount);
        card("fClR", fClR);
        card("fCR", fCR);
        card("fPR", fPR);
        card("skydust", sd);
        card("freeRegroup", fRG);
        card("freeMultiScout", fMS);
        card("freshStart", pfr);
        card("speedUp", fAcc);
        card("templierRecruiter", tpRec);
        card("templierStriker", tpStr);
        card("templierGuardian", tpGua);
        card("templierRusher", tpRus);
        card("templierProsperous", tpPro);
        card("freeMoveMainCity", fMmC);
        card("freeExpeditionAccelerate", fExAcc);
        card("freeExpeditionReroll", fExReroll);
        card("freeExpeditionStart", fExStart);
        card("freeExpeditionResurection", fExRes);
        card("noAds", noAds);
    }

    /// <summary>A gem's id is its skill × 100 + its rarity; gems without a rarity are of the own league's.</summary>
    void AddGems(Action<string, double> card)
    {
        var seasons = GameManager.instance!.seasonController;
        int league = seasons.myLeagueId;
        card(seasons.myLeagueSO.id + "RandomGem", gem);
        if (gemPerDay is { Length: > 0 })
            card($"gem{league + OfToday(gemPerDay) * 100}", 1);
        foreach (int skill in gemByType ?? [])
            card($"gem{league + skill * 100}", 1);
        foreach (var neutral in gemByRarity ?? [])
            card($"GemNeutral{neutral.r}", neutral.n);
        foreach (var exact in gems ?? [])
            card($"gem{exact.b * 100 + exact.r}", 1);
    }

    static void AddKinds(Action<string, double> card, int[]? counts, string kind)
    {
        foreach (var (rarity, count) in rarities.Zip(ByRarity(counts)))
            card(rarity + kind, count);
    }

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
