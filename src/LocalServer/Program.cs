using System.Globalization;
using System.Runtime.InteropServices;
using Vardholm.LocalServer;

// Numbers in files and requests look the same on every machine.
CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;

// A switch may stand alone, as in the game.
string Complete(string word, int place) =>
    word is "--friends" or "--developer" && !bool.TryParse(args.ElementAtOrDefault(place + 1), out _) ? word + "=true" : word;
var settings = new ConfigurationBuilder().AddCommandLine([.. args.Select(Complete)]).Build();
var home = Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify);
var options = new ServerOptions
{
    DataFolder = settings["data"] ?? Path.Combine(home, "vardholm-server"),
    Seed = settings.GetValue<int?>("seed"),
    Port = settings.GetValue("port", 7300),
    Friends = settings.GetValue("friends", false),
    League = settings.GetValue("league", 0),
    DeveloperMode = settings.GetValue("developer", false),
    Onboarding = true,
};

var end = new TaskCompletionSource();
void Stop(PosixSignalContext signal)
{
    signal.Cancel = true;
    end.TrySetResult();
}
using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, Stop);
using var terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Stop);
using var hangUp = PosixSignalRegistration.Create(PosixSignal.SIGHUP, Stop); // its terminal was closed
try
{
    await using var server = await GameServer.Start(options);
    Console.WriteLine($"A world is open at {server.Address}. Ctrl+C saves it and ends.");
    if (options.Friends)
        Console.WriteLine(server.Invitation);
    await end.Task;
    return 0;
}
catch (Exception e) when (e is IOException or UnauthorizedAccessException)
{
    // A folder or a port in use, or not ours: the message says which.
    Console.Error.WriteLine(e.Message);
    return 1;
}
