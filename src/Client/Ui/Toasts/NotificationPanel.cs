namespace Vardholm.Client;

/// <summary>Tells of battles, achievements and other news in short toasts: one at a time, as they came, and only on the plain map.</summary>
public sealed class NotificationPanel : Component
{
    /// <summary>A battle has ended.</summary>
    public sealed class VDNotif
    {
        /// <summary>The attacker won.</summary>
        public bool isVictory;

        /// <summary>The player was the attacker.</summary>
        public bool isAttack;
        public Place cityLoc = new();

        /// <summary>Written as an object with x and y.</summary>
        public sealed class Place
        {
            public int x;
            public int y;
        }
    }

    public sealed class AchNotif
    {
        public string id = "";
        public string achName = "";
        public string achSprite = "";

        /// <summary>Six hexadecimal digits.</summary>
        public string achColor = "";

        /// <summary>One of today's quests; they are told from feats at first sight.</summary>
        public bool isQuest;
    }

    const float belowHud = 200,
        fadeTime = .15f;

    /// <summary>What shows each of them, if there is still something to tell.</summary>
    readonly Queue<Func<Node?>> notifList = [];
    Node? notifGO;

    public Widget Layout() =>
        new Stack
        {
            Name = "Toasts",
            Margin = belowHud,
            Components = [this],
        };

    protected override void OnEnable()
    {
        UIEventManager.StartListening(Events.BattleReportNotification, AddBattleNotification, WhileShown);
        UIEventManager.StartListening(Events.AchievementNotification, AddAchievementNotification, WhileShown);
        UIEventManager.StartListening(Events.LocalNotice, AddNotice, WhileShown);
    }

    public void AddBattleNotification(string notifJson) => notifList.Enqueue(() => ShowBattle(Json.Read<VDNotif>(notifJson)));

    public void AddAchievementNotification(string achievementJson) => notifList.Enqueue(() => ShowAchievement(Json.Read<AchNotif>(achievementJson)));

    void AddNotice(string notice) => notifList.Enqueue(() => ShowNotice(Json.Read<LocalNotice>(notice)));

    protected override void OnUpdate()
    {
        SetAnimationNotification();
        var toasts = (Widget)Node;
        float step = Scene.Clock.Delta / fadeTime;
        toasts.Opacity = Math.Clamp(toasts.Opacity + (UIManager.IsMapFree ? step : -step), 0, 1);
    }

    public void SetAnimationNotification()
    {
        if (notifGO is { Scene: not null } || !UIManager.IsMapFree || hub.battleStage.IsOn)
            return;
        if (notifList.TryDequeue(out var next))
            notifGO = next();
    }

    Widget ShowBattle(VDNotif battle)
    {
        var toast = new VictoireDefeatNotif();
        Node.Add(toast.Layout());
        toast.Setup(battle.isAttack, battle.isVictory, new(battle.cityLoc.x, battle.cityLoc.y));
        return toast.Layout();
    }

    /// <summary>Until the map was free its sapphires may have been taken, a new day begun, or another language chosen.</summary>
    Widget? ShowAchievement(AchNotif achievement)
    {
        var (title, isRewarded) =
            achievement.isQuest && hub.dailyQuestManager.GetQuest(achievement.id) is { } quest ? (quest.Title, quest.rewarded || !quest.done)
            : hub.achievementManager.All.FirstOrDefault(feat => feat.id == achievement.id) is { } feat ? (feat.Title, feat.rewarded)
            : (achievement.achName, false);
        if (isRewarded)
            return null;
        achievement.achName = title;
        var toast = new AchievementNotification();
        Node.Add(toast.Layout());
        toast.Setup(achievement);
        return toast.Layout();
    }

    Widget ShowNotice(LocalNotice notice)
    {
        var toast = new NoticeToast();
        Node.Add(toast.Layout());
        toast.Setup(notice);
        return toast.Layout();
    }
}
