namespace Vardholm.Client;

/// <summary>One question at a time on two pages of the book, with a way to the screen that it is about.</summary>
public sealed partial class GameGuideAnswerScript : Component
{
    QuestionsCategoryGuide category = new();
    int currentPage;

    QuestionsGuide Question => category.questionsList[currentPage];

    public void SetUp(QuestionsCategoryGuide chosen)
    {
        (category, currentPage) = (chosen, 0);
        SetupPage();
    }

    void ChangeGuidePage(int delta)
    {
        currentPage += delta;
        SetupPage();
        book.TurnPage(delta);
        UIEventManager.TriggerEvent(Events.AUDIO_FX, Sounds.PageTurn);
    }

    void OnClickBtn()
    {
        if (Question.gotoLink != "")
            Scene.Device.Open(Question.gotoLink);
        else
            GoToPanel(Question.gotoPanel);
    }

    static void GoToPanel(string target)
    {
        var (screen, tab) = target.Split('/') is [var first, var second, ..] ? (first, second) : (target, "");
        Ways.Open(screen);
        if (tab == "")
            return;
        if (screen == Screen.Shop)
            hub.uiManager.shopPanel.SetPositionTo(tab);
        else
            UIEventManager.TriggerEvent(EventPanelController.OpenTabIn + screen, tab);
    }

    /// <summary>What the player's level does not open yet is not shown either.</summary>
    static bool IsOpen(QuestionsGuide question) =>
        question.level == "" || hub.gameData.player.CheckNewPlayerAndLevel((int)typeof(GameSettings).GetField(question.level)!.GetValue(null)!);
}
