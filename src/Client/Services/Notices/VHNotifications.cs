namespace Vardholm.Client;

/// <summary>
/// Whether the player wants to be told of attacks. The choice is kept with the account and changed by nobody else: who has not chosen yet is
/// asked once, after a battle.
/// </summary>
public sealed class VHNotifications
{
    static PFUserData account => hub.gameInfo.pFUserData;

    /// <summary>The place of the last notice that was touched; a new start of the game begins there.</summary>
    public static Loc FocusCity { get; private set; }
    public static bool HaveNewFocus { get; private set; }

    public bool IsSubscribe => account.haveNotif;

    /// <summary>The settings' switch: the choice itself.</summary>
    public void OnNotifToogleChange(bool value, Action<bool> refreshToogle)
    {
        ActiveNotification(value);
        refreshToogle(value);
    }

    /// <summary>Offers the notices to a player who has not chosen yet.</summary>
    public void Propose()
    {
        if (account.hasChosenNotif)
            return;
        account.hasChosenNotif = true; // asked once a run at most
        hub.popup.WhenHandsAreFree(Ask);
    }

    void Ask() =>
        hub.popup.Set(
            Utils.Text("VH_NOTIF_ASK"),
            Utils.Text("VH_YES"),
            Utils.Text("VH_NO"),
            () => ActiveNotification(true),
            () => ActiveNotification(false),
            VHPopUpType.PLAYER
        );

    public void ActiveNotification(bool value)
    {
        (account.haveNotif, account.hasChosenNotif) = (value, true);
        hub.playfabService.SetUserData(new() { [PFUserData.PUSH_NOTIF_KEY] = value.ToString() });
    }

    /// <summary>An enemy army has been seen.</summary>
    public void TellAttack(MovementData movement)
    {
        if (!IsSubscribe || movement.isScout || hub.gameData.GetCity(movement.toLoc) is not { } city)
            return;
        object[] facts =
        [
            Markup.Plain(movement.fromPlayer?.username ?? Utils.Text("VH_NOTICE_SOMEBODY")),
            Markup.Plain(city.name),
            Utils.FormatDate2Infos(WireDate.Read(movement.toDate) - Utils.dateNow),
        ];
        hub.notificationManager.Tell(
            new()
            {
                title = Utils.texts.Format("VH_NOTICE_ATTACK_TITLE", facts),
                text = Utils.texts.Format("VH_NOTICE_ATTACK", facts),
                place = city.cubePosition,
            }
        );
    }

    public void OnNotificationClicked(LocalNotice notice)
    {
        if (notice.place is { } place)
        {
            (FocusCity, HaveNewFocus) = (place, true);
            hub.camController.TravelTo(place);
        }
        else if (notice.id == NotificationManager.Gift)
            CalendarReward.OpenCalendar();
        else
            Ways.Open(notice.id == NotificationManager.Explorer ? Screen.Expedition : Screen.Reports);
    }
}
