namespace Vardholm.Client;

/// <summary>A pack in which the player picks one reward for each slot.</summary>
public sealed class CustomPack
{
    public enum CPType
    {
        cpclassic,
    }

    public enum CPPeriodicity
    {
        daily,
        weekly,
        seasonly,
    }

    /// <summary>Its name is also that of its product in the store.</summary>
    public CPType Type;

    /// <summary>For each slot the rewards to choose from.</summary>
    public List<List<RewardData>> Content = [];

    /// <summary>Purchases allowed per period; 0 is no limit.</summary>
    public int MaxQty = 5;
    public CPPeriodicity Periodicity;
    public int Priority = 10;
    public float Promo;
    public DateTime StartDate = DateTime.MinValue;
    public DateTime EndDate = new(2500, 7, 15);

    public string Key => $"{Type}";

    public bool IsActive => StartDate < Utils.dateNow && Utils.dateNow < EndDate;

    public int Bought => GameManager.Data?.player.bundlesAlreadyBought.GetValueOrDefault(Key) ?? 0;

    public bool IsBuyable => MaxQty == 0 || Bought < MaxQty;

    /// <summary>When as many can be bought again.</summary>
    public DateTime Again =>
        Periodicity switch
        {
            CPPeriodicity.daily => Today.AddDays(1),
            CPPeriodicity.weekly => Today.AddDays(7 - SinceMonday(Today)),
            _ => GameSettings.dateFinSaison,
        };

    static DateTime Today => Utils.dateNow.Date;

    static int SinceMonday(DateTime day) => ((int)day.DayOfWeek + 6) % 7;

    /// <summary>The one on offer.</summary>
    public static CustomPack? Active => GameSettings.customPacks.Find(pack => pack.IsActive);
}
