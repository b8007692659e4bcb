namespace Vardholm.Client;

/// <summary>What is to be seen at cities while levels are bought: one effect for a city, and a charge for each level.</summary>
public sealed class GrowthEffects
{
    const int effects = 3,
        charges = 30;

    Pool<LvlUpFxScript>? poolLvlUpFx;
    Pool<LvlUpCharge>? poolChargeLvlUpFx;

    public void Create(Node map)
    {
        poolLvlUpFx = new(LvlUpFxScript.Make, effects, map, autoIncrement: true);
        poolChargeLvlUpFx = new(LvlUpCharge.Make, charges, map, autoIncrement: true);
    }

    public LvlUpFxScript? Show(CityData city)
    {
        if (poolLvlUpFx?.GetFree() is not { } effect)
            return null;
        effect.Node.Active = true;
        effect.Setup(city);
        return effect;
    }

    /// <summary>The caller activates it.</summary>
    public LvlUpCharge? GetFreeCharge() => poolChargeLvlUpFx?.GetFree();

    public void ClearCharges() => poolChargeLvlUpFx?.Clear();
}
