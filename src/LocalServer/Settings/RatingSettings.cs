/*
 * Pairs an array of level minimums with the one reward for rating.
 */
namespace Vardholm.LocalServer;

sealed record RatingSettings(int[] MinLevelsForVote, RewardData RatingReward);
