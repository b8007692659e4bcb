/*
 * Lays its parts over each other on one endless Piece of sixteen bars, about 50 seconds. Chords
 * and Call both span all sixteen. From bar 8 a recorder doubles the horn an octave up, but leaves
 * the last bar to the horn.
 */
using static Vardholm.Client.Instruments;

namespace Vardholm.Client;

/// <summary>While the game loads: the horn calls over a wide land.</summary>
static class LoadingTheme
{
    const string Call =
            "D4/3 A4 | Bb4/2 A4 F4 | A4/3 C5 | G4/4 | D4/2 F4 A4 | D5/3 C5 | Bb4/2 A4 G4 | A4/4 |"
            + "F5/3 E5 | C5/2 A4/2 | E5/3 D5 | B4/2 D5/2 | D5/3 F5 | E5/2 C5/2 | D5/4 | A4/4",
        Chords = "Dm Bb F C Dm Bb Gm A Dm F C G Bb C Dm A";

    /// <summary>
    /// Eight steps make half a beat each; 3 and 4 are notes 0 and 1 an octave up. Dm from 50 gives
    /// 50, 53, 57, 62, 65 and back down.
    /// </summary>
    static readonly int[] waves = [0, 1, 2, 3, 4, 3, 2, 1],
        deep = [0, -1];

    public static Wave Render() =>
        new Piece(76, 4, 16)
            .Pad(0, Chords, Strings, .09f)
            .Broken(0, Chords, deep, Strings, .16f, 0, 36)
            .Broken(0, Chords, waves, Harp, .3f, -.3f, 50)
            .Tune(0, Call, Horn, .45f, .15f)
            .Tune(8, "F5/3 E5 | C5/2 A4/2 | E5/3 D5 | B4/2 D5/2 | D5/3 F5 | E5/2 C5/2 | D5/4", Recorder, .2f, .35f, 12)
            .Beats(0, 16, "3......1", Drum, 36, .42f)
            .Beats(8, 7, "..1.2...", Drum, 38, .3f)
            .Tune(8, "A5 D6/3 | - C6/3 | G5 C6/3 | - B5/3", Bell, .12f, -.5f)
            .Finish(new(.2f, 3.2f));
}
