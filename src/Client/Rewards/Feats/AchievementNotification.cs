/*
 * Fills a toast for a finished achievement or daily quest, plays its sound and removes it when its
 * animation ends. The constructor joins toast and light once; Setup then sets the content and
 * starts the animations.
 */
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

    public void Setup(NotificationPanel.AchNotif news)
    {
        UIEventManager.TriggerEvent(Events.AUDIO_FX, Sounds.Achievement);
        toast.Seal.Icon = news.achSprite;
        // Set before the light below, whose tint is read from this face.
        toast.Seal.Face = FeatColour.Of(news.achColor);
        toast.Heading.Text = news.achName;
        toast.Heading.Style = Theme.HeadingLight.At(36);
        toast.Text.Key = news.isQuest ? "VH_QUEST_ACHIEVED" : "VH_ACHIEVED";
        toast.Cloth = news.isQuest ? Theme.Green : null;
        toast.Button.Clicked = () => FeatsAndGifts.Open(news.isQuest ? FeatsAndGifts.Quests : FeatsAndGifts.Feats);
        (toast.Light.Active, toast.Light.Tint) = (!news.isQuest, toast.Seal.Face.Light);
        toast.Toasts(OnFinishedAnimation);
        Run(() => Animate(.7, Ease.OutBack, t => light.size = t));
    }

    public void OnFinishedAnimation() => toast.Destroy();
}
