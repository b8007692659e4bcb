/*
 * Opens the sheets of players and clans, and leads back by name. An opening method stores the
 * origin on the sheet, fills it and then fires a trigger of the state machine; the Back methods
 * turn such a name into the trigger, and where needed the tab, of the screen to return to. The
 * names are plain strings matched exactly, so a caller and the switch must change together.
 */
namespace Vardholm.Client;

/// <summary>Sheets of players and clans, and the way back from them to the screen they were opened from.</summary>
public sealed partial class UIManager
{
    /// <summary>The map needs a moment to select the city again.</summary>
    const double cityInfoDelay = .1;

    /// <param name="origin">The name of the screen that the way back leads to.</param>
    public void OpenPlayerSheetPanel(string playerId, string origin)
    {
        // Origin and content are set before the trigger, so the sheet is ready when the state
        // machine opens it. Without a sheet both are skipped, yet the trigger is still sent.
        playerSheetPanel?.originPanel = origin;
        playerSheetPanel?.SetPlayerSheet(playerId);
        SendEventToFSM(Triggers.OpenPlayerSheetPanel);
    }

    public void OpenClanSheetPanel(string clanId, string origin)
    {
        clanSheetPanel?.originPanel = origin;
        clanSheetPanel?.SetClanSheet(clanId);
        SendEventToFSM(Triggers.OpenClanSheetPanel);
    }

    public void OpenCityInfo()
    {
        SendEventToFSM(Triggers.OpenCityInformation);
        cityInfoPanel?.Active = true;
    }

    public void BackPlayerPanel(string originPanel)
    {
        switch (originPanel)
        {
            // Only the trigger is sent: the clan sheet keeps the clan and origin it was last
            // given. So from leaderboard to clan to player, two steps back end on the
            // leaderboard's "Clan" tab.
            case "ClanSheet":
                SendEventToFSM(Triggers.OpenClanSheetPanel);
                break;
            case "ChatGlobal":
                Open(Triggers.OpenChatPanel, chatPanelSelector, "Global");
                break;
            case "LeaderBoardPrestige":
                Open(Triggers.OpenLeaderBoard, leaderBoardPanelSelector, "Prestige");
                break;
            case "LeaderBoardPlayer":
                Open(Triggers.OpenLeaderBoard, leaderBoardPanelSelector, "Season");
                break;
            case "City":
                BackToCity();
                break;
            case "Rapports":
                SendEventToFSM(Triggers.OpenRapportCombat);
                break;
            case "MouvementRapports":
                SendEventToFSM(Triggers.OpenMvtAtt);
                break;
            case "Clan":
                SendEventToFSM(Triggers.OpenClanPanel);
                break;
            default:
                Log.Info("Player back not included : " + originPanel);
                break;
        }
    }

    /// <summary>
    /// Unlike the other two ways back, an unknown name is not logged here but leads to the clan
    /// panel.
    /// </summary>
    public void BackClanSheetPanel(string originPanel)
    {
        switch (originPanel)
        {
            case "LeaderBoardPanel":
                Open(Triggers.OpenLeaderBoard, leaderBoardPanelSelector, "Clan");
                break;
            case "PlayerPanel":
                SendEventToFSM(Triggers.OpenPlayerSheetPanel);
                break;
            default:
                SendEventToFSM(Triggers.OpenClanPanel);
                break;
        }
    }

    public void BackTemplarPanel(string originPanel)
    {
        switch (originPanel)
        {
            case "CityInformationPanel":
                BackToCity();
                break;
            case "ClanInfoPanel":
                SendEventToFSM(Triggers.OpenClanPanel);
                break;
            case "ShopPanel":
                SendEventToFSM(Triggers.OpenShopPanel);
                shopPanel?.SetPositionTo("advisor");
                break;
            case "TemplierClanPanel":
                SendEventToFSM(Triggers.OpenClanPanel);
                clanPanelSelector?.SelectPanel("Temple");
                break;
            default:
                Log.Info("Templar back not included : " + originPanel);
                break;
        }
    }

    /// <summary>
    /// The screen is asked for first, then its tab; with a null selector it opens on whatever tab
    /// it has.
    /// </summary>
    void Open(string trigger, PanelSelectorController? selector, string tab)
    {
        SendEventToFSM(trigger);
        selector?.SelectPanel(tab);
    }

    /// <summary>
    /// Returns at once; the page of the city follows after the delay, for whichever city is then
    /// selected, since none is passed.
    /// </summary>
    void BackToCity()
    {
        SendEventToFSM(Triggers.ClickOnEnemyCity);
        After(cityInfoDelay, OpenCityInfo);
    }
}
