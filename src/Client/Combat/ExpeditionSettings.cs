/*
 * Holds the numbers an expedition runs by, read through GameSettings.expeditionSettings for step
 * times, life and prices.
 */
namespace Vardholm.Client;

public sealed class ExpeditionSettings
{
    public int lifeOfHero = 100;
    public int pauseAtLife = 25;
    public float minutesPerStep = 1;
    public float baseDamageProbability = .05f;
    public float damageMultiplicatorProbability = .015f;
    public float maxDamageProbability = .9f;
    public int minDamage = 1;
    public int maxDamage = 10;
    /// <summary>
    /// Raised to the steps told less one: after three steps 1.02 squared gives about 1.04.
    /// </summary>
    public float rewardMultiplicator = 1.02f;
    public int rerollPrice = 100;
    public int startPrice = 800;
    public int resPrice = 500;
    public int accelPrice = 500;

    /// <summary>Length of the way back as a share of the trip.</summary>
    public float factorReturnTime = .5f;
}
