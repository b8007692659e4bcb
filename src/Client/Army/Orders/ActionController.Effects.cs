namespace Vardholm.Client;

/// <summary>The pools of what is to be seen at a city while levels are bought: one effect for a city, and a charge for each level.</summary>
public sealed partial class ActionController
{
    public int poolSizeLvlUp = 3,
        poolSizeCharge = 30;
    Pool<LvlUpFxScript>? poolLvlUpFx;
    Pool<LvlUpCharge>? poolChargeLvlUpFx;

    /// <summary>At every loading, before the armies of the server are shown.</summary>
    public void CreatePools()
    {
        CreatePool();
        CreatePoolCharge();
        CreatePoolMovement();
    }

    public void CreatePool()
    {
        ClearPool();
        poolLvlUpFx ??= new(LvlUpFxScript.Make, poolSizeLvlUp, poolParent, autoIncrement: true);
    }

    public void ClearPool() => poolLvlUpFx?.Clear();

    /// <summary>The caller activates it.</summary>
    public LvlUpFxScript? GetFree() => poolLvlUpFx?.GetFree();

    public void CreatePoolCharge()
    {
        ClearPoolCharge();
        poolChargeLvlUpFx ??= new(LvlUpCharge.Make, poolSizeCharge, poolParent, autoIncrement: true);
    }

    public void ClearPoolCharge() => poolChargeLvlUpFx?.Clear();

    /// <summary>The caller activates it.</summary>
    public LvlUpCharge? GetFreeCharge() => poolChargeLvlUpFx?.GetFree();
}
