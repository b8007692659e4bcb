using System.Text.RegularExpressions;

namespace Vardholm.Client;

/// <summary>
/// A piece of music that begins again where it ends. Notes are written "D5/1.5": pitch and beats, one beat when nothing is said;
/// "-" rests and "|" only helps the eye. Chords are written "Dm", "C", one a bar.
/// </summary>
sealed partial class Piece(double beatsPerMinute, int beatsPerBar, int bars)
{
    readonly Tape tape = new(bars * beatsPerBar * 60 / beatsPerMinute, endless: true);
    readonly Dictionary<(Func<float, double, float[]>, int, double), float[]> played = [];
    readonly Dice hand = new(11);

    double Beat => 60 / beatsPerMinute;

    public Piece Tune(int bar, string notes, Func<float, double, float[]> instrument, float strength, float side = 0, int higher = 0)
    {
        double beat = bar * beatsPerBar;
        foreach (Match note in Note().Matches(notes))
        {
            double beats = note.Groups["beats"].Success ? double.Parse(note.Groups["beats"].Value) : 1;
            if (note.Groups["name"].Success)
                Play(beat, Pitch(note.Groups["name"].Value, int.Parse(note.Groups["octave"].Value)) + higher, beats, instrument, strength, side);
            beat += beats;
        }
        return this;
    }

    /// <summary>All notes of a chord at once, for the whole bar.</summary>
    public Piece Pad(int bar, string chords, Func<float, double, float[]> instrument, float strength)
    {
        foreach (var chord in chords.Split(' '))
        {
            var notes = Chord(chord, 52);
            for (int n = 0; n < 3; n++)
                Play(bar * beatsPerBar, notes[n], beatsPerBar, instrument, strength, (n - 1) * .5f);
            bar++;
        }
        return this;
    }

    /// <summary>The notes of a chord one after the other; the pattern counts them upwards from the lowest.</summary>
    public Piece Broken(int bar, string chords, int[] pattern, Func<float, double, float[]> instrument, float strength, float side = 0, int from = 48)
    {
        double step = beatsPerBar / (double)pattern.Length;
        foreach (var chord in chords.Split(' '))
        {
            var notes = Chord(chord, from);
            for (int i = 0; i < pattern.Length; i++)
                if (pattern[i] >= 0)
                    Play(
                        bar * beatsPerBar + i * step,
                        notes[pattern[i] % 3] + 12 * (pattern[i] / 3),
                        step,
                        instrument,
                        i == 0 ? strength : strength * .75f,
                        side
                    );
            bar++;
        }
        return this;
    }

    /// <summary>Strokes of a bar, from "." for none to "3" for the hardest.</summary>
    public Piece Beats(int bar, int count, string strokes, Func<float, double, float[]> drum, int pitch, float strength, float side = 0)
    {
        for (int end = bar + count; bar < end; bar++)
        for (int i = 0; i < strokes.Length; i++)
            if (strokes[i] != '.')
                Play(bar * beatsPerBar + i * beatsPerBar / (double)strokes.Length, pitch, 1, drum, strength * (strokes[i] - '0') / 3, side);
        return this;
    }

    public Wave Finish(Room room) => tape.Finish(room, .8f);

    /// <summary>A hand is never quite even.</summary>
    void Play(double beat, int pitch, double beats, Func<float, double, float[]> instrument, float strength, float side)
    {
        var key = (instrument, pitch, beats);
        if (!played.TryGetValue(key, out var sound))
            played[key] = sound = instrument(440 * MathF.Pow(2, (pitch - 69) / 12f), beats * Beat);
        tape.Add(beat * Beat + hand.Real() * .012, sound, strength * (.88f + .24f * hand.Real()), side);
    }

    /// <summary>Three notes of the chord, the lowest at or above a pitch.</summary>
    static int[] Chord(string name, int from)
    {
        int third = name.EndsWith('m') ? 3 : 4,
            root = Pitch(name.TrimEnd('m'), 0);
        int[] notes = [root, root + third, root + 7];
        return [.. notes.Select(n => n + (int)Math.Ceiling((from - n) / 12.0) * 12).Order()];
    }

    static int Pitch(string name, int octave) =>
        12 * (octave + 1)
        + "C.D.EF.G.A.B".IndexOf(name[0])
        + (
            name.EndsWith('#') ? 1
            : name.Length > 1 && name.EndsWith('b') ? -1
            : 0
        );

    [GeneratedRegex(@"((?<name>[A-G][#b]?)(?<octave>\d)|-)(/(?<beats>[\d.]+))?")]
    private static partial Regex Note();
}
