namespace Vardholm.Client;

/// <summary>A pair of borders that pulse from one bus event to another: an attack is coming.</summary>
public sealed class Bordure : Component
{
    public List<Node> borderList = [];
    public Curve curve = new(new Curve.Key(0, .2f), new Curve.Key(.5f, 1), new Curve.Key(1, .2f));
    public Widget? group;

    /// <summary>Pulses a second.</summary>
    public float loopTime = .4f;
    public string activateEvent = "",
        deactivateEvent = "";
    public bool isBorderActive;

    protected override void OnCreate() => group ??= (Widget)Node;

    protected override void OnStart()
    {
        SetBorder(false);
        UIEventManager.StartListening(activateEvent, Activate, Life);
        UIEventManager.StartListening(deactivateEvent, Desactivate, Life);
    }

    public void Activate(string payload) => SetBorder(true);

    public void Desactivate(string payload) => SetBorder(false);

    public void SetBorder(bool active)
    {
        isBorderActive = active;
        foreach (var border in borderList)
            border.Active = active;
    }

    protected override void OnUpdate()
    {
        if (isBorderActive && GameManager.instance?.camController.IsLocked != true) // under a screen all stands still
            group!.Opacity = curve[(float)(Scene.Clock.Game * loopTime % 1)];
    }
}
