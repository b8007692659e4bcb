/*
 * Builds the page of the skill tree and keeps it in step with the levels held by the other half of
 * the class. Layout places the links, the soldier and one stone per skill in a sky of fixed size,
 * with the card beside it. Refresh then carries the state into these widgets after each change,
 * and DrawLines paints the links from the same levels. Stones, places and links are matched by
 * position in Tree, so Tree and places must keep the same order and length.
 */
using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

partial class SkillTreePanel
{
    /// <summary>
    /// The points in places, the soldier's middle and the rings in DrawLines are all written in
    /// this space. Another size would not move them along.
    /// </summary>
    const float SkyWidth = 1236,
        SkyHeight = 854;

    /// <summary>The middle of each stone, in the order of the tree.</summary>
    static readonly Vector2[] places =
    [
        new(350, 120),
        new(880, 120),
        new(880, 722),
        new(350, 722),
        new(615, 104),
        new(1000, 427),
        new(615, 738),
        new(230, 427),
        new(112, 222),
        new(1124, 654),
    ];

    /// <summary>Which skill opens which, and at what level.</summary>
    static readonly (int From, int To, int Level)[] lines =
    [
        (Skills.Recruiter, Skills.Brave, 5),
        (Skills.Guardian, Skills.Brave, 5),
        (Skills.Guardian, Skills.Salvager, 5),
        (Skills.Prosperous, Skills.Salvager, 5),
        (Skills.Prosperous, Skills.Scavenger, 5),
        (Skills.Striker, Skills.Scavenger, 5),
        (Skills.Striker, Skills.Fearless, 5),
        (Skills.Recruiter, Skills.Fearless, 5),
        (Skills.Recruiter, Skills.Rusher, 10),
        (Skills.Prosperous, Skills.Cautious, 10),
    ];

    /// <summary>As lessons and scripts call the stones.</summary>
    static readonly Dictionary<int, string> names = new()
    {
        [Skills.Recruiter] = "RECRUITER",
        [Skills.Guardian] = "GUARDIAN",
        [Skills.Prosperous] = "PROSPEROUS",
        [Skills.Striker] = "STRIKER",
        [Skills.Brave] = "BRAVE",
        [Skills.Salvager] = "SALVAGER",
        [Skills.Scavenger] = "SCAVENGER",
        [Skills.Fearless] = "FEARLESS",
        [Skills.Rusher] = "RUSHER",
        [Skills.Cautious] = "CAUTIOUS",
    };

    /// <summary>
    /// Each skill of Tree needs an entry in names and an icon at its id, or building the panel
    /// throws.
    /// </summary>
    readonly Dictionary<int, SkillNode> sbList = Tree.ToDictionary(
        skill => skill,
        skill => new SkillNode(SkillDatabase.skillIcone[skill]) { Name = names[skill] }
    );
    readonly SoldierCustomization soldier = new(450);
    readonly Label skillPointLeftText = new() { Name = "SkillPointsLeft", Style = Theme.LightStrong.At(32) };
    readonly PriceButton ResetSkillTreeButton = new()
    {
        Name = "ResetSkills",
        Size = ButtonSize.Small,
        Anchor = Anchor.BottomLeft,
        Margin = 20,
    };
    readonly SkillInfoPopUp skillInfoPopUp;
    readonly Drawing links;

    /// <summary>Opens the page with all values.</summary>
    public Action? ShowValues { get; init; }

    public SkillTreePanel()
    {
        // The card and the drawing need the panel itself, which a field initializer cannot refer
        // to, so they are made here.
        skillInfoPopUp = new(this);
        links = new(DrawLines) { Width = SkyWidth, Height = SkyHeight };
    }

    public Widget Layout()
    {
        ResetSkillTreeButton.Clicked = ResetSkillTree;
        // The links come first among the children and the stones are added last, so that the lines
        // run beneath the stones.
        var sky = new Stack
        {
            Width = SkyWidth,
            Height = SkyHeight,
            Anchor = Anchor.Centre,
            Children = [links, Put(soldier, new(615, 424))],
        };
        // Pairs by position and relies on sbList giving its entries in the order of Tree, in which
        // they were added. Zip ends with the shorter side, so a skill without a place would get no
        // stone and no click.
        foreach (var ((skill, stone), place) in sbList.Zip(places))
        {
            stone.Clicked = () => SelectSkill(skill);
            sky.Add(Put(stone, place));
        }
        return new Row
        {
            Name = "SkillTreePanel",
            Gap = 24,
            Components = [this],
            Children =
            [
                new Stack
                {
                    Grow = 1,
                    Children =
                    [
                        new Drawing((c, size) => NightSky.Draw(c, SKRect.Create(size.X, size.Y))),
                        sky,
                        Points(),
                        new PlainButton
                        {
                            Name = "AllValues",
                            Key = "VH_SKILLS_ALL",
                            Icon = "search",
                            Size = ButtonSize.Small,
                            Anchor = Anchor.TopRight,
                            Margin = 20,
                            Clicked = () => ShowValues?.Invoke(),
                        },
                        ResetSkillTreeButton,
                    ],
                },
                skillInfoPopUp,
            ],
        };
    }

    /// <summary>By its middle.</summary>
    static Widget Put(Widget widget, Vector2 middle)
    {
        widget.Anchor = Anchor.TopLeft;
        // The offset is that of the upper left corner: a widget of 100 by 100 with its middle at
        // 350, 120 moves to 300, 70. The size is measured once, so a widget that grows later is
        // not centred again.
        widget.Move = middle - widget.Measure() / 2;
        return widget;
    }

    Plate Points() =>
        new()
        {
            Height = 72,
            Anchor = Anchor.TopLeft,
            Margin = 18,
            Children =
            [
                new Row
                {
                    Gap = 12,
                    Margin = 14,
                    Children = [new Icon("skill-point", 54), skillPointLeftText],
                },
            ],
        };

    /// <summary>
    /// Reads everything afresh, so it can be called after any change. It needs the panel to be in a
    /// scene and the player's data to be there; Initialize checks the data before it comes here.
    /// </summary>
    void Refresh()
    {
        skillPointLeftText.Text = Scene.Texts.Format("VH_GAME_SKI_SKILLPOINTS", skillPointLeft);
        // Asks the saved levels and not the working copy: points added in this visit alone give
        // nothing to reset.
        ResetSkillTreeButton.Active = me.skillTree.Values.Any(level => level > 0);
        ResetSkillTreeButton.Text =
            $"{Scene.Texts["VH_SKILLS_RESET"]}  {(ResetPrice == 0 ? Scene.Texts["VH_FREE"] : SpriteFormat.Price(ResetPrice, me.skillTreeFreeReset))}";
        ResetSkillTreeButton.Blocked = !canReset;
        foreach (var (skill, stone) in sbList)
        {
            float worth = SkillDatabase.GetMultiplicator(skill);
            stone.Caption = SkillDatabase.GetName(skill);
            stone.Level = Level(skill);
            // Items give percents, but the stone counts in levels. With 2 percent per level, 6
            // percent from items show as 3 extra levels. A skill worth 0 gets 0, which avoids the
            // division.
            stone.Extra = worth > 0 ? hub.inventoryData.inventoryStats.GetValueOrDefault(skill) / worth : 0;
            stone.Locked = !IsUpgradable(skill);
            stone.Chosen = skill == selectedSkillId;
        }
        (soldier.attackLevel, soldier.defenseLevel) = (Level(Skills.Striker), Level(Skills.Guardian));
        (soldier.goldLevel, soldier.armyLevel) = (Level(Skills.Prosperous), Level(Skills.Recruiter));
        // DrawLines reads the levels when it paints, so a new level shows on the links only after
        // a repaint.
        links.Repaint();
        skillInfoPopUp.Active = selectedSkillId != 0;
        if (selectedSkillId != 0)
            skillInfoPopUp.Fill(selectedSkillId);
    }

    /// <summary>Golden where the way is open.</summary>
    void DrawLines(SKCanvas c, Vector2 size)
    {
        // The radius is half the side, so both shapes are circles. They share the centre 615, 427,
        // midway between the stones on the left and right: 355 + 260 and 375 + 240 are both 615.
        Brush.Line(c, SKRect.Create(355, 167, 520, 520), 260, 2, Theme.Gold.Mid.WithAlpha(70));
        Brush.Line(c, SKRect.Create(375, 187, 480, 480), 240, 2, Theme.Gold.Mid.WithAlpha(50));
        foreach (var (from, to, level) in lines)
        {
            // Both ends must be in Tree. For a skill that is not, IndexOf gives -1 and the lookup
            // in places throws.
            var (a, b) = (places[Array.IndexOf(Tree, from)], places[Array.IndexOf(Tree, to)]);
            // Each link looks at the level of its own starting skill. A golden link therefore does
            // not by itself mean that the stone at its end is open; SkillTree.IsOpen decides that.
            bool open = Level(from) >= level;
            // Painted from wide to narrow: a dark edge of 15, the colour of 6, and on open links a
            // highlight of 2 that sits 2 higher. The ends lie 28 above the middles of the stones,
            // so Recruiter to Brave runs from 350, 92 to 615, 76.
            Brush.Line(c, a.X, a.Y - 28, b.X, b.Y - 28, 15, Theme.Outline.WithAlpha(170));
            Brush.Line(c, a.X, a.Y - 28, b.X, b.Y - 28, 6, open ? Theme.Gold.Mid : new(0xff5a6a92));
            if (open)
                Brush.Line(c, a.X, a.Y - 30, b.X, b.Y - 30, 2, Theme.Gold.Light);
        }
    }
}
