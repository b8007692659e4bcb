/*
 * Picks one sprite for each layer from the four skill levels and paints them over each other,
 * scaled to the widget's height. Draw hands the levels to Paint, and Paint lets Build choose the
 * sprites. Build reads hub.skillsSoldierRef at each paint, so looks that were delivered meanwhile
 * show the next time it is drawn.
 */
using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>The soldier whose gear shows how far four skills have come. Each layer wears the best that its skill has reached.</summary>
public sealed class SoldierCustomization : Widget
{
    static readonly Vector2 full = new(400, 480);

    public SoldierCustomization(float height) => Height = height;

    public int attackLevel
    {
        get;
        set => Set(ref field, value);
    }

    public int defenseLevel
    {
        get;
        set => Set(ref field, value);
    }

    public int goldLevel
    {
        get;
        set => Set(ref field, value);
    }

    public int armyLevel
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>The picture of each layer.</summary>
    public static Dictionary<string, string> Build(int attack, int defense, int gold, int army)
    {
        var looks = hub.skillsSoldierRef;
        int[] levels = [attack, defense, gold, army];
        var layers = SoldierArt.Layers.ToDictionary(layer => layer, layer => looks.defaultDict.GetValueOrDefault(layer, ""));
        // Rising order lets a higher look overwrite a lower one: at level 5, looks for 1, 3 and 8
        // leave that of 3. Fill lets only skill types 0 to 3 into the list, so the index fits
        // levels.
        foreach (var look in looks.list.OrderBy(look => look.level))
            if (levels[look.skillType] >= look.level && layers.ContainsKey(look.target))
                layers[look.target] = look.sprite;
        return layers;
    }

    /// <summary>In units of 400 × 480.</summary>
    public static void Paint(SKCanvas c, int attack, int defense, int gold, int army)
    {
        var pictures = Build(attack, defense, gold, army);
        foreach (var layer in SoldierArt.Layers)
            SoldierArt.Draw(c, pictures[layer]);
    }

    protected override Vector2 Content(float room) => full * Height / full.Y;

    protected override void Draw(SKCanvas c, Vector2 size)
    {
        // The shift comes before the scale and so counts in widget units: at 300 × 240 the soldier
        // is 200 wide and moves by 50.
        c.Translate((size.X - full.X * size.Y / full.Y) / 2, 0);
        c.Scale(size.Y / full.Y);
        Paint(c, attackLevel, defenseLevel, goldLevel, armyLevel);
    }
}
