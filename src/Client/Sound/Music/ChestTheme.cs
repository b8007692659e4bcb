/*
 * Lays six blocks of eight bars on one endless Piece: 288 beats at 330 a minute, about 52 seconds.
 * Each tune and chord string fills exactly one block, so a note of the wrong length shifts the
 * rest of its tune against the chords. What rings past bar 48 sounds on at bar 0.
 */
using static Vardholm.Client.Instruments;

namespace Vardholm.Client;

/// <summary>At the merchant's: a cheerful jig, with bells like coins. Six short beats a bar.</summary>
static class ChestTheme
{
    const string First =
            "D5/2 B4 D5/2 G5 | F#5 G5 A5 B5/2 G5 | E5/2 G5 C6/2 B5 | B5 A5 G5 D5/3 | E5/2 G5 B5/2 A5 | C6 B5 A5 E5/2 A5 | F#5 G5 A5 D6/2 C6 | B5 A5 F#5 G5/3",
        Second =
            "C6/2 G5 E5/2 G5 | B5/2 G5 D5/2 G5 | A5 B5 C6 E5/2 A5 | G5 F#5 E5 B4/3 | E5 F#5 G5 C6/2 E6 | D6/2 B5 G5/2 B5 | A5 G5 F#5 A5/2 F#5 | D5 E5 F#5 A5/3";

    const string Stall = "G G C G Em Am D G",
        Street = "C G Am Em C G D D";

    /// <summary>
    /// Steps count chord notes from the lowest, which need not be the root; -1 is silent. From 36,
    /// G comes out as 38, 43, 47, so the bass plays D and then B.
    /// </summary>
    static readonly int[] skipping = [0, -1, 2, 1, -1, 2],
        bass = [0, -1, -1, 2, -1, -1];

    public static Wave Render()
    {
        var piece = new Piece(330, 6, 48);
        foreach (var (bar, chords) in new[] { (0, Stall), (8, Stall), (16, Street), (24, Stall), (32, Street), (40, Stall) })
            piece.Broken(bar, chords, skipping, Lute, .24f, -.35f, 55).Broken(bar, chords, bass, Bass, .36f, .1f, 36);
        // All parts draw from one seeded hand, so moving a call slightly changes the timing and
        // strength of the notes after it. Finish comes last because it works on the tape itself.
        return piece
            .Tune(0, First, Lute, .55f, .15f)
            .Tune(8, First, Recorder, .4f, .15f)
            .Beats(8, 8, "2.12.1", Tambourine, 60, .06f, .45f)
            .Tune(16, Second, Recorder, .38f, .15f)
            .Pad(16, Street, Strings, .05f)
            .Beats(16, 8, "3..2.1", Drum, 45, .3f)
            .Tune(24, First, Recorder, .38f, .15f)
            .Tune(24, First, Bell, .1f, .5f, 12)
            .Beats(24, 8, "3.12.1", Drum, 45, .3f)
            .Beats(24, 8, "2.12.1", Tambourine, 60, .06f, .45f)
            .Tune(32, Second, Lute, .55f, .15f)
            .Tune(32, Second, Bell, .07f, .5f)
            .Tune(40, First, Recorder, .38f, .15f)
            .Pad(40, Stall, Strings, .05f)
            .Beats(40, 8, "3..2.1", Drum, 45, .3f)
            .Beats(40, 8, "2.12.1", Tambourine, 60, .06f, .45f)
            .Finish(new(.08f, 1.2f));
    }
}
