namespace Vardholm.Client;

/// <summary>Levels bought for one city in one go. The city and the player's gold show them at once.</summary>
sealed class LevelUpOrder(CityData city)
{
    readonly int start = city.level;

    public CityData City => city;
    public int Levels { get; private set; }

    /// <summary>Gold taken for these levels.</summary>
    public double Cost { get; private set; }

    /// <summary>Gold for so many levels from a level on.</summary>
    public static double Price(int level, int levels) =>
        Enumerable.Range(level, levels).Sum(l => CityRules.LevelUpCost(GameSettings.levelUpBaseCost, GameSettings.levelUpMultiplicator, l));

    public LevelUpData ToWire() => new() { idCity = city._id, l = $"{start + Levels}" };

    public void Add()
    {
        double price = city.LevelUpCost;
        Levels++;
        Cost += price;
        me.gold -= price;
        city.level = start + Levels;
    }

    public void TakeBack()
    {
        city.level -= Levels;
        me.gold += Cost;
    }

    /// <summary>Drops a level. False when nothing is left, or still too little gold.</summary>
    public bool CanDoWithLess(double gold)
    {
        Cost = Price(start, --Levels);
        return Levels > 0 && Cost < gold;
    }

    /// <summary>Takes the levels again after they were taken back.</summary>
    public void Repeat()
    {
        city.level += Levels;
        me.gold -= Cost;
    }
}
