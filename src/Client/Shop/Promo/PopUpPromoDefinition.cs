namespace Vardholm.Client;

/// <summary>One thing that the game may tell after loading, and the texts of those that have a sheet of their own.</summary>
public sealed record PopUpPromoDefinition
{
    const string ClanQuestPhase = "ClanQuestPopUp";
    const string Platinum = "platinum";

    public static readonly IReadOnlyList<PopUpPromoDefinition> All = Json.Read<PopUpPromoDefinition[]>(Assets.Bytes("PopUpPromo"));

    public PopUpType type { get; init; }

    /// <summary>Higher ones first.</summary>
    public int priority { get; init; }
    public int minPlayerLevel { get; init; }
    public string title { get; init; } = "";
    public string head { get; init; } = "";
    public string text { get; init; } = "";
    public string button { get; init; } = "";

    /// <summary>The preference that remembers that it was shown on this device.</summary>
    public string Seen =>
        type switch
        {
            PopUpType.Facebook => "PromoFb",
            PopUpType.Discord => "PromoDisc",
            PopUpType.Twitter => "PromoTwit",
            PopUpType.Advisors => "PromoAdv",
            PopUpType.Templars => "PromoTempl",
            _ => "",
        };

    /// <summary>Where its button leads; empty: nowhere in this build, so it is not told.</summary>
    public string Page =>
        type switch
        {
            PopUpType.Facebook => ServiceAddresses.All.facebook,
            PopUpType.Discord => ServiceAddresses.All.discord,
            PopUpType.Twitter => ServiceAddresses.All.twitter,
            _ => "",
        };

    public bool CanOpenPopUp() =>
        !me.newSeason
        && me.level >= minPlayerLevel
        && type switch
        {
            PopUpType.Facebook or PopUpType.Discord or PopUpType.Twitter => IsUnseen && Page != "",
            PopUpType.ClanQuest => ShowClanQuestPopUp(),
            PopUpType.Advisors => IsUnseen && !(me.IsWeaponMasterOn && me.IsCommanderOn && me.IsWatcherOn && me.IsRecolterOn),
            PopUpType.Templars => hub.seasonController.myLeagueSO.id == Platinum && IsUnseen,
            PopUpType.CustomBundle => IsNew(Badges.CustomPack)
                && CustomPack.Active != null
                && me.CheckNewPlayerAndLevel(GameSettings.customBundleRewardLevel),
            PopUpType.PromoBundle => IsNew(Badges.PromoBundle)
                && BundlesManager.IsPromoBundleActive()
                && me.CheckNewPlayerAndLevel(GameSettings.promoBundleRewardLevel),
            PopUpType.ProgressiveBundle => IsNew(Badges.ProgressiveBundle)
                && !hub.bundlesManager.OneTimeBundleActive()
                && hub.bundlesManager.GetCurrentProgressiveBundle() != null,
            PopUpType.Watcher => me.IsWatcherOn && me.startHourWatcher == -1,
            PopUpType.Calendar => hub.calendarReward.CanCalendarAppear,
            _ => false,
        };

    public bool IsUnseen => hub.preferences.Int(Seen) != 1;

    static bool IsNew(string badge) => hub.notifUI.GetNotification(badge) > 0 && hub.shopController.IsInitialized();

    /// <summary>Members of a clan hear once that the quest has begun, and once that it is over.</summary>
    static bool ShowClanQuestPopUp()
    {
        var phase = hub.questManager.IsClanQuestActive() ? "Start" : "End";
        if (!me.IsInClan || hub.preferences.Text(ClanQuestPhase) == phase)
            return false;
        hub.preferences.Set(ClanQuestPhase, phase);
        return true;
    }
}
