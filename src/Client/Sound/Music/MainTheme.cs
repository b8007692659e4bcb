/*
 * Sets 48 bars of three beats, 86.4 seconds at 100 a minute, in sections that start at bars 0, 4,
 * 12, 20, 28, 36 and 44. Each call names its own start bar, and Tune, Pad and Broken run on for as
 * many bars as their string holds. To move a section, change the bar in all its calls; to lengthen
 * the piece, change the 48 as well, or the surplus wraps onto the beginning.
 */
using static Vardholm.Client.Instruments;

namespace Vardholm.Client;

/// <summary>Over the map: a wandering tune for recorder and lute, which must bear being heard for hours.</summary>
static class MainTheme
{
    /// <summary>
    /// Each of these fills eight bars, and the beats between two strokes must add up to three,
    /// since Tune skips the "|". FirstBelow keeps the rhythm of FirstAgain, as both sound together.
    /// Deep holds the third of each Valley chord, such as F for Dm and C# for A, so the two change
    /// together.
    /// </summary>
    const string First = "D5/2 A4 | B4/1.5 C5/.5 D5 | C5/2 A4 | G4/3 | A4 D5 F5 | G5/1.5 F5/.5 D5 | E5 C5/.5 D5/.5 E5 | D5/3",
        FirstAgain =
            "D5 E5/.5 D5/.5 A4 | B4 C5/.5 B4/.5 D5 | F5/1.5 E5/.5 C5 | G5/2 E5 | A5/1.5 G5/.5 F5 | G5 F5/.5 E5/.5 D5 | E5/1.5 D5/.5 C5 | D5/3",
        FirstBelow =
            "F4 G4/.5 F4/.5 D4 | G4 A4/.5 G4/.5 B4 | A4/1.5 G4/.5 F4 | E4/2 G4 | F5/1.5 E5/.5 D5 | B4 A4/.5 G4/.5 B4 | C5/1.5 B4/.5 A4 | F4/3",
        Second = "A5/2 C6 | G5/1.5 A5/.5 G5 | F5 A5 D6 | D6 C6/.5 Bb5/.5 F5 | A5/1.5 Bb5/.5 C6 | G5 E5 G5 | Bb5 A5/.5 G5/.5 D5 | E5/2 C#5",
        Interlude =
            "D5/.5 F5/.5 A5 F5 | E5/.5 G5/.5 C6 G5 | D5/.5 F5/.5 Bb5 F5 | C5/.5 E5/.5 A5 E5 | Bb4/.5 D5/.5 G5 D5 | A4/.5 C5/.5 F5 C5 | B4/.5 D5/.5 G5 B5 | A5 E5 C#5",
        Deep = "F3/3 | E3/3 | D3/3 | C3/3 | Bb2/3 | A2/3 | B2/3 | C#3/3";

    /// <summary>
    /// One chord a bar: eight each, but four in Rest. Part them by single spaces, as a double one
    /// yields an empty name on which Pitch throws.
    /// </summary>
    const string Road = "Dm G F C Dm G Am Dm",
        Hills = "F C Dm Bb F C Gm A",
        Valley = "Dm C Bb Am Gm F G A",
        Rest = "Dm G C Dm";

    /// <summary>
    /// The length of a pattern sets its step: six entries give half beats, three give whole ones.
    /// With Dm from 48, rolling plays 50, 57, 62, 65, 62, 57.
    /// </summary>
    static readonly int[] rolling = [0, 2, 3, 4, 3, 2],
        low = [0, -1, -1],
        walking = [0, -1, 2];

    public static Wave Render() =>
        new Piece(100, 3, 48)
            // The lute alone
            .Broken(0, Rest, rolling, Lute, .42f, -.25f)
            .Tune(2, "- - A5/.5 G5/.5 | F5/3", Bell, .13f, .5f)
            // The tune, twice
            .Broken(4, Road, rolling, Lute, .3f, -.25f)
            .Broken(4, Road, low, Bass, .36f, 0, 36)
            .Tune(4, First, Recorder, .42f, .15f)
            .Broken(12, Road, rolling, Lute, .3f, -.25f)
            .Broken(12, Road, walking, Bass, .36f, 0, 36)
            .Tune(12, FirstAgain, Recorder, .42f, .15f)
            .Pad(12, Road, Strings, .06f)
            .Beats(12, 8, "2..1.1", Drum, 42, .32f, .1f)
            // The view from the hills
            .Broken(20, Hills, rolling, Lute, .3f, -.25f)
            .Broken(20, Hills, walking, Bass, .36f, 0, 36)
            .Tune(20, Second, Recorder, .42f, .15f)
            .Pad(20, Hills, Strings, .085f)
            .Beats(20, 8, "3..1.1", Drum, 42, .32f, .1f)
            .Beats(20, 8, "..1.11", Tambourine, 60, .05f, .4f)
            .Tune(27, "- - E6/.5 C#6/.5", Bell, .13f, .5f)
            // Down into the valley: the lute sings
            .Tune(28, Interlude, Lute, .62f, -.15f)
            .Tune(28, Deep, Strings, .17f, .2f)
            .Broken(28, Valley, low, Bass, .36f, 0, 36)
            // Home
            .Broken(36, Road, rolling, Lute, .3f, -.25f)
            .Broken(36, Road, walking, Bass, .36f, 0, 36)
            .Tune(36, FirstAgain, Recorder, .44f, .15f)
            .Tune(36, FirstBelow, Strings, .17f, -.3f)
            .Pad(36, Road, Strings, .065f)
            .Beats(36, 8, "3..1.1", Drum, 42, .32f, .1f)
            .Broken(44, Rest, rolling, Lute, .4f, -.25f)
            .Broken(44, Rest, low, Bass, .36f, 0, 36)
            .Tune(44, "D6 A5 F5 | G5/3 | E5 G5 C6 | D6/3", Bell, .13f, .5f)
            .Finish(new(.13f, 2.2f));
}
