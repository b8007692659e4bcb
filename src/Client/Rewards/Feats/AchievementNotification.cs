namespace Vardholm.Client;

/// <summary>The toast for an achievement or a daily quest that is done.</summary>
public sealed class AchievementNotification : Component
{
    readonly Toast toast = new();
    readonly ShaderBGAch light = new();

    public AchievementNotification()
    {
        toast.Add(this);
        toast.Light.Add(light);
    }

    public Widget Layout() => toast;

    /// <param name="color">Six hexadecimal digits.</param>
    public void Setup(string name, string icon, string color)
    {
        UIEventManager.TriggerEvent(Events.AUDIO_FX, Sounds.Achievement);
        toast.Seal.Icon = icon;
        toast.Seal.Face = FeatColour.Of(color);
        toast.Heading.Text = name;
        toast.Heading.Style = Theme.HeadingLight.At(36);
        toast.Text.Key = "VH_ACHIEVED";
        toast.Button.Clicked = () => Ways.Open(Screen.Achievement);
        (toast.Light.Active, toast.Light.Tint) = (true, toast.Seal.Face.Light);
        toast.Toasts(OnFinishedAnimation);
        Run(() => Animate(.7, Ease.OutBack, t => light.size = t));
    }

    public void OnFinishedAnimation() => toast.Destroy();
}
