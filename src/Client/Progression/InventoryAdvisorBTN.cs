namespace Vardholm.Client;

/// <summary>The way to the own items, once there is one, or to the weapon master while he serves.</summary>
public sealed class InventoryAdvisorBTN : Component
{
    /// <summary>Lessons that begin in the inventory, also while the weapon master serves.</summary>
    static readonly string[] lessons = ["TutGem01", "TutInventory00"];

    bool hasMaster;

    protected override void OnSetUp()
    {
        ((Button)Node).Clicked = OnClickInventoryPanel;
        UIEventManager.StartListening(Events.UpdateInventoryBtn, UpdateInventoryBtn, Life);
        UIEventManager.StartListening(nameof(FSMEvents.EventsName.LoadComplete), UpdateInventoryBtn, Life);
    }

    void UpdateInventoryBtn(string payload)
    {
        if (GameManager.Data is not { player: var player })
            return;
        hasMaster = player.IsWeaponMasterOn;
        Node.Active = payload == "inventoryTrigger" || hub.inventoryData.inventory.Count > 0 || hasMaster;
        ((Medallion)Node).Icon = hasMaster ? "weapon-master" : "inventory";
    }

    /// <summary>When his time is over, what the player wears counts again.</summary>
    protected override void OnUpdate()
    {
        if (!hasMaster || GameManager.Data is not { player.IsWeaponMasterOn: false })
            return;
        UpdateInventoryBtn("");
        hub.inventoryData.CalculatingLocalBonus();
        hub.ledger.Settle();
    }

    void OnClickInventoryPanel()
    {
        Ways.Open(Screen.Player);
        bool toMaster = GameManager.Data?.player.IsWeaponMasterOn == true && !lessons.Contains(hub.tutorialFSM.CurrentStateId);
        hub.uiManager.playerPanelSelector.SelectPanel(toMaster ? PlayerPanelScript.WeaponMaster : PlayerPanelScript.Inventory);
    }
}
