namespace Vardholm.Client;

public sealed partial class RewardData
{
    /// <summary>
    /// Whether the mail may offer a claim. A record that names no lists of items and gems counts as a grant: the server then has not
    /// said everything.
    /// </summary>
    public bool IsEmpty()
    {
        double[] amounts =
        [
            gold,
            goldHour,
            army,
            armyHour,
            chest,
            bigChest,
            box,
            bigBox,
            lootCase,
            bigLootCase,
            xp,
            skillPoint,
            sd,
            sTfr,
            fPR,
            fClR,
            fMmC,
            fCR,
            pfr,
            wmDay,
            coDay,
            waDay,
            reDay,
            saphirs,
            supplies,
            fAcc,
            fRG,
            fMS,
            fExStart,
            fExAcc,
            fExReroll,
            fExRes,
        ];
        return Array.TrueForAll(amounts, amount => amount == 0)
            && curr.Values.All(amount => amount == 0)
            && items is []
            && gems is []
            && ByRarity(itemKind).Concat(ByRarity(basicKind)).Concat(ByRarity(jewelKind)).All(count => count == 0)
            && skin == null;
    }

    /// <summary>All of them in one.</summary>
    public static RewardData AgregateReward(IEnumerable<RewardData> rewards)
    {
        var sum = new RewardData();
        foreach (var reward in rewards)
            sum.Add(reward);
        return sum;
    }

    void Add(RewardData r)
    {
        saphirs += r.saphirs;
        saphir += r.saphir;
        sapphirEachDay += r.sapphirEachDay;
        supplies += r.supplies;
        nbLootBox += r.nbLootBox;
        wmDay += r.wmDay;
        coDay += r.coDay;
        waDay += r.waDay;
        reDay += r.reDay;
        gem += r.gem;
        gold += r.gold;
        army += r.army;
        skillPoint += r.skillPoint;
        sTfr += r.sTfr;
        fClR += r.fClR;
        fCR += r.fCR;
        fPR += r.fPR;
        fMmC += r.fMmC;
        fExStart += r.fExStart;
        fExAcc += r.fExAcc;
        fExReroll += r.fExReroll;
        fExRes += r.fExRes;
        sd += r.sd;
        level += r.level;
        chest += r.chest;
        bigChest += r.bigChest;
        box += r.box;
        bigBox += r.bigBox;
        lootCase += r.lootCase;
        bigLootCase += r.bigLootCase;
        fRG += r.fRG;
        fMS += r.fMS;
        armyHour += r.armyHour;
        goldHour += r.goldHour;
        pfr += r.pfr;
        fAcc += r.fAcc;
        xp += r.xp;
        tpRec += r.tpRec;
        tpStr += r.tpStr;
        tpGua += r.tpGua;
        tpRus += r.tpRus;
        tpPro += r.tpPro;
        foreach (var (name, amount) in r.curr)
            curr[name] = curr.GetValueOrDefault(name) + amount;
        items = [.. items ?? [], .. r.items ?? []];
        itemRand = [.. itemRand ?? [], .. r.itemRand ?? []];
    }

    /// <summary>Counts by rarity, common to legendary. A list of another length says nothing.</summary>
    static int[] ByRarity(int[]? counts) => counts is { Length: Items.Rarities } ? counts : new int[Items.Rarities];
}
