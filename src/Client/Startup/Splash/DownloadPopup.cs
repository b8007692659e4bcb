namespace Vardholm.Client;

/// <summary>Shows the download of new content. The player may start as soon as all that the game needs is here.</summary>
public sealed class DownloadPopup : Component
{
    readonly GoldButton button = new()
    {
        Name = "LaunchButton",
        Key = "VH_DOWNLOAD_START",
        Size = ButtonSize.Large,
        Width = 420,
        Anchor = Anchor.Top,
        Blocked = true,
    };

    /// <summary>How much has come, from 0 to 1.</summary>
    public ProgressBar ProgressBar { get; } = new() { Height = 44 };

    /// <summary>Marks on the bar from where on the game can start.</summary>
    public Widget Indicator { get; } = new Icon("arrow-down", 40) { Anchor = Anchor.TopLeft };

    /// <summary>The amounts.</summary>
    public Label Text { get; } = new() { Style = Theme.Strong, Align = .5f };

    public Widget Layout() =>
        new Stack
        {
            Name = "DownloadPopup",
            Active = false,
            Components = [this],
            Children =
            [
                new Panel { Look = Looks.Dim },
                new Window
                {
                    TitleKey = "VH_DOWNLOAD_TITLE",
                    Width = 1000,
                    Height = 0,
                    Page = new Column
                    {
                        Gap = 24,
                        Children =
                        [
                            new Prose("VH_DOWNLOAD_TEXT"),
                            new Stack { Height = 84, Children = [new Stack { Anchor = new(0, 1, false), Children = [ProgressBar] }, Indicator] },
                            Text,
                            button,
                        ],
                    },
                },
            ],
        };

    public void Show()
    {
        button.Blocked = true;
        Node.Active = true;
    }

    public void Offer(Action launch)
    {
        button.Blocked = false;
        button.Clicked = launch;
    }

    /// <summary>The game goes on, and may have a question to ask.</summary>
    public void Withdraw() => Node.Active = false;
}
