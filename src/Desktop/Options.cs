/*
 * Declares the command line, checks it and hands the result to the program as one immutable
 * record. Read parses the arguments; the custom parsers turn single values into their types, and
 * the validator then looks at options that depend on each other. Both report trouble as parse
 * errors, and with any of these the run callback is not called: the errors are printed instead.
 * Asking for help likewise prints the explanation without running the program.
 */
using System.CommandLine;
using System.CommandLine.Parsing;

namespace Vardholm.Desktop;

/// <summary>What the player or a developer asked for on the command line.</summary>
sealed record Options
{
    public string? Data { get; init; }
    public int? Seed { get; init; }
    public (int Width, int Height) Size { get; init; } = (1280, 720);
    /// <summary>
    /// Tells a size that was asked for from the default, even when somebody asks for exactly
    /// 1280x720.
    /// </summary>
    public bool SizeGiven { get; init; }
    /// <summary>
    /// Null without --server; otherwise absolute, with http or https.
    /// </summary>
    public Uri? Server { get; init; }
    public bool Friends { get; init; }
    public string? Script { get; init; }
    public bool Newcomer { get; init; }
    public bool Headless { get; init; }
    /// <summary>
    /// When Read has set this, Out is set too. Out may also come alone, since the validator does
    /// not object to that.
    /// </summary>
    public string? Screen { get; init; }
    public string? Out { get; init; }
    /// <summary>
    /// From the command line this has the spelling of Texts.Languages, whatever case was typed.
    /// </summary>
    public string Language { get; init; } = "English";
    public bool Developer { get; init; }
    public string Link { get; init; } = "";

    /// <summary>Runs the program with the options, or explains them.</summary>
    public static int Read(string[] args, Func<Options, int> run)
    {
        var data = new Option<string>("--data") { Description = "Folder of the player's files; another one is another player", HelpName = "DIR" };
        var seed = new Option<int?>("--seed") { Description = "Makes a new local world repeatable", HelpName = "N" };
        // Nullable, so that a missing option gives null rather than a size of 0 by 0.
        var size = new Option<(int, int)?>("--size")
        {
            Description = "Size of the window or picture, 1280x720 unless given; a player's window fits the screen",
            HelpName = "WxH",
            CustomParser = ReadSize,
        };
        var server = new Option<Uri?>("--server")
        {
            Description = "Address of a server; without it the game opens a world of its own",
            CustomParser = ReadAddress,
            HelpName = "ADDRESS",
        };
        var friends = new Option<bool>("--friends") { Description = "Lets others in your network join your world, and says how" };
        var script = new Option<string>("--script") { Description = "Plays the lines of a file as a player would", HelpName = "FILE" };
        var newcomer = new Option<bool>("--newcomer") { Description = "With --script: begins with the first lessons, which scripts skip otherwise" };
        var headless = new Option<bool>("--headless") { Description = "With --script: without a window" };
        var screen = new Option<string>("--screen")
        {
            Description = "Saves a picture of a screen with sample data, or of \"all\"",
            HelpName = "NAME",
        };
        var place = new Option<string>("--out") { Description = "With --screen: the picture, or the folder for all of them", HelpName = "PATH" };
        var language = new Option<string>("--language")
        {
            Description = "With --screen: such as Japanese, English unless given",
            CustomParser = ReadLanguage,
            HelpName = "NAME",
        };
        var developer = new Option<bool>("--developer") { Description = "With the developer panel, and a world that obeys it" };
        var link = new Option<string>("--link") { Description = "Follows a link into the game", HelpName = "ADDRESS" };
        var root = new RootCommand("Vardholm, a strategy game on one shared map")
        {
            data,
            seed,
            size,
            server,
            friends,
            script,
            newcomer,
            headless,
            screen,
            place,
            language,
            developer,
            link,
        };
        // These rules span several options, so no parser of a single value could check them. Each
        // one adds its own error, so one run can report several.
        root.Validators.Add(result =>
        {
            if (result.GetValue(screen) != null && result.GetValue(place) == null)
                result.AddError("--screen needs --out");
            if ((result.GetValue(headless) || result.GetValue(newcomer)) && result.GetValue(script) == null)
                result.AddError("--headless and --newcomer need --script");
            if (result.GetValue(friends) && result.GetValue(server) != null)
                result.AddError("--friends opens a world of your own, --server joins another");
        });
        // What run returns becomes the exit code. The fallbacks repeat the defaults of the
        // properties, because an initialiser that assigns null would overwrite those.
        root.SetAction(result =>
            run(
                new()
                {
                    Data = result.GetValue(data),
                    Seed = result.GetValue(seed),
                    Size = result.GetValue(size) ?? (1280, 720),
                    SizeGiven = result.GetValue(size) != null,
                    Server = result.GetValue(server),
                    Friends = result.GetValue(friends),
                    Script = result.GetValue(script),
                    Newcomer = result.GetValue(newcomer),
                    Headless = result.GetValue(headless),
                    Screen = result.GetValue(screen),
                    Out = result.GetValue(place),
                    Language = result.GetValue(language) ?? "English",
                    Developer = result.GetValue(developer),
                    Link = result.GetValue(link) ?? "",
                }
            )
        );
        // Without the default handler an exception from run reaches the caller of Read, instead of
        // being printed and turned into an exit code by the library.
        return root.Parse(args).Invoke(new() { EnableDefaultExceptionHandler = false });
    }

    /// <summary>
    /// Takes exactly two whole numbers around a small x, with both bounds included: 320x200 passes,
    /// while 1920X1080, 1920x1080x2 and 100x100 are refused.
    /// </summary>
    static (int, int)? ReadSize(ArgumentResult text)
    {
        if (
            text.Tokens is [{ Value: var value }]
            && value.Split('x') is [var w, var h]
            && int.TryParse(w, out int width)
            && int.TryParse(h, out int height)
            && width is >= 320 and <= 7680
            && height is >= 200 and <= 4320
        )
            return (width, height);
        return Refuse<(int, int)?>(text, "--size takes a width and a height, such as 1280x720");
    }

    /// <summary>Friends tell each other where they play, not by which protocol, and may leave out the port that their worlds have.</summary>
    static Uri? ReadAddress(ArgumentResult text)
    {
        var value = text.Tokens[0].Value.Trim();
        // Read as of a protocol that has no port of its own, it tells whether one was written.
        if (!value.Contains("://") && Uri.TryCreate("world://" + value, UriKind.Absolute, out var bare))
            value = new UriBuilder(bare) { Scheme = "http", Port = bare.IsDefaultPort ? Program.PortForFriends : bare.Port }.ToString();
        return Uri.TryCreate(value, UriKind.Absolute, out var address) && address.Scheme is "http" or "https"
            ? address
            : Refuse<Uri>(text, "--server takes an address, such as http://192.168.1.5:7300");
    }

    /// <summary>
    /// Compares without regard to case but returns the listed name, so the rest of the program sees
    /// one spelling.
    /// </summary>
    static string? ReadLanguage(ArgumentResult text)
    {
        var languages = new Texts().Languages;
        return languages.FirstOrDefault(name => name.Equals(text.Tokens[0].Value, StringComparison.OrdinalIgnoreCase))
            ?? Refuse<string>(text, $"--language takes one of {string.Join(", ", languages)}");
    }

    /// <summary>
    /// The error is what stops the run; the default, null for each of the parsers here, only
    /// satisfies the return type.
    /// </summary>
    static T? Refuse<T>(ArgumentResult text, string reason)
    {
        text.AddError(reason);
        return default;
    }
}
