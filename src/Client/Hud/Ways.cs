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

    public static void Open(string screen)
    {
        var states = hub.fsmController;
        states.SetTrigger(Triggers.ExitClick);
        states.SetTrigger(screen);
    }

    /// <summary>To a place on the map.</summary>
    public static void GoTo(Loc place)
    {
        hub.camController.TravelTo(place);
        hub.fsmController.SetTrigger(Triggers.ExitClick);
    }

    /// <param name="origin">The screen that the way back leads to.</param>
    public static void OpenPlayer(string playerId, string origin)
    {
        hub.fsmController.SetTrigger(Triggers.ExitClick);
        hub.uiManager.OpenPlayerSheetPanel(playerId, origin);
    }

    public static void OpenClan(string clanId, string origin = "")
    {
        hub.fsmController.SetTrigger(Triggers.ExitClick);
        hub.uiManager.OpenClanSheetPanel(clanId, origin);
    }
}
