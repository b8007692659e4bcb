/*
 * Keeps the trip view in step with ExpeditionManager while it is enabled. RefreshTrip runs on
 * enabling and on refreshExpEvent, and compares diary, backpack and life with what was shown last,
 * so that only news is written or animated. OnUpdate moves what depends on the clock: timer, hero
 * and step bar. The click handlers check the price or ask before they hand an order to the
 * manager.
 */
namespace Vardholm.Client;

/// <summary>The trip: the hero in the country, the diary, the backpack, and what the player may order.</summary>
public sealed partial class ExpeditionExplorationSubPanel : Component
{
    /// <summary>Lines that are already on the page.</summary>
    int written;

    /// <summary>Finds that are already in the bag.</summary>
    int packed;
    float lastLife;

    static ExpeditionUpdater updater => hub.expeditionUpdater;
    static ExpeditionManager expeditionManager => updater.expeditionManager;

    protected override void OnEnable()
    {
        // Taking over life and finds before the first RefreshTrip keeps old wounds and finds from
        // being animated as new.
        expeditionManager.refreshExpEvent += RefreshTrip;
        (lastLife, packed) = (expeditionManager.Life, expeditionManager.expeditionRewardList.Count);
        written = 0;
        diary.DestroyChildren();
        RefreshTrip();
    }

    protected override void OnDisable() => expeditionManager.refreshExpEvent -= RefreshTrip;

    protected override void OnUpdate()
    {
        var state = expeditionManager.expeditionState;
        adventurerTimerTMP.Text =
            state == ExpeditionState.BACK ? Utils.TimeUtils(expeditionManager.claimDate) : Utils.FormatDate2Infos(expeditionManager.Travelled);
        // The sine gives two hops for each unit of the clock, up to 6 above the road.
        hero.Move = HeroPlace + (IsWalking ? new(0, -6 * MathF.Abs(MathF.Sin((float)Scene.Clock.Now * MathF.Tau))) : default);
        // Without a positive length there is nothing to divide by, and the bar stays empty. A
        // quarter minute into a step of one minute gives .25.
        dropRateSlider.Value = updater.nextStep - updater.lastStep is { Ticks: > 0 } length
            ? (float)Math.Clamp((Utils.dateNow - updater.lastStep) / length, 0, 1)
            : 0;
    }

    static bool IsWalking => expeditionManager.expeditionState is ExpeditionState.RUN or ExpeditionState.BACK;

    /// <summary>Something has happened on the way.</summary>
    void RefreshTrip()
    {
        var lines = expeditionManager.Diary;
        // Fewer lines than written means the diary was begun anew, so the page starts over.
        if (lines.Count < written)
        {
            written = 0;
            diary.DestroyChildren();
        }
        for (; written < lines.Count; written++)
            Write(lines[written]);
        int found = expeditionManager.expeditionRewardList.Count;
        finds.Setup(ExpeditionManager.InOneBag(expeditionManager.expeditionRewardList));
        if (found > packed)
            finds.Bumps();
        packed = found;
        nothing.Active = found == 0;
        Advise();
        // A rate of 1.0404 is shown as 104 percent.
        rateNbTMP.Text = NumberFormat.Percent($"{MathF.Floor(expeditionManager.DropRate * 100)}");
        ShowLife(expeditionManager.Life);
    }

    /// <summary>A wound shows what it cost.</summary>
    void ShowLife(float life)
    {
        // Rounding removes float noise: from 1 to .93 of 100 is 7. A revival gives a negative
        // number and throws up nothing.
        int all = GameSettings.expeditionSettings.lifeOfHero,
            lost = (int)MathF.Round((lastLife - life) * all);
        adventurerLifeBar.Value = life;
        adventurerLifeBar.Face = life > .5f ? Theme.Green : Theme.Red;
        adventurerLifeBar.Text = $"<sprite=heal> {MathF.Round(life * all)} / {all}";
        lastLife = life;
        if (lost > 0 && IsWalking)
            ThrowUp(lost);
    }

    void OnClickRezInBase() => Ask("VH_EXPEDITION_POPUP_REZ", VHPopUpType.WARNING, expeditionManager.GiveUp);

    void OnClickRez()
    {
        if (CanPay(expeditionManager.ResurectionPrice(), me.freeExpeditionResurection))
            Ask("VH_EXPEDITION_POPUP_PAYREZ", VHPopUpType.PLAYER, expeditionManager.ReviveHero);
    }

    void OnClickTeleport()
    {
        if (CanPay(ExpeditionManager.TeleportPrice(), me.freeExpeditionAcceleration))
            Run(expeditionManager.Teleport);
    }

    static bool CanPay(int price, int vouchers)
    {
        if (vouchers > 0 || Utils.CanIBuy(price))
            return true;
        NoSapphires.Offer();
        return false;
    }

    void Ask(string question, VHPopUpType kind, Func<Task> yes) => hub.popup.Ask(Utils.Text(question), () => Run(yes), kind);
}
