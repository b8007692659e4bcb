namespace Vardholm.Client;

/// <summary>The way to the own items, once there is one, or to the weapon master while he serves.</summary>
public sealed class InventoryAdvisorBTN : Component
{
    const string _weaponMasterPanel = "WM",
        _inventoryPanel = "Inventory";

    static GameManager hub => GameManager.instance!;

    protected override void OnSetUp()
    {
        ((Button)Node).Clicked = OnClickInventoryPanel;
        UIEventManager.StartListening(Events.UpdateInventoryBtn, UpdateInventoryBtn, Life);
        UIEventManager.StartListening(nameof(FSMEvents.EventsName.LoadComplete), UpdateInventoryBtn, Life);
    }

    void UpdateInventoryBtn(string payload)
    {
        if (GameManager.Data is { } data)
            Node.Active = payload == "inventoryTrigger" || hub.inventoryData.inventory.Count > 0 || data.player.IsWeaponMasterOn;
    }

    void OnClickInventoryPanel()
    {
        Ways.Open(Triggers.OpenPlayerPanel);
        hub.uiManager.playerPanelSelector?.SelectPanel(GameManager.Data?.player.IsWeaponMasterOn == true ? _weaponMasterPanel : _inventoryPanel);
    }
}
