namespace Vardholm.Client;

/// <summary>A heading that folds and unfolds what stands below it.</summary>
public sealed class AchievementGroupScript : Stack
{
    readonly Column viewport = new() { Gap = 12 };
    readonly Icon arrow = new("arrow-down", 38);

    public AchievementGroupScript(string key, IReadOnlyCollection<Widget> rows, bool open)
    {
        var head = new PlateButton
        {
            Height = 58,
            Clicked = Toggle,
            Children =
            [
                new Row
                {
                    Margin = 8,
                    Gap = 14,
                    Children =
                    [
                        arrow,
                        new Label
                        {
                            Key = key,
                            Style = Theme.LightStrong.In(Theme.Gold.Light),
                            Grow = 1,
                        },
                        new Label { Text = $"{rows.Count}", Style = Theme.LightStrong },
                        new Stack { Width = 8 },
                    ],
                },
            ],
        };
        foreach (var row in rows)
            viewport.Add(row);
        Add(new Column { Gap = 12, Children = [head, viewport] });
        Show(open);
    }

    void Toggle() => Show(!viewport.Active);

    void Show(bool open) => (viewport.Active, arrow.Name) = (open, open ? "arrow-down" : "arrow-right");
}
