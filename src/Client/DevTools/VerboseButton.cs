/*
 * Counts clicks on a button by the scene clock and, when enough have come in a row, flips the
 * debug flags of the hub and tells the new value in a popup.
 */
namespace Vardholm.Client;

/// <summary>Nine quick clicks make the client tell everything, and show all cities.</summary>
public sealed class VerboseButton : Component
{
    const int clickNumToActivate = 9;
    const double timeBetweenClick = 1;
    int clickNum;
    double timeNextClick;

    public Widget Layout(Label label) =>
        new Button
        {
            Name = "VerboseButton",
            Components = [this],
            Clicked = Click,
            Children = [label],
        };

    public void Click()
    {
        // The limit runs from the last click, not the first; a click more than a second later
        // counts as 1 again.
        clickNum = Scene.Clock.Now > timeNextClick ? 1 : clickNum + 1;
        timeNextClick = Scene.Clock.Now + timeBetweenClick;
        if (clickNum < clickNumToActivate)
            return;
        // Starting from zero means that nine further clicks are needed to switch back.
        clickNum = 0;
        hub.verbose = hub.isShowingAllCitiesSpot = !hub.verbose;
        hub.popup.Set($"GameManager.verbose & GameManager.isShowingCitiesSpot = {hub.verbose}", "ok", null, VHPopUpType.ERROR, "Debug");
    }
}
