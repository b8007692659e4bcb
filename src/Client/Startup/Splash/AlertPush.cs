namespace Vardholm.Client;

/// <summary>Loading is slow. The account stays as it is, whatever the player chooses: a bad line must not cost anyone his realm.</summary>
public sealed class AlertPush : Component
{
    public required Action Wait { get; init; }

    public Widget Layout() =>
        new Stack
        {
            Name = "AlertPush",
            Components = [this],
            Children =
            [
                new Panel { Look = Looks.Dim },
                new Dialog
                {
                    Kind = { Icon = "clock", Face = Theme.Yellow },
                    Heading = { Key = "VH_LOADING_SLOW_TITLE" },
                    Text = { Key = "VH_LOADING_SLOW_TEXT" },
                    Buttons =
                    [
                        new PlainButton { Key = "VH_RESTART", Clicked = () => hub.RestartGame() },
                        new YesButton { Key = "VH_LOADING_WAIT", Clicked = Wait },
                    ],
                },
            ],
        };
}
