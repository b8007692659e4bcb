namespace Vardholm.Client;

/// <summary>Saves what the player changed about himself: asks, sends, and takes the change over when the server has it.</summary>
public sealed class SavingPanelScript : Component
{
    string[] custoItems = [];

    static GameManager hub => GameManager.instance!;

    // The editors close, and so save, while the profile is being hidden.
    protected override void OnSetUp()
    {
        UIEventManager.StartListening(Events.SaveCustoAvatar, SaveCustoAvatar, Life);
        UIEventManager.StartListening(Events.SaveCustoEtendard, SaveCustoEtendard, Life);
    }

    void SaveCustoAvatar(string json) => Ask(json, "TUT_AVA", "updateAvatar");

    void SaveCustoEtendard(string json) => Ask(json, "TUT_ETE", "updateEtendard");

    void Ask(string json, string achievement, string tracked) =>
        hub.popup.Set(
            Utils.Text("VH_GAME_SAV_CUSTOAVAMSG"),
            Utils.Text("VH_YES"),
            Utils.Text("VH_NO"),
            () => Save(Json.Read<string[]>(json), achievement, tracked),
            FSMExit,
            VHPopUpType.PLAYER,
            "",
            false
        );

    void Save(string[] parts, string achievement, string tracked)
    {
        custoItems = parts;
        hub.vhTracking.Track(VHTrackingManager.Tracker.All, "CHANGE_CUSTO");
        var body = BodyHelper.Object(("p", hub.gameData.player._id), ("t", custoItems));
        UIEventManager.TriggerEvent(nameof(FSMEvents.EventsName.OpenSavingPanel));
        hub.httpService.SendRequest(VHApi.SetAvatar(body), SavedCusto, VHService.Base, FSMExit);
        hub.achievementManager.SetAchievement(achievement, 1);
        hub.vhTracking.SendDDNATracking(tracked);
    }

    /// <summary>A refusal leaves the old look.</summary>
    void SavedCusto(VHResponseInfo answer)
    {
        if (answer.vhCode.code is 200 or 201)
            hub.gameData.player.SetParts(custoItems);
        UIEventManager.TriggerEvent(Events.RefreshMyAvatar);
        UIEventManager.TriggerEvent(Events.RefreshVisibleCities);
        UIEventManager.TriggerEvent(nameof(FSMEvents.EventsName.CloseSavingPanel));
    }

    static void FSMExit()
    {
        UIEventManager.TriggerEvent(nameof(FSMEvents.EventsName.CloseSavingPanel));
        UIEventManager.TriggerEvent(Events.RefreshInfoPlayer);
    }
}
