/*
 * Joins the card with the light, stars and bonus text that appear around it once it is turned.
 * OnEnable starts Arrive, which brings in the face-down card after the delay. The first click
 * reaches Open by way of AchievementRewardAnim, which counts the card's revealTime before it
 * unlocks the exit.
 */
namespace Vardholm.Client;

/// <summary>An item that was won, face down on its card until the player turns it.</summary>
public sealed class AchievementRewardEquipementItem : Component, IRevealed
{
    readonly double delay;
    readonly Beams light;
    readonly Sparks stars;
    readonly Label bonuses = new() { Style = Theme.LightStrong, Margin = 26 };
    readonly Panel words;

    public AchievementRewardEquipementItem(int item, double delay, float scale)
    {
        this.delay = delay;
        // An item comes alone, so Make gives it the scale 1.2 and the card is 408 wide.
        Card = new(item, 340 * scale)
        {
            Anchor = Anchor.Centre,
            Opacity = 0,
            IsExplained = true,
        };
        words = new()
        {
            Anchor = Anchor.Centre,
            Height = 84,
            Look = Looks.Plate,
            Move = new(0, Card.Height / 2 + 76),
            Opacity = 0,
            Children = [bonuses],
        };
        var colour = Theme.Rarity[Card.Rarity].Light;
        light = new(620 * scale, colour.WithAlpha(200), 20) { Opacity = 0 };
        stars = RevealLight.Stars(colour, 560 * scale);
    }

    public ItemRewardFx Card { get; }

    public Widget Layout() => new Stack { Components = [this], Children = [light, stars, Card, words] };

    protected override void OnEnable() => Run(Arrive);

    async Task Arrive()
    {
        await Seconds(delay);
        // OutBack runs past 1 before it settles, so the opacity is capped. The card comes to rest
        // tilted by -3, which Open sets straight.
        await Animate(.25, Ease.OutBack, t => (Card.Opacity, Card.Scale, Card.Turn) = (Math.Min(1, t * 2), .6f + .4f * t, -3 * t));
    }

    public void Open()
    {
        // The click can come while Arrive still runs; its next frame would overwrite the pose set
        // below.
        StopRoutines();
        (Card.Opacity, Card.Scale, Card.Turn) = (1, 1, 0);
        Card.Open();
        bonuses.Text = Card.Bonuses("     ");
        // Rarity 0 throws 16 stars, rarity 4 throws 56.
        stars.Burst(16 + 10 * Card.Rarity);
        stars.Play();
        Run(() => Animate(.4, Ease.OutCubic, t => (light.Opacity, light.Grown, words.Opacity) = (t, .4f + .6f * t, t)));
    }

    public void SkipAnimation() => Card.Skip();
}
