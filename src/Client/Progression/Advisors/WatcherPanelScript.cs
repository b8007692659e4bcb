namespace Vardholm.Client;

/// <summary>The watcher: the hours of each day in which nobody can attack the player, and the way to choose them or to do without him.</summary>
public sealed partial class WatcherPanelScript : Component, IBack
{
    const int Day = 24;

    /// <summary>The first hour while it is being chosen, on the server's clock.</summary>
    int startHour;
    bool isChoosing,
        wasActive;

    /// <summary>Answer to the choice of hours.</summary>
    public sealed class CooldownObject
    {
        public int hour = -1;
        public DateTime cooldown;
    }

    protected override void OnEnable()
    {
        isChoosing = me.startHourWatcher == -1;
        startHour = Math.Max(0, me.startHourWatcher);
        LetLeave(!isChoosing || !me.IsWatcherOn);
        Show();
    }

    /// <summary>A watcher without hours guards nothing: until they are chosen, neither cross nor Escape nor a click beside the window leads out.</summary>
    void LetLeave(bool may)
    {
        window.Close = may ? Ways.Close : null;
        UIEventManager.TriggerEvent(Events.BlockExitPanel, may ? "false" : "true");
    }

    public void Back() => window.Leave?.Invoke();

    protected override void OnUpdate()
    {
        if (isChoosing)
            return;
        if (me.IsWatcherActive != wasActive)
            Show();
        else
            ShowTime();
    }

    void OpenChangePanel()
    {
        (isChoosing, startHour) = (true, Math.Max(0, me.startHourWatcher));
        Show();
    }

    /// <summary>The hours stay as they were. Who has never chosen any cannot go back.</summary>
    void CloseChangePanel()
    {
        (isChoosing, startHour) = (false, me.startHourWatcher);
        Show();
    }

    void AddHour(int hours)
    {
        startHour = (startHour + hours + Day) % Day;
        Show();
    }

    async Task SetProtectionPeriod()
    {
        var answer = await Orders.Give(VHApi.SetPeriod(BodyHelper.SetWatcher(startHour)));
        LetLeave(true); // also after a failure, which must not lock the player in
        if (answer == null)
            return;
        if (answer.Read<CooldownObject>() is { hour: >= 0 } chosen)
        {
            hub.gameData.SetWatcherCooldown(chosen.cooldown);
            startHour = chosen.hour;
        }
        me.startHourWatcher = startHour;
        isChoosing = false;
        hub.watcherBtn.CheckWatcher();
        Show();
    }

    void OpenDisablePopUp() => hub.popup.Ask(Utils.Text("VH_POPUP_WATCHERDISABLE"), () => Run(ConfirmDisable), VHPopUpType.WARNING);

    async Task ConfirmDisable()
    {
        if (await Orders.Give(VHApi.DisableWatcher("")) == null)
            return;
        hub.gameData.SetWatcherCooldown(default);
        hub.watcherBtn.CheckWatcher();
        Show();
    }
}
