namespace Vardholm.Client;

/// <summary>A frame that breathes round what the help talks about. It is drawn larger, not painted anew.</summary>
public sealed class HelpFocusScript : Component
{
    const float Breath = 7.5f;
    public bool helpFocus;
    public float timeMultiplicator = 10;

    protected override void OnStart()
    {
        UIEventManager.StartListening(Events.ActivateHelpFocus, Activate, Life);
        UIEventManager.StartListening(Events.DesactivateHelpFocus, Desactivate, Life);
    }

    void Activate(string payload) => helpFocus = true;

    void Desactivate(string payload) => helpFocus = false;

    protected override void OnUpdate()
    {
        var frame = (Widget)Node;
        float wider = helpFocus ? Breath + Breath * (float)Math.Cos(Scene.Clock.Game * timeMultiplicator) : 0;
        frame.Scale = 1 + wider / Math.Max(1, Math.Max(frame.Box.Width, frame.Box.Height));
    }
}
