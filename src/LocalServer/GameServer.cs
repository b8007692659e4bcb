using System.Diagnostics;

namespace Vardholm.LocalServer;

/// <summary>The game server for one machine: start it, give the client <see cref="Address"/>, dispose it at the end.</summary>
public sealed class GameServer : IAsyncDisposable
{
    static readonly TimeSpan Tick = TimeSpan.FromMilliseconds(100),
        SaveInterval = TimeSpan.FromSeconds(4);

    /// <summary>What Windows, Linux and macOS call a file that another program has locked.</summary>
    static readonly int[] HeldByAnother = [unchecked((int)0x80070020), 11, 35];

    readonly WebApplication app;
    readonly Game game;
    readonly SaveFile file;
    readonly FileStream folderLock;
    readonly CancellationTokenSource end = new();
    readonly Lock saving = new();
    Task clockwork = Task.CompletedTask;

    /// <summary>Address of the account backend. It tells the client all others.</summary>
    public string Address => game.Addresses[(int)Service.Accounts];

    /// <summary>What the host of a shared world has to know.</summary>
    public string Invitation =>
        $"Friends join your world by starting the game with: --server {Listeners.At(Listeners.OwnHost, Address)}\n"
        + $"A firewall or router between you has to let them in at the ports {string.Join(", ", game.Addresses.Select(at => new Uri(at).Port))}.";

    /// <summary>The world's time. It may be ahead of the clock: see <see cref="WorldTime"/>.</summary>
    public DateTime Now => game.Run(() => game.Now);

    internal Game Game => game;
    internal IEndpointRouteBuilder Endpoints => app;

    GameServer(ServerOptions options)
    {
        MakeFolder(options.DataFolder);
        folderLock = Take(options.DataFolder);
        file = new(options.DataFolder, options.Log);
        game = new(file.Load() ?? Begin(options), options) { Save = Save };
        app = Listeners.Create(options.Port, options.Friends);
    }

    public static async Task<GameServer> Start(ServerOptions options)
    {
        var server = new GameServer(options);
        try
        {
            await server.Open();
            return server;
        }
        catch
        {
            await server.folderLock.DisposeAsync();
            throw;
        }
    }

    World Begin(ServerOptions options)
    {
        if (file.IsDamaged)
        {
            options.Log("No save of the world can be read. A new world begins.");
            options.Troubled(WorldTrouble.BegunAnew);
        }
        var now = options.Clock.GetUtcNow().UtcDateTime;
        // A machine whose battery is empty has forgotten the year, and the world's weeks are counted from a day on.
        return WorldMaker.Create(options.Seed ?? Random.Shared.Next(), now > Calendar.FirstMonday ? now : Calendar.FirstMonday);
    }

    /// <summary>A new one is for its owner alone: who reads the world's file can play anybody's realm.</summary>
    static void MakeFolder(string folder)
    {
        if (OperatingSystem.IsWindows()) // homes are closed there
            Directory.CreateDirectory(folder);
        else
            Directory.CreateDirectory(folder, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);
    }

    static FileStream Take(string folder)
    {
        var path = Path.Combine(folder, "world.lock");
        try
        {
            return new(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        catch (IOException e) when (HeldByAnother.Contains(e.HResult)) // a disk that cannot be written has another reason
        {
            throw new WorldInUseException(folder, e);
        }
    }

    async Task Open()
    {
        var tokens = new Tokens(game);
        var routes = new Routes(app, game, tokens);
        var desk = new AccountDesk(game, tokens);
        var server = new ServerRecord(game);
        ICalls[] subjects =
        [
            new LoginCalls(game, desk, tokens),
            new AccountDataCalls(game, desk, server),
            new CloudFunctionCalls(game, desk, server),
            new SettingCalls(game),
            new SessionCalls(game, desk, tokens),
            new PlayerCalls(game),
            new ProgressCalls(game),
            new AdvisorCalls(game),
            new HelperCalls(game),
            new ItemCalls(game),
            new GemCalls(game),
            new MailCalls(game),
            new ExpeditionCalls(game),
            new QuestCalls(game),
            new GiftCalls(game),
            new BoxCalls(game),
            new LeaderboardCalls(game),
            new SkinCalls(game),
            new ShopCalls(game),
            game.Subscriptions,
            new StoreCalls(game, tokens),
            new DeveloperCalls(game, tokens),
            new SeasonCalls(game),
            new ClanSearchCalls(game),
            new ClanCalls(game),
            new JoinCalls(game),
            new ChatCalls(game),
            new MapCalls(game),
            new CityCalls(game),
            new MovementCalls(game),
            new BattleCalls(game),
            game.Rivals,
        ];
        foreach (var subject in subjects)
            subject.Declare(routes);
        new RealtimeEndpoint(game, tokens, routes, app.Lifetime).Declare(app);
        new ContentEndpoint(game).Declare(app);
        new OutsideEndpoint(game.Options).Declare(app);
        game.Resume = () =>
        {
            foreach (var subject in subjects)
                subject.Resume();
            game.ComputerClans.Resume();
            game.Seasons.Resume();
            game.Midnight.Resume();
        };
        game.Run(() =>
        {
            if (game.World.Cities.Count == 0)
            {
                WorldMaker.Settle(game);
                RivalMaker.Make(game);
            }
            foreach (var player in game.World.Players.Values)
                player.League = Math.Min(player.League, game.Settings.LastLeague); // the settings may have fewer by now
            game.FeatBook.Complete();
            desk.KnowOwner(game.Options.Owner);
            game.Resume();
            // Visits may be too short for a new season to tidy up after itself. One that has ended meanwhile closes first and drops this plan.
            game.Timeline.At(game.Now, game.Atlas.RemoveOthers);
        });
        game.Run(() => { });
        if (game.Seasons.AwaitsSave)
            Save();
        await app.StartAsync();
        game.Addresses = Listeners.Addresses(app);
        clockwork = Task.Run(Clockwork);
    }

    /// <summary>Lets due events happen while nobody asks, and saves soon after a change.</summary>
    async Task Clockwork()
    {
        using var timer = new PeriodicTimer(Tick);
        var saved = Stopwatch.StartNew();
        while (!end.IsCancellationRequested)
        {
            await timer.WaitForNextTickAsync();
            try
            {
                if (!game.Run(() => game.Touched) || saved.Elapsed < SaveInterval && !game.Seasons.AwaitsSave)
                    continue;
                Save();
                saved.Restart();
            }
            catch (Exception e)
            {
                game.Options.Log($"The world's clockwork has stumbled and goes on: {e}");
            }
        }
    }

    bool Save()
    {
        lock (saving)
            return Write();
    }

    bool Write()
    {
        Season? season = null;
        try
        {
            file.Write(
                game.Run(() =>
                {
                    season = game.World.Season;
                    game.Touched = false;
                    game.World.SavedAt = game.Now;
                    return Json.Bytes(game.World);
                })
            );
            return true;
        }
        catch (Exception e) // of any kind: the next save may succeed
        {
            bool byDisk = e is IOException or UnauthorizedAccessException;
            game.Touched = true;
            game.Options.Log($"The world could not be saved and will be tried again: {(byDisk ? e.Message : e)}");
            game.Options.Troubled(byDisk ? WorldTrouble.DiskFull : WorldTrouble.NotSaved);
            return false;
        }
        finally
        {
            game.Seasons.Open(season);
        }
    }

    public async ValueTask DisposeAsync()
    {
        await end.CancelAsync();
        await clockwork;
        await app.StopAsync();
        await app.DisposeAsync();
        Save();
        await folderLock.DisposeAsync();
        end.Dispose();
    }
}
