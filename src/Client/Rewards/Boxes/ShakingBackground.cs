using System.Globalization;

namespace Vardholm.Client;

/// <summary>The picture it sits on trembles when told to. The event says how much larger it grows at most: ".02".</summary>
public sealed class ShakingBackground : Component
{
    const double shakeTime = .2;

    double end;
    float amount;

    protected override void OnEnable() => UIEventManager.StartListening(Events.ShakeShakeShake, Shake, WhileShown);

    protected override void OnDisable() => ((Widget)Node).Scale = 1;

    void Shake(string strength) => (end, amount) = (Scene.Clock.Now + shakeTime, float.Parse(strength, CultureInfo.InvariantCulture));

    protected override void OnUpdate()
    {
        if (amount == 0)
            return;
        if (Scene.Clock.Now >= end)
            amount = 0;
        ((Widget)Node).Scale = 1 + amount * Random.Shared.NextSingle();
    }
}
