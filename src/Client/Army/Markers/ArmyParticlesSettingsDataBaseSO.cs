namespace Vardholm.Client;

/// <summary>The dust of armies of all sizes, from a scout's to that of the greatest.</summary>
public static class ArmyParticlesSettingsDataBaseSO
{
    public static readonly ArmyParticlesSettingsSO[] DB = Json.Read<ArmyParticlesSettingsSO[]>(Assets.Bytes("ArmyParticles"));

    /// <param name="armySize">From 0 to 1.</param>
    public static ArmyParticlesSettingsSO Of(double armyCount, float armySize) =>
        DB[
            armySize switch
            {
                < .3f => armyCount >= 2 ? 1 : 0,
                < .6f => 2,
                < .9f => 3,
                _ => armyCount < 1e10 ? 4 : 5,
            }
        ];
}
