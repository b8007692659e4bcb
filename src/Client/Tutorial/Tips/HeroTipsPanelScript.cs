namespace Vardholm.Client;

/// <summary>Short tips for new levels, a card for each. They wait until the map lies open.</summary>
public sealed partial class HeroTipsPanelScript : Component
{
    public const string playerLastLevelPrefKey = "LastPlayerLevel";

    /// <summary>Still to be shown; the first is on top.</summary>
    readonly List<infoPanelScriptable> infoList = [];

    /// <summary>Up to this level all tips have been seen.</summary>
    public int lastTipsLevel;

    public bool IsOpen => panel.Active;

    public bool HasTips => infoList.Count > 0;

    protected override void OnSetUp() => UIEventManager.StartListening(Events.CustomMetaDataFSM, ShowOn, Life);

    /// <param name="tips">The highest level first.</param>
    public void FillList(List<infoPanelScriptable> tips)
    {
        infoList.AddRange(tips.AsEnumerable().Reverse());
        ShowOn(hub.fsmController.State);
    }

    void ShowOn(string state)
    {
        if (state == UIStateMachine.PlainMap && infoList.Count > 0)
            Run(ShowSoon);
    }

    /// <summary>The map lies open for a moment also between two screens, such as the loading and the results of a season.</summary>
    async Task ShowSoon()
    {
        await Seconds(.3);
        if (hub.fsmController.IsInState(UIStateMachine.PlainMap) && infoList.Count > 0 && !IsOpen)
            ShowTips();
    }

    void ShowTips()
    {
        var tip = infoList[0];
        Show(tip);
        Remember(tip.level - 1); // who leaves the game now sees the card again
    }

    void CloseNotif()
    {
        if (infoList.Count == 0)
            return; // the last card is on its way out
        infoList.RemoveAt(0);
        if (infoList.Count > 0)
        {
            ShowTips();
            return;
        }
        Remember(hub.gameData.player.level);
        panel.Closes();
    }

    void Remember(int level)
    {
        lastTipsLevel = level;
        hub.preferences.Set(playerLastLevelPrefKey, level);
    }
}
