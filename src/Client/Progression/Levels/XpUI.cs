namespace Vardholm.Client;

/// <summary>The bar of experience: how far the player is on the way to the next level.</summary>
public sealed class XpUI : Component
{
    const float Fills = .6f;
    public string Event = "",
        WaitEvent = "";
    public LevelShield? level_Txt;
    public ProgressBar slider_Sldr = null!;
    readonly FeedBackEffect fx = new() { effectDuration = Fills };
    float targetValue,
        startValue;
    bool waits;

    protected override void OnSetUp()
    {
        Node.Add(fx);
        targetValue = slider_Sldr.Value;
        UIEventManager.StartListening(Event, UpdateUI, Life);
        UIEventManager.StartListening(WaitEvent, Wait, Life);
    }

    /// <summary>Experience is on its way to the bar, or has arrived.</summary>
    void Wait(string holds)
    {
        waits = bool.Parse(holds);
        UpdateUI("");
    }

    public void UpdateUI(string payload)
    {
        if (waits || GameManager.Data?.player is not { nextLevelUpXP: > 0 } player)
            return;
        level_Txt?.Level = player.level;
        slider_Sldr.Text = $"{NumberFormat.Format(Math.Floor(player.xp))} / {NumberFormat.Format(Math.Floor(player.nextLevelUpXP))}";
        float target = (float)(player.xp / player.nextLevelUpXP);
        if (target == targetValue)
            return; // said again twice a second
        targetValue = target;
        if (target < slider_Sldr.Value)
            slider_Sldr.Value = 0; // a new level begins
        startValue = slider_Sldr.Value;
        fx.LaunchAction();
    }

    protected override void OnUpdate() =>
        slider_Sldr.Value = fx.isPlaying ? startValue + Math.Clamp(fx.value, 0, 1) * (targetValue - startValue) : targetValue;
}
