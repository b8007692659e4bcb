/*
 * Draws one step of the league ladder as a button whose height follows the block it is given. The
 * constructor works out badge, colours and rewards once from the season controller, and Paint only
 * reads them, so a change of league needs new steps. Mine alters the look afterwards.
 */
using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>A step of the ladder: its badge, the share of players that reach it, and what it pays. A click shows all of that.</summary>
sealed class LeagueRankInfoScript : Button
{
    const float BadgeSize = 98;
    const int MostGoods = 2;

    readonly LeagueRank band;
    readonly RankBadge badge;
    readonly Ramp face;
    readonly (string Icon, string Amount)[] pays;

    /// <param name="block">Height of the step itself.</param>
    public LeagueRankInfoScript(int index, LeagueRank band, float block)
    {
        var seasons = hub.seasonController;
        (this.band, Block) = (band, block);
        badge = seasons.GetLeagueBadgeFromRank(seasons.myLeagueId, index);
        // The colour belongs to the league this band leads to, while the badge is asked for the
        // player's own: in league 1, a band with a move of 1 is painted in the colour of league 2.
        face = Ramp.Of(seasons.GetLeagueSO(seasons.myLeagueId + band.leagueMove).Colour);
        // A band without a gain pays nothing here, and a reward that has no picture shows a chest.
        pays =
        [
            .. (band.gain?.GetRewardDict() ?? [])
                .Take(MostGoods)
                .Select(card =>
                    (RewardScriptableDataBase.GetRewardScriptableFromID(card.Key)?.image ?? "chest", NumberFormat.Format3digits(card.Amount))
                ),
        ];
        Name = $"Step{index}";
        Grow = 1;
        // The extra 108 above the block leave room for the badge, which Paint places over the
        // step.
        Height = block + BadgeSize + 10;
        Anchor = Anchor.Bottom;
        Look = Paint;
    }

    public float Block { get; }

    /// <summary>The player stands here.</summary>
    public bool Mine
    {
        get;
        set => Set(ref field, value);
    }

    void Paint(SKCanvas c, Vector2 size, State state)
    {
        var step = SKRect.Create(0, size.Y - Block, size.X, Block);
        bool bright = Mine || state is State.Hover or State.Pressed;
        Brush.Line(c, step, 4, 8, Theme.Outline);
        Brush.Fill(c, step, 4, bright ? face.Mid : Brush.Mix(face.Mid, new(0xff4a3b3a), .45f), Brush.Mix(face.Dark, new(0xff2a1d20), .55f));
        for (float y = step.Top + 62; y < step.Bottom; y += 52)
            Brush.Line(c, step.Left, y, step.Right, y, 2, Theme.Outline.WithAlpha(60));
        Brush.Solid(c, Brush.Box(new SKRect(step.Left - 2, step.Top - 4, step.Right + 2, step.Top + 20), 3), face, 3);
        Fonts.Draw(c, NumberFormat.Percent($"{LeagueSetting.Whole(band.percent)}"), step.MidX, step.Top + 46, Theme.OnMap.At(36), .5f);
        // Goods that would run into the lowest 20 units are left out. With a block of 150 the
        // first starts at 100, below the limit of 130, but the second would start at 166 and is
        // dropped.
        for (int i = 0; i < pays.Length && step.Top + 100 + i * 66 < step.Bottom - 20; i++)
        {
            float y = step.Top + 100 + i * 66;
            Goods.Draw(c, pays[i].Icon, step.MidX - 26, y, 62);
            Fonts.Draw(c, pays[i].Amount, step.MidX + 14, y + 10, Theme.OnMap.At(30), 0);
        }
        if (!Mine)
            BandBadge.Draw(c, step.MidX, step.Top - BadgeSize / 2 - 8, BadgeSize, badge.Band, badge.Face);
    }
}
