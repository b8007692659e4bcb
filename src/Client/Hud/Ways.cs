namespace Vardholm.Client;

/// <summary>The ways to a screen, a sheet or a place. What is open closes first.</summary>
public static class Ways
{
    const float Size = 88;

    /// <summary>A button of the HUD.</summary>
    /// <param name="name">Of the control; its caption stands under "VH_HUD_" and the same name.</param>
    /// <param name="screen">The trigger of the screen.</param>
    /// <param name="news">The counter whose number it wears.</param>
    public static Medallion To(string name, string icon, string screen, string news = "", string sound = Sounds.EachTap, float size = Size)
    {
        var way = new Medallion(icon, size)
        {
            Name = name,
            CaptionKey = $"VH_HUD_{name}".ToUpperInvariant(),
            Sound = sound,
            Clicked = () => Open(screen),
        };
        if (news != "")
            way.Badge.Add(new NotificationUI { notificationName = news });
        return way;
    }

    /// <summary>Leaves the screen that is open.</summary>
    public static void Close() => hub.fsmController.SetTrigger(Triggers.ExitClick);

    public static void Open(string screen)
    {
        Close();
        hub.fsmController.SetTrigger(screen);
    }

    /// <summary>To a place on the map.</summary>
    public static void GoTo(Loc place, Action? arrived = null)
    {
        hub.camController.TravelTo(place, arrived);
        Close();
    }

    /// <summary>The way back to the screen that is open now, on the tabs that it shows now. None from the map.</summary>
    public static Action? Back()
    {
        if (hub.fsmController.Screen is not { } screen)
            return null;
        var tabs = hub
            .uiManager.Node.All<PanelSelectorController>()
            .Where(tabs => tabs.currentPanel != "")
            .Select(tabs => (Tabs: tabs, Chosen: tabs.currentPanel))
            .ToList();
        return () =>
        {
            Open(screen);
            foreach (var (selector, chosen) in tabs)
                selector.SelectPanel(chosen);
        };
    }

    /// <param name="back">Where the way back leads, if not to where the player is now.</param>
    public static void OpenPlayer(string playerId, Action? back = null)
    {
        hub.uiManager.OpenPlayerSheetPanel(playerId, back ?? Back());
        Close();
    }

    public static void OpenClan(string clanId, Action? back = null)
    {
        hub.uiManager.OpenClanSheetPanel(clanId, back ?? Back());
        Close();
    }
}
