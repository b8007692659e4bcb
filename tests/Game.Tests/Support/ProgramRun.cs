using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Vardholm.Game;

/// <summary>The program as the player starts it, with files of its own. Being a process of its own, it runs beside other tests.</summary>
public abstract class ProgramRun : IDisposable
{
    /// <summary>A new player takes the name that is proposed.</summary>
    protected const string enter = """
        wait text ValidateNameButton Begin
        tap ValidateNameButton
        wait state NeutralState
        """;

    protected readonly string folder = Directory.CreateTempSubdirectory().FullName;

    /// <summary>The one that runs the tests. Another test changes where programs are looked for.</summary>
    static readonly string dotnet = Path.GetFullPath("../../../dotnet", RuntimeEnvironment.GetRuntimeDirectory());

    /// <summary>Of a user who has not kept anything yet.</summary>
    protected string Home => Path.Combine(folder, "home");

    /// <summary>What the user's session tells every program.</summary>
    protected Dictionary<string, string> Told { get; } = [];

    /// <summary>What befalls the program while it runs.</summary>
    protected Action<Process> Meanwhile { get; set; } = _ => { };

    public void Dispose() => Directory.Delete(folder, true);

    protected (int Code, string Said, string Complained) Run(bool display, params string[] arguments)
    {
        var start = new ProcessStartInfo(dotnet, [Path.Combine(AppContext.BaseDirectory, "vardholm.dll"), .. arguments])
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
            WorkingDirectory = folder,
        };
        start.Environment["HOME"] = Home;
        start.Environment.Remove("XDG_DATA_HOME");
        foreach (var (name, value) in Told)
            start.Environment[name] = value;
        if (!display)
            start.Environment.Remove("DISPLAY");
        using var program = Process.Start(start)!;
        var (said, complained) = (program.StandardOutput.ReadToEndAsync(), program.StandardError.ReadToEndAsync());
        Meanwhile(program);
        if (!program.WaitForExit(TimeSpan.FromMinutes(4)))
            program.Kill(entireProcessTree: true);
        return (program.ExitCode, said.Result, complained.Result);
    }

    protected string Script(string lines)
    {
        var file = Path.Combine(folder, "script.txt");
        File.WriteAllText(file, lines);
        return file;
    }
}
