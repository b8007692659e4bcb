namespace Vardholm.Client;

/// <summary>Advice for the time of waiting, each in its turn, also over several starts.</summary>
public static class LoadingTips
{
    const string TIPS_ID = "TIPS_ID";

    /// <summary>The basics come early, and the best of them twice.</summary>
    public static readonly string[] Short = [.. Tips(0, 3), .. Tips(10, 13), .. Tips(4, 8), .. Tips(10, 13)];

    public static readonly string[] All =
    [
        .. Short,
        .. Tips(15, 44),
        "VH_DESC_SKILLRESET",
        "VH_GGUIDE_SCOUT_DESC",
        "VH_GGUIDE_TROOPS_DESC",
        "VH_GGUIDE_GETGOLD_DESC",
    ];

    /// <summary>The key of the next one; after the last comes the first.</summary>
    public static string Next(Preferences preferences, string[] tips)
    {
        int next = preferences.Int(TIPS_ID) + 1;
        if (next < 0 || next >= tips.Length)
            next = 0;
        preferences.Set(TIPS_ID, next);
        return tips[next];
    }

    static IEnumerable<string> Tips(int from, int to) => Enumerable.Range(from, to - from + 1).Select(id => $"VH_LOADING_TIP_{id}");
}
