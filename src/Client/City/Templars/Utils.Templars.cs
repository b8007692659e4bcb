/*
 * Looks up the base price and the growth for a skill, which must have an entry in
 * GameSettings.templars, and leaves the formula to PlayerRules.TemplarPrice.
 */
namespace Vardholm.Client;

/// <summary>What the next level of a templar costs.</summary>
public static partial class Utils
{
    public static int GetTemplarSkyDustPrice(int nextTemplarLvl, int skillID) =>
        PlayerRules.TemplarPrice(GameSettings.templars[skillID].sdP, GameSettings.templars[skillID].mP, nextTemplarLvl);

    public static int GetTemplarSapphirePrice(int nextTemplarLvl, int skillID) =>
        PlayerRules.TemplarPrice(GameSettings.templars[skillID].saP, GameSettings.templars[skillID].mP, nextTemplarLvl);
}
