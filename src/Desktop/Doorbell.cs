using System.IO.Pipes;
using System.Net.Sockets;
using System.Runtime.InteropServices;
using System.Security.Cryptography;
using System.Text;

namespace Vardholm.Desktop;

/// <summary>Each player's folder has one game. A second start rings here, leaves its link and goes.</summary>
sealed partial class Doorbell : IDisposable
{
    const int LongestLink = 2000,
        Anyone = -1;

    /// <summary>A game that hangs or is just closing does not open.</summary>
    static readonly TimeSpan patience = TimeSpan.FromSeconds(10);
    readonly NamedPipeServerStream? door;

    /// <summary>The game is ending. Whoever rings now waits until it has, and then opens one of his own.</summary>
    public bool IsClosing { get; set; }

    public Doorbell(string folder)
    {
        try
        {
            door = new(NameOf(folder), PipeDirection.InOut, 1, PipeTransmissionMode.Byte, PipeOptions.Asynchronous | PipeOptions.CurrentUserOnly);
        }
        catch (Exception e) when (IsNoBell(e))
        {
            // Without a bell the game is as good; links find their way at the next start.
        }
    }

    /// <summary>The system's folder for bells is missing, its name is too long, or another user of the machine has taken the place.</summary>
    static bool IsNoBell(Exception e) =>
        e is IOException or SocketException or ArgumentException or UnauthorizedAccessException or TimeoutException or OperationCanceledException;

    internal static string NameOf(string folder) =>
        "vardholm-" + Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(Path.GetFullPath(folder))), 0, 8);

    /// <summary>True when the folder's game is open and has taken the link, which may be empty.</summary>
    public static async Task<bool> Ring(string folder, string link)
    {
        using var bell = new NamedPipeClientStream(".", NameOf(folder), PipeDirection.InOut, PipeOptions.Asynchronous | PipeOptions.CurrentUserOnly);
        using var late = new CancellationTokenSource(patience);
        try
        {
            bell.Connect(0); // it is there or it is not
            if (OperatingSystem.IsWindows())
                _ = AllowSetForegroundWindow(Anyone); // only who was just started may hand the front to another
            await bell.WriteAsync(Encoding.UTF8.GetBytes(link + "\n"), late.Token);
            return await bell.ReadAsync(new byte[1], late.Token) > 0;
        }
        catch (Exception e) when (IsNoBell(e))
        {
            return false;
        }
    }

    /// <summary>Until the end of the game, on the thread that calls it: only a game that goes on answers.</summary>
    /// <param name="rung">Gets the link.</param>
    public async Task Answer(Action<string> rung)
    {
        var letter = new byte[LongestLink];
        while (door != null)
        {
            try
            {
                await door.WaitForConnectionAsync();
            }
            catch (UnauthorizedAccessException)
            {
                continue; // another user of the machine, who was not let in
            }
            if (IsClosing)
                return;
            try
            {
                int length = await door.ReadAsync(letter);
                rung(Encoding.UTF8.GetString(letter, 0, length).Trim());
                await door.WriteAsync(new byte[1]);
            }
            catch (IOException)
            {
                // Whoever rang has gone.
            }
            door.Disconnect();
        }
    }

    public void Dispose() => door?.Dispose();

    [LibraryImport("user32")]
    private static partial int AllowSetForegroundWindow(int process);
}
