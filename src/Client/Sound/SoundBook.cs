namespace Vardholm.Client;

/// <summary>All sounds of the game by name. Each is worked out when it is asked for; whoever plays them keeps them.</summary>
public static class SoundBook
{
    /// <summary>Change it when a sound changes: kept ones are then made anew.</summary>
    public const int Version = 2;

    public const string MainTheme = "mainTheme",
        ChestTheme = "sdcTheme",
        LoadingTheme = "loadingTheme";

    static readonly Dictionary<string, Func<Wave>> music = new()
    {
        [LoadingTheme] = Client.LoadingTheme.Render,
        [MainTheme] = Client.MainTheme.Render,
        [ChestTheme] = Client.ChestTheme.Render,
    };

    public static IEnumerable<string> Effects => Client.Effects.All.Keys;

    /// <summary>Endless pieces, the one heard first in front.</summary>
    public static IEnumerable<string> Music => music.Keys;

    public static Wave Render(string name) => (music.TryGetValue(name, out var piece) ? piece : Client.Effects.All[name])();
}
