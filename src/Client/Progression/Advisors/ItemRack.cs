/*
 * Lays out one slot per item type in rows of five, with a button for changing the rack in the last
 * row and a line of skill sums beneath. The constructor builds the fixed frame and the empty rows;
 * Fill then clears and refills rows and sums, so it can be called again for other items.
 */
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>A rack with a place for each type of item, and below it what the items on it add up to.</summary>
public sealed class ItemRack : Stack
{
    const float Slot = 102;
    const int PerRow = 5;

    readonly Row sums = new()
    {
        Gap = 26,
        Grow = 1,
        Align = .5f,
    };
    readonly Row[] rows;
    readonly Action change;

    public ItemRack(string icon, string key, Action change)
    {
        Grow = 1;
        this.change = change;
        // The appended empty entry reserves a place for the change button. Nine types make ten
        // places in two rows; ten types make eleven places, and the button gets a third row to
        // itself.
        rows = [.. InventoryItemScriptableObject.typeIcons.Append("").Chunk(PerRow).Select(_ => new Row { Gap = 13, Align = .5f })];
        var heading = new Label
        {
            Key = key,
            Style = Theme.HeadingLight,
            Grow = 1,
        };
        var content = new Column
        {
            Margin = 22,
            Gap = 12,
            Children =
            [
                new Row
                {
                    Gap = 14,
                    Height = 54,
                    Children = [new Icon(icon, 56), heading],
                },
                .. rows,
                sums,
            ],
        };
        Add(new Board { Children = [content] });
    }

    /// <param name="worth">Percent by skill.</param>
    /// <param name="counts">The skills that matter here.</param>
    public void Fill(InventoryItemData[] items, Dictionary<int, float> worth, int[] counts)
    {
        // Without this clearing, a second Fill would add its slots behind the old ones.
        foreach (var row in rows)
            row.DestroyChildren();
        for (int type = 0; type < Rules.Items.Types; type++)
        {
            // The first item of a type takes the slot, and a type without an item shows its faint
            // icon instead. Type 7, for example, goes to row 7 / 5 = 1.
            var item = Array.Find(items, item => Rules.Items.Type(item.id) == type);
            rows[type / PerRow]
                .Add(item == null ? Free(InventoryItemScriptableObject.typeIcons[type]) : new InventoryItemPrefab(Slot).Build(item, false));
        }
        var medallion = new Medallion("settings", 84)
        {
            Name = "ChangeRack",
            Face = Theme.Walnut,
            Anchor = Anchor.Centre,
            Clicked = change,
        };
        // Added after the items, so the button stands behind the last type, in the place reserved
        // by the constructor.
        rows[^1]
            .Add(
                new Stack
                {
                    Width = Slot,
                    Height = Slot,
                    Children = [medallion],
                }
            );
        sums.DestroyChildren();
        // Sums appear in the order of counts. A skill that is missing from worth reads as 0 and is
        // left out, so the lookup by key in the loop only meets skills that are there.
        foreach (int skill in counts.Where(skill => worth.GetValueOrDefault(skill) != 0))
            sums.Add(Sum(skill, worth[skill]));
    }

    static Row Sum(int skill, float percent) =>
        new()
        {
            Gap = 8,
            Children =
            [
                new Icon(SkillDatabase.skillIcone[skill], 46),
                new Label { Text = SkillDatabase.Percent(percent), Style = Theme.LightStrong.In(Theme.GainLight).At(32) },
            ],
        };

    static Stack Free(string type) =>
        new()
        {
            Width = Slot,
            Height = Slot,
            Children =
            [
                new Drawing((c, size) => Frames.Well(c, SKRect.Create(size.X, size.Y), 14)),
                new Icon(type, 62) { Opacity = .22f, Anchor = Anchor.Centre },
            ],
        };
}
