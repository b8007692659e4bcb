using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>What floats under a city on the map: level and name in the colour of whose it is, and the army on a small plate below.</summary>
public sealed class CityLabel : Panel
{
    readonly Label name = new() { Style = Theme.OnMap.At(28) },
        army = new() { Style = Theme.LightStrong.At(26), Align = .5f };
    readonly LevelShield level = new(0, 64);

    public CityLabel()
    {
        Add(name);
        Add(army);
        Add(level);
    }

    public string City
    {
        get => name.Text;
        set => name.Text = value;
    }

    public string Army
    {
        get => army.Text;
        set
        {
            army.Text = value;
            army.Active = value != "";
        }
    }

    public int Level
    {
        get => level.Level;
        set => level.Level = value;
    }

    public SKColor Whose
    {
        get;
        set
        {
            Set(ref field, value);
            level.Face = Ramp.Of(value);
        }
    }

    protected override bool Solid => true;

    protected override Vector2 Content(float room) => new(name.TextWidth + 92, 94);

    protected override void Place(Vector2 size)
    {
        level.Arrange(SKRect.Create(0, -5, 64, 64));
        name.Arrange(new(70, 4, size.X, 50));
        float half = army.TextWidth / 2 + 18,
            middle = size.X / 2 + 14;
        army.Arrange(new(middle - half, 48, middle + half, 88));
    }

    protected override void Draw(SKCanvas c, Vector2 size)
    {
        if (army.Active)
            Frames.Plate(c, army.Box, 14);
        Fittings.Name(c, new(26, 4, size.X, 50), Ramp.Of(Whose));
    }
}
