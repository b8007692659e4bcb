/*
 * Compares the player's experience with the threshold and obtains the level-up, from the server
 * or, in the onboarding, from a fixed script. Both ways end in the level-up panel's SetReward,
 * which writes experience, level and threshold to the player. Init sets the threshold before the
 * first check, and CheckXP waits while it is still zero.
 */
namespace Vardholm.Client;

/// <summary>Notices that the experience suffices for the next level and asks the server to grant it.</summary>
public sealed class XPController : Component
{
    const float xpCheckMinTime = 1;
    static readonly int[] told = [2, 6, 8, 10, 20, 30, 40, 50, 55, 60];

    /// <summary>Experience left after a level-up of the onboarding, by the new level.</summary>
    static readonly int[] onboardingXP = [0, 0, 0, 27, 92, 0, 106, 0];

    /// <summary>
    /// One interval before zero, so that a check at clock 0 is let through.
    /// </summary>
    double lastXPCheck = -xpCheckMinTime;

    /// <summary>What the server gives for a level-up.</summary>
    public sealed class LevelUpReward
    {
        public double xp;
        public int l;
        public RewardData g = new();
    }

    public void Init()
    {
        SetXPToLevelUp();
        CheckXP();
    }

    public static double GetXPToLevelUp() => PlayerRules.ExperienceToLevelUp(GameSettings.firstLevelXPNeeded, GameSettings.xpMultiplicator, me.level);

    public void SetXPToLevelUp() => me.nextLevelUpXP = GetXPToLevelUp();

    /// <summary>
    /// Cheap to call often: it leaves early unless a level is due, and server requests are at least
    /// xpCheckMinTime apart.
    /// </summary>
    public void CheckXP()
    {
        bool isDue = me.nextLevelUpXP > 0 && me.xp >= me.nextLevelUpXP; // while loading, nobody knows yet
        if (!isDue || Scene.Clock.Now - lastXPCheck < xpCheckMinTime)
            return;
        if (hub.gameInfo.IsInOnboardingTutorial)
        {
            Run(ApplyFakeRewards);
            return;
        }
        lastXPCheck = Scene.Clock.Now;
        hub.httpService.SendRequest(VHApi.GetReward(), SetLevelUp, VHService.Base);
    }

    /// <summary>A gift without soldiers means that no level was due.</summary>
    public void SetLevelUp(VHResponseInfo responseInfo)
    {
        // Any other code, an unreadable reward or an army of 1 or less leaves the player as is.
        if (responseInfo.vhCode.code != 200 || responseInfo.Read<LevelUpReward>() is not { g.army: > 1 } reward)
            return;
        me.xpTold = Utils.dateNow;
        // SetReward stores the new values first; the event then makes the bars read them.
        hub.uiManager.levelUpPanel.SetReward(reward);
        UIEventManager.TriggerEvent(Events.UpdateXpUI);
    }

    /// <summary>The onboarding plays its level-ups without the server.</summary>
    async Task ApplyFakeRewards()
    {
        await Seconds(.3);
        double gift = hub.tutorialController.FakeReward;
        // Levels 1 and 4 jump by two and give two points, so 1 leads to 3; any other level rises
        // by one and gives one.
        var (level, points) = me.level switch
        {
            1 => (3, 2),
            4 => (6, 2),
            _ => (me.level + 1, 1),
        };
        // The experience is looked up by the new level: 3 leaves 27, 6 leaves 106, and a level
        // beyond the table leaves 0.
        var reward = new LevelUpReward
        {
            l = level,
            xp = onboardingXP.ElementAtOrDefault(level),
            g = new()
            {
                gold = gift,
                army = gift,
                skillPoint = points,
            },
        };
        hub.uiManager.levelUpPanel.SetReward(reward);
        SetXPToLevelUp();
        UIEventManager.TriggerEvent(Events.UpdateXpUI);
    }

    public void CheckLevelUpAchievement()
    {
        hub.achievementManager.SetAchievement("LVL", me.level);
        hub.vhTracking.Track(Tracker.All, "FIRST_LVL_UP");
        // Sends each milestone up to the present level, so one that was jumped over, such as 2 on
        // the way from 1 to 3, is reported as well.
        foreach (int level in told)
            TrackLevel(level, me.level);
        hub.vhTracking.SendDDNATracking("levelUpEvent");
        hub.vhTracking.SendTrackingLevelUp(me.level);
    }

    public static void TrackLevel(int levelToTrack, int level)
    {
        if (level >= levelToTrack)
            hub.vhTracking.Track(Tracker.All, $"REACH_LVL_{levelToTrack}");
    }
}
