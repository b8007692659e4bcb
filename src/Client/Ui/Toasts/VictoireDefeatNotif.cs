/*
 * Fills a toast with the outcome of one battle, plays it in and out, then destroys it.
 * NotificationPanel adds Layout() to its node before it calls Setup, which starts a clip for the
 * plate and a separate task for the words. The end of the clip destroys the toast, which lets the
 * panel show its next one.
 */
using System.Numerics;

namespace Vardholm.Client;

/// <summary>The toast after a battle. A touch shows the place.</summary>
public sealed class VictoireDefeatNotif : Component
{
    const double stays = 3;
    readonly Toast toast = new();
    readonly ClipPlayer skeletonGraphic;
    Loc place;

    public VictoireDefeatNotif()
    {
        skeletonGraphic = new()
        {
            Clips =
            {
                ["victory_attack"] = clip => Play(clip, Falls),
                ["victory_defense"] = clip => Play(clip, Grows),
                ["Defeat_attack"] = clip => Play(clip, Sinks),
                ["Defeat_defense"] = clip => Play(clip, Sinks),
            },
        };
        skeletonGraphic.Completed += CompleteAnimation;
        toast.Add(skeletonGraphic);
        toast.Add(this);
    }

    public Widget Layout() => toast;

    /// <param name="isVictory">The attacker won.</param>
    /// <param name="place">Of a city or a camp.</param>
    public void Setup(bool isAttack, bool isVictory, Loc place)
    {
        // isVictory speaks of the attacker, so a defender has won when it is false: false == false
        // gives true.
        bool won = isVictory == isAttack;
        this.place = place;
        UIEventManager.TriggerEvent(Events.AUDIO_FX, won ? Sounds.Victory : Sounds.Defeat);
        toast.Seal.Icon = won ? "victory" : "defeat";
        toast.Seal.Face = won ? Theme.Blue : Theme.Red;
        toast.Cloth = toast.Seal.Face;
        var city = GameManager.Data?.GetCity(place);
        // Only a lost defence of a city that is found and is no temple reads as a city lost; with
        // no city at the place it is a plain defeat.
        toast.Heading.Key =
            won ? "VH_VICTORY"
            : isAttack || city is not { isTemple: false } ? "VH_DEFEAT"
            : "VH_CITY_LOST";
        toast.Text.Text = city != null ? Markup.Plain(city.name) : Utils.Text("VH_MARAUDER");
        toast.Button.Clicked = ShowPlace;
        // Must match a key of Clips to the letter, capital D included: a lost defence gives
        // "Defeat_defense".
        skeletonGraphic.Play((won ? "victory" : "Defeat") + "_" + (isAttack ? "attack" : "defense"));
        Run(AnimationText);
    }

    void ShowPlace() => hub.camController.TravelTo(place);

    async Task AnimationText()
    {
        toast.Words.Opacity = 0;
        await Animate(.5, Ease.Linear, t => toast.Words.Opacity = t);
        await Seconds(2);
        await Animate(.5, Ease.Linear, t => toast.Words.Opacity = 1 - t);
    }

    void CompleteAnimation(string te)
    {
        if (Alive)
            toast.Destroy();
    }

    /// <summary>
    /// Takes 3.25 seconds: .25 coming, 2.75 still, .25 fading. The words take .5 + 2 + .5 = 3, so
    /// they are gone as the plate begins to fade.
    /// </summary>
    async Task Play(ClipPlayer clip, Action<float> comes)
    {
        await clip.Animate(.25, Ease.Linear, comes);
        await clip.Seconds(stays - .25);
        await clip.Animate(.25, Ease.InSine, t => toast.Opacity = 1 - t);
    }

    void Falls(float t) => (toast.Move, toast.Opacity) = (new Vector2(0, -160 * (1 - Ease.OutBack(t))), Math.Min(1, 2 * t));

    void Grows(float t) => (toast.Scale, toast.Opacity) = (.5f + .5f * Ease.OutBack(t), Math.Min(1, 2 * t));

    void Sinks(float t) => (toast.Move, toast.Opacity) = (new Vector2(0, -60 * (1 - Ease.OutCubic(t))), t);
}
