/*
 * A plain record of counts with no logic of its own; it starts at zeros with its groups already
 * built, so a caller may fill a single value, as ReportPlayerData.myPlayer does with pr.
 */
namespace Vardholm.Client;

/// <summary>What a player holds. Of others only the prestige is known.</summary>
public sealed class PlayerInventory
{
    public int fCR;
    public int fClR;
    public int fPR;
    public int pfr;
    public int sTfr;
    public int fMmC;
    public double g;
    public int pr;
    public int sa;
    public int sd;
    public int supplies;
    public double wA;
    public ChestPack nP = new();
    public SkinInventory skin = new();
    public float iA;
    public int fAcc;
    public GemDataJson[] ge = [];
    public int fExStart;
    public int fExAcc;
    public int fExReroll;
    public int fExRes;
    /// <summary>
    /// A copy of the defaults, so that a change in one record leaves the settings and other records
    /// alone.
    /// </summary>
    public Dictionary<string, int> curr = new(GameSettings.defaultCurrency);

    public sealed class ChestPack
    {
        public int c;
        public int bC;
        public int b;
        public int bB;
        public int lc;
        public int bLc;
        public int s;
    }

    public sealed class SkinInventory
    {
        /// <summary>
        /// Starts with a single 0 rather than empty, so a new record already has a first element to
        /// read.
        /// </summary>
        public int[] a = [0];
        public int[] c = [0];
        public int[] e = [0];
    }
}
