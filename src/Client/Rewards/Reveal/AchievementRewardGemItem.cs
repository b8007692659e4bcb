/*
 * Plays the reveal of one gem as a chain of timed steps. The constructor builds every part unseen,
 * and OnEnable starts Launch, which lands the box, opens its lid, lets the gem rise and then
 * unfolds the name. Rise sets gem, light and box for one moment of the ascent, so Launch animates
 * through it and SkipAnimation jumps to its end.
 */
namespace Vardholm.Client;

/// <summary>A gem that was won: it rises out of a small box, which sinks away.</summary>
public sealed class AchievementRewardGemItem : Component, IRevealed
{
    const double land = .4,
        openLid = .5,
        delayShowGem = .15,
        rise = .8,
        unfold = .2;
    const float Room = 400;

    readonly float scale;
    readonly double delay;
    readonly CofferView gemChest;
    readonly Beams light;
    readonly Panel gemImage,
        textGem;
    readonly Sparks sparklePs;

    public AchievementRewardGemItem(int gem, double delay, float scale)
    {
        (this.delay, this.scale) = (delay, scale);
        // An id that the database does not know gives null here. The picture name is then empty,
        // the skill index 0 and the title VH_GOODS_gem.
        var kind = SkillDatabase.GetGemSOFromID(gem);
        var stone = kind?.image ?? "";
        var colour = GemArt.Colour(stone).Light;
        gemChest = new(Coffer.GreatBox, 300 * scale) { Anchor = Anchor.Bottom, Light = Theme.Blue.Light };
        light = new(330 * scale, colour.WithAlpha(200));
        sparklePs = RevealLight.Stars(Theme.Gold.Light, 320 * scale);
        // The last two digits of the id choose the variant that is drawn, capped at the highest
        // rarity: 203 asks for 3.
        gemImage = new()
        {
            Width = 300 * scale,
            Height = 300 * scale,
            Anchor = Anchor.Centre,
            Children =
            [
                new Drawing((c, size) => GemArt.Draw(c, size.X / 2, size.Y / 2, size.X * .94f, stone, Math.Min(gem % 100, Gems.Rarities - 1))),
            ],
        };
        textGem = new()
        {
            Children =
            [
                new Row
                {
                    // The name never goes below size 28: at scale 1.2 it is 52.8, but at .6 it
                    // would be 26.4 and is held at 28.
                    Align = .5f,
                    Gap = 14,
                    Children =
                    [
                        new Icon(SkillDatabase.skillIcone.ElementAtOrDefault(kind?.skill ?? 0) ?? "help", 76 * scale),
                        new Label { Key = kind?.keyName ?? "VH_GOODS_gem", Style = Theme.Display.At(Math.Max(28, 44 * scale)) },
                    ],
                },
            ],
        };
        // Launch waits for its delay first, and until then nothing may show.
        gemChest.Opacity = light.Opacity = gemImage.Opacity = textGem.Opacity = 0;
    }

    public Widget Layout() =>
        new Column
        {
            Width = Room * scale * 1.2f,
            Gap = 12,
            Components = [this],
            Children = [new Stack { Height = 470 * scale, Children = [light, gemChest, gemImage, sparklePs] }, textGem],
        };

    protected override void OnEnable() => Run(Launch);

    async Task Launch()
    {
        await Seconds(delay);
        // The box drops in from 80 * scale above its place and is fully opaque halfway. The cap is
        // needed as OutBack overshoots 1.
        await Animate(land, Ease.OutBack, t => (gemChest.Opacity, gemChest.Move) = (Math.Min(1, t * 2), new(0, (t - 1) * 80 * scale)));
        UIEventManager.TriggerEvent(Events.AUDIO_FX, "SmallChestOpenRare");
        await Animate(openLid, Ease.OutBack, t => gemChest.Open = t);
        sparklePs.Burst(24);
        sparklePs.Play();
        await Seconds(delayShowGem);
        await Animate(rise, Ease.InOutSine, Rise);
        await Animate(unfold, Ease.OutSine, t => (textGem.Opacity, textGem.Scale) = (t, .6f + .4f * t));
    }

    /// <summary>
    /// Takes t from 0 to 1. The gem is opaque after a third of the way, when the box has still two
    /// thirds of its opacity; at 1 the box is gone and the gem rests in the middle.
    /// </summary>
    void Rise(float t)
    {
        (gemImage.Opacity, gemImage.Scale, gemImage.Move) = (Math.Min(1, t * 3), .3f + .7f * t, new(0, (1 - t) * 90 * scale));
        (light.Opacity, light.Grown) = (t, .4f + .6f * t);
        (gemChest.Opacity, gemChest.Move) = (1 - t, new(0, 100 * t * scale));
    }

    public void SkipAnimation()
    {
        // Launch has to stop first, or its next frame would overwrite the final state. Rise leaves
        // the name alone, so that is set apart.
        StopRoutines();
        Rise(1);
        (textGem.Opacity, textGem.Scale) = (1, 1);
        sparklePs.Burst(24);
    }
}
