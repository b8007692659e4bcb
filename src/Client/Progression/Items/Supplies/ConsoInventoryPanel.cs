namespace Vardholm.Client;

/// <summary>What the player holds and can spend elsewhere, in a cupboard, with the way to where it is used.</summary>
public sealed partial class ConsoInventoryPanel : Component
{
    /// <summary>A screen needs a moment before it can be told what to show.</summary>
    const double Opening = .5,
        Turning = .2;

    string selectedConso = "";

    protected override void OnEnable()
    {
        selectedConso = "";
        Setup();
    }

    /// <summary>Key and amount of each kind, in the order of rewards.</summary>
    static List<(string Key, int Count)> Held() =>
        [.. RewardData.GetConsoReward(me).GetRewardDict().Select(held => (held.Key, (int)held.Amount)).Where(held => held.Item2 > 0)];

    void SelectConso(string key)
    {
        selectedConso = key;
        Setup();
    }

    /// <summary>Where a kind is used; none for what is used by itself.</summary>
    Action? LinkOf(string key) =>
        key switch
        {
            "chest" or "bigChest" or "box" or "bigBox" or "lootCase" or "bigLootCase" => () => OpenBox(key),
            "sTfr" => () => SelectTab(PlayerPanelScript.SkillTree),
            "fPR" => Rename,
            "freshStart" => () => SelectTab(PlayerPanelScript.Reset),
            "freeExpeditionStart"
            or "freeExpeditionAccelerate"
            or "freeExpeditionReroll"
            or "freeExpeditionResurection" when me.CheckNewPlayerAndLevel(GameSettings.expeditionRewardLevel) => () => Ways.Open(Screen.Expedition),
            _ => null,
        };

    void OpenBox(string key)
    {
        Ways.Open(Screen.LootBox);
        After(Opening, () => UIEventManager.TriggerEvent(Events.SelectChest, char.ToUpperInvariant(key[0]) + key[1..]));
    }

    /// <summary>Straight into the field.</summary>
    void Rename()
    {
        SelectTab(PlayerPanelScript.Profile);
        After(Turning, () => UIEventManager.TriggerEvent(Events.OpenPlayerInfoConso, PlayerPanelManager.RenamePlace));
    }

    static void SelectTab(string tab) => hub.uiManager.playerPanelSelector.SelectPanel(tab);
}
