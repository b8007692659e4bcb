/*
 * Lays portrait, name, valour, experience bar, level shield and badge over a drawn plate, all of
 * it one button that opens the player screen. The constructor adds the parts and gives them the
 * components that serve them; Place sets their positions and Ground draws the plate. Both work out
 * the plate's top from Ground_, so the text stays on the plate only if they agree.
 */
using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>Who the player is: portrait, level, name, valour and the way to the next level. Opens the profile.</summary>
public sealed class PlayerPlate : TouchButton
{
    const float Portrait = 156,
        Ground_ = 122,
        TextStart = 176;

    public PlayerPlate()
    {
        Name = "Profile";
        (Width, Height) = (560, Portrait);
        Sound = Sounds.EachTap;
        Clicked = () => Ways.Open(Screen.Player);
        // The widgets used here are property initialisers, which run before the constructor's
        // body, so they exist already.
        Add(Facts = new Column { Gap = 4, Children = [new Row { Gap = 12, Children = [PlayerName, Valour] }, Progress] });
        Add(Face);
        Add(Level);
        Add(News);
        PlayerName.Add(new MyPlayerInfoText());
        Valour.Add(new UIScrollingNumber { Event = Events.Power3Digit });
        Face.Add(new MyAvatarInit());
        // One component on the bar serves two widgets, the bar and the level shield.
        Progress.Add(
            new XpUI
            {
                Event = Events.UpdateXpUI,
                WaitEvent = Events.WaitXp,
                level_Txt = Level,
                slider_Sldr = Progress,
            }
        );
        News.Add(new NotificationUI { notificationName = Badges.SkillPoints });
    }

    public Label PlayerName { get; } =
        new()
        {
            Name = "PlayerName",
            Style = Theme.HeadingLight.At(30),
            Grow = 1,
        };

    public Label Valour { get; } = new() { Style = Theme.LightStrong, Sprites = ["valour"] };
    public ProgressBar Progress { get; } = new() { Name = "Xp" };
    public Avatar Face { get; } = new(Array.Empty<AvatarCustoScriptable>(), Portrait);
    public LevelShield Level { get; } = new(1, 62);
    public Badge News { get; } = new();

    Column Facts { get; }

    protected override void Place(Vector2 size)
    {
        // At a height of 156 the plate starts at 17 and the text runs from 33 to 123. TextStart
        // leaves 20 units free beside the portrait.
        float top = (size.Y - Ground_) / 2;
        Facts.Arrange(new(TextStart, top + 16, size.X - 20, top + Ground_ - 16));
        Face.Arrange(SKRect.Create(Portrait, Portrait));
        // The shield hangs over the portrait's lower left corner: 12 units out to the left, and 18
        // below it, as 112 + 62 = 174.
        Level.Arrange(SKRect.Create(-12, Portrait - 44, 62, 62));
        var news = News.Measure();
        News.Arrange(SKRect.Create(Portrait - 26, -8, news.X, news.Y));
    }

    protected override void Ground(SKCanvas c, Vector2 size, State state, byte alpha)
    {
        var plate = SKRect.Create(80, (size.Y - Ground_) / 2, size.X - 80, Ground_);
        Frames.Plate(c, plate, 18, alpha);
        if (state == State.Hover)
            Brush.Line(c, plate.Grown(-1.5f), 16, 4, Theme.Gold.Light.WithAlpha(alpha));
    }
}
