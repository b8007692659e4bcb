namespace Vardholm.Client;

// What the rest of the client needs of the interface until src/Client/Ui has it.

/// <summary>Named counters, shown as badges on buttons.</summary>
public sealed class VHNotifUI
{
    readonly Dictionary<string, int> counters = [];
    public Action<string, int>? Changed;

    public int this[string name] => counters.GetValueOrDefault(name);

    public void AddNotification(string name, int amount) => SetNotification(name, Math.Max(0, this[name] + amount));

    public void SetNotification(string name, int value)
    {
        counters[name] = value;
        Changed?.Invoke(name, value);
    }
}

public sealed class AudioManager : Component
{
    public void Init() { }
}

public sealed class UIManager : Component
{
    public MovementPanel? movementPanel;
    public ChatPanel? chatPanel;
    public ProgressiveBundleUIGButton? progressiveBundleUIGButton;
    public NewsButtonScript? newsButtonUIG;
    public TemplierPanelScript? templierPanel;
    public ClanNotifPanel? clanNotifPanel;

    public void Init() { }

    public void OnGameStart() { }

    public void DisplayCoLostPopup() { }

    public void DestroyDecoPopup() { }

    public void UpdateBrButton() { }

    public void GoToShop() { }

    public void OpenPlayerSheetPanel(string playerId, string from) { }

    /// <summary>Sparks where the map is touched, in window pixels.</summary>
    public void DoTouchEffect(System.Numerics.Vector2 pos) { }

    /// <summary>Shows the buttons near the ground, and from far away the overview of the kingdom.</summary>
    /// <param name="zoomValue">The eye's distance to the ground.</param>
    public void SetUIVisibility(float zoomValue) { }
}

public sealed class GUIManager : Component
{
    public void Init() { }
}

public sealed class ArtworkBundle : Component;

public sealed class ExitClickPanelScript : Component
{
    public void Init() { }
}

public sealed class GameGuideBtn : Component
{
    public void Init() { }
}

/// <summary>The look of a dialog.</summary>
public enum VHPopUpType
{
    WARNING,
    ERROR,
    PLAYER,
    MONET,
}

public sealed class Popup : Component
{
    public void Init() { }

    public void Set(int code, VHPopupAction action) => Set(Utils.Text($"VH_HTTP_ERROR_{code}"), action);

    public void Set(string msg, string btnYesText, Action? yesCallBack, VHPopUpType visu, string title, bool closeOnExitClick) => Log.Error(msg);

    public void Set(
        string msg,
        string btnYesText,
        string btnNoText,
        Action? yesCallBack,
        Action? noCallBack,
        VHPopUpType visu,
        string title,
        bool closeOnExitClick
    ) => Log.Error(msg);

    public void Set(string message, VHPopupAction action) => Log.Error(message);
}
