/*
 * Shows a city in one of three details, from the crest alone to crest, name and army. The setters
 * switch the children on and off, SizeOf works out the room they need, Place puts them there, and
 * Draw paints the name band, army plate and marks. Sizes and places rest on the same constants, so
 * a change to one must be carried through all of these.
 */
using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>What floats under a city on the map: its crest, its name in the colour of whose it is, and the army on a small plate below.</summary>
public sealed class CityLabel : Panel
{
    /// <summary>How much of it is shown.</summary>
    public enum Detail
    {
        Crest,
        Name,
        Army,
    }

    const float CrestSize = 64,
        BarHeight = 46,
        MarkSize = 30,
        ArmyHeight = 40;

    readonly Banner banner = new(Standard.Of([]), 72) { Active = false };
    readonly Label name = new() { Style = Theme.OnMap.At(28) },
        army =
            new()
            {
                Style = Theme.LightStrong.At(26),
                Align = .5f,
                Sprites = ["army"],
            };

    public CityLabel()
    {
        Add(name);
        Add(army);
        Add(Crest);
        Add(banner);
    }

    public CityCrest Crest { get; } = new();

    /// <summary>Whose court the city holds; beside a crest that is alone.</summary>
    public Standard? Court
    {
        set
        {
            // Null only hides the banner, which keeps its last standard. While active, it widens
            // the label in the Crest detail.
            banner.Active = value != null;
            banner.Standard = value ?? banner.Standard;
        }
    }

    public Detail Shows
    {
        get;
        set
        {
            Set(ref field, value);
            name.Active = value != Detail.Crest;
            // Same rule as in the Army setter: the army shows only in the Army detail and with a
            // text, so either may be set first.
            army.Active = value == Detail.Army && army.Text != "";
        }
    } = Detail.Army;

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
            army.Active = Shows == Detail.Army && value != "";
        }
    }

    /// <summary>Icons behind the name: bookmarked, guarded.</summary>
    public string Marks
    {
        get;
        set => Set(ref field, value);
    } = "";

    public SKColor Whose
    {
        get;
        set
        {
            Set(ref field, value);
            // The crest keeps a ramp of its own, so it has to be told of each new colour.
            Crest.Face = Ramp.Of(value);
        }
    }

    /// <summary>
    /// Names are parted by spaces; an empty string gives no icons.
    /// </summary>
    string[] MarkIcons => Marks.Split(' ', StringSplitOptions.RemoveEmptyEntries);

    float ArmyWidth => army.TextWidth + 32;

    protected override float Reach => 12;

    protected override bool Solid => true;

    /// <summary>
    /// With a name 120 wide, two marks and an army text of 40, the width is the larger of 120 + 64
    /// + 26 + 60 = 270 and 64 + 72 = 136. The height is 46 + 4 + 40 = 90, or 64 without the army.
    /// </summary>
    protected override Vector2 Content(float room) => SizeOf(Shows);

    /// <summary>The size it would have.</summary>
    public Vector2 SizeOf(Detail detail) =>
        detail == Detail.Crest
            ? new(CrestSize + (banner.Active ? banner.Measure().X : 0), CrestSize)
            : new(
                Math.Max(name.TextWidth + CrestSize + 26 + MarkIcons.Length * MarkSize, CrestSize + ArmyWidth),
                detail == Detail.Army && army.Text != "" ? BarHeight + 4 + ArmyHeight : CrestSize
            );

    protected override void Place(Vector2 size)
    {
        Crest.Arrange(SKRect.Create(CrestSize, CrestSize));
        banner.Arrange(SKRect.Create(CrestSize - 4, -4, banner.Measure().X, banner.Measure().Y));
        name.Arrange(SKRect.Create(CrestSize + 6, 9, name.TextWidth, BarHeight));
        army.Arrange(SKRect.Create(CrestSize - 8, BarHeight + 8, ArmyWidth, ArmyHeight));
    }

    protected override void Draw(SKCanvas c, Vector2 size)
    {
        if (Shows == Detail.Crest)
            return;
        // Uses the box that Place gave the army, so the plate follows its text.
        if (army.Active)
            Frames.Plate(c, army.Box, 14);
        // The band starts at x 28, inside the crest's 64, so no gap opens between them.
        Fittings.Name(c, new(CrestSize / 2 - 4, 9, size.X, 9 + BarHeight), Ramp.Of(Whose));
        // Centre of the rightmost mark. In a label 270 wide the first name in Marks sits at 247
        // and the second at 217, so they read from right to left.
        float x = size.X - 8 - MarkSize / 2;
        foreach (var icon in MarkIcons)
        {
            Icons.Draw(c, icon, x, 9 + BarHeight / 2, MarkSize);
            x -= MarkSize;
        }
    }
}
