namespace Vardholm.Client;

/// <summary>The acting city grows; the work is done by <see cref="CityGrowth"/>.</summary>
public sealed partial class ActionController
{
    public void OnClickLevelUpButton()
    {
        if (currentCity is { } city)
            hub.cityGrowth.Raise(city);
    }

    public static double GetPrice(CityData city, int levelToUpgrade) => LevelUpOrder.Price(city.level, levelToUpgrade);
}
