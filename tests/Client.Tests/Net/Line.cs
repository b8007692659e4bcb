/*
 * Ties an httpService to its own Scene, a temporary folder, a Wire in place of the network and a
 * Reactions that notes what the player would see. Send, Wait and Do run their work through the
 * scene's synchronization context, and Wait moves the clock in quarter seconds, so minutes of
 * retries pass quickly. Results collect in Answers and Logged for the tests to compare.
 */
using Vardholm.Client;
using Vardholm.Engine;

namespace Vardholm.Client.Tests.Net;

/// <summary>A sender in a scene of its own, with a pretended server at the other end.</summary>
sealed class Line : IDisposable
{
    readonly SynchronizationContext frame;

    public Line()
    {
        // Creating a Scene installs its own context. It is kept for Do, and the former one is put
        // back so that the test itself does not continue inside the scene.
        var before = SynchronizationContext.Current;
        Scene = new(new Clock(new DateTime(2024, 3, 5)));
        frame = SynchronizationContext.Current!;
        SynchronizationContext.SetSynchronizationContext(before);
        Utils.clock = Scene.Clock;
        Folder = new(Directory.CreateTempSubdirectory("vardholm").FullName);
        Http = new(Scene, Folder, new(Folder), Network, Session, Game, Wire);
        Log.Written += Hear;
    }

    public Scene Scene { get; }
    public DataFolder Folder { get; }
    public VHNetworkSettingsScriptable Network { get; } =
        new()
        {
            baseUrl = "http://base",
            tilesUrl = "http://tile",
            globalUrl = "http://global",
            env = Environnement.prod,
            useTilesService = true,
        };
    public GameInfo Session { get; } = new() { Token = "token-1", SessionTicket = "ticket-1" };
    public Reactions Game { get; } = new();
    public Wire Wire { get; } = new();
    public httpService Http { get; }
    public List<string> Logged { get; } = [];

    /// <summary>What came back, by code; "none" when nothing ever will.</summary>
    public List<string> Answers { get; } = [];

    public bool Send(VHRequestInfo request, VHService service = VHService.Tile)
    {
        bool sent = false;
        // An answer without text is noted as its bare code, "200", because the blank is trimmed.
        Do(() => sent = Http.SendRequest(request, a => Answers.Add($"{a.vhCode.code} {a.dataAsText}".Trim()), service, () => Answers.Add("none")));
        return sent;
    }

    public void Wait(double seconds) =>
        Do(() =>
        {
            // Time moves in whole steps, so Wait(0.3) lasts 0.5 seconds.
            for (double end = Scene.Clock.Now + seconds; Scene.Clock.Now < end; )
                Scene.Step(0.25);
        });

    /// <summary>As the frame does it.</summary>
    public void Do(Action action) => frame.Do(action);

    public void Dispose()
    {
        // The event is static and would otherwise keep this object alive and listening during
        // later tests.
        Log.Written -= Hear;
        Do(Http.Dispose);
        Directory.Delete(Folder.Path, true);
    }

    void Hear(string text, LogType1 type) => Logged.Add(text);
}
