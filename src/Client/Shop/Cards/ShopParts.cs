namespace Vardholm.Client;

/// <summary>What the cards of the shop have in common.</summary>
static class ShopParts
{
    /// <summary>A date so far away means that the offer stays.</summary>
    const int ForGood = 365;

    public static Label Line(string text, TextStyle style, float align = .5f, int lines = 1) =>
        new()
        {
            Text = text,
            Style = style,
            Align = align,
            Lines = lines,
        };

    public static Label Named(string key, TextStyle style, float align = .5f, int lines = 1)
    {
        var label = Line("", style, align, lines);
        label.Key = key;
        return label;
    }

    public static Stack Room() => new() { Grow = 1 };

    /// <summary>The time until an offer ends, for the corner of its picture.</summary>
    public static TimeLeft Ends(DateTime end) =>
        new(
            new Label
            {
                Text = Utils.TimeUtils(end),
                Style = Theme.LightStrong.At(28),
                Components = [new Expiry(end)],
            }
        )
        {
            Anchor = Anchor.TopLeft,
            Margin = 6,
            Active = end - Utils.dateNow < TimeSpan.FromDays(ForGood),
        };

    /// <summary>Whoever pays for skill points is told that they end. Shown only where the goods hold some.</summary>
    public static TimeLeft PointsEnd(IEnumerable<RewardData> goods, Anchor anchor) =>
        new(Utils.Text("VH_SHOP_POINTS_END"), "skill-point")
        {
            Name = "PointsEnd",
            Anchor = anchor,
            Active = goods.Any(reward => reward.skillPoint > 0),
        };

    public static Ribbon Off(float percent) =>
        new(Utils.texts.Format("VH_SHOP_SAVE", percent))
        {
            Anchor = Anchor.TopRight,
            Move = new(12, 30),
            Active = percent > 0,
        };
}
