/*
 * Declares the widgets of one army row and sets them side by side. The constructor in the other
 * half fills them through ShowMarch or ShowCamp, then calls Line to place them; Refresh goes on
 * changing the time, the bar and the speed-up button.
 */
namespace Vardholm.Client;

partial class MovementReport
{
    /// <summary>
    /// Refresh rounds the progress by this width too, so the bar moves in steps of 1/230.
    /// </summary>
    const float BarWidth = 230;

    readonly Seal kind = new();
    readonly LevelShield level = new();
    /// <summary>
    /// Hidden until ShowTarget finds a temple, which then takes the place of the level shield.
    /// </summary>
    readonly Seal temple = new("", 74) { Face = Theme.Lacquer, Active = false };
    readonly Label cityName = new() { Style = Theme.Strong },
        what = new() { Style = Theme.Small },
        army = new() { Style = Theme.Figure.At(36), Align = 1 },
        playerName = new() { Style = Theme.Strong },
        clan = new() { Style = Theme.Small },
        time =
            new()
            {
                Name = "TimeLeft",
                Style = Theme.Figure.At(34),
                Align = .5f,
            };
    /// <summary>
    /// Flag and face start out blank; ShowPlayer or ShowCamp sets whose they are.
    /// </summary>
    readonly Banner flag = new(Standard.Of([]), 92);
    readonly Avatar face = new(Person.Of());
    readonly ProgressBar progress = new() { Height = 18, Width = BarWidth };
    /// <summary>
    /// Starts hidden, and Refresh decides each time whether it shows.
    /// </summary>
    readonly PriceButton accel = new() { Name = "SpeedUp", Active = false };
    readonly Medallion focus = new("focus", 76) { Name = "ShowOnMap", Face = Theme.Walnut };

    /// <summary>
    /// The speed-up button sits in a stack of fixed width, so its column keeps its place in rows
    /// where the button is hidden.
    /// </summary>
    Row Line()
    {
        Height = 126;
        // The bar takes its colour from the kind of march once, here, so kind.Face must be set
        // before Line is called.
        progress.Face = kind.Face;
        return new()
        {
            Margin = 16,
            Gap = 18,
            Children =
            [
                kind,
                level,
                temple,
                Two(cityName, what, 4),
                new Stack { Width = 190, Children = [army] },
                new Stack { Width = 12 },
                new Button
                {
                    Grow = 5,
                    Clicked = OpenPlayerSheet,
                    Children = [new Row { Gap = 14, Children = [flag, face, Two(playerName, clan, 1)] }],
                },
                new Column
                {
                    Width = BarWidth,
                    Align = .5f,
                    Gap = 4,
                    Children = [time, progress],
                },
                new Stack { Width = 180, Children = [accel] },
                focus,
            ],
        };
    }

    static Column Two(Label first, Label second, float grow) =>
        new()
        {
            Grow = grow,
            Align = .5f,
            Gap = 2,
            Children = [first, second],
        };
}
