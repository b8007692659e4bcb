/*
 * Builds the widgets of the trip view and gives them the look of the current state. Layout puts
 * the tree together and wires the buttons; after that RefreshState sets texts, pose, scenery and
 * buttons from the looks table whenever it is called. Write and ThrowUp add diary lines and
 * floating wound numbers as the trip goes on. The hero is painted by DrawHero from the pose that
 * RefreshState left behind.
 */
using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

partial class ExpeditionExplorationSubPanel
{
    /// <summary>
    /// HeroHigh is both the height of the drawing and what HeroPlace takes off to bring the feet to
    /// the road. Pace is negated on the way home.
    /// </summary>
    const float HeroHigh = 300,
        Pace = 90;

    /// <summary>
    /// A state without an entry has no look here: RefreshState then leaves the view as it was, and
    /// Advise keeps the last advice.
    /// </summary>
    static readonly Dictionary<ExpeditionState, (string Action, Wandering Pose, string Advice)> looks = new()
    {
        [ExpeditionState.RUN] = ("VH_EXPLORING", Wandering.Running, "VH_EXPEDITION_FARTHER"),
        [ExpeditionState.PAUSE] = ("VH_WAITING", Wandering.Resting, "VH_EXPEDITION_LOWHP_1"),
        [ExpeditionState.DEAD] = ("VH_WAITING", Wandering.Down, "VH_EXPEDITION_DEATH_1"),
        [ExpeditionState.BACK] = ("VH_EXPEDITION_RETURNING", Wandering.Returning, "VH_EXPEDITION_SOONHOME"),
    };

    readonly TravelPicture country = new();
    readonly Drawing adventurer;
    readonly Panel hero;
    readonly Label actionTMP = new() { Style = Theme.LightStrong.At(34) },
        adventurerTimerTMP = new() { Style = Theme.LightStrong.At(34).In(Theme.Gold.Light) },
        rateNbTMP = new() { Style = Theme.LightStrong.At(34).In(Theme.GainLight) },
        advice =
            new()
            {
                Style = Theme.Body,
                Align = .5f,
                Lines = 0,
            },
        nothing =
            new()
            {
                Key = "VH_EXPEDITION_EMPTY",
                Style = Theme.Small,
                Lines = 0,
            };
    /// <summary>
    /// Despite its name, dropRateSlider shows how much of the time between two steps has gone by;
    /// OnUpdate moves it.
    /// </summary>
    readonly ProgressBar adventurerLifeBar = new() { Name = "HeroLife", Height = 42 },
        dropRateSlider = new() { Face = Theme.Yellow, Height = 30 };
    readonly Column diary = new() { Gap = 6, Margin = 6 };
    readonly Scroll pages = new() { Bar = Looks.ScrollBar, Margin = 12 };
    readonly AutoRewardGenerator finds = new() { TileSize = 96 },
        rewardsARG = new() { TileSize = 72 };
    readonly YesButton continueBTN = new()
    {
        Name = "ContinueExpedition",
        Key = "VH_EXPEDITION_GOON",
        Icon = "play",
        Size = ButtonSize.Large,
    };
    readonly PlainButton returnBTN = new()
    {
        Name = "ReturnExpedition",
        Key = "VH_EXPEDITION_CALLHOME",
        Icon = "back",
        Size = ButtonSize.Large,
    };
    readonly DangerButton baseRezBTN = new() { Name = "GiveUpExpedition", Key = "VH_EXPEDITION_GIVEUP" };
    readonly PriceButton rezBTN = new() { Name = "ReviveHero", Size = ButtonSize.Large },
        teleportBTN = new() { Name = "TeleportHero", Size = ButtonSize.Large };
    /// <summary>
    /// Assigned while Layout builds the tree, so Layout has to run before RefreshState shows a
    /// trip.
    /// </summary>
    Panel luck = null!;
    /// <summary>
    /// Read by DrawHero when it paints, so a new pose shows only after a repaint.
    /// </summary>
    Wandering pose;

    /// <summary>On the road, which lies at the same share of any picture.</summary>
    Vector2 HeroPlace => new(0, country.Box.Height * Countryside.Path / Countryside.High - HeroHigh + 14);

    public ExpeditionExplorationSubPanel()
    {
        // Made here because a field initializer cannot refer to the instance method DrawHero.
        adventurer = new(DrawHero) { Width = 900, Height = HeroHigh };
        hero = new Panel { Anchor = Anchor.Top, Children = [adventurer] };
    }

    public Widget Layout()
    {
        pages.Add(diary);
        // Going on and turning back are ordered at once. Giving up asks first, reviving checks the
        // purse and then asks, and teleporting checks the purse without asking.
        continueBTN.Clicked = () => Run(expeditionManager.Resume);
        returnBTN.Clicked = () => Run(expeditionManager.Return);
        (baseRezBTN.Clicked, rezBTN.Clicked, teleportBTN.Clicked) = (OnClickRezInBase, OnClickRez, OnClickTeleport);
        return new Column
        {
            Gap = 20,
            Components = [this],
            Children =
            [
                new Stack
                {
                    // ThrowUp casts the parent of country to Stack and adds the wound numbers
                    // there, so the picture must stay a direct child of this one.
                    Grow = 1,
                    Height = 100,
                    Children =
                    [
                        country,
                        hero,
                        new Panel
                        {
                            Anchor = Anchor.TopLeft,
                            Margin = 24,
                            Children = [Status()],
                        },
                        luck = new Panel
                        {
                            Anchor = Anchor.TopRight,
                            Margin = 24,
                            Children = [Luck()],
                        },
                        new Panel
                        {
                            Anchor = Anchor.Top,
                            Margin = 30,
                            Children = [new Column { Width = 320, Children = [adventurerLifeBar] }],
                        },
                    ],
                },
                new Row
                {
                    Height = 300,
                    Gap = 20,
                    Children =
                    [
                        new Card
                        {
                            Grow = 1,
                            Width = 10,
                            Children = [pages],
                        },
                        Backpack(),
                        Commands(),
                    ],
                },
            ],
        };
    }

    /// <summary>
    /// The action text changes with the state, the timer beside it on every update.
    /// </summary>
    Plate Status() =>
        new()
        {
            Height = 84,
            Children =
            [
                new Row
                {
                    Margin = 12,
                    Gap = 16,
                    Children = [new Icon("helmet", 56), actionTMP, new Icon("clock", 42), adventurerTimerTMP, new Stack { Width = 4 }],
                },
            ],
        };

    /// <summary>How near the next step is, how much better finds have become on the way, and what they may be.</summary>
    Plate Luck() =>
        new()
        {
            Width = 440,
            Height = 232,
            Children =
            [
                new Column
                {
                    Margin = 14,
                    Gap = 6,
                    Children =
                    [
                        new Row
                        {
                            Gap = 8,
                            Children =
                            [
                                new Label
                                {
                                    Key = "VH_EXPEDITION_LUCK",
                                    Style = Theme.Light,
                                    Grow = 1,
                                },
                                rateNbTMP,
                            ],
                        },
                        dropRateSlider,
                        new Label { Key = "VH_EXPEDITION_POSSIBLE", Style = Theme.Light },
                        rewardsARG,
                    ],
                },
            ],
        };

    Well Backpack() =>
        new()
        {
            Width = 560,
            Children =
            [
                new Column
                {
                    // The empty-bag label and the finds share this column; RefreshTrip shows the
                    // label while nothing has been found.
                    Margin = 18,
                    Gap = 12,
                    Children = [new Label { Key = "VH_EXPEDITION_BAG", Style = Theme.Heading.At(30) }, nothing, finds],
                },
            ],
        };

    /// <summary>
    /// The column holds the buttons of all states, and RefreshState picks: running shows return, a
    /// pause continue and return, a fallen hero revive and give up, the way home teleport.
    /// </summary>
    Column Commands() =>
        new()
        {
            Width = 380,
            Gap = 16,
            Align = .5f,
            Children = [advice, continueBTN, rezBTN, teleportBTN, returnBTN, baseRezBTN],
        };

    /// <summary>
    /// Does not count the line itself: RefreshTrip keeps the number of written lines, so a call
    /// from elsewhere would not be known there.
    /// </summary>
    void Write(string line)
    {
        diary.Add(
            new Row
            {
                Gap = 14,
                Children =
                [
                    new Icon("quill", 32) { Anchor = Anchor.Top },
                    new Label
                    {
                        Text = line,
                        Style = Theme.Body.At(27),
                        Lines = 0,
                        Grow = 1,
                    },
                ],
            }
        );
        // Aims past any content, so that the newest line comes into view.
        pages.Position = float.MaxValue;
    }

    public void RefreshState()
    {
        var state = expeditionManager.expeditionState;
        if (!looks.TryGetValue(state, out var look))
            return;
        actionTMP.Key = look.Action;
        Advise();
        pose = look.Pose;
        adventurer.Repaint();
        // The type serves as the number of a region. Clamping keeps the cast between Ruins and
        // Wood, also for the type 0 of an empty trip.
        country.Region = (Region)Math.Clamp(expeditionManager.currentExpedition.type, (int)Region.Ruins, (int)Region.Wood);
        // The country moves while the hero runs on the spot; a negative speed turns it round for
        // the way home.
        country.Speed = state switch
        {
            ExpeditionState.RUN => Pace,
            ExpeditionState.BACK => -Pace,
            _ => 0,
        };
        country.Over = IsWalking ? null : Dusk;
        continueBTN.Active = state == ExpeditionState.PAUSE;
        returnBTN.Active = state is ExpeditionState.RUN or ExpeditionState.PAUSE;
        baseRezBTN.Active = rezBTN.Active = state == ExpeditionState.DEAD;
        teleportBTN.Active = state == ExpeditionState.BACK;
        luck.Active = state == ExpeditionState.RUN;
        PossibleLoot();
        // The price of a revival follows the revivals paid on this trip, 500 and then 1000 with
        // the default settings, so it is written anew here.
        ShowPrice(rezBTN, "VH_EXPEDITION_REVIVE", expeditionManager.ResurectionPrice(), me.freeExpeditionResurection);
        ShowPrice(teleportBTN, "VH_EXPEDITION_ATONCE", ExpeditionManager.TeleportPrice(), me.freeExpeditionAcceleration);
    }

    /// <summary>
    /// A type that is not known gives an empty list instead of failing.
    /// </summary>
    void PossibleLoot() => rewardsARG.SetupList(ExpeditionTypeScriptable.Of(expeditionManager.currentExpedition.type)?.Drops ?? []);

    /// <summary>Also why nobody can be called back yet.</summary>
    void Advise()
    {
        // RefreshTrip calls this as well as RefreshState, because the first step makes CanReturn
        // true while the state stays RUN.
        var state = expeditionManager.expeditionState;
        returnBTN.Interactable = expeditionManager.CanReturn;
        if (looks.TryGetValue(state, out var look))
            advice.Key = state == ExpeditionState.RUN && !expeditionManager.CanReturn ? "VH_EXPEDITION_JUSTLEFT" : look.Advice;
    }

    static void ShowPrice(PriceButton button, string key, int price, int vouchers)
    {
        button.Text = $"{Utils.Text(key)}  {SpriteFormat.Price(price, vouchers)}";
        // Has to agree with CanPay, which decides at the click: a voucher counts before the
        // balance.
        button.Blocked = vouchers <= 0 && !Utils.CanIBuy(price);
    }

    /// <summary>What a wound has cost rises from the hero and fades.</summary>
    void ThrowUp(int lost)
    {
        var loss = new Panel { Anchor = Anchor.Top, Children = [new Label { Text = $"-{lost}", Style = Theme.OnMap.At(56).In(Theme.LossLight) }] };
        ((Stack)country.Parent!).Add(loss);
        // The offset to HeroPlace runs from 60 below to 50 above. Halfway, at t = .5, the label is
        // 5 below and still .75 opaque, so most of the fading comes late.
        Mover
            .Of(loss)
            .Play(1.2, Ease.OutCubic, t => (loss.Move, loss.Opacity) = (HeroPlace + new Vector2(0, 60 - 110 * t), 1 - t * t), then: loss.Destroy);
    }

    /// <summary>
    /// Both colours are partly transparent, which leaves the country visible beneath.
    /// </summary>
    static void Dusk(SKCanvas c, SKRect r) => Brush.Fill(c, r, 0, new(16, 16, 60, 150), new(40, 16, 50, 90));

    void DrawHero(SKCanvas c, Vector2 size)
    {
        c.Save();
        // Puts the origin at the hero's feet, 14 above the lower edge. HeroPlace adds the same 14,
        // so the feet meet the road; change both together.
        c.Translate(size.X / 2, size.Y - 14);
        c.Scale(1.1f);
        // Drawn before the wanderer, who therefore covers the fire where they overlap.
        if (pose == Wandering.Resting)
            Fire(c);
        WandererArt.Draw(c, pose);
        c.Restore();
    }

    static void Fire(SKCanvas c)
    {
        // Measured from the feet, with negative y upwards. DrawHero has scaled by 1.1, so x = 210
        // lies 231 to the right of the middle.
        Brush.Glow(c, new(210, -40), 260, new(255, 170, 70, 200));
        Limbs.Draw(c, "M176 0 L244 -16 M176 -16 L244 0", 12, Theme.Plain);
        Brush.Solid(
            c,
            Outlines.Of(
                "M210 -110 C216 -84 246 -70 244 -36 C242 -14 226 -6 210 -6 C194 -6 178 -14 176 -36 C176 -56 190 -60 192 -80 C200 -76 206 -90 210 -110 Z"
            ),
            Ramp.Of(new(0xffff8a24)),
            3,
            4
        );
        // The pale core comes last, as it would vanish under the larger flame.
        Brush.Fill(
            c,
            Outlines.Of("M212 -64 C216 -50 230 -44 228 -28 C226 -14 218 -10 210 -10 C202 -10 192 -16 192 -28 C194 -42 206 -46 212 -64 Z"),
            new(0xfffff3a0),
            new(0xffffd04a)
        );
    }
}
