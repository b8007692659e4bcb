/*
 * Opens a page by name, fetches it from the server, and turns the parts that WebPage reads into
 * widgets. Open starts a new history, Load adds to it, and Back and the check for late answers
 * rely on its top being the page wanted now. The operators' message is fetched separately, so the
 * page does not wait for it.
 */
namespace Vardholm.Client;

/// <summary>Shows simple pages of the game's own server. Any other address is left to the player's browser.</summary>
public sealed class VhWebViewPanel : Component
{
    const string Maintenance = "maintenance",
        MessageKey = "WEB_VIEW_MESSAGE";
    readonly Label maintenanceMessageTMP = new()
    {
        Style = Theme.Strong,
        Align = .5f,
        Lines = 0,
    };
    readonly Column page = new() { Gap = 20 };
    readonly Stack<string> visited = [];
    /// <summary>
    /// Window and view are null until Layout has run, so Open and IsOpen need it first.
    /// </summary>
    Window window = null!;
    Stack view = null!;

    public bool IsOpen => view.Active;

    public Widget Layout()
    {
        window = new()
        {
            Name = "WebView",
            Width = 1300,
            Height = 760,
            Close = Hide,
            Page = new Scroll { Bar = Looks.ScrollBar, Children = [new Column { Gap = 20, Children = [maintenanceMessageTMP, page] }] },
        };
        return view = Shade.Over(window, this);
    }

    public void Open() => Open("");

    /// <param name="address">Of a page of the server: its name. Empty for the maintenance page.</param>
    public void Open(string address)
    {
        if (Uri.TryCreate(address, UriKind.Absolute, out var outside) && outside.Scheme is "http" or "https")
        {
            Scene.Device.Open($"{outside}");
            return;
        }
        maintenanceMessageTMP.Active = false;
        visited.Clear();
        view.Active = true;
        window.Opens();
        Run(ShowMessage);
        Run(() => Load(address == "" ? Maintenance : address));
    }

    /// <summary>
    /// Takes off the current page and also the one before, since Load pushes that again: from a, b
    /// it leaves a. Pop throws on an empty history, so a page must have been loaded.
    /// </summary>
    public void Back()
    {
        visited.Pop();
        if (visited.TryPop(out var before))
            Run(() => Load(before));
        else
            Hide();
    }

    /// <summary>Behind the maintenance page the game has not begun: whoever closes it tries again.</summary>
    void Hide()
    {
        view.Active = false;
        if (!hub.gameInfo.GameIsLoaded)
            hub.RestartGame();
    }

    async Task Load(string name)
    {
        visited.Push(name);
        window.Back = visited.Count > 1 ? Back : null;
        // Escaping keeps the name within one segment of the path: "a/b" is asked for as "a%2Fb".
        var answer = await hub.transport.Send(
            new()
            {
                Method = HttpVerb.Get,
                Address = new($"{await hub.accounts}/pages/{Uri.EscapeDataString(name)}"),
                ForPage = true,
                Headers = { ["Accept-Language"] = Utils.texts.Culture.Name },
            }
        );
        // The player may have moved on during the wait. An answer for a page that is no longer on
        // top is dropped, or it would replace the newer one.
        if (visited.TryPeek(out var wanted) && wanted == name)
            Show(answer is { End: HttpEnd.Finished, Status: 200 } ? WebPage.Read(answer.Text) : Missing);
    }

    static WebPage Missing => new([new(WebPage.Kind.Text, Utils.Text("VH_PAGE_MISSING"))]);

    void Show(WebPage shown)
    {
        page.DestroyChildren();
        window.Title = shown.Parts.FirstOrDefault(part => part.Kind == WebPage.Kind.Heading)?.Text ?? "";
        // Leading parts that repeat the title are skipped, as the window already shows it. If a
        // paragraph comes before the first heading, that heading stays in the page too.
        foreach (var part in shown.Parts.SkipWhile(part => part.Text == window.Title))
            page.Add(Element(part));
    }

    Widget Element(WebPage.Part part) =>
        part.Kind == WebPage.Kind.Link
            ? new Row { Children = [new PlainButton { Text = Markup.Plain(part.Text), Clicked = () => Follow(part.Address) }] }
            : new Label
            {
                Text = Markup.Plain(part.Text),
                Style = part.Kind == WebPage.Kind.Heading ? Theme.Heading : Theme.Body,
                Lines = 0,
            };

    /// <summary>
    /// Keeps the history, unlike Open, so Back can return. A link within the server is cut to its
    /// bare name: "pages/terms.html" loads "terms".
    /// </summary>
    void Follow(string address)
    {
        if (Uri.TryCreate(address, UriKind.Absolute, out var outside) && outside.Scheme is "http" or "https")
            Scene.Device.Open($"{outside}");
        else
            Run(() => Load(Path.GetFileNameWithoutExtension(address)));
    }

    /// <summary>What the operators have to say now.</summary>
    async Task ShowMessage()
    {
        await Until(() => hub.playfabService.IsConnected);
        var said = await hub.playfabService.GetTitleData(MessageKey);
        // The value is set as the label's Key, not its Text. If it is missing or empty, the label
        // stays hidden as Open left it.
        if (said?.GetValueOrDefault(MessageKey) is { Length: > 0 } key)
            (maintenanceMessageTMP.Key, maintenanceMessageTMP.Active) = (key, true);
    }
}
