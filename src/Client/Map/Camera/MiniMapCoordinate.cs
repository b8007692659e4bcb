using System.Globalization;

namespace Vardholm.Client;

/// <summary>Tells the coordinates of the place in the middle of the picture, while the map is seen from far away.</summary>
public sealed class MiniMapCoordinate : Component
{
    const double fade = .5;

    readonly Label coordinateTMP = new() { Style = Theme.LightStrong };
    bool isActive;
    Loc? shown;

    /// <summary>The widget that fades.</summary>
    Widget canvasGroup => (Widget)Node;

    public Widget Layout() =>
        new Panel
        {
            Look = Looks.Plate,
            Opacity = 0,
            Anchor = new(.42f, 1), // between the chat and the main screens
            Margin = Theme.Margin,
            Tag = "BlockUI",
            Components = [this],
            Children =
            [
                new Row
                {
                    Margin = 14,
                    Gap = Theme.GapSmall,
                    Children = [new Icon("compass-needle", 32) { Components = [new FocusArrow()] }, coordinateTMP],
                },
            ],
        };

    protected override void OnCreate() => canvasGroup.Opacity = 0;

    protected override void OnEnable()
    {
        UIEventManager.StartListening(Events.ShowMinimap, Show, WhileShown);
        UIEventManager.StartListening(Events.HideMinimap, Hide, WhileShown);
    }

    void Show(string _) => ShowCoordinate(true);

    void Hide(string _) => ShowCoordinate(false);

    public void ShowCoordinate(bool value)
    {
        if (isActive == value)
            return; // said again with every move of the camera
        isActive = value;
        StopRoutines();
        float from = canvasGroup.Opacity;
        Run(() => Animate(fade, Ease.Linear, t => canvasGroup.Opacity = float.Lerp(from, value ? 1 : 0, t)));
    }

    protected override void OnUpdate()
    {
        if (!isActive || Hex.At(hub.camController.focus) is var at && at == shown)
            return;
        shown = at;
        coordinateTMP.Text = string.Create(CultureInfo.InvariantCulture, $"{at.X} ; {-at.X - at.Y}");
    }
}
