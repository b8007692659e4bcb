namespace Vardholm.Rules;

/// <summary>The boxes that hold items, from Boxes.json, and how their items are drawn.</summary>
public static class BoxKinds
{
    public static readonly IReadOnlyList<BoxKind> All = RuleFile.Read<BoxKind[]>("Boxes.json");

    public static BoxKind? Find(string code) => All.FirstOrDefault(kind => kind.Code == code);

    /// <summary>
    /// How many items of each rarity come out. Each is drawn by the odds that players are shown, one in so many; and so many among the
    /// items are certain.
    /// </summary>
    /// <param name="oneIn">For each rarity above common.</param>
    /// <param name="roll">Evenly from 0 to 1.</param>
    public static int[] Draw(int items, int[] oneIn, Func<double> roll)
    {
        var drawn = new int[Items.Rarities];
        for (int i = 0; i < items; i++)
            drawn[Rarity(oneIn, roll())]++;
        for (int rarity = Items.Rarities - 1; rarity > 0; rarity--)
        for (int missing = items / oneIn[rarity - 1] - drawn[rarity]; missing > 0; missing--)
            if (Array.FindIndex(drawn, count => count > 0) is var lowest && lowest < rarity)
                (drawn[lowest], drawn[rarity]) = (drawn[lowest] - 1, drawn[rarity] + 1);
        return drawn;
    }

    static int Rarity(int[] oneIn, double roll)
    {
        for (int rarity = oneIn.Length; rarity > 0; rarity--)
            if ((roll -= 1.0 / oneIn[rarity - 1]) < 0)
                return rarity;
        return 0;
    }
}
