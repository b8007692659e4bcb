/*
 * Groups the records that GameSettings holds for skills, sapphire packs and marauder camps, with
 * their defaults. The two marauder curves share At and differ only in the numbers their
 * constructors set. Replace such an object as a whole when new values arrive: Restore puts back
 * references, so a change made inside a default object would outlast it.
 */
namespace Vardholm.Client;

public static partial class GameSettings
{
    /// <summary>Base value, cap and category of a skill.</summary>
    public sealed class Skills
    {
        public string name = "";
        public float value = 1;
        public int max = Rules.Skills.NoLimit;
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
        public MaraudersSuppliesCost suppliesCost = new();
        public MaraudersPowerCalculation army = new();
        public MaraudersBonusCalculation[]? rewardRatePerRank;
        public MaraudersSpawnRange[]? ranges;

        /// <summary>Slow, steep and slow again by camp level.</summary>
        public abstract class MaraudersCurve
        {
            public double V_curveOffset;
            public double W_earlyCurveSlope;
            public double X_curveHeight;
            public double Y_max;
            public double Z_min;
            public double trigger = -8;

            /// <summary>
            /// Builds the curve anew from the fields at each call, so a changed field counts from
            /// the next call on.
            /// </summary>
            public double At(int level) =>
                new CampCurve
                {
                    Offset = V_curveOffset,
                    Slope = W_earlyCurveSlope,
                    Height = X_curveHeight,
                    Max = Y_max,
                    Min = Z_min,
                    Trigger = trigger,
                }.At(level);
        }

        /// <summary>Supplies that an attack costs.</summary>
        public sealed class MaraudersSuppliesCost : MaraudersCurve
        {
            /// <summary>
            /// Runs after the base class has set its fields, so trigger keeps its -8 here, and
            /// values assigned after construction replace these.
            /// </summary>
            public MaraudersSuppliesCost()
            {
                V_curveOffset = .09;
                W_earlyCurveSlope = .9;
                X_curveHeight = 10;
                Y_max = 892;
                Z_min = 8;
            }
        }

        /// <summary>Army of a camp.</summary>
        public sealed class MaraudersPowerCalculation : MaraudersCurve
        {
            public MaraudersPowerCalculation()
            {
                V_curveOffset = .07;
                W_earlyCurveSlope = .35;
                X_curveHeight = 1;
                // Above the largest int, 2,147,483,647, so keep results of At as double or long.
                Y_max = 5e9;
                Z_min = 9;
            }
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
