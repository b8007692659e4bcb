/*
 * Lays out the achievement panel and redraws it: a card with the progress ring, three category
 * switches and the claim-all button, beside a scrolled list of three groups. Layout wires the
 * switches to ShowFromTop, so a change resets the view and filters anew. Filling the lists ends in
 * Show, which replaces the rows, keeps open tips and repaints the ring. The switches in filters
 * are shared: Filter places them on the card, and the filtering reads their On.
 */
using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

partial class AchievementPanelScript
{
    /// <summary>
    /// Needs an entry for each category that an achievement can have, as the lookups have no
    /// fallback and would throw.
    /// </summary>
    readonly Dictionary<AchievementCategory, Switch> filters = new()
    {
        [AchievementCategory.Strategy] = new() { On = true, Anchor = Anchor.Right },
        [AchievementCategory.Conquest] = new() { On = true, Anchor = Anchor.Right },
        [AchievementCategory.Social] = new() { On = true, Anchor = Anchor.Right },
    };
    readonly AchievementGroupScript unrewardedGroup = new("VH_ACH_TOCLAIM"),
        todoGroup = new("VH_ACH_UNDERWAY"),
        doneGroup = new("VH_ACH_DONE");
    readonly Scroll scroll;
    readonly Drawing ring;
    readonly GoldButton claimAllBtn = new()
    {
        Name = "ClaimAll",
        Key = "VH_ACH_CLAIMALL",
        Icon = "gift",
        Size = ButtonSize.Large,
    };

    public AchievementPanelScript()
    {
        ring = new(Ring);
        scroll = new()
        {
            Grow = 1,
            Bar = Looks.ScrollBar,
            Children =
            [
                new Column
                {
                    Margin = 8,
                    Gap = 12,
                    Children = [unrewardedGroup, todoGroup, doneGroup],
                },
            ],
        };
    }

    IEnumerable<AchievementListItem> Rows => [.. unrewardedGroup.Rows, .. todoGroup.Rows, .. doneGroup.Rows];

    public Widget Layout()
    {
        claimAllBtn.Clicked = ClaimAllReward;
        foreach (var filter in filters.Values)
            filter.Changed = _ => ShowFromTop();
        return new Row
        {
            Gap = 24,
            Components = [this],
            Children =
            [
                new Card
                {
                    Width = 420,
                    Children =
                    [
                        new Column
                        {
                            Margin = 24,
                            Gap = 14,
                            Children =
                            [
                                new Stack { Grow = 1, Children = [ring] },
                                new Rule(),
                                Filter("temple", "VH_ACH_STRATEGY", AchievementCategory.Strategy),
                                Filter("attack", "VH_ACH_CONQUEST", AchievementCategory.Conquest),
                                Filter("chat", "VH_ACH_SOCIAL", AchievementCategory.Social),
                                claimAllBtn,
                            ],
                        },
                    ],
                },
                scroll,
            ],
        };
    }

    Row Filter(string icon, string key, AchievementCategory category) =>
        new()
        {
            Gap = 14,
            Height = 64,
            Children =
            [
                new Icon(icon, 50),
                new Label
                {
                    Key = key,
                    Style = Theme.Strong,
                    Grow = 1,
                },
                filters[category],
            ],
        };

    void Show(List<Achievement> claimable, List<Achievement> todo, List<Achievement> done)
    {
        // Read before the groups are filled, since Fill gets newly made rows. Ids carry the open
        // tips over, even when an achievement has moved to another group after a claim.
        var open = Rows.Where(row => row.IsOpen).Select(row => row.Id).ToHashSet();
        unrewardedGroup.Fill(claimable.ConvertAll(Row));
        todoGroup.Fill(todo.ConvertAll(Row));
        doneGroup.Fill(done.ConvertAll(Row));
        ring.Repaint();

        AchievementListItem Row(Achievement achievement) =>
            new(achievement, () => Claim([achievement.id])) { IsOpen = open.Contains(achievement.id) };
    }

    /// <summary>The share of all that are done.</summary>
    static void Ring(SKCanvas c, Vector2 size)
    {
        var all = manager.All;
        int done = all.Count(achievement => achievement.done);
        // In an area of 300 by 400, r is 132, which leaves 18 to the nearest edge: just enough for
        // the outer half of the 34 wide outline.
        float r = Math.Min(size.X, size.Y) * .44f;
        var middle = new SKPoint(size.X / 2, size.Y / 2);
        Arc(1, 34, Theme.Outline, Theme.Outline);
        // Drawn over the wider outline, which stays visible by 4 on either side.
        Arc(1, 26, Theme.Smoke.Mid, Theme.Smoke.Light);
        // With nothing done there is no gold arc; a count above zero also means that all.Count is
        // not zero, so the division holds.
        if (done > 0)
            Arc((float)done / all.Count, 26, Theme.Gold.Light, Theme.Gold.Mid);
        Icons.Draw(c, "achievements", middle.X, middle.Y - r * .2f, r * .95f);
        Fonts.Draw(c, $"{done} / {all.Count}", middle.X, middle.Y + r * .52f, Theme.Figure.At(40), .5f);

        void Arc(float share, float width, SKColor top, SKColor bottom)
        {
            using var b = new SKPathBuilder();
            // Starts at the top and runs clockwise: 3 of 12 gives a share of .25 and just under 90
            // degrees. A full share ends at 359.9, short of the whole turn that Skia would treat
            // as an oval.
            b.AddArc(SKRect.Create(middle.X - r, middle.Y - r, 2 * r, 2 * r), -90, 359.9f * share);
            using var arc = b.Detach();
            Brush.Line(c, arc, width, top, bottom);
        }
    }
}
