namespace Vardholm.Client;

/// <summary>Sheets of players and clans, and the way back to the page of a city.</summary>
public sealed partial class UIManager
{
    /// <summary>The map needs a moment to select the city again.</summary>
    const double cityInfoDelay = .1;

    /// <param name="origin">The way back.</param>
    public void OpenPlayerSheetPanel(string playerId, Action? origin)
    {
        playerSheetPanel.originPanel = origin;
        playerSheetPanel.SetPlayerSheet(playerId);
        SendEventToFSM(Screen.PlayerSheet);
    }

    public void OpenClanSheetPanel(string clanId, Action? origin)
    {
        clanSheetPanel.originPanel = origin;
        clanSheetPanel.SetClanSheet(clanId);
        SendEventToFSM(Screen.ClanSheet);
    }

    public void OpenCityInfo()
    {
        SendEventToFSM(Triggers.OpenCityInformation);
        cityInfoPanel?.Active = true;
    }

    public void BackToCity()
    {
        SendEventToFSM(Triggers.ClickOnEnemyCity);
        After(cityInfoDelay, OpenCityInfo);
    }
}
