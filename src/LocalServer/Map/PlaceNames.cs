/*
 * Joins each start to each end and deals the names as an endless, shuffled sequence.
 */
namespace Vardholm.LocalServer;

/// <summary>Names for cities: two old syllables, at most twelve letters.</summary>
static class PlaceNames
{
    /// <summary>
    /// No start is the beginning of another, so two pairs can't give the same name; a new entry
    /// should keep to that, or a name may repeat within a round.
    /// </summary>
    static readonly string[] Starts =
    [
        "Ald",
        "Arn",
        "Ash",
        "Bel",
        "Birch",
        "Bor",
        "Brack",
        "Bran",
        "Cald",
        "Ced",
        "Cor",
        "Crow",
        "Dor",
        "Dray",
        "Dun",
        "Eder",
        "Elm",
        "Ember",
        "Fal",
        "Fen",
        "Frost",
        "Gar",
        "Glen",
        "Grim",
        "Hal",
        "Hart",
        "Hazel",
        "Holl",
        "Iron",
        "Isel",
        "Jar",
        "Kel",
        "Kings",
        "Kirk",
        "Lang",
        "Lin",
        "Lor",
        "Mar",
        "Mil",
        "Mist",
        "Nor",
        "Oak",
        "Osk",
        "Otter",
        "Pell",
        "Quen",
        "Rill",
        "Rook",
        "Ros",
        "Sel",
        "Silver",
        "Snow",
        "Stag",
        "Stone",
        "Tarn",
        "Thorn",
        "Ulm",
        "Ven",
        "Wal",
        "Whit",
        "Wolf",
        "Yar",
    ];
    /// <summary>
    /// The longest end has five letters and the longest start six, so a name such as Silverbrook
    /// reaches eleven.
    /// </summary>
    static readonly string[] Ends =
    [
        "bach",
        "berg",
        "brook",
        "burg",
        "by",
        "dale",
        "den",
        "fell",
        "fjord",
        "ford",
        "gard",
        "gate",
        "ham",
        "haven",
        "hold",
        "holm",
        "mark",
        "mere",
        "moor",
        "rock",
        "stead",
        "ton",
        "vale",
        "watch",
        "wick",
        "wood",
    ];

    /// <summary>All of them in any order, and only then again.</summary>
    public static IEnumerable<string> Deal(Random random)
    {
        // 62 starts times 26 ends give 1612 names, kept in an array because they are shuffled in
        // place.
        string[] names = [.. from start in Starts from end in Ends select start + end];
        // Never ends, so the caller must stop taking. The last name of one round may be the first
        // of the next.
        while (true)
        {
            random.Shuffle(names);
            foreach (var name in names)
                yield return name;
        }
    }
}
