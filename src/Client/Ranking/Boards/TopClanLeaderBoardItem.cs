namespace Vardholm.Client;

public sealed class TopClanLeaderBoardItem : TopLeaderBoardItem
{
    static GameManager Hub => GameManager.instance!;

    public TopClanLeaderBoardItem(LeaderBoardItemData entry)
        : base(entry, "valour", IsMine(entry))
    {
        Clicked = OpenClanSheet;
        Fill();
    }

    public static bool IsMine(LeaderBoardItemData entry) => Hub.gameData.player is { IsInClan: true } me && entry._id == me.clan_id;

    public override Widget Picture(float size) => new Banner(Standard.Of(entry.GetEtendardCustoScriptable()), size) { Width = size + 18 };

    void OpenClanSheet()
    {
        Hub.fsmController.SetTrigger(Triggers.ExitClick);
        Hub.uiManager.OpenClanSheetPanel(entry._id ?? "", "LeaderBoardPanel");
    }
}
