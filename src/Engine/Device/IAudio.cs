namespace Vardholm.Engine;

public interface IAudio
{
    /// <summary>Once. An unknown clip is logged.</summary>
    void Play(string clip, float volume);

    /// <summary>Endless, starts silent.</summary>
    ITrack Loop(string clip);

    /// <summary>From now on <paramref name="clip"/> plays this sound.</summary>
    /// <param name="kind">How its file is written: "ogg", say.</param>
    void Deliver(string clip, string kind, byte[] sound);
}

public interface ITrack
{
    float Volume { set; }
}

/// <summary>For tests, and for machines without a sound device.</summary>
public sealed class SilentAudio : IAudio
{
    public List<string> Played { get; } = [];

    public void Play(string clip, float volume)
    {
        if (volume > 0)
            Played.Add(clip);
    }

    /// <summary>The endless ones, by clip.</summary>
    public Dictionary<string, Track> Tracks { get; } = [];

    public ITrack Loop(string clip) => Tracks[clip] = new();

    public HashSet<string> Delivered { get; } = [];

    public void Deliver(string clip, string kind, byte[] sound) => Delivered.Add(clip);

    public sealed class Track : ITrack
    {
        public float Volume { get; set; }
    }
}
