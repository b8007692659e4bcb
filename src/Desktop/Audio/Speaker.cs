using System.Collections.Concurrent;
using System.Runtime.CompilerServices;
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
    readonly Dictionary<string, Sound> loaded = [];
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
        if (volume <= 0 || Load(clip) is not { } sound)
            return;
        SetSoundVolume(sound, volume);
        if (clip.StartsWith("EachTap"))
            SetSoundPitch(sound, 1 + Variation * (dice.Real() * 2 - 1));
        PlaySound(sound);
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
            UnloadSound(old);
    }

    /// <summary>Gives the music its next notes, however long a frame of the game takes.</summary>
    void Feed()
    {
        while (!closed)
        {
            foreach (var track in tracks.Values)
                track.Feed(this);
            Thread.Sleep(50);
        }
    }

    Sound? Load(string clip)
    {
        if (loaded.TryGetValue(clip, out var known))
            return known;
        if (delivered.TryGetValue(clip, out var other))
        {
            var wave = LoadWaveFromMemory(other.Kind, other.Data);
            loaded[clip] = LoadSoundFromWave(wave);
            UnloadWave(wave);
            return loaded[clip];
        }
        if (files.Find(clip) is not { } file)
        {
            if (!SoundBook.Effects.Contains(clip))
                Log.Warning($"There is no sound \"{clip}\"");
            return null;
        }
        return loaded[clip] = LoadSound(file);
    }

    public void Hush() => SetMasterVolume(0);

    public void Dispose()
    {
        closed = true;
        feeder.Join();
        foreach (var track in tracks.Values)
            track.Dispose();
        foreach (var sound in loaded.Values)
            UnloadSound(sound);
        CloseAudioDevice();
    }

    /// <summary>What is heard in place of a sound of the game.</summary>
    sealed record Delivery(string Kind, byte[] Data);

    sealed class Track(string clip) : ITrack, IDisposable
    {
        volatile StrongBox<Music>? music; // set as a whole, for the other thread
        readonly List<Music> replaced = []; // not unloaded yet, as the other thread may just be setting a volume
        Delivery? source;
        bool resting;

        public float Volume
        {
            get;
            set
            {
                field = value;
                if (music is { } playing)
                    SetMusicVolume(playing.Value, value);
            }
        }

        /// <summary>A piece that nobody hears rests.</summary>
        public void Feed(Speaker speaker)
        {
            bool silent = Volume <= 0;
            var other = speaker.delivered.GetValueOrDefault(clip);
            if (music is { } old && other != source)
            {
                StopMusicStream(old.Value);
                replaced.Add(old.Value);
                music = null;
                resting = false;
            }
            if (music is not { } playing)
            {
                if (silent || Load(speaker, other) is not { } loaded)
                    return;
                (source, music) = (other, playing = new(loaded));
                SetMusicVolume(playing.Value, Volume);
                PlayMusicStream(playing.Value);
            }
            if (resting != silent)
            {
                resting = silent;
                if (silent)
                    PauseMusicStream(playing.Value);
                else
                    ResumeMusicStream(playing.Value);
            }
            if (!silent)
                UpdateMusicStream(playing.Value);
        }

        Music? Load(Speaker speaker, Delivery? other) =>
            other != null ? LoadMusicStreamFromMemory(other.Kind, other.Data)
            : speaker.files.Find(clip) is { } file ? LoadMusicStream(file)
            : null;

        public void Dispose()
        {
            if (music is { } playing)
                replaced.Add(playing.Value);
            replaced.ForEach(UnloadMusicStream);
        }
    }
}
