namespace Vardholm.Client;

/// <summary>Shows one board of the running season. It asks once for each opening of the screen; a question that was lost can be asked again.</summary>
abstract class LeaderBoardMaker(LeaderBoardOpenPanel screen, LeaderBoardType type) : Component
{
    int? asked;

    protected LeaderBoardType Type { get; } = type;
    protected LeaderBoardData Board { get; private set; } = new();
    protected IReadOnlyList<LeaderBoardItemData> Entries => Board.lB ?? [];

    protected abstract BoardView View { get; }

    /// <summary>Fills the view from the board.</summary>
    protected abstract void Setup();

    protected override void OnEnable()
    {
        if (asked != screen.Opening && GameManager.Data != null)
            Ask();
    }

    void Ask()
    {
        asked = screen.Opening;
        View.Wait();
        hub.leaderboardController.Ask(Type, Take, () => View.List.Fail(Ask));
    }

    void Take(LeaderBoardData board)
    {
        Board = board;
        board.AutoCorrect();
        Setup();
    }
}
