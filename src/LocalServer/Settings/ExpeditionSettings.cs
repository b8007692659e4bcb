/*
 * Carries the tuning numbers of expeditions as one immutable value, which GameSettings holds as
 * its Expeditions.
 */
namespace Vardholm.LocalServer;

sealed record ExpeditionSettings(
    int LifeOfHero,
    int PauseAtLife,
    double MinutesPerStep,
    double BaseDamageProbability,
    double DamageMultiplicatorProbability,
    double MaxDamageProbability,
    int MinDamage,
    int MaxDamage,
    double RewardMultiplicator,
    int RerollPrice,
    int StartPrice,
    int ResPrice,
    int AccelPrice,
    double FactorReturnTime
);
