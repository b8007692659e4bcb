/*
 * Builds the notice board and keeps it up to date while an advert is shown. Layout makes the
 * lasting parts once, Hang changes the posters and the promised gift for each showing, and
 * ShowTime follows the clock on every update. Both buttons lead to Leave, which judges by the time
 * left, not by the button clicked.
 */
using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

partial class AdvertCard
{
    /// <summary>
    /// Holds only the posters, so that Hang can clear it without touching the countdown, the gift
    /// or the buttons.
    /// </summary>
    readonly Stack board = new();
    readonly Countdown countdown = new(136) { Of = seconds };
    readonly Label gift = new() { Style = Theme.LightStrong.At(32) };
    readonly RewardTile tile = new("gift", "", 88);
    readonly PlainButton skip = new()
    {
        Name = "SkipAdvert",
        Key = "VH_ADVERT_SKIP",
        Width = 300,
    };
    readonly YesButton take = new()
    {
        Name = "TakeGift",
        Key = "VH_ADVERT_TAKE",
        Width = 300,
        Active = false,
    };

    public Widget Layout()
    {
        // Leave works out from the clock whether the advert was watched or skipped, so one handler
        // does for both buttons.
        skip.Clicked = take.Clicked = Leave;
        return new Stack
        {
            Name = "AdvertCard",
            Active = false,
            Components = [this],
            Children =
            [
                new Backdrop(),
                new Panel { Look = Wall },
                board,
                new Panel
                {
                    Anchor = Anchor.TopRight,
                    Margin = 36,
                    Children = [countdown],
                },
                new Panel
                {
                    Anchor = Anchor.BottomLeft,
                    Margin = 36,
                    Width = 440,
                    Look = Looks.Plate,
                    Children =
                    [
                        new Row
                        {
                            Margin = 10,
                            Gap = 16,
                            Children = [tile, gift],
                        },
                    ],
                },
                new Panel
                {
                    Anchor = Anchor.BottomRight,
                    Margin = 36,
                    Children = [skip, take],
                },
            ],
        };
    }

    /// <summary>Each time another poster, and other notices beside it.</summary>
    void Hang(int number, string placement)
    {
        // Both lists need at least one entry, because their lengths are used as divisors below.
        var (posters, notices) = (AdvertBoard.All.posters, AdvertBoard.All.notices);
        board.DestroyChildren();
        // Each showing moves on by two notices and wraps round. With five notices, showing 0 hangs
        // 0 and 1, showing 1 hangs 2 and 3, and showing 2 hangs 4 and 0.
        board.Add(Small(notices[number * 2 % notices.Length], new(-640, -150), -4));
        board.Add(Small(notices[(number * 2 + 1) % notices.Length], new(645, 120), 3));
        var large = Large(posters[number % posters.Length]);
        // Added after the small notices, so that it lies over them where they overlap.
        board.Add(large);
        // The poster drops from 700 above its place and turns from 5 to -1, so it ends slightly
        // crooked. Ease.OutBack carries it a little too far before it settles.
        Mover.Of(large).Play(.4, Ease.OutBack, t => (large.Move, large.Turn) = (new(0, (t - 1) * 700), 5 - 6 * t));
        // Only the two placements of AdvertGift promise the advert reward, and just its first
        // entry is shown. For another placement, or an unknown reward, the tile shows a plain gift
        // without an amount.
        var pays = placement is AdvertGift.OnMap or AdvertGift.InShop ? GameSettings.adsReward.GetRewardDict() : [];
        var look = pays is [var (key, _), ..] ? RewardScriptableDataBase.GetRewardScriptableFromID(key) : null;
        (tile.Icon, tile.Amount) = (look?.image ?? "gift", look == null ? "" : AutoRewardPrefab.Quantity(look, pays[0].Amount));
        // Sets the full time at once, so the card does not open with the finished countdown and
        // the take button of the last showing.
        ShowTime(seconds);
    }

    void ShowTime(float left)
    {
        bool over = left <= 0;
        // Rounded up to tenths, so 0.04 seconds still reads 0.1 and zero appears only when the
        // gift can be taken. The text below rounds up to whole seconds: 4.2 reads 5.
        countdown.Seconds = MathF.Ceiling(left * 10) / 10;
        (skip.Active, take.Active) = (!over, over);
        gift.Text = over ? Utils.Text("VH_ADVERT_READY") : Utils.texts.Format("VH_ADVERT_GIFT", MathF.Ceiling(left));
    }

    static Notice Large(AdvertBoard.Poster poster) =>
        new()
        {
            Anchor = Anchor.Centre,
            Width = 820,
            Height = 920,
            Children =
            [
                new Column
                {
                    Margin = 54,
                    Gap = 10,
                    Children =
                    [
                        Say(poster.head, Theme.Heading.At(48).In(Theme.InkSoft)),
                        Say(poster.name, Theme.Heading.At(110)),
                        new Rule(),
                        Drawn(poster.icon, 380),
                        Say(poster.line, Theme.Strong.At(38), 2),
                        Say(poster.place, Theme.Small.At(30)),
                    ],
                },
            ],
        };

    /// <summary>
    /// The place is an offset from the centre of the board, as the notice is anchored there.
    /// </summary>
    static Notice Small(AdvertBoard.Small notice, Vector2 place, float turn) =>
        new()
        {
            Anchor = Anchor.Centre,
            Width = 330,
            Height = 430,
            Turn = turn,
            Move = place,
            Children =
            [
                new Column
                {
                    Margin = 34,
                    Gap = 12,
                    Align = .5f,
                    Children = [Say(notice.head, Theme.Heading.At(44)), Drawn(notice.icon, 170), Say(notice.text, Theme.Body, 3)],
                },
            ],
        };

    static Label Say(string key, TextStyle style, int lines = 1) =>
        new()
        {
            Key = key,
            Style = style,
            Align = .5f,
            Lines = lines,
        };

    /// <summary>
    /// The large picture of a poster takes up the spare height, while the small one of a notice
    /// keeps its own. The drawing stays at the given size and is centred in whatever room it gets.
    /// </summary>
    static Drawing Drawn(string icon, float size) =>
        new((c, room) => Goods.Draw(c, icon, room.X / 2, room.Y / 2, size)) { Height = size, Grow = size > 200 ? 1 : 0 };

    /// <summary>Planks in the light of a lantern.</summary>
    static void Wall(SKCanvas c, Vector2 size, State _)
    {
        const float plank = 135;
        Grain.Wood(c, SKRect.Create(size.X, size.Y), 0);
        // Draws only the seams between planks, none at the top or bottom edge: a height of 1080
        // gives seven, from 135 to 945.
        for (float y = plank; y < size.Y; y += plank)
        {
            Brush.Line(c, 0, y, size.X, y, 6, Theme.Outline);
            // A faint light line just under the dark one makes the edge of the next plank stand
            // out.
            Brush.Line(c, 0, y + 5, size.X, y + 5, 2, SKColors.White.WithAlpha(36));
        }
        // The darkness grows from alpha 30, a little above the middle, to 200 at 62% of the width.
        // Clamp keeps the corners beyond that at the darkest value.
        using var fade = SKShader.CreateRadialGradient(
            new(size.X / 2, size.Y * .4f),
            size.X * .62f,
            [new(0, 0, 0, 30), new(0, 0, 0, 200)],
            SKShaderTileMode.Clamp
        );
        using var shadow = new SKPaint { Shader = fade };
        c.DrawRect(0, 0, size.X, size.Y, shadow);
    }
}
