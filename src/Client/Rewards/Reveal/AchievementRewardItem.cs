/*
 * Reveals one good, with its look taken from RewardScriptableDataBase by key and value. The
 * constructor builds light, picture and both lines of text and hides them with Show(0). OnEnable
 * starts Launch, which brings them in one after the other, and SkipAnimation cuts that short with
 * Show(1). Both ways must end in the same state: full opacity and scale 1.
 */
using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>One good that was won: a flash, its picture jumps out, then how much of it unfolds.</summary>
public sealed class AchievementRewardItem : Component, IRevealed
{
    const double flash = .15,
        jump = .2,
        settle = .1,
        unfold = .2;
    const float Room = 400,
        Picture = 310;

    /// <summary>
    /// Make counts only the goods it could build, .25 seconds each, so the third one waits .5 and
    /// an unknown key leaves no pause.
    /// </summary>
    readonly double delay;
    readonly float scale;
    readonly RewardScriptable look;
    readonly Beams light;
    readonly Panel image,
        textReward,
        descReward;
    readonly Sparks stars;

    /// <param name="delay">Seconds until it arrives.</param>
    public AchievementRewardItem(string key, string value, double delay, float scale)
    {
        // Null is ruled out by the caller: Make builds this only after OfStep found an entry for
        // the same key and value. Any other caller has to check that too.
        look = RewardScriptableDataBase.OfStep(key, value)!;
        (this.delay, this.scale) = (delay, scale);
        var colour = Light(look.image);
        light = new(320 * scale, colour.WithAlpha(170), 14);
        image = new()
        {
            Width = Picture * scale,
            Height = Picture * scale,
            Anchor = Anchor.Centre,
            Children = [Drawn(key, value)],
        };
        textReward = Line(look.amount, Theme.Display.At(80 * scale));
        descReward = Line(look.name, Theme.OnMap.At(Math.Max(28, 36 * scale)));
        stars = RevealLight.Stars(colour, 240 * scale);
        Show(0);
    }

    /// <summary>
    /// Gold is tested first and keeps its own colour whatever its worth. Otherwise a worth above 0
    /// picks the rarity's light, and 0 or less gives green.
    /// </summary>
    static SKColor Light(string icon) =>
        icon.StartsWith("gold", StringComparison.Ordinal) ? new(0xffffb84a)
        : Goods.Worth(icon) is > 0 and var worth ? Theme.Rarity[worth].Light
        : Theme.Green.Light;

    public Widget Layout() =>
        new Column
        {
            Width = Room * scale,
            Gap = 6,
            Components = [this],
            Children = [new Stack { Height = 410 * scale, Children = [light, stars, image] }, descReward, textReward],
        };

    static Panel Line(string text, TextStyle style) =>
        new()
        {
            Children =
            [
                new Label
                {
                    Text = text,
                    Style = style,
                    Align = .5f,
                },
            ],
        };

    /// <summary>
    /// A city skin shows the last of its cities, so the skin needs at least one. An index outside
    /// the list falls back to the drawn icon, like all other goods.
    /// </summary>
    Widget Drawn(string key, string value)
    {
        if (key != "CitySkin" || hub.citySkinDataBase.skins.ElementAtOrDefault(int.Parse(value)) is not { } skin)
            return new Drawing((c, size) => Goods.Draw(c, look.image, size.X / 2, size.Y / 2, size.X));
        var city = new RTTScript();
        city.SetImage(skin.cities[^1]);
        return city;
    }

    protected override void OnEnable() => Run(Launch);

    async Task Launch()
    {
        await Seconds(delay);
        UIEventManager.TriggerEvent(Events.AUDIO_FX, Sounds.EachTapButton);
        await Animate(flash, Ease.OutCubic, t => (light.Opacity, light.Grown) = (t, .3f + .7f * t));
        stars.Burst(14);
        stars.Play();
        // The picture grows to 1.5 times its size, which is where the next step starts to shrink
        // it to 1. Change both numbers together, or it will jump between the steps.
        await Animate(jump, Ease.InSine, t => (image.Opacity, image.Scale) = (Math.Min(1, 2 * t), 1.5f * t));
        await Animate(settle, Ease.OutSine, t => image.Scale = 1.5f - .5f * t);
        await Animate(unfold, Ease.OutSine, t => (textReward.Opacity, descReward.Opacity, textReward.Scale) = (t, t, .6f + .4f * t));
    }

    /// <summary>As it stands at the end.</summary>
    public void SkipAnimation()
    {
        // Without this, Launch would go on and animate over the final state.
        StopRoutines();
        Show(1);
    }

    /// <summary>
    /// Only the opacity follows t. The scales go straight to 1, so that a picture caught at 1.2 in
    /// mid-jump does not stay too large.
    /// </summary>
    void Show(float t)
    {
        (light.Opacity, image.Opacity, textReward.Opacity, descReward.Opacity) = (t, t, t, t);
        (light.Grown, image.Scale, textReward.Scale) = (1, 1, 1);
    }
}
