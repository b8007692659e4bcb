namespace Vardholm.Client;

/// <summary>
/// Tells the player things in the running game when their time has come. They outlive a restart; one whose time passes while the game is
/// closed is dropped, since the game then shows what has happened.
/// </summary>
public sealed class NotificationManager : Component
{
    /// <summary>The id of notices that no later one replaces: those of armies on their way.</summary>
    public const int Arrival = 0;

    /// <summary>The ids of the calendar's gift and of the explorer who comes home.</summary>
    public const int Gift = 700,
        Explorer = 800;

    const string Kept = "ScheduledNotices";
    List<LocalNotice> scheduled = [];
    bool isAway;

    public void Initialize()
    {
        try
        {
            scheduled = hub.preferences.Text(Kept) is { Length: > 0 } kept ? Json.Read<List<LocalNotice>>(kept) : [];
        }
        catch (System.Text.Json.JsonException e)
        {
            Log.Warning("Scheduled notices cannot be read: " + e.Message);
        }
        scheduled.RemoveAll(notice => notice.time < Utils.dateNow);
    }

    public void Schedule(string title, string text, TimeSpan delay) => Schedule(Arrival, title, text, delay);

    /// <summary>In the place of an earlier one of the same id.</summary>
    public void Schedule(int id, string title, string text, TimeSpan delay)
    {
        if (id != Arrival)
            Cancel(id);
        scheduled.Add(
            new()
            {
                id = id,
                title = title,
                text = text,
                time = Utils.dateNow + delay,
            }
        );
        Save();
    }

    public void Cancel(int id)
    {
        if (scheduled.RemoveAll(notice => notice.id == id) > 0)
            Save();
    }

    public void CancelAll()
    {
        scheduled.Clear();
        Save();
    }

    /// <summary>At once, or as soon as the player looks at the map. Beside the window too while it is minimised.</summary>
    public void Tell(LocalNotice notice)
    {
        UIEventManager.TriggerEvent(Events.LocalNotice, Json.Write(notice));
        if (isAway)
            Scene.Device.Notify(Markup.Strip(Utils.Text(notice.title)), Markup.Strip(Utils.Text(notice.text)));
    }

    protected override void OnFocus(bool on) => isAway = !on;

    protected override void OnUpdate()
    {
        if (scheduled.Count == 0 || !hub.gameInfo.GameIsLoaded)
            return;
        var due = scheduled.FindAll(notice => notice.time <= Utils.dateNow);
        if (due.Count == 0)
            return;
        scheduled = [.. scheduled.Except(due)];
        Save();
        due.ForEach(Tell);
    }

    void Save() => hub.preferences.Set(Kept, Json.Write(scheduled));
}
