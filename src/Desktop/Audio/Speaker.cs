using System.Collections.Concurrent;
using Raylib_cs;
using Vardholm.Client;
using static Raylib_cs.Raylib;
using Wave = Vardholm.Client.Wave;

namespace Vardholm.Desktop;

/// <summary>Plays the game's sounds. One that is still being made is left out; music joins in as soon as it is there.</summary>
sealed class Speaker : IAudio, IDisposable
{
    const float Variation = .04f; // what is heard all the time never sounds quite the same
    readonly SoundFiles files;
    readonly Dictionary<string, Voices> loaded = [];
    readonly ConcurrentDictionary<string, Track> tracks = [];
    readonly ConcurrentDictionary<string, Delivery> delivered = [];
    readonly Thread feeder;
    volatile bool closed;
    readonly Dice dice = new((uint)Environment.TickCount);

    Speaker(SoundFiles files)
    {
        this.files = files;
        feeder = new(Feed) { IsBackground = true, Name = "Music" };
        feeder.Start();
    }

    /// <summary>A machine without a sound device plays on in silence.</summary>
    public static IAudio Open(DataFolder folder, Journal journal)
    {
        if (!HasDevice)
            return new SilentAudio();
        InitAudioDevice();
        if (!IsAudioDeviceReady())
            return new SilentAudio();
        SetAudioStreamBufferSizeDefault(Wave.Rate / 2); // a slow frame must not tear the music
        var files = new SoundFiles(folder);
        Task.Run(() =>
        {
            try
            {
                files.MakeAll();
            }
            catch (Exception e)
            {
                journal.Fault(files, e);
            }
        });
        return new Speaker(files);
    }

    /// <summary>The library would otherwise play to nobody, and use the processor for it.</summary>
    static bool HasDevice
    {
        get
        {
            if (!OperatingSystem.IsLinux() || Environment.GetEnvironmentVariable("PULSE_SERVER") != null)
                return true;
            var session = Environment.GetEnvironmentVariable("XDG_RUNTIME_DIR");
            return Directory.Exists("/proc/asound/card0") || session != null && File.Exists(Path.Combine(session, "pulse", "native"));
        }
    }

    public void Play(string clip, float volume)
    {
        if (volume > 0)
            Load(clip)?.Play(volume, clip.StartsWith("EachTap") ? 1 + Variation * (dice.Real() * 2 - 1) : 1);
    }

    /// <summary>Who asks again, after a restart of the game, goes on with the piece where it is.</summary>
    public ITrack Loop(string clip) => tracks.GetOrAdd(clip, clip => new Track(clip));

    public void Deliver(string clip, string kind, byte[] sound)
    {
        if (delivered.TryGetValue(clip, out var known) && known.Data.AsSpan().SequenceEqual(sound))
            return;
        var data = GC.AllocateUninitializedArray<byte>(sound.Length, pinned: true); // music is read while it plays
        sound.CopyTo(data, 0);
        delivered[clip] = new("." + kind, data);
        if (loaded.Remove(clip, out var old))
            old.Dispose();
    }

    /// <summary>Gives the music its next notes, however long a frame of the game takes.</summary>
    void Feed()
    {
        while (!closed)
        {
            bool fades = false;
            foreach (var track in tracks.Values)
                fades |= track.Feed(this);
            Thread.Sleep(fades ? 5 : 50);
        }
    }

    Voices? Load(string clip)
    {
        if (loaded.TryGetValue(clip, out var known))
            return known;
        if (delivered.TryGetValue(clip, out var other))
        {
            var wave = LoadWaveFromMemory(other.Kind, other.Data);
            loaded[clip] = new(LoadSoundFromWave(wave));
            UnloadWave(wave);
            return loaded[clip];
        }
        if (files.Find(clip) is not { } file)
        {
            if (!SoundBook.Effects.Contains(clip))
                Log.Warning($"There is no sound \"{clip}\"");
            return null;
        }
        return loaded[clip] = new(LoadSound(file));
    }

    public void Hush() => SetMasterVolume(0);

    public void Dispose()
    {
        closed = true;
        feeder.Join();
        foreach (var track in tracks.Values)
            track.Dispose();
        foreach (var sound in loaded.Values)
            sound.Dispose();
        CloseAudioDevice();
    }

    /// <summary>What is heard in place of a sound of the game.</summary>
    sealed record Delivery(string Kind, byte[] Data);

    /// <summary>What is loaded is touched by the thread that feeds it only.</summary>
    sealed class Track(string clip) : ITrack, IDisposable
    {
        /// <summary>The volume gets there in small steps: a sudden change cracks.</summary>
        const float Step = .01f;

        Music? music;
        Delivery? source;
        float heard;

        public float Volume { get; set; }

        /// <summary>A piece that nobody hears rests. True while its volume is on the way.</summary>
        public bool Feed(Speaker speaker)
        {
            var other = speaker.delivered.GetValueOrDefault(clip);
            if (music is { } old && other != source && heard <= 0)
            {
                UnloadMusicStream(old);
                music = null;
            }
            if (music == null)
            {
                if (Volume <= 0 || Load(speaker, other) is not { } loaded)
                    return false;
                (source, music) = (other, loaded);
                SetMusicVolume(loaded, 0);
                PlayMusicStream(loaded);
            }
            var (playing, wanted, before) = (music.Value, other == source ? Volume : 0, heard);
            heard = Math.Clamp(wanted, heard - Step, heard + Step);
            if (heard != before)
                SetMusicVolume(playing, heard);
            if (before <= 0 && heard > 0)
                ResumeMusicStream(playing);
            else if (before > 0 && heard <= 0)
                PauseMusicStream(playing);
            if (heard > 0)
                UpdateMusicStream(playing);
            return heard != wanted;
        }

        Music? Load(Speaker speaker, Delivery? other) =>
            other != null ? LoadMusicStreamFromMemory(other.Kind, other.Data)
            : speaker.files.Find(clip) is { } file ? LoadMusicStream(file)
            : null;

        public void Dispose()
        {
            if (music is { } playing)
                UnloadMusicStream(playing);
        }
    }
}
