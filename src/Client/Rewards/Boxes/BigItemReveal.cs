/*
 * Plays a timed entrance for one item and then waits for a click. Layout builds the screen once,
 * Show fits it to an item and starts Rise, and PutAway hides it and calls the action given to
 * Show. Clicks count only after Rise has set the seen flag at its very end. Colours and pictures
 * are taken from the current item, so it must be set before anything is repainted.
 */
using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>A mythical or legendary item rises alone before a sky of its colour. The next click puts it away.</summary>
public sealed class BigItemReveal : Component
{
    /// <summary>
    /// In seconds. With the .2 for the words, a click is ignored for about .25 + .1 + .25 + .2 + .7
    /// = 1.5 seconds.
    /// </summary>
    const double silence = .25,
        flash = .1,
        fall = .25,
        hold = .7;

    readonly Sky sky = new();
    readonly Beams beams = new(1250, SKColors.White, 26);
    readonly Drawing ring,
        picture;
    readonly Panel halo =
            new()
            {
                Width = 620,
                Height = 620,
                Anchor = Anchor.Centre,
                Move = new(0, -70),
            },
        thing =
            new()
            {
                Width = 400,
                Height = 400,
                Anchor = Anchor.Centre,
                Move = new(0, -70),
            },
        white = new() { Look = (c, _, _) => c.Clear(SKColors.White), Opacity = 0 };
    readonly Label title = new() { Style = Theme.Display.At(76), Align = .5f },
        name = new() { Style = Theme.HeadingLight.At(50), Align = .5f };
    readonly Row bonuses = new() { Align = .5f, Gap = 36 };
    readonly Panel words = new()
    {
        Look = Looks.Plate,
        Width = 1240,
        Height = 176,
        Anchor = Anchor.Bottom,
        Move = new(0, -104),
    };
    /// <summary>
    /// Groups the beams, halo and item so that they shake together, while the sky, stars and words
    /// stay still.
    /// </summary>
    readonly Stack stage = new();
    readonly Sparks stars = RevealLight.Stars(Theme.Gold.Light, 900);
    InventoryItemScriptableObject? item;
    Action? then;

    /// <summary>The best moments are not clicked away by chance.</summary>
    bool seen;

    public BigItemReveal()
    {
        // The drawings read the item when they paint, not when they are built, so one pair serves
        // every item. A legendary one gets a gold halo, others the colour of their rarity.
        halo.Add(ring = new((c, size) => CardArt.Halo(c, size.X / 2, size.Y / 2, 258, item?._rarity == IRarity.Legendary ? Theme.Gold : Colour)));
        thing.Add(picture = new((c, size) => Icons.Draw(c, item?._sprite ?? "gift", size.X / 2, size.Y / 2, 380)));
    }

    /// <summary>
    /// Before the first Show there is no item, and the legendary colour stands in.
    /// </summary>
    Ramp Colour => Theme.Rarity[(int)(item?._rarity ?? IRarity.Legendary)];

    public Widget Layout()
    {
        // The same offset as the halo and the item, so that the beams spread from behind their
        // centre.
        beams.Move = new(0, -70);
        foreach (var part in (Widget[])[beams, halo, thing])
            stage.Add(part);
        words.Add(
            new Column
            {
                Margin = 18,
                Gap = 10,
                Align = .5f,
                Children = [name, bonuses],
            }
        );
        return new Stack
        {
            Name = "BigItem",
            Active = false,
            Components = [this],
            Children =
            [
                new Backdrop(),
                sky,
                stage,
                stars,
                new Panel
                {
                    Anchor = Anchor.Top,
                    Margin = 44,
                    Children = [title],
                },
                words,
                white,
                new Button
                {
                    Name = "PutAway",
                    Components = [new Shortcut(Key.Enter)],
                    Clicked = PutAway,
                },
            ],
        };
    }

    /// <param name="then">When the player has seen enough.</param>
    public void Show(int id, Action then)
    {
        (item, this.then) = (InventoryItemDabaBase.GetItem(id)!, then);
        (title.Key, name.Text) = (InventoryItemScriptableObject.IRarityID[(int)item._rarity], item.Name);
        (sky.Colour, beams.Light) = (Colour, Colour.Light.WithAlpha(200));
        // The item has changed but the drawings have not noticed, so without these calls they
        // could still show the last one.
        ring.Repaint();
        picture.Repaint();
        bonuses.DestroyChildren();
        // The bonuses are worked out for an entry that carries nothing but the id.
        foreach (var (skill, percent) in InventoryItemDabaBase.GetCalculatedBonus(new() { id = id }, false))
            bonuses.Add(Bonus(skill, percent));
        Node.Active = true;
        Run(Rise);
    }

    static Row Bonus(int skill, float percent) =>
        new()
        {
            Gap = 10,
            Children =
            [
                new Icon(SkillDatabase.skillIcone[skill], 48),
                new Label { Text = $"{SkillDatabase.GetName(skill)} {SkillDatabase.Percent(percent)}", Style = Theme.LightStrong },
            ],
        };

    async Task Rise()
    {
        // Cleared again for each item, otherwise the flag left by the last one would let a click
        // close this one at once.
        seen = false;
        (halo.Opacity, thing.Opacity, words.Opacity, beams.Opacity, title.Opacity) = (0, 0, 0, 0, 0);
        UIEventManager.TriggerEvent(Events.AUDIO_FX, item!._rarity == IRarity.Legendary ? "ItemAppearingLegendary" : "ItemAppearingMythical");
        await Animate(silence, Ease.Linear, t => sky.Opacity = t);
        // Half a sine wave: nothing at the start, .9 in the middle and almost nothing at the end.
        // The next line removes the tiny rest that rounding can leave.
        await Animate(flash, Ease.Linear, t => white.Opacity = MathF.Sin(MathF.PI * t) * .9f);
        white.Opacity = 0;
        stars.Burst(70);
        stars.Play();
        await Animate(fall, Ease.InSine, Fall);
        // The rarity's number sets the strength, so a higher value shakes the stage harder.
        stage.Shakes(3 * (int)item._rarity);
        // The words rise by 24 as they appear, from -80 to their resting place at -104.
        await Animate(.2, Ease.OutCubic, t => (words.Opacity, words.Move) = (t, new(0, -104 + 24 * (1 - t))));
        await Seconds(hold);
        seen = true;
    }

    /// <summary>
    /// The item shrinks from 1.6 to its true size as if dropping in from the front, while the halo
    /// grows from .7 and the beams from .5.
    /// </summary>
    void Fall(float t)
    {
        (thing.Opacity, halo.Opacity, beams.Opacity, title.Opacity) = (t, t, t, t);
        (thing.Scale, halo.Scale, beams.Grown) = (1.6f - .6f * t, .7f + .3f * t, .5f + .5f * t);
    }

    void PutAway()
    {
        if (!seen)
            return;
        // Hidden before the callback runs, so that the callback can call Show for another item
        // without having it hidden again here.
        Node.Active = false;
        then?.Invoke();
    }
}
