/*
 * Groups tuning values into plain data holders, whose field initialisers give the values in force
 * until something assigns others. MarauderSettings nests two curves by camp level, which Utils
 * reads through GameSettings.marauders for the supplies that an attack costs and the army of the
 * camp.
 */
namespace Vardholm.Client;

public static partial class GameSettings
{
    /// <summary>Base value, cap and category of a skill.</summary>
    public sealed class Skills
    {
        public string name = "";
        public float value = 1;
        public int max = 9999;
        public int baseValue;
        public int cat;
    }

    /// <summary>A sapphire pack and its promotion.</summary>
    public sealed class SapphireProduct
    {
        public int saphirs;
        public int promo;
        public string key = "";
        public string start = "";
        public string end = "";
    }

    public sealed class MarauderSettings
    {
        public int maxCampLevel = 200;
        public int delayReturnMovement = 3000;
        /// <summary>
        /// Utils.GetSuppliesConsoForPve cuts the result for a level to int, so a computed 8.9 costs
        /// 8 supplies.
        /// </summary>
        public MaraudersSuppliesCost suppliesCost = new();
        public MaraudersPowerCalculation army = new();
        /// <summary>
        /// This array and the next stay null until assigned, unlike the two curves above, so a
        /// reader has to allow for that.
        /// </summary>
        public MaraudersBonusCalculation[]? rewardRatePerRank;
        public MaraudersSpawnRange[]? ranges;

        /// <summary>Supplies that an attack costs, by camp level.</summary>
        public sealed class MaraudersSuppliesCost
        {
            public double V_curveOffset = .09;
            public double W_earlyCurveSlope = .9;
            public double X_curveHeight = 10;
            public double Y_max = 892;
            public double Z_min = 8;
            public double trigger = -8;
        }

        /// <summary>Army of a camp, by its level.</summary>
        public sealed class MaraudersPowerCalculation
        {
            public double V_curveOffset = .07;
            public double W_earlyCurveSlope = .35;
            public double X_curveHeight = 1;
            /// <summary>
            /// 5e9 exceeds the int range, so an army has to stay a double, as
            /// Utils.GetMaraudersPower returns it.
            /// </summary>
            public double Y_max = 5e9;
            public double Z_min = 9;
            public double trigger = -8;
        }

        public sealed class MaraudersBonusCalculation
        {
            public int percentile = 1;
            public float rate = .25f;
        }

        public sealed class MaraudersSpawnRange
        {
            public int maxDistance = 25;
            public int maxLevel = 10;
        }
    }
}
