using System.Numerics;

namespace Vardholm.Client;

/// <summary>A frame that breathes round what the help talks about.</summary>
public sealed class HelpFocusScript : Component
{
    const float Breath = 7.5f;
    public bool helpFocus;
    public float timeMultiplicator = 10;
    Vector2 startSizeDelta;

    Widget Frame => (Widget)Node;

    protected override void OnStart()
    {
        startSizeDelta = new(Frame.Box.Width, Frame.Box.Height);
        UIEventManager.StartListening(Events.ActivateHelpFocus, Activate, Life);
        UIEventManager.StartListening(Events.DesactivateHelpFocus, Desactivate, Life);
    }

    void Activate(string payload) => helpFocus = true;

    void Desactivate(string payload) => helpFocus = false;

    protected override void OnUpdate()
    {
        float wider = helpFocus ? Breath + Breath * (float)Math.Cos(Scene.Clock.Game * timeMultiplicator) : 0;
        (Frame.Width, Frame.Height) = (startSizeDelta.X + wider, startSizeDelta.Y + wider);
    }
}
