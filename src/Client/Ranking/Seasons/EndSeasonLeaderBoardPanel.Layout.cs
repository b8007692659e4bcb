/*
 * Builds, paints and animates the podium window for the season's winners. Layout makes the tree
 * and keeps its root in window, whose opacity OnEnable sets, so it has to run before the component
 * is enabled. When there are winners to show, OnEnable refills the leagues and texts, empties
 * stands, hides party and, once the reward animation is gone, calls Enter. Enter gets a plinth and
 * its winner from Stand as two widgets and moves each on a common timetable. Square and Party only
 * paint, and work from the size they are given.
 */
using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

partial class EndSeasonLeaderBoardPanel
{
    /// <summary>
    /// Height of the floor strip that Square paints. The stands are lifted by 54, less than these
    /// 80, so the plinths' feet rest on the strip and not on its edge.
    /// </summary>
    const float Ground = 80;
    /// <summary>
    /// Places from left to right, since Enter adds the stands to a row in this order: the first
    /// stands in the middle. Timing depends on the place, not on the position here.
    /// </summary>
    static readonly int[] order = [2, 1, 3];

    /// <summary>
    /// Null until Layout has run, and OnEnable writes to it without a check.
    /// </summary>
    Stack window = null!;
    readonly Panel party = new() { Look = Party };
    readonly Label title = new() { Style = Theme.Title, Align = .5f },
        congrat = new() { Style = Theme.Display.At(56), Align = .5f },
        dateTMP = new() { Style = Theme.OnMap.In(Theme.CreamSoft), Align = .5f };
    readonly Column leagues = new() { Margin = 16, Gap = 12 };
    readonly Row stands = new()
    {
        Gap = 24,
        Anchor = Anchor.Bottom,
        Move = new(0, -54),
    };

    public Widget Layout()
    {
        // The children go from back to front: backdrop, painted hall, fireworks, then the panel
        // with texts, stands and button. Moving party further down would draw its rays over the
        // winners.
        window = new()
        {
            Name = "EndSeasonPodium",
            Active = false,
            Components = [this, new Door(FSMEvents.EventsName.OpenEndSeasonPanel, FSMEvents.EventsName.CloseEndSeasonPanel) { AtOnce = true }],
            Children =
            [
                new Backdrop(),
                new Panel { Look = Square },
                party,
                new Panel
                {
                    Children =
                    [
                        new Column
                        {
                            Anchor = Anchor.Top,
                            Margin = 40,
                            Gap = 14,
                            Children = [Plaque(), congrat, dateTMP],
                        },
                        new Plate
                        {
                            Anchor = Anchor.TopLeft,
                            Margin = 30,
                            Children = [leagues],
                        },
                        stands,
                        new GoldButton
                        {
                            Name = "NewSeason",
                            Components = [new Shortcut(Key.Enter)],
                            Key = "VH_SEASON_NEW",
                            Icon = "season",
                            Anchor = Anchor.BottomRight,
                            Margin = 30,
                            Clicked = GoOn,
                        },
                    ],
                },
            ],
        };
        return window;
    }

    Stack Plaque() =>
        new()
        {
            Width = 760,
            Height = WindowFrame.PlaqueHeight,
            Anchor = Anchor.Top,
            Children = [new Drawing((c, size) => WindowFrame.Plaque(c, SKRect.Create(size.X, size.Y))), title],
        };

    /// <summary>Plinths rise, then the winners land on them: third, second and, after a moment, the first.</summary>
    void Enter(SeasonLeaderData[] winners, string league)
    {
        // Plinths start at 0, .2 and .4 seconds for third, second and first. Their winners follow
        // at .9, 1.5 and 2.7, where the first has .6 added to his turn.
        foreach (int place in order)
        {
            // The array must be sorted by rank and hold three entries, because place 3 reads index
            // 2. OnEnable sees to both.
            var (stand, who) = Stand(place, winners[place - 1], league);
            stands.Add(stand);
            // Hidden at once, since the movement that fades it in may wait for its delay.
            stand.Opacity = 0;
            Mover.Of(stand).Play(.35, Ease.OutCubic, t => (stand.Move, stand.Opacity) = (new(0, (1 - t) * 200), t), (3 - place) * .2);
            double lands = .9 + (3 - place) * .6 + (place == 1 ? .6 : 0);
            who.Opacity = 0;
            // The winner drops from 160 above his place and is fully visible at half way. OutBack
            // runs past 1 before it settles, so he dips a little below the top, and Math.Min keeps
            // the opacity from going over 1 with it.
            Mover.Of(who).Play(.3, Ease.OutBack, t => (who.Move, who.Opacity) = (new(0, (t - 1) * 160), Math.Min(1, t * 2)), lands);
        }
        // Starts at 3 seconds, just when the first has landed (2.7 + .3).
        Mover.Of(party).Play(.4, Ease.Linear, t => party.Opacity = t, 3);
    }

    /// <summary>
    /// Returns the winner apart from the stand that holds him, so that Enter can drop him by
    /// himself. He still rides along when the stand moves, being a child of its pedestal.
    /// </summary>
    static (Panel Stand, Panel Who) Stand(int place, SeasonLeaderData winner, string league)
    {
        bool first = place == 1;
        float size = first ? 230 : 194;
        // The third argument steps down with the place: 400 for the first, 360 - 48 = 312 for the
        // second, 360 - 72 = 288 for the third.
        var stand = new Pedestal(place, first ? 430 : 370, first ? 400 : 360 - place * 24, first ? 240 : 204);
        var who = new Panel { Children = [Portrait(winner, size)] };
        stand.Top.Add(who);
        if (first)
            stand.Face.Add(new Icon(league, 100) { Anchor = Anchor.Top });
        // Player and clan names pass through Markup.Plain because these labels read tags, as the
        // sprite in the valour line shows. A missing name leaves just the place.
        stand.Face.Add(Line($"{place}. {Markup.Plain(winner.name ?? "")}", Pedestal.NameStyle(winner.name, first ? 46 : 40)));
        stand.Face.Add(Line(Markup.Plain(winner.clan ?? ""), Theme.Light.In(Theme.CreamSoft)));
        stand.Face.Add(Line($"{NumberFormat.Format(winner.power)} <sprite=valour>", Theme.LightStrong.At(38)));
        return (new() { Children = [stand], Anchor = Anchor.Bottom }, who);
    }

    static Avatar Portrait(SeasonLeaderData winner, float size)
    {
        // A missing avatar counts as an empty one. If no parts come back, a random portrait made
        // from the name is shown instead.
        AvatarCustoScriptable[] parts = [.. AvatarEtendardCreator.GetCustoScriptable(winner.avatar ?? [])];
        return new(parts.Length > 0 ? parts : AvatarEtendardCreator.GetRandomAvatarCustoScriptable(winner.name), size)
        {
            Level = winner.level,
            Prestige = winner.pr,
        };
    }

    static Label Line(string text, TextStyle style) =>
        new()
        {
            Text = text,
            Style = style,
            Align = .5f,
        };

    /// <summary>The leagues that the player has climbed, the highest on top.</summary>
    void ShowLeagues()
    {
        leagues.DestroyChildren();
        leagues.Add(new Icon(Seasons.myLeagueSO.leagueIconSprite, 96) { Anchor = Anchor.Centre });
        // Counts down from the league below the present one. With myLeagueId 3 the grey, ticked
        // icons are 2, 1 and 0; with 0 there are none.
        for (int i = Seasons.myLeagueId - 1; i >= 0; i--)
            leagues.Add(
                new Stack
                {
                    Children =
                    [
                        new Icon(Seasons.GetLeagueIcon(i), 76) { Grey = true, Anchor = Anchor.Centre },
                        new Icon("check", 40) { Anchor = Anchor.BottomRight },
                    ],
                }
            );
    }

    static void Square(SKCanvas c, Vector2 size, State _)
    {
        // The order matters: the dark veil tints only the picture, glow and rays shine over the
        // veil, and the floor then covers whatever light reaches below its edge.
        SplashPicture.Paint(c, size, State.Normal);
        c.DrawColor(new(14, 6, 22, 100), SKBlendMode.SrcOver);
        Brush.Glow(c, new(size.X / 2, size.Y * .44f), 620, new(255, 214, 130, 130));
        Glitter.Rays(c, size.X / 2, size.Y * .44f, 1000, new(255, 214, 130, 90), 22);
        Brush.Fill(c, new SKRect(0, size.Y - Ground, size.X, size.Y), 0, new(0xff4a3848), new(0xff1d1420));
        Brush.Line(c, 0, size.Y - Ground, size.X, size.Y - Ground, 6, Theme.Outline);
    }

    static void Party(SKCanvas c, Vector2 size, State _)
    {
        (float X, float Y, Ramp Colour)[] fires =
        [
            (.13f, .23f, Theme.Red),
            (.865f, .21f, Theme.Green),
            (.78f, .39f, Theme.Blue),
            (.22f, .41f, Theme.Gold),
        ];
        // Positions are shares of the size, so the fires keep their places in any window. The seed
        // comes from the share and not from the pixel, so it stays the same at every repaint and
        // differs from fire to fire.
        foreach (var (x, y, colour) in fires)
        {
            Glitter.Rays(c, x * size.X, y * size.Y, 170, colour.Light.WithAlpha(230), 26, seed: (int)(x * 1000));
            Glitter.Stars(c, x * size.X, y * size.Y, 60, 190, 24, colour.Light, (int)(x * 1000));
        }
        Glitter.Paper(c, new(60, 120, size.X - 60, size.Y - 90), 130);
    }
}
