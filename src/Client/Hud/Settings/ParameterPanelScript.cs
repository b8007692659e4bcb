/*
 * Fills the controls with the current settings whenever the panel is enabled, and applies each
 * change as it is made. OnEnable reads preferences and services; the handlers tied on in Layout
 * then act on the game and mostly store the value through kept. SetLanguage listens to
 * Scene.Texts.Changed only between OnEnable and OnDisable, and dropping either half would leave
 * stale texts or pile up listeners. The remaining methods open other panels and screens or act on
 * the account.
 */
namespace Vardholm.Client;

/// <summary>The settings. Every value is read anew each time they open, and holds at once.</summary>
public sealed partial class ParameterPanelScript : Component
{
    /// <summary>Of ten.</summary>
    const int usualVolume = 5;

    /// <summary>Seconds for which a copied id shines.</summary>
    const float copied = 1.5f;

    /// <summary>
    /// Set by a use of the notification toggle and cleared on opening. OnDisable reports "notifOff"
    /// only if the toggle was used and ended off, so off and on again reports nothing.
    /// </summary>
    bool _notifToogleChanged;

    static Preferences kept => hub.preferences;

    protected override void OnEnable()
    {
        hub.fsmController.SetBool(Flags.ComeFromNeutralState, false);
        // One chain of assignments clears the flag and hides the three panels, so none left open
        // last time shows again.
        _notifToogleChanged = languagePanel.Node.Active = accountPanel.Active = confirmationPanel.Node.Active = false;
        hub.uiManager.linkAccountpanel.Node.Active = false;
        // With nothing stored yet, the music is on at volume 5.
        music.Show(kept.Int(AudioManager.MusicVolume, usualVolume), kept.Int(AudioManager.MusicOn, 1) == 1);
        sound.Show(kept.Int(AudioManager.SoundVolume, usualVolume), kept.Int(AudioManager.SoundOn, 1) == 1);
        // The preference says smooth and the toggle says 30 pictures, so they are opposites: a
        // stored 1, or nothing stored, leaves the toggle off.
        fpsToggle.isOn = kept.Int(VHClientSettings.Smooth, 1) != 1;
        censureChat.isOn = kept.Int(SettingController.Censure, 1) == 1;
        notificationToggle.isOn = hub.notificationService?.IsSubscribe == true;
        shareToggle.isOn = hub.vhTracking.IsAllowed;
        share.Active = hub.vhTracking.analytics != null;
        promoCodeBtn.Active = hub.gameInfo.ServLoc != "VA";
        SetLanguage();
        Scene.Texts.Changed += SetLanguage; // the letters of a language may come late
    }

    /// <summary>A key changes it too.</summary>
    protected override void OnUpdate() => fullScreen.isOn = Scene.Device.FullScreen;

    protected override void OnDisable()
    {
        Scene.Texts.Changed -= SetLanguage;
        if (_notifToogleChanged && !notificationToggle.isOn)
            hub.vhTracking.SendDDNATracking("notifOff");
    }

    /// <summary>Back on means the usual volume, not the one before.</summary>
    public void ToggleMusicMute(bool on)
    {
        // Runs through ChangeMusicVolume, so row, sound and stored value change together; off
        // stores a volume of 0.
        ChangeMusicVolume(on ? usualVolume : 0);
        if (!on)
            hub.vhTracking.Track(Tracker.All, "MUTE_MUSIC");
    }

    public void ToggleSoundMute(bool on)
    {
        ChangeSoundVolume(on ? usualVolume : 0);
        if (!on)
            hub.vhTracking.Track(Tracker.All, "MUTE_SOUND");
    }

    public void ChangeMusicVolume(float value)
    {
        // The switch follows the slider: 3 shows as on, and 0 turns it off and strikes out the
        // icon.
        music.Show(value, value > 0);
        hub.audioManager.ChangeVolumeMusic(value);
        kept.Set(AudioManager.MusicVolume, (int)value);
    }

    public void ChangeSoundVolume(float value)
    {
        sound.Show(value, value > 0);
        hub.audioManager.ChangeVolumeSound(value);
        // The cast drops a fraction, as the preference is read back as a whole number.
        kept.Set(AudioManager.SoundVolume, (int)value);
    }

    /// <param name="on">30 pictures a second, which is easier on the machine.</param>
    public void OnToggleFPS(bool on)
    {
        // Stored the other way round, to match how OnEnable reads it: on writes 0.
        kept.Set(VHClientSettings.Smooth, on ? 0 : 1);
        Scene.Device.FrameRate = on ? 30 : 60;
    }

    public void OnToggleCensure(bool on)
    {
        kept.Set(SettingController.Censure, on ? 1 : 0);
        GameSettings.isCensured = on;
        // Both chat views are refreshed after the setting has changed, so that the new choice can
        // reach what they already show.
        hub.uiManager.chatPanel.Refresh();
        hub.uiManager.chatThumbnail.UpdateChat();
    }

    public void OnToogleChange(bool on)
    {
        // Noted even without a notification service. With one, RefreshToogle goes along as a
        // callback, through which the service can set the toggle to another value than the one
        // asked for.
        _notifToogleChanged = true;
        hub.notificationService?.OnNotifToogleChange(on, RefreshToogle);
    }

    void RefreshToogle(bool value) => notificationToggle.isOn = value;

    public void SetLanguage()
    {
        // First throws when no entry has this name, so each language that Texts can take needs one
        // in LanguageInfo.All.
        languageTMP.Text = LanguageInfo.All.First(language => language.Name == Scene.Texts.Language).Shown;
        playfabTMP.Text = $"{Scene.Texts["VH_USER_ID"]} : {hub.gameInfo.PlayfabId}";
    }

    public void OpenLanguagePanel()
    {
        languagePanel.Setup(this);
        languagePanel.Node.Active = true;
    }

    public void OpenLinkPanel() => accountPanel.Active = true;

    public void OpenConfirmationDeletePanel() => confirmationPanel.Node.Active = true;

    public void OpenPromoCode() => Scene.First<RedeemPanelScript>(true)!.Open();

    public void OpenZendesk() => hub.bugReport.Open();

    /// <summary>Where players meet; without a place outside, the server's own page.</summary>
    public void OpenDiscord() => hub.webViewPanel.Open(ServiceAddresses.All.discord is { Length: > 0 } page ? page : "community");

    public void ReplayTutorial()
    {
        // The invariant format keeps the decimal point the same in every culture. The mark has to
        // be stored before the game restarts.
        kept.Set(TutorialFSM.Replay, FormattableString.Invariant($"{Scene.Clock.Now}"));
        hub.vhTracking.Track(Tracker.All, "REPLAY_TUTO");
        hub.RestartGame();
    }

    public void OnClickNewsButton() => Ways.Open(Screen.News);

    public void OnClickCopy()
    {
        // Without an id the clipboard gets an empty text.
        Scene.Device.Clipboard = hub.gameInfo.PlayfabId ?? "";
        Mover.Of(playfabTMP).Play(copied, Ease.Linear, UpdateCopy);
    }

    /// <summary>
    /// The clamp keeps the mix between the two colours. At t = .3 the curve is 1 and the id has the
    /// Gain colour; at the end it is back at InkSoft.
    /// </summary>
    void UpdateCopy(float t) => playfabTMP.Style = Theme.Small.In(Brush.Mix(Theme.InkSoft, Theme.Gain, Math.Clamp(copyCurve[t], 0, 1)));
}
