namespace Vardholm.Client;

/// <summary>The own player's screen: the profile, and the editors of portrait and banner that are reached from it.</summary>
public sealed partial class PlayerPanelScript : Component
{
    protected override void OnEnable() => Show(profile, "VH_HUD_PROFILE");

    /// <summary>The editors save when they are hidden.</summary>
    protected override void OnDisable() => (avatarCustoPanel.Active, etendardCustoPanel.Active) = (false, false);

    void Show(Widget page, string title)
    {
        foreach (var other in (Widget[])[profile, avatarCustoPanel, etendardCustoPanel, reset])
            other.Active = other == page;
        window.TitleKey = title;
        window.Back = page == profile ? null : () => Show(profile, "VH_HUD_PROFILE");
    }

    static void Leave() => GameManager.instance!.fsmController.SetTrigger(Triggers.ExitClick);
}
