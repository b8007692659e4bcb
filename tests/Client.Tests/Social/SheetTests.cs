/*
 * Checks that closing a player or clan sheet returns to the screen, and the tab of it, from which
 * the sheet was opened. The constructor scripts the server's answers, fires LoadComplete and lets
 * the scene settle; xUnit builds a new instance for each case, so each starts from the same state.
 * Open picks a screen and tab, the tests then open sheets by click or through Ways, and Back runs
 * the sheet's own Back action before State is compared.
 */
namespace Vardholm.Client.Tests;

/// <summary>The sheets of players and clans lead back to where they were opened.</summary>
public sealed class SheetTests : IDisposable
{
    readonly TestStore test = new();

    public SheetTests()
    {
        // The same clan as in the scripted /player/refresh answer, so a refresh leaves the
        // membership as it is.
        test.me.UpdateClanInfo("ours", "Order of Ash");
        test.hub.preferences.Set("ChatRulesRead", 1);
        test.server.Answer("/player/sheet", """{"_id":"rolf","u":"Rolf","cL":{"_id":"frost","u":"Frost"}}""");
        test.server.Answer("/clan/sheet/frost", """{"_id":"frost","name":"Frost","members":[]}""");
        test.server.Answer("/player/refresh", """{"cL":"ours","cLn":"Order of Ash"}""");
        test.hub.clanController.Init();
        test.hub.fsmController.SetTrigger(Triggers.LoadComplete);
        test.Settle();
    }

    public void Dispose() => test.Dispose();

    string State => test.hub.fsmController.State;

    void Open(Screen screen, PanelSelectorController tabs, string tab)
    {
        test.test.Do(() => Ways.Open(screen));
        test.test.Wait(.5);
        test.test.Do(() => tabs.SelectPanel(tab));
        test.test.Wait(.5);
    }

    void Back(string sheet)
    {
        test.test.Do(((Window)test.hub.Scene.Find(sheet)!).Back!);
        test.test.Wait(.5);
    }

    [Theory]
    [InlineData("Global", "global:chat:message:emit")]
    [InlineData("Clan", "clan:chat:feed:emit")]
    public void From_the_chat_back_to_the_same_talk(string tab, string channel)
    {
        var chat = test.hub.uiManager.chatPanelSelector;
        Open(Screen.Chat, chat, tab);
        var said = new MessageModel
        {
            t = MessageModel.Chat,
            p = "rolf",
            u = "Rolf",
            m = "To arms!",
            d = Utils.DateToString(Utils.dateNow),
        };
        // The clan channel carries a list of messages and the global one a single object, so only
        // the Clan case is wrapped in an array.
        test.hub.socket.Hear(channel, tab == "Clan" ? Json.Write(new[] { said }) : Json.Write(said));
        test.test.Wait(.5);
        test.Click("PlayerSheet");
        Assert.Equal(Screen.PlayerSheet.State, State);
        // In the Clan case the selector now stands on the wrong tab, so Back has to restore it.
        test.test.Do(() => chat.SelectPanel("Global")); // as if it had been opened elsewhere meanwhile
        Back("PlayerSheetPanel");
        Assert.Equal((Screen.Chat.State, tab), (State, chat.currentPanel));
    }

    [Fact]
    public void From_sheet_to_sheet_each_step_back_is_one_nearer_to_the_start()
    {
        var boards = test.hub.uiManager.leaderBoardPanelSelector;
        Open(Screen.LeaderBoard, boards, "Clan");
        test.test.Do(() => Ways.OpenPlayer("rolf"));
        test.Settle();
        test.Click("ShowClan");
        // The clan sheet's Return() is passed as the way back, which is why the first Back below
        // lands on the clan.
        test.test.Do(() => Ways.OpenPlayer("odo", test.hub.uiManager.clanSheetPanel.Return()));
        test.Settle();
        Back("PlayerSheetPanel");
        Assert.Equal(Screen.ClanSheet.State, State);
        Back("ClanSheetPanel");
        Assert.Equal(Screen.PlayerSheet.State, State);
        Back("PlayerSheetPanel");
        Assert.Equal((Screen.LeaderBoard.State, "Clan"), (State, boards.currentPanel));
    }
}
