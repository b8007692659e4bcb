namespace Vardholm.Client;

/// <summary>The own player's unspent skill points on a badge, which reminds of them every few seconds. Sits on the badge's button.</summary>
public sealed class NotificationSkillPoint(Badge badge) : Component
{
    int lastSkillPoint;
    double nextpop;

    public float popupTimeInterval = 10;

    protected override void OnUpdate()
    {
        int points = GameManager.Data?.player.skillPoint ?? 0;
        if (points != lastSkillPoint || points > 0 && Scene.Clock.Game >= nextpop)
        {
            badge.Count = points;
            if (points > 0)
                badge.Bumps();
            nextpop = Scene.Clock.Game + popupTimeInterval;
        }
        lastSkillPoint = points;
    }
}
