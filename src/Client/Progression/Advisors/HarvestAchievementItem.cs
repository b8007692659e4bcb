namespace Vardholm.Client;

/// <summary>On a bar: how many of the day's treasures have been found.</summary>
public sealed class HarvestAchievementItem : Component
{
    (int Found, int All) shown;

    protected override void OnUpdate()
    {
        var now = (GameManager.Data?.player.treasureIndex ?? 0, GameSettings.treasureSpawnList.Length);
        if (now == shown)
            return;
        shown = now;
        var bar = (ProgressBar)Node;
        bar.Value = (float)shown.Found / Math.Max(1, shown.All);
        bar.Text = $"{shown.Found} / {shown.All}" + (shown.Found < shown.All ? "" : " <sprite=check>");
    }
}
