/*
 * Picks what to tell the player after loading and acts on the answer. ShowPopUp waits for a free
 * map, takes the highest-ranked promo that may open and passes it to OpenPromoPopUp, which marks
 * it as seen and either leads to another screen or calls Show. The question about attack notices
 * goes its own way: CheckPromoMotivNotif decides, and the window opens once the reports panel
 * closes.
 */
namespace Vardholm.Client;

/// <summary>After loading the game may tell one thing, never two. It closes at once.</summary>
public sealed partial class PopUpPromo : Component
{
    const string Motivated = "MotivNotification";
    const int FromLevel = 25,
        AgainFromLevel = 50,
        Defeats = 2;

    /// <summary>The question about notices is settled for this run.</summary>
    bool blockPromoMotiv;

    public void ShowPopUp() => Run(ShowOnFreeMap);

    /// <summary>Other screens may open at the start, such as that of new recruits. Whom an enemy threatens has other cares.</summary>
    async Task ShowOnFreeMap()
    {
        // Half a second must have passed and the map be free at the same moment, so a screen that
        // opens meanwhile holds this back.
        double settled = Scene.Clock.Now + .5;
        await Scene.Until(() => Scene.Clock.Now > settled && UIManager.IsMapFree);
        if (hub.gameData.dataMovements.to.Count > 0)
            return;
        // The ranking comes before the test because CanOpenPopUp stores the clan quest's phase
        // when it says yes; if that promo were then not opened, its news would be lost.
        if (PopUpPromoDefinition.All.OrderByDescending(promo => promo.priority).FirstOrDefault(promo => promo.CanOpenPopUp()) is { } first)
            OpenPromoPopUp(first);
    }

    public void OpenPromoPopUp(PopUpType type) => OpenPromoPopUp(Find(type));

    /// <summary>For those that lead to a page: not a second time, and not where there is none.</summary>
    public void OpenOnce(PopUpType type)
    {
        if (Find(type) is { IsUnseen: true, Page: not "" } promo)
            OpenPromoPopUp(promo);
    }

    /// <summary>
    /// Throws if the PopUpPromo asset has no entry of this type.
    /// </summary>
    static PopUpPromoDefinition Find(PopUpType type) => PopUpPromoDefinition.All.First(promo => promo.type == type);

    void OpenPromoPopUp(PopUpPromoDefinition promo)
    {
        // Types without a Seen key are not remembered here; their own conditions in CanOpenPopUp
        // decide whether they return.
        if (promo.Seen != "")
            hub.preferences.Set(promo.Seen, 1);
        switch (promo.type)
        {
            case PopUpType.ClanQuest:
                Scene.First<ClanQuestPopUp>(true)?.Setup(hub.questManager.IsClanQuestActive());
                break;
            case PopUpType.CustomBundle:
                // CanOpenPopUp has checked that Active is not null; a caller that opens by type
                // skips that test and must be sure of it.
                OpenBundle(panel => panel.Setup(CustomPack.Active!));
                break;
            case PopUpType.PromoBundle:
                OpenBundle(panel => panel.Setup(BundlesManager.PromoBundle!));
                break;
            case PopUpType.ProgressiveBundle:
                OpenBundle(panel => panel.Setup(hub.bundlesManager.GetCurrentProgressiveBundle()!));
                break;
            case PopUpType.Watcher:
                hub.fsmController.SetTrigger(Screen.Watcher);
                break;
            case PopUpType.Calendar:
                CalendarReward.OpenCalendar();
                break;
            default:
                Show(promo);
                break;
        }
    }

    static void OpenBundle(Action<BundlesPanel> setup)
    {
        setup(hub.uiManager.bundlesPanel);
        hub.fsmController.SetTrigger(Screen.EventBundle);
    }

    void OnClick(PopUpPromoDefinition promo)
    {
        Node.Active = false;
        switch (promo.type)
        {
            case PopUpType.Advisors:
                UIEventManager.TriggerEvent(Events.ShopPanelMoveTo, "advisor");
                Ways.Open(Screen.Shop);
                break;
            case PopUpType.Templars:
                Ways.Open(Screen.Templier);
                break;
            case PopUpType.Notices:
                hub.notificationService?.ActiveNotification(true);
                break;
            default:
                Scene.Device.Open(promo.Page);
                break;
        }
    }

    /// <summary>Whoever has lost several cities and hears of no attack is asked once whether he wants to.</summary>
    public void CheckPromoMotivNotif()
    {
        // Only a known false goes on: without a service IsSubscribe yields null, which differs
        // from false and returns here.
        if (blockPromoMotiv || hub.notificationService?.IsSubscribe != false)
            return;
        // From level 50 the stored mark is cleared so that the question can return, and
        // blockPromoMotiv limits this to once per run. At level 60 with three lost defences the
        // mark goes from 1 to 0 and back to 1. From 25 to 49 the mark stays.
        if (me.level >= AgainFromLevel)
        {
            hub.preferences.Set(Motivated, 0);
            blockPromoMotiv = true;
        }
        if (hub.preferences.Int(Motivated) != 0 || me.level < FromLevel || !CheckDefenseDefeats())
            return;
        hub.preferences.Set(Motivated, 1);
        UIEventManager.StartListening(nameof(FSMEvents.EventsName.CloseReportsPanel), OpenPromoMotiv);
    }

    /// <summary>
    /// Strictly more than Defeats: two lost defences are not enough, three are.
    /// </summary>
    static bool CheckDefenseDefeats() => hub.gameData.pvpBattleReport.Count(report => !report.isAttack && !report.IWin) > Defeats;

    void OpenPromoMotiv(string _)
    {
        UIEventManager.StopListening(nameof(FSMEvents.EventsName.CloseReportsPanel), OpenPromoMotiv);
        Show(
            new()
            {
                type = PopUpType.Notices,
                title = "VH_POPUP_NOTICES_TITLE",
                head = "VH_POPUP_NOTICES_HEAD",
                text = "VH_POPUP_NOTICES_TEXT",
                button = "VH_POPUP_NOTICES_BUTTON",
            }
        );
    }
}
