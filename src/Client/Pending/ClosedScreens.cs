namespace Vardholm.Client;

/// <summary>Stands in for every screen that is not built yet: says what will be there. A screen with a <see cref="Door"/> takes its own place.</summary>
public sealed class ClosedScreens : Component
{
    /// <summary>What opens a screen, its name and its icon.</summary>
    static readonly (FSMEvents.EventsName Opens, string Key, string Icon)[] all =
    [
        (FSMEvents.EventsName.OpenAchievementPanel, "VH_HUD_FEATS", "achievements"),
        (FSMEvents.EventsName.OpenGamePlayEventPanel, "VH_HUD_EVENT", "event"),
        (FSMEvents.EventsName.OpenLootBoxPanel, "VH_HUD_CHESTS", "box-big"),
        (FSMEvents.EventsName.OpenTemplierPanel, "VH_HUD_TEMPLAR", "templar"),
    ];

    readonly Dialog window = new()
    {
        Name = "NotOpenYet",
        Active = false,
        Text = { Key = "VH_NOT_OPEN_YET" },
    };
    readonly PlainButton back = new() { Name = "BackToMap", Key = "VH_BACK" };
    bool opens;

    static GameManager hub => GameManager.instance!;

    public Widget Layout()
    {
        window.Buttons = [back];
        return new Stack { Components = [this], Children = [window] };
    }

    static void Leave() => hub.fsmController.SetTrigger(Triggers.ExitClick);

    protected override void OnSetUp()
    {
        foreach (var (opening, key, icon) in all)
            UIEventManager.StartListening(opening.ToString(), _ => Show(opening.ToString(), key, icon));
        UIEventManager.StartListening(Events.CustomMetaDataFSM, StateChanged);
    }

    void Show(string opening, string key, string icon)
    {
        if (Node.Parent!.All<Door>(true).Any(door => door.Is(opening)))
            return;
        opens = true;
        Show(key, icon, Leave);
    }

    /// <summary>For what opens from within a screen and is not built yet.</summary>
    public static void Tell(Scene scene, string key, string icon)
    {
        var closed = scene.First<ClosedScreens>(true)!;
        closed.Show(key, icon, () => closed.window.Closes());
    }

    void Show(string key, string icon, Action leave)
    {
        back.Clicked = leave;
        (window.Heading.Key, window.Kind.Icon) = (key, icon);
        window.Opens();
    }

    /// <summary>Said after the events of the new state.</summary>
    void StateChanged(string _)
    {
        if (!opens && window.Active)
            window.Closes();
        opens = false;
    }
}
