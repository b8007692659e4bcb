/*
 * Plays the scene that follows a purchase, in two halves. Layout builds the hidden widgets and
 * ties this component to them; Play then shows the goods, and its task ends once they are in view.
 * PutAway waits until no popup is open, sends the goods to the bag and finally turns the node off.
 * Both halves move the same goods, beams and dark panel, so PutAway belongs after Play.
 */
using System.Numerics;

namespace Vardholm.Client;

/// <summary>The moment after a purchase: sapphires fly to the price, the goods light up in the middle, and are put away once the keeper has thanked.</summary>
public sealed class PurchaseMoment : Component
{
    const int Stones = 12,
        Stars = 44;
    const float Size = 460;

    readonly Panel dark = new() { Look = Looks.Dim },
        goods =
            new()
            {
                Width = Size,
                Height = Size,
                Anchor = Anchor.Centre,
            };
    readonly Beams beams = new(900, new(255, 214, 120, 150), 24);
    readonly Sparks stones =
            new()
            {
                Size = 56,
                Speed = 320,
                Life = .45f,
                Spark = (c, size) => Icons.Draw(c, "sapphire", 0, 0, size),
            },
        stars = RevealLight.Stars(Theme.Gold.Light, 620);
    readonly Medallion bag = new("box-big", 132) { Anchor = Anchor.BottomRight, Margin = 60 };
    /// <summary>
    /// Set by a click on the dark panel and cleared only when Play starts, so one click ends the
    /// current wait and the later ones of that run. Movements already started go on.
    /// </summary>
    bool isSkipped;

    /// <summary>
    /// Meant to be called once: it adds a button to the dark panel and hangs the shared widgets
    /// into a new stack.
    /// </summary>
    public Widget Layout()
    {
        dark.Add(new Button { Clicked = () => isSkipped = true });
        return new Stack
        {
            Name = "PurchaseMoment",
            Active = false,
            Components = [this],
            Children = [dark, beams, goods, stars, stones, bag],
        };
    }

    /// <summary>Until the goods are there. A click jumps to the end.</summary>
    public async Task Play(string icon, Widget purse, Widget price)
    {
        isSkipped = false;
        // The goods of the last purchase go first, or the new drawing would join them.
        goods.DestroyChildren();
        goods.Add(new Drawing((c, size) => Goods.Draw(c, icon, size.X / 2, size.Y / 2, size.X)));
        (dark.Opacity, goods.Opacity, goods.Move) = (0, 0, default);
        (beams.Active, bag.Opacity, Node.Active) = (false, 0, true);
        (stones.From, stones.Towards) = (Place(purse), Place(price));
        stones.Burst(Stones);
        // As long as a stone lives, so the light comes up when the stones have reached the price.
        await Wait(.45);
        dark.Dims();
        UIEventManager.TriggerEvent(Events.AUDIO_FX, Sounds.Purchase);
        beams.Active = true;
        stars.Burst(Stars);
        // Not awaited: the .4 seconds run inside the wait below. OutBack carries t past 1 for a
        // moment, so the goods swell a little beyond full size, while their opacity is clamped and
        // is full from t = .5.
        Mover
            .Of(goods)
            .Play(
                .4,
                Ease.OutBack,
                t =>
                {
                    (goods.Scale, goods.Opacity) = (.3f + .7f * t, Math.Clamp(t * 2, 0, 1));
                    beams.Grown = Math.Max(.1f, t);
                }
            );
        await Wait(.8);
    }

    /// <summary>
    /// Dividing by the density turns the centre into the units in which movements are given. The
    /// widget must be on a canvas.
    /// </summary>
    static Vector2 Place(Widget widget) => widget.Centre / widget.Canvas!.Density;

    Task Wait(double seconds)
    {
        // The clock is kept, so that the end and the later checks are measured on the same one.
        var (clock, end) = (Scene.Clock, Scene.Clock.Now + seconds);
        return Until(() => isSkipped || clock.Now >= end);
    }

    /// <summary>With the player's other things, once he has read the thanks, or a fault that took their place.</summary>
    public void PutAway(Action then) =>
        Run(async () =>
        {
            await Until(() => !hub.popup.PopupIsActive);
            // The flight is only started here, so the caller's action runs while the goods are
            // still on their way.
            FlyAway();
            then();
        });

    /// <summary>Whoever leaves the shop early finds it free next time.</summary>
    protected override void OnDisable() => Node.Active = false;

    void FlyAway()
    {
        (beams.Active, bag.Opacity) = (false, 1);
        var way = Place(bag) - Place(goods);
        Mover.Of(dark).Play(.3, Ease.Linear, t => dark.Opacity = 1 - t);
        Mover
            .Of(goods)
            .Play(
                .6,
                Ease.InOutSine,
                t =>
                {
                    // 4 * t * (1 - t) is 0 at both ends and 1 halfway, which bends the straight
                    // way into an arc: 195 above it at t = .25 and 260 at t = .5.
                    goods.Move = way * t + new Vector2(0, -260 * 4 * t * (1 - t));
                    // Shrinks from full size to .2 on arrival.
                    goods.Scale = 1 - .8f * t;
                },
                then: Arrive
            );
    }

    void Arrive()
    {
        goods.Opacity = 0;
        bag.Bumps();
        // The node stays on a little longer so that the bag's bump can be seen.
        After(.6, () => Node.Active = false);
    }
}
