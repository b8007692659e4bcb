/*
 * Lays out the button for the next mission: a seal, the description above a bar and the reward,
 * and a badge on the upper corner. The labels, the seal and the bar are fields because Refresh
 * writes new content into them, while the tree around them stays the same. The button starts
 * inactive, as there is nothing to show before Refresh has received a mission.
 */
namespace Vardholm.Client;

partial class QuickShowMission
{
    readonly Label descTMP = new() { Style = Theme.LightStrong.At(27), Lines = 2 },
        reward = new() { Style = Theme.LightStrong };
    readonly Seal icon = new("quest", 72);
    readonly ProgressBar completion = new()
    {
        Face = Theme.Yellow,
        Height = 30,
        Grow = 1,
        Anchor = new(0, .5f),
    };

    public Widget Layout() =>
        new PlateButton
        {
            Name = "Mission",
            Width = 420,
            Active = false,
            Components = [this],
            Sound = Sounds.OpenAchievement,
            Clicked = Open,
            Children =
            [
                new Row
                {
                    Margin = 12,
                    Gap = 12,
                    Children = [icon, new Column { Grow = 1, Children = [descTMP, new Row { Gap = 12, Children = [completion, reward] }] }],
                },
                new Badge
                {
                    Anchor = Anchor.TopRight,
                    Move = new(10, -12),
                    Components = [new NotificationUI { notificationName = Badges.QuickShowMission, drawText = false }],
                },
            ],
        };
}
