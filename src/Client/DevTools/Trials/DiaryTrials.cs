/*
 * Offers one trial that lists sample phrases of the diary. The lines are built when the trial's
 * function is called, not when the class loads, and all come from the same phrases object and
 * number.
 */
namespace Vardholm.Client;

/// <summary>A line of each kind from the hero's diary, with its marks for colour, for those who write the phrases.</summary>
static class DiaryTrials
{
    const int number = 5;
    static readonly ExpeditionPhrases phrases = ExpeditionPhrases.For(1, 0);
    static readonly TimeSpan noon = new(12, 48, 0);

    public static readonly IReadOnlyList<Trial> All =
    [
        new(
            "Lines of the diary",
            () => [.. TestGetTMPColorANdBoldCode(), TestStart(), TestClassic(), TestDamage(), TestLoot(), TestPause(), TestResurection()]
        ),
    ];

    /// <summary>
    /// Two lines, one for each value of the flag, which is why the list above spreads this result.
    /// </summary>
    static string[] TestGetTMPColorANdBoldCode() =>
        [ExpeditionPhrases.GetTMPColorAndBoldCode(phrases.lootColor, false), ExpeditionPhrases.GetTMPColorAndBoldCode(phrases.rezColor, true)];

    static string TestStart() => phrases.StartExpe(number, new(2, 36, 0));

    /// <summary>
    /// A single-digit hour with five minutes shows how the phrase writes small numbers.
    /// </summary>
    static string TestClassic() => phrases.Classic(number, new(3, 5, 0));

    static string TestDamage() => phrases.Damage(number, noon, 3);

    static string TestLoot() => phrases.Loot(number, noon, Utils.Text("VH_GOODS_legendaryItem"));

    static string TestPause() => phrases.Pause(number, noon);

    static string TestResurection() => phrases.Resurection(number, noon);
}
