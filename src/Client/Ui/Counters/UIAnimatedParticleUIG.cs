using System.Numerics;

namespace Vardholm.Client;

/// <summary>What was won flies to the icon of its counter, which bumps with each that lands; the first one releases the counter.</summary>
public sealed class UIAnimatedParticleUIG : Component
{
    /// <summary>From how much on how many fly.</summary>
    static readonly (double Amount, int Count)[] counts =
    [
        (1e16, 100),
        (1e14, 90),
        (1e12, 80),
        (1e10, 70),
        (1e8, 60),
        (1e6, 50),
        (10_000, 40),
        (100, 30),
        (50, 20),
        (10, 10),
    ];

    public float duration = 1.4f;
    public Curve bounceCurve = new(new Curve.Key(0, 1), new Curve.Key(.5f, 1.12f), new Curve.Key(1, 1));
    public string Event = "",
        locEvent = "",
        WaitEvent = "";
    public Sparks? ps;
    public Widget? icon;

    /// <summary>Where the reward reveal stands: away from the middle of the screen, in canvas units.</summary>
    public Vector3 centerPosition;
    bool isBouncing,
        triggerWaitEvent;

    protected override void OnEnable()
    {
        UIEventManager.StartListening(Event, OnEvent, WhileShown);
        UIEventManager.StartListening(locEvent, OnEventLoc, WhileShown);
    }

    public void OnEvent(string amount)
    {
        var screen = ((Widget)Node).Box;
        ps!.From = new Vector2(screen.Width / 2 + centerPosition.X, screen.Height / 2 + centerPosition.Y);
        SpawnParticle(amount);
    }

    public void OnEventLoc(string json)
    {
        var won = Json.Read<HarvestManager.AmountAndLoc>(json);
        ps!.From = OnSparks(new(won.locx, won.locy));
        SpawnParticle(won.amount.ToString());
    }

    public void SpawnParticle(string amount)
    {
        triggerWaitEvent = true;
        if (icon is { Shown: false })
        {
            Release(); // the first lessons show no counters yet
            return;
        }
        ps!.Active = true;
        ps.Life = duration * .75f; // the slowest arrives before the end
        ps.Towards = icon == null ? null : OnSparks(icon.Centre);
        ps.Arrived = OnParticleCollision;
        ps.Burst(ParticleCount(NumberFormat.ParseDouble(amount)));
        Mover.Of(ps).Play(duration, Ease.Linear, _ => { }, then: FinishTween);
    }

    public static int ParticleCount(double amount)
    {
        foreach (var (from, count) in counts)
            if (amount >= from)
                return count;
        return double.IsNaN(amount) ? 0 : Math.Max(0, (int)amount);
    }

    public void OnParticleCollision()
    {
        Release();
        if (isBouncing || icon == null)
            return;
        isBouncing = true;
        Mover.Of(icon).Play(.1, Ease.Linear, BounceUpdate, then: () => isBouncing = false);
    }

    public void BounceUpdate(float v) => icon!.Scale = bounceCurve[v];

    public void FinishTween()
    {
        ps!.Active = false;
        Release();
    }

    /// <summary>Lets the counter go on, once for each burst, also when nothing landed.</summary>
    void Release()
    {
        if (!triggerWaitEvent)
            return;
        triggerWaitEvent = false;
        UIEventManager.TriggerEvent(WaitEvent, false.ToString());
    }

    Vector2 OnSparks(Vector2 pixel) => Matrix3x2.Invert(ps!.OnWindow, out var back) ? Vector2.Transform(pixel, back) : pixel;
}
