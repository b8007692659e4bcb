using Raylib_cs;
using static Raylib_cs.Raylib;

namespace Vardholm.Desktop;

/// <summary>A sound in several voices: what still rings is not cut off when it is played again.</summary>
sealed class Voices : IDisposable
{
    const int Most = 4;
    const long Together = 30; // milliseconds

    /// <summary>None of a sound that cannot be read: the library would end the program.</summary>
    readonly Sound[] all;
    int next;
    long begun;

    public Voices(Sound sound) => all = IsSoundValid(sound) ? [sound, .. Enumerable.Range(1, Most - 1).Select(_ => LoadSoundAlias(sound))] : [];

    /// <summary>Armies that come home in one frame are heard once.</summary>
    public void Play(float volume, float pitch)
    {
        long now = Environment.TickCount64;
        if (all.Length == 0 || now - begun < Together)
            return;
        begun = now;
        var voice = all[next++ % all.Length];
        SetSoundVolume(voice, volume);
        SetSoundPitch(voice, pitch);
        PlaySound(voice);
    }

    public void Dispose()
    {
        foreach (var alias in all.Skip(1))
            UnloadSoundAlias(alias);
        foreach (var sound in all.Take(1))
            UnloadSound(sound);
    }
}
