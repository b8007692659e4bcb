/*
 * Shows what a finished trip brought home, over a painted table, with one button to claim it.
 * Layout builds the page once, with Home painting the background behind title, rewards and button.
 * The rewards are not part of that: they are read from the manager each time the page is enabled
 * and go through InOneBag before they are shown.
 */
using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>The hero is home, and what was found lies on the table.</summary>
public sealed class ExpeditionRewardsPanel : Component
{
    readonly AutoRewardGenerator rewardGenerator = new() { TileSize = 184 };
    readonly YesButton claimBtn = new()
    {
        Name = "ClaimExpedition",
        Key = "VH_EXPEDITION_UNPACK",
        Icon = "gift",
        Size = ButtonSize.Large,
        Width = 440,
        Anchor = Anchor.Top,
    };

    static ExpeditionManager expeditionManager => hub.expeditionUpdater.expeditionManager;

    public Widget Layout()
    {
        // Nothing here closes the page. ExpeditionPanelScript switches it off when refreshState is
        // raised and the state is no longer WAITCLAIM.
        claimBtn.Clicked = () => Run(expeditionManager.Claim);
        return new Stack
        {
            Components = [this],
            Children =
            [
                new Drawing(Home),
                new Column
                {
                    Anchor = Anchor.Bottom,
                    Width = 1500,
                    Margin = 30,
                    Gap = 26,
                    Children =
                    [
                        new Label
                        {
                            Key = "VH_EXPEDITION_HOME",
                            Style = Theme.Display.At(76),
                            Align = .5f,
                        },
                        new Row { Align = .5f, Children = [rewardGenerator] },
                        claimBtn,
                    ],
                },
            ],
        };
    }

    /// <summary>
    /// Layout runs when the window is built, possibly long before a trip has ended, so the reward
    /// can't be asked for there.
    /// </summary>
    protected override void OnEnable() => rewardGenerator.Setup(ExpeditionManager.InOneBag(expeditionManager.GetClaimReward()));

    /// <summary>
    /// Painted from back to front, so the order counts: country, city, table, shade and glow, hero,
    /// glitter, and the frame last.
    /// </summary>
    static void Home(SKCanvas c, Vector2 size)
    {
        var r = SKRect.Create(size.X, size.Y);
        using var edge = Brush.Box(r, 16);
        // The table begins at 55% of the height, while the country is painted down to 62% so that
        // no gap can open between them. At a height of 1000 that is 550 and 620.
        float table = size.Y * .55f;
        c.Save();
        c.ClipPath(edge, SKClipOperation.Intersect, true);
        Countryside.Draw(c, new SKRect(0, 0, size.X, size.Y * .62f), Region.Marches, 620, false);
        Icons.Draw(c, "place-city", size.X * .8f, size.Y * .3f, 400);
        Grain.Wood(c, new SKRect(0, table, size.X, size.Y));
        Brush.Fill(c, new SKRect(0, table, size.X, table + 16), 0, Theme.Walnut.Light, Theme.Walnut.Mid);
        Brush.Fill(c, new SKRect(0, table + 16, size.X, size.Y), 0, SKColors.Transparent, SKColors.Black.WithAlpha(120));
        Brush.Glow(c, new(size.X / 2, size.Y * .7f), 620, new(255, 220, 130, 130));
        // The inner Save keeps the shift and the scale to the hero alone. His origin is put on the
        // table's back edge, and the glitter after him is again placed in panel units.
        c.Save();
        c.Translate(size.X * .27f, table);
        c.Scale(1.5f);
        WandererArt.Draw(c, Wandering.Running);
        c.Restore();
        Glitter.Burst(c, new(size.X / 2, size.Y * .5f), 560, .5f, 60, 3);
        // Lifts the clip before the frame is drawn, or the outer half of the line along the edge
        // would be cut off.
        c.Restore();
        Brush.Line(c, edge, 5, Theme.Outline);
        Brush.Line(c, r.Grown(-3), 14, 3, Theme.Gold.Light, Theme.Gold.Dark);
    }
}
