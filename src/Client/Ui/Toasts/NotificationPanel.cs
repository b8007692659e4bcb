namespace Vardholm.Client;

/// <summary>Tells of battles and achievements in short toasts: one at a time, in the order in which they came, and only on the plain map.</summary>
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
        public string achName = "";
        public string achSprite = "";

        /// <summary>Six hexadecimal digits.</summary>
        public string achColor = "";
    }

    const float belowHud = 200;
    readonly Queue<(bool IsBattle, string Json)> notifList = [];
    Node? notifGO;

    static GameManager hub => GameManager.instance!;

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
    }

    public void AddBattleNotification(string notifJson) => notifList.Enqueue((true, notifJson));

    public void AddAchievementNotification(string achievementJson) => notifList.Enqueue((false, achievementJson));

    protected override void OnUpdate() => SetAnimationNotification();

    public void SetAnimationNotification()
    {
        if (notifList.Count == 0 || notifGO is { Scene: not null } || !hub.gameInfo.GameIsLoaded || !hub.fsmController.IsInState("NeutralState"))
            return;
        var (isBattle, json) = notifList.Dequeue();
        if (isBattle)
            ShowBattle(Json.Read<VDNotif>(json));
        else
            ShowAchievement(Json.Read<AchNotif>(json));
    }

    void ShowBattle(VDNotif battle)
    {
        var toast = new VictoireDefeatNotif();
        Node.Add(notifGO = toast.Layout());
        toast.Setup(battle.isAttack, battle.isVictory, GameManager.Data?.GetCity(new Loc(battle.cityLoc.x, battle.cityLoc.y)));
    }

    void ShowAchievement(AchNotif achievement)
    {
        var toast = new AchievementNotification();
        Node.Add(notifGO = toast.Layout());
        toast.Setup(achievement.achName, achievement.achSprite, achievement.achColor);
    }
}
