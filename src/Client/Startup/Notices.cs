using System.Collections.Concurrent;

namespace Vardholm.Client;

/// <summary>What the player has to hear about his own machine. Any thread may tell it, and each thing is said once.</summary>
public sealed class Notices
{
    public const string DiskFull = "VH_DISK_FULL",
        WorldNotSaved = "VH_WORLD_NOT_SAVED",
        WorldBegunAnew = "VH_WORLD_ANEW",
        ClockLeapt = "VH_CLOCK_LEAPT",
        LettersMissing = "VH_LETTERS_MISSING",
        PageNotOpened = "VH_PAGE_NOT_OPENED";

    readonly ConcurrentDictionary<string, bool> known = [];
    readonly ConcurrentQueue<string> waiting = [];

    /// <summary>Why there is no world to play in, in the player's words; none while all is well.</summary>
    public (string Key, string Detail)? Closed { get; set; }

    /// <summary>This program keeps the world that is played in. When it ends, everybody has to leave.</summary>
    public bool KeepsWorld { get; init; }

    public void Tell(string key)
    {
        if (known.TryAdd(key, true))
            waiting.Enqueue(key);
    }

    /// <summary>On the frame's thread.</summary>
    public void Show(Popup popup)
    {
        while (waiting.TryDequeue(out var key))
            popup.Tell(Utils.Text(key), VHPopUpType.WARNING);
    }
}
