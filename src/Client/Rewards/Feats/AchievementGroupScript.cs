/*
 * Shows a list of achievement rows under a heading with their number. A touch on the heading flips
 * IsOpen, which hides or shows the viewport that holds the rows. Fill replaces the rows but does
 * not touch IsOpen, so a folded group stays folded.
 */
namespace Vardholm.Client;

/// <summary>A heading that folds and unfolds what stands below it.</summary>
public sealed class AchievementGroupScript : Stack
{
    readonly Column viewport = new() { Gap = 12 };
    readonly Icon arrow = new("arrow-down", 38);
    readonly Label count = new() { Style = Theme.LightStrong };

    public AchievementGroupScript(string key)
    {
        var head = new PlateButton
        {
            Height = 58,
            Clicked = () => IsOpen = !IsOpen,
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
                        count,
                        new Stack { Width = 8 },
                    ],
                },
            ],
        };
        Add(new Column { Gap = 12, Children = [head, viewport] });
    }

    public bool IsOpen
    {
        get => viewport.Active;
        // The viewport's own Active is the only record of the state. Fold through this property,
        // or the arrow will no longer agree with it.
        set => (viewport.Active, arrow.Name) = (value, value ? "arrow-down" : "arrow-right");
    }

    /// <summary>
    /// Read from the live children and cast one by one, so anything but an AchievementListItem in
    /// the viewport would throw.
    /// </summary>
    public IEnumerable<AchievementListItem> Rows => viewport.Children.Cast<AchievementListItem>();

    /// <summary>Without rows there is no heading.</summary>
    public void Fill(List<AchievementListItem> rows)
    {
        // Destroys the former rows, so the list must hold newly made ones and not those taken from
        // Rows.
        viewport.DestroyChildren();
        foreach (var row in rows)
            viewport.Add(row);
        (count.Text, Active) = ($"{rows.Count}", rows.Count > 0);
    }
}
