namespace Vardholm.Client;

/// <summary>The way into the guide, for players of the first league.</summary>
public sealed class GameGuideBtn : Component
{
    public void Init()
    {
        var gameGuideBtn = (Button)Node;
        gameGuideBtn.Active = hub.seasonController.myLeagueId == 0;
        gameGuideBtn.Clicked = gameGuideBtn.Active ? ShowGameGuide : null;
    }

    public void ShowGameGuide()
    {
        hub.fsmController.SetTrigger(Screen.GameGuide);
        hub.fsmController.SetBool(Flags.ComeFromNeutralState, true);
    }
}
