namespace Vardholm.Client;

/// <summary>An ornament that fades to half and back, again and again.</summary>
public sealed class DecoPopup : Component
{
    public Widget? img;
    public float loopTime = .4f;

    protected override void OnEnable() => Run(Blink);

    async Task Blink()
    {
        var ornament = img ?? (Widget)Node;
        while (true)
            await Animate(loopTime, Ease.Linear, t => ornament.Opacity = .5f + Math.Abs(t - .5f));
    }
}
