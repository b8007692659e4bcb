/*
 * Builds the celebration of a new level and moves it by a clock. Layout stacks the pieces, Show
 * fills them from the player and the list of openings, and Animate sets the clock to zero; after
 * that OnUpdate adds the time passed and calls Pose. Pose works out each position, scale and
 * opacity from the time alone, so the scene can jump to any moment, which is how the hurry button
 * skips ahead. Show reads the level from the player, so the reward must have been booked before.
 */
using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

partial class LevelUpPanel
{
    const float FaceSize = 330,
        ShieldSize = 176,
        FaceAbove = -168,
        ShieldAbove = 26,
        RibbonAbove = 66;

    /// <summary>For so many there is room.</summary>
    const int MostOpenings = 5;

    /// <summary>Seconds from the start to what is seen: the shield lands, the words and the button come.</summary>
    const float Hit = Effects.LastChord,
        Words = 1.7f,
        All = 4;

    readonly Panel rays = new()
    {
        Anchor = Anchor.Centre,
        Children =
        [
            new Drawing(
                (c, size) =>
                {
                    var middle = new SKPoint(size.X / 2, size.Y / 2);
                    Glitter.Rays(c, middle.X, middle.Y, size.X / 2, new(255, 214, 110, 190), 22);
                    Brush.Glow(c, middle, size.X * .22f, new(255, 232, 160, 210));
                }
            )
            {
                Width = 1250,
                Height = 1250,
            },
        ],
    };
    readonly PrestigePortrait face = new(Person.Of(), 0, FaceSize);
    readonly LevelShield levelTMP = new(1, ShieldSize) { Face = Theme.Blue };
    readonly Panel avatar,
        shieldLevel,
        ring =
            new()
            {
                Anchor = Anchor.Centre,
                Children =
                [
                    new Drawing(
                        (c, size) =>
                        {
                            Glitter.Ring(c, new(size.X / 2, size.Y / 2), 240, 16, new(255, 246, 200, 200));
                            Glitter.Ring(c, new(size.X / 2, size.Y / 2), 290, 6, new(255, 246, 200, 130));
                        }
                    )
                    {
                        Width = 640,
                        Height = 640,
                    },
                ],
            };
    /// <summary>
    /// Seeds 1 to 3, so that each burst is scattered differently; Pose gives each its own duration
    /// and reach.
    /// </summary>
    readonly Panel[] scraps = [.. Enumerable.Range(1, 3).Select(Scraps)];
    readonly LevelBanner nextLevel = new();
    readonly Row opened = new() { Gap = 22, Align = .5f };
    readonly Panel openings,
        buttons;
    readonly Stack stage = new();
    readonly Button hurry = new() { Name = "Hurry" };
    readonly PlainButton learn = new()
    {
        Name = "LearnSkill",
        Key = "VH_LVLUP_LEARN",
        Icon = "skills",
        Size = ButtonSize.Large,
        Clicked = Learn,
    };
    /// <summary>
    /// The clock of the whole scene: Animate resets it, OnUpdate advances it and hurry pushes it
    /// forward.
    /// </summary>
    float seconds;

    /// <summary>
    /// These panels hold other instance fields, which a field initialiser may not refer to, so they
    /// are put together here.
    /// </summary>
    public LevelUpPanel()
    {
        avatar = new Panel { Anchor = Anchor.Centre, Children = [face] };
        shieldLevel = new Panel { Anchor = Anchor.Centre, Children = [levelTMP] };
        openings = new Panel
        {
            Children =
            [
                new Column
                {
                    Gap = 18,
                    Children =
                    [
                        new Label
                        {
                            Key = "VH_LVLUP_OPENS",
                            Style = Theme.HeadingLight,
                            Align = .5f,
                        },
                        opened,
                    ],
                },
            ],
        };
        buttons = new Panel
        {
            Children =
            [
                new Row
                {
                    Gap = 24,
                    Align = .5f,
                    Children =
                    [
                        new YesButton
                        {
                            Name = "LevelRewards",
                            Components = [new Shortcut(Key.Enter)],
                            Key = "VH_LVLUP_REWARDS",
                            Icon = "gift",
                            Size = ButtonSize.Large,
                            Clicked = GoOn,
                        },
                        learn,
                    ],
                },
            ],
        };
    }

    /// <summary>Enter may come before the button is seen.</summary>
    void GoOn()
    {
        // While hurry is active the first Enter brings the words and the button; a later one
        // closes the panel.
        if (hurry.Active)
            hurry.Click();
        else
            QuitLevelUpPanel();
    }

    public Widget Layout()
    {
        // Max keeps a click from turning the clock back. The jump is seen at the next OnUpdate,
        // and by second 4 the words and buttons have fully risen.
        hurry.Clicked = () => seconds = Math.Max(seconds, All);
        foreach (var part in (Widget[])[rays, ring, .. scraps, nextLevel, avatar, shieldLevel])
            stage.Add(part);
        return new Stack
        {
            Name = "LevelUpPanel",
            Active = false,
            Components = [this, new Door(FSMEvents.EventsName.OpenLevelUpPanel, FSMEvents.EventsName.CloseLevelUpPanel) { AtOnce = true }],
            Children =
            [
                hurry,
                stage,
                new Column
                {
                    Anchor = Anchor.Centre,
                    Width = 1640,
                    Gap = 26,
                    Children = [new Stack { Height = 720 }, openings, buttons],
                },
            ],
        };
    }

    static Panel Scraps(int seed) =>
        new()
        {
            Anchor = Anchor.Centre,
            Children = [new Drawing((c, size) => Glitter.Burst(c, new(size.X / 2, size.Y / 2), 430, .45f, 30, seed)) { Width = 1300, Height = 800 }],
        };

    /// <summary>
    /// Fills the widgets for this opening; an empty list hides the whole block of openings, heading
    /// included.
    /// </summary>
    void Show(LevelOpening[] news)
    {
        (face.Who, face.Rank) = (me.GetAvatar(), hub.seasonController.GetFrameFromPrestige(me.prestige));
        levelTMP.Level = me.level;
        nextLevel.Sentence = Scene.Texts["VH_LVLUP_BANNER"];
        openings.Active = news.Length > 0;
        // Offered when there is a point to spend, but not during the onboarding.
        learn.Active = !hub.gameInfo.IsInOnboardingTutorial && me.skillPoint > 0;
        opened.DestroyChildren();
        // Of seven openings the first two are dropped. The order is that of the list given, not
        // that of the levels.
        foreach (var opening in news.TakeLast(MostOpenings))
            opened.Add(
                new Plate
                {
                    Height = 96,
                    Children =
                    [
                        new Row
                        {
                            Margin = 14,
                            Gap = 14,
                            Children = [new Icon(opening.Icon, 68), new Label { Key = opening.Key, Style = Theme.LightStrong.At(32) }],
                        },
                    ],
                }
            );
    }

    /// <summary>
    /// Poses at once, so that the first picture does not show the end of the previous celebration.
    /// </summary>
    void Animate() => Pose(seconds = 0);

    /// <summary>Everything as it is so many seconds after the start.</summary>
    void Pose(float t)
    {
        hurry.Active = t < Words; // a click before the words have come brings them at once
        rays.Turn = t * 8;
        (rays.Scale, rays.Opacity) = (2, Part(t, 0, .6f));
        nextLevel.Open = Ease.OutBack(Part(t, 0, .5f));
        // Grows from nothing to 1.1 in .8 seconds, then settles to 1 within .3: at .95 seconds it
        // is at 1.05.
        avatar.Scale = t < .8f ? 1.1f * Ease.OutSine(Part(t, 0, .8f)) : 1.1f - .1f * Part(t, .8f, .3f);
        avatar.Opacity = Part(t, 0, .5f);
        // Runs from 0 to 1 in the .3 seconds before the hit and serves as the shield's opacity,
        // too.
        float falls = Part(t, Hit - .3f, .3f);
        // The shield comes from twice its size along a quarter circle, slowly first and then fast:
        // at falls .6 it is still at 1.76, at 1 it is at .8. After the hit it springs back to 1 in
        // .1 seconds.
        shieldLevel.Scale = t < Hit ? 2 - 1.2f * (1 - MathF.Sqrt(1 - falls * falls)) : .8f + .2f * Part(t, Hit, .1f);
        shieldLevel.Opacity = falls;
        // The ring starts with the hit, grows from 1 to 3.2 and fades meanwhile. Before the hit
        // wave is 0, which would mean full opacity, hence the separate case.
        float wave = Part(t, Hit, .35f);
        (ring.Scale, ring.Opacity) = (1 + 2.2f * wave, t < Hit ? 0 : 1 - wave);
        // The shaking dies down within .12 seconds; from then on the factor is 0 and the stage
        // stands still at its place.
        float shakes = 1 - Part(t, Hit, .12f);
        stage.Move = t < Hit ? default : new Vector2(MathF.Sin(t * 150), MathF.Cos(t * 130)) * 4 * shakes;
        for (int i = 0; i < scraps.Length; i++)
            Fly(scraps[i], Part(t, Hit, 2 + .4f * i), 1 + .18f * i);
        (avatar.Move, shieldLevel.Move, nextLevel.Move) = (new(0, FaceAbove), new(0, ShieldAbove), new(0, RibbonAbove));
        rays.Move = ring.Move = new(0, FaceAbove + 20);
        Rise(openings, Part(t, Words, .2f));
        Rise(buttons, Part(t, Words + .08f, .2f));
    }

    /// <summary>
    /// Spreads quickly and sinks ever faster, by 320 at the end. Time 0 means not yet thrown and is
    /// invisible; full opacity lasts until about .58, and at .75 it is .6.
    /// </summary>
    static void Fly(Panel scraps, float time, float reach)
    {
        scraps.Scale = reach * (.2f + .95f * Ease.OutCubic(time));
        scraps.Move = new(0, FaceAbove + 60 + time * time * 320);
        scraps.Opacity = time == 0 ? 0 : Math.Min(1, (1 - time) * 2.4f);
    }

    /// <summary>
    /// Slides up the last 24 units while fading in; at share 1 the words rest in their place.
    /// </summary>
    static void Rise(Panel words, float share) => (words.Move, words.Opacity) = (new(0, (1 - Ease.OutCubic(share)) * 24), share);

    /// <summary>How much of a span of time has passed.</summary>
    static float Part(float t, float from, float length) => Math.Clamp((t - from) / length, 0, 1);
}
