/*
 * Draws the bands of a league as rising steps, with a strip below that tells where they lead. Show
 * must run before Climb, because the portrait's path is computed from the steps that Show creates.
 * Climb moves the portrait and reports its progress to the caller, then highlights the player's
 * step. A click on a step opens a plate with its reward, placed from the same step heights and the
 * size of this box.
 */
using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>The bands of a league as steps in a landscape, with the player climbing to his.</summary>
sealed class LeagueLadder : Stack
{
    /// <summary>
    /// Feet is the height kept free below the steps; Lowest and Highest are the heights of the
    /// first and last step.
    /// </summary>
    const float Feet = 74,
        Lowest = 150,
        Highest = 380,
        PortraitSize = 144;

    readonly Row steps = new() { Anchor = Anchor.Bottom },
        leads =
            new()
            {
                Height = 68,
                Gap = 6,
                Anchor = Anchor.Bottom,
            };
    readonly Panel climber = new()
    {
        Width = PortraitSize,
        Height = PortraitSize,
        Anchor = Anchor.TopLeft,
        Active = false,
    };
    readonly Column reward = new() { Gap = 8, Margin = 16 };
    readonly Panel rewardPlate = new()
    {
        Look = Looks.Plate,
        Anchor = Anchor.TopLeft,
        Active = false,
    };
    /// <summary>
    /// The band whose reward plate is showing, or null when the plate is closed.
    /// </summary>
    int? open;

    public LeagueLadder()
    {
        Add(new Drawing(Landscape));
        // The lower strip is Feet - 6 = 68 high, the same as the row of leads it holds.
        Add(new Column { Children = [new Stack { Grow = 1, Children = [steps] }, new Stack { Height = Feet - 6, Children = [leads] }] });
        Add(climber);
        rewardPlate.Add(reward);
        Add(rewardPlate);
    }

    static SeasonController Seasons => hub.seasonController;

    IEnumerable<LeagueRankInfoScript> Steps => steps.Children.OfType<LeagueRankInfoScript>();

    public void Show(LeagueSetting league)
    {
        steps.DestroyChildren();
        leads.DestroyChildren();
        climber.Active = false;
        CloseRankReward();
        var bands = league.rank ?? [];
        for (int i = 0; i < bands.Length; i++)
        {
            int band = i;
            // Heights are spread evenly from 150 to 380: three bands give 150, 265 and 380. A
            // single band stays at 150, and Max keeps its divisor from being 0.
            steps.Add(
                new LeagueRankInfoScript(band, bands[i], Lowest + i * (Highest - Lowest) / Math.Max(1, bands.Length - 1))
                {
                    Clicked = () => OpenRankReward(band, bands[band]),
                }
            );
        }
        // The moves count the bands that lead down, stay and lead up, in the order of the steps
        // from left to right.
        var moves = league.GetRankMove();
        Lead(-1, moves[0], "VH_LEAGUE_DOWN");
        Lead(0, moves[1], "VH_LEAGUE_STAY");
        Lead(1, moves[2], "VH_LEAGUE_UP");
    }

    /// <summary>The portrait climbs from the left to its place; then its step is highlighted.</summary>
    /// <param name="target">From 0 to 1, over all steps.</param>
    /// <param name="climbed">Told the share of the way.</param>
    public void Climb(int band, float target, Action<float> climbed)
    {
        climber.DestroyChildren();
        climber.Add(new Drawing((c, size) => Glitter.Rays(c, size.X / 2, size.Y / 2, 200, new(255, 240, 170, 230), 18)));
        climber.Add(new Avatar(me.GetAvatar(), PortraitSize) { Prestige = me.prestige, Anchor = Anchor.Centre });
        var (badge, face) = Seasons.GetMyBadge();
        var mark = new BandBadge(badge, face, 78) { Anchor = Anchor.BottomRight, Move = new(24, 12) };
        climber.Add(mark);
        climber.Active = true;
        // The highlight is taken away at the start, so that it appears only when the portrait
        // arrives.
        foreach (var step in Steps)
            step.Mine = false;
        Mover.Of(climber).Play(1.5, Ease.InOutSine, Step, then: Arrive);

        void Step(float way)
        {
            climber.Move = Place(target * way);
            climbed(way);
        }

        void Arrive()
        {
            // A band that has no step highlights nothing, and the badge still pops.
            Steps.ElementAtOrDefault(band)?.Mine = true;
            mark.Pops();
        }
    }

    /// <summary>Upper left corner of the portrait when it stands that far up.</summary>
    Vector2 Place(float way)
    {
        var all = Steps.ToList();
        if (all.Count == 0)
            return default;
        // All steps are equally wide, so with four steps .5 gives step 2. A way of 1 would give 4,
        // which the clamp turns into 3, the last.
        int at = Math.Clamp((int)(way * all.Count), 0, all.Count - 1);
        // Centres the portrait on the way but keeps it inside the box: at a width of 1000, .5
        // gives 428, and 1 gives 856 instead of 928.
        float x = Math.Clamp(way * Box.Width - PortraitSize / 2, 0, Math.Max(0, Box.Width - PortraitSize));
        // Positions count from the top, so the strip, the step, the portrait and a gap of 4 are
        // taken off the full height.
        return new(x, Box.Height - Feet - all[at].Block - PortraitSize - 4);
    }

    /// <summary>One plate at a time.</summary>
    void OpenRankReward(int band, LeagueRank rank)
    {
        // Must be read before closing, which resets the open band. A second click on the same step
        // therefore only closes the plate.
        bool again = open == band;
        CloseRankReward();
        if (again || rank.gain == null)
            return;
        open = band;
        reward.Add(new Label { Text = Utils.texts.Format("VH_LEAGUE_STEPPAYS", LeagueSetting.Whole(rank.percent)), Style = Theme.LightStrong });
        reward.Add(new AutoRewardGenerator { TileSize = 100 }.Setup(rank.gain));
        // Measured only after the reward is filled in, since the place of the plate depends on its
        // size.
        var size = rewardPlate.Measure();
        var step = Steps.ElementAt(band);
        rewardPlate.Move = new(
            Math.Clamp(step.Box.MidX - size.X / 2, 0, Math.Max(0, Box.Width - size.X)),
            Math.Max(0, Box.Height - Feet - step.Block - size.Y - 110)
        );
        rewardPlate.Active = true;
        rewardPlate.Pops();
    }

    void CloseRankReward()
    {
        open = null;
        reward.DestroyChildren();
        rewardPlate.Active = false;
    }

    /// <summary>Below the steps: where they lead, as wide as they are.</summary>
    void Lead(int move, int bands, string key)
    {
        // Leaves before the neighbouring league is looked up, so the lowest league asks for none
        // below it as long as no band leads down.
        if (bands == 0)
            return;
        var league = Seasons.GetLeagueSO(Seasons.myLeagueId + move);
        // The weight is the number of bands, so the sign spans just the steps it speaks for.
        leads.Add(new Drawing(Paint) { Grow = bands });

        void Paint(SKCanvas c, Vector2 size)
        {
            var text = Utils.Text(key);
            const float icon = 54;
            // Leaves room for the icon: a sign 300 wide gives the text at most 216.
            float width = Math.Min(size.X - icon - 30, Fonts.Width(text, Theme.OnMap));
            Fittings.Name(c, SKRect.Create(size.X, size.Y), Ramp.Of(league.Colour));
            Icons.Draw(c, league.leagueIconSprite, (size.X - width) / 2 - 6, size.Y / 2, icon);
            Fonts.Draw(c, text, size.X / 2 + icon / 2, size.Y / 2, Theme.OnMap, .5f, width);
        }
    }

    static void Landscape(SKCanvas c, Vector2 size)
    {
        Scenery.Place(c, SKRect.Create(size.X, size.Y - Feet + 14), "", true);
        Icons.Draw(c, "place-city", size.X * .16f, size.Y * .34f, 270);
        c.Save();
        // The clip keeps the wide glow out of the strip below the steps.
        c.ClipRect(new(4, 4, size.X - 4, size.Y - Feet));
        Brush.Glow(c, new(size.X * .92f, size.Y * .14f), 420, new(255, 230, 150, 190));
        c.Restore();
    }
}
