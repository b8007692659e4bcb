/*
 * Shows how far the player has come along the treasure list: a speaking advisor on the left, the
 * painted trail and a progress bar between two chests on the right. Layout hangs this component on
 * the window it builds, so OnEnable and OnUpdate serve that window. The only state kept here is
 * the index last painted, which OnUpdate compares with me.treasureIndex so that the trail is
 * repainted on a change and not on every update.
 */
using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>The harvester and the way from treasure to treasure, as far as it has been walked.</summary>
public sealed class HarvesterPanel : Component
{
    readonly SpeakingAdvisor harvester = new(Advisor.Harvester);
    readonly ProgressBar completionSLD = new()
    {
        Name = "Treasures",
        Grow = 1,
        Face = Theme.Yellow,
        Height = 46,
        Anchor = Anchor.Left,
        Components = [new HarvestAchievementItem()],
    };
    readonly Drawing trail = new(TreasureTrail.Draw) { Grow = 1 };
    int shown = -1;

    public Widget Layout() =>
        new Window
        {
            Name = "HarvesterPanel",
            Width = 1660,
            Height = 940,
            Active = false,
            TitleKey = "VH_HARVESTER",
            Close = Ways.Close,
            Components = [this, new Door(Screen.Recolter)],
            Page = new Row
            {
                Gap = 28,
                Children =
                [
                    new Column
                    {
                        Width = 400,
                        Gap = 16,
                        Children =
                        [
                            new Stack { Height = 66 },
                            harvester,
                            new Prose("VH_HARVESTER_TEXT") { Style = Theme.Small },
                            new Stack { Height = 10 },
                        ],
                    },
                    new Column
                    {
                        Grow = 1,
                        Gap = 18,
                        Children = [trail, new Row { Gap = 20, Children = [new Icon("chest", 64), completionSLD, new Icon("chest-big", 76)] }],
                    },
                ],
            },
        };

    protected override void OnEnable()
    {
        harvester.Say("harvester");
        // An index that counts from 0 never equals -1, so the first update after enabling repaints
        // the trail even if the player's index is the same as last time.
        shown = -1;
    }

    protected override void OnUpdate()
    {
        if (me.treasureIndex == shown)
            return;
        shown = me.treasureIndex;
        trail.Repaint();
    }
}
