/*
 * Renders the sounds that SoundBook lists and measures their samples for clicks, silence, clipping
 * and bad loops. Effects and Music feed the theories by name, so a sound added to those lists is
 * tested without a change here.
 */
namespace Vardholm.Client.Tests;

public sealed class SoundBookTests
{
    public static TheoryData<string> Effects => [.. SoundBook.Effects];
    public static TheoryData<string> Music => [.. SoundBook.Music];

    [Theory]
    [MemberData(nameof(Effects))]
    public void An_effect_is_short_clean_and_fades_out(string name)
    {
        var wave = SoundBook.Render(name);

        Clean(wave);
        Assert.InRange(wave.Seconds, .1, 4);
        Assert.True(MathF.Abs(wave.Left[0]) < .01f && MathF.Abs(wave.Left[^1]) < .01f, "it clicks");
    }

    /// <summary>The ear goes by what lasts, not by the first knock.</summary>
    [Theory]
    [InlineData(Sounds.CityTaken)]
    [InlineData(Sounds.CityHeld)]
    [InlineData(Sounds.CityLost)]
    public void The_end_of_a_siege_is_as_loud_as_a_spy_s_report(string name)
    {
        Assert.True(Loudness(name) >= Loudness(Sounds.Scouted), $"{Loudness(name)} < {Loudness(Sounds.Scouted)}");

        // Takes the loudest mean square among pieces of 0.4 s (Rate * 2 / 5 samples), so a short
        // knock is averaged down by the rest of its piece.
        static float Loudness(string name) => SoundBook.Render(name).Left.Chunk(Wave.Rate * 2 / 5).Max(part => part.Average(value => value * value));
    }

    /// <summary>Where it begins again the sound goes on as evenly as everywhere else.</summary>
    [Theory]
    [MemberData(nameof(Music))]
    public void Music_goes_round_without_a_seam_or_a_gap(string name)
    {
        var wave = SoundBook.Render(name);

        Clean(wave);
        // The greatest jump between neighbouring samples is the measure for the jump from the last
        // sample back to the first.
        var steps = wave.Left.Zip(wave.Left.Skip(1), (a, b) => MathF.Abs(a - b)).Max();
        Assert.True(MathF.Abs(wave.Left[^1] - wave.Left[0]) <= steps);
        foreach (var second in wave.Left.Chunk(Wave.Rate))
            Assert.True(second.Max(MathF.Abs) > .02f, "it falls silent");
    }

    static void Clean(Wave wave)
    {
        foreach (var side in new[] { wave.Left, wave.Right })
        {
            // The lower bound rejects silence and the upper one clipping; the mean near zero rules
            // out a constant offset.
            Assert.InRange(side.Max(MathF.Abs), .05f, .99f);
            Assert.InRange(side.Average(), -.001f, .001f);
        }
    }
}
