namespace Vardholm.LocalServer;

public sealed record ServerOptions
{
    /// <summary>Where the world is kept. One server at a time.</summary>
    public required string DataFolder { get; init; }

    /// <summary>None when nobody keeps this world for himself.</summary>
    public WorldOwner? Owner { get; init; }

    /// <summary>Seed of a new world; a world that exists keeps its own. Null draws one.</summary>
    public int? Seed { get; init; }

    /// <summary>Port of the account backend; the next three serve the game. 0 takes free ones.</summary>
    public int Port { get; init; }

    /// <summary>Others in the network may join. Otherwise only this machine is heard.</summary>
    public bool Friends { get; init; }

    public TimeProvider Clock { get; init; } = TimeProvider.System;

    /// <summary>The league of new players: 0 opens features by level, higher ones show everything sooner.</summary>
    public int League { get; init; }

    /// <summary>New players are led through their first minutes; else they begin as if that lay behind them.</summary>
    public bool Onboarding { get; init; }

    /// <summary>Serves the calls that change the world at will.</summary>
    public bool DeveloperMode { get; init; }

    /// <summary>A full disk may refuse its lines. The world goes on without them.</summary>
    public Action<string> Log
    {
        get => Write;
        init => log = value;
    }

    readonly Action<string> log = Console.Error.WriteLine;

    void Write(string line)
    {
        try
        {
            log(line);
        }
        catch (IOException) { }
    }

    /// <summary>May be told the same again, from any thread.</summary>
    public Action<WorldTrouble> Troubled { get; init; } = _ => { };
}
