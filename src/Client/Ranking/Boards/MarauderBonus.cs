namespace Vardholm.Client;

/// <summary>What a place on the valour board adds to the rewards of marauder camps.</summary>
/// <param name="Rate">In percent.</param>
/// <param name="Slider">How far the place lies from the end of the brackets, from 0 to 100.</param>
readonly record struct MarauderBonus(float Rate, float Slider)
{
    /// <param name="brackets">By ascending percentile. None are known: there is no bonus to tell.</param>
    public static MarauderBonus? Of(LeaderBoardData board, GameSettings.MarauderSettings.MaraudersBonusCalculation[] brackets)
    {
        if (brackets.Length == 0)
            return null;
        int place = CampRules.Percentile(board.rank, board.c),
            found = Array.FindIndex(brackets, bracket => bracket.percentile >= place),
            i = found < 0 ? brackets.Length - 1 : found,
            steps = brackets.Length - 1;
        float depth = i == 0 ? 0 : 100f / steps * i + place % (float)steps * (brackets[i].percentile - brackets[i - 1].percentile) * .01f;
        return new(brackets[i].rate * 100, Math.Clamp(100 - depth, 0, 100));
    }
}
