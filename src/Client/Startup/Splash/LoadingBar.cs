namespace Vardholm.Client;

/// <summary>Shows how far loading has come. It follows the reported steps gently, creeps on while one takes long, and hurries at the end.</summary>
public sealed class LoadingBar : Component
{
    const float Gentle = .008f,
        Quick = .15f,
        AlmostDone = .95f,
        Creep = .012f,
        MostAhead = .12f,
        Below = 200; // where it comes from
    const int FramesPerSecond = 60;

    readonly JewelBar scrollbar = new();
    readonly VHTweenTranslate openAnim = new()
    {
        duration = .5f,
        basePosition = new(0, Below, 0),
        finalPosition = default,
    };
    readonly Label tipsTMP = new()
    {
        Name = "LoadingTip",
        Style = Theme.OnMap.At(32) with { Face = Face.Body },
        Align = .5f,
        Lines = 2,
        Height = 88,
    };
    float size,
        targetValue,
        lerp = Gentle,
        ahead;
    string? tip;

    /// <summary>How much of the bar is filled, from 0 to 1.</summary>
    public float Size => size;

    /// <param name="step">Stands on the bar.</param>
    public Widget Layout(Widget step)
    {
        var bar = new Column
        {
            Name = "LoadingBar",
            Anchor = new(.5f, .97f),
            Width = 1260,
            Gap = 12,
            Components = [this, openAnim],
            Children = [new Panel { Children = [scrollbar, step] }, new Panel { Children = [tipsTMP] }],
        };
        bar.Add(new StartPositionScript { startPos = [new(bar, new(0, Below))] });
        return bar;
    }

    protected override void OnSetUp() => Scene.Texts.Changed += Retell;

    protected override void OnDestroy() => Scene.Texts.Changed -= Retell;

    protected override void OnEnable() => (size, targetValue, lerp, ahead, tip) = (0, 0, Gentle, 0, null);

    protected override void OnUpdate()
    {
        float share = 1 - MathF.Pow(1 - lerp, Scene.Clock.Delta * FramesPerSecond);
        ahead = Math.Min(ahead + Creep * Scene.Clock.Delta, MostAhead);
        float goal = Math.Min(targetValue + ahead, Math.Max(targetValue, AlmostDone));
        size += Math.Max(0, goal - size) * Math.Clamp(share, 0, 1);
        scrollbar.Value = size;
    }

    public void Refresh(float value)
    {
        if (targetValue == 0)
            openAnim.CreateTween();
        if (GameManager.instance is { verbose: true })
            Log.Info($"Loading bar: {targetValue}");
        (targetValue, ahead) = (value, 0);
        if (value >= AlmostDone)
            lerp = Quick;
    }

    /// <summary>One tip for each showing. Called again, it is written anew: its text may have arrived meanwhile.</summary>
    public void SetTips()
    {
        tip ??= LoadingTips.Next(hub.preferences, LoadingTips.All);
        tipsTMP.Text = Write(tip);
    }

    /// <summary>The letters of the language may come late.</summary>
    void Retell()
    {
        if (tip != null)
            SetTips();
    }

    /// <summary>The text of the next tip.</summary>
    public string GetTipsByPlayerPref() => Write(LoadingTips.Next(hub.preferences, LoadingTips.All));

    internal static string Write(string tip) => Utils.texts.Format(tip, GameSettings.neutralCityNumber);
}
