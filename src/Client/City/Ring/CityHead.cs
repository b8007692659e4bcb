/*
 * Lays out the head of an opened city ring: a plate of texts with a banner at its left end and, at
 * its right, either the level shield or the temple seal. The constructor builds this once, and
 * Show fills it each time the ring opens on a city. Show leaves Army alone:
 * CityActionPanelScript.Refresh writes it, and renews the level, right after Show and on later
 * updates.
 */
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>Whose city it is: banner, name, owner, army and level, on a plate above the city that was tapped.</summary>
public sealed class CityHead : Stack
{
    /// <summary>
    /// Room kept free at the plate's edges. At the left half of FlagRoom, 33, lies outside the
    /// plate and all 66 inside; at the right ShieldRoom, 40, is kept on both sides. With the row's
    /// margin that makes 40 + 16 + 40 = 96 for the shield of 92.
    /// </summary>
    const float FlagRoom = 66,
        ShieldRoom = 40;

    readonly Banner flag = new(Standard.Of([]), 136) { Anchor = Anchor.Left };

    public CityHead()
    {
        (Width, Height) = (520, 136);
        Add(Plate());
        Add(flag);
        Add(Level);
        Add(Temple);
    }

    public Label CityName { get; } = new() { Name = "RingCity", Style = Theme.HeadingLight };
    public Label Owner { get; } = new() { Style = Theme.Light, Grow = 1 };
    public Label Army { get; } = new() { Style = Theme.LightStrong.At(32), Sprites = ["army"] };
    public LevelShield Level { get; } = new(0, 92) { Anchor = Anchor.Right };

    /// <summary>Stands in the level's place on temples, which have none.</summary>
    public Seal Temple { get; } =
        new("", 92)
        {
            Anchor = Anchor.Right,
            Face = Theme.Lacquer,
            Active = false,
        };

    /// <param name="whose">The colour of the owner.</param>
    public void Show(CityData city, SKColor whose)
    {
        Level.Face = Ramp.Of(whose);
        CityName.Text = city.name;
        // A city without a known player gets an empty owner line and the standard made of no
        // parts.
        Owner.Text = city.GetPlayer is { } owner ? Markup.Plain(owner.username) : "";
        flag.Standard = city.GetPlayer?.GetStandard() ?? Standard.Of([]);
        (Level.Active, Temple.Active) = (!city.isTemple, city.isTemple);
        Level.Level = city.level;
        // Only a temple is looked up in SkillDatabase; for other cities the seal is hidden and its
        // icon cleared.
        Temple.Icon = city.isTemple ? SkillDatabase.IconOf(city) : "";
    }

    Row Plate() =>
        new()
        {
            Children =
            [
                new Stack { Width = FlagRoom / 2 },
                new Plate
                {
                    Grow = 1,
                    Height = 124,
                    Children =
                    [
                        new Row
                        {
                            Margin = 16,
                            Children =
                            [
                                new Stack { Width = FlagRoom },
                                new Column
                                {
                                    Grow = 1,
                                    Align = .5f,
                                    Children = [CityName, new Row { Gap = 16, Children = [Owner, Army] }],
                                },
                                new Stack { Width = ShieldRoom },
                            ],
                        },
                    ],
                },
                new Stack { Width = ShieldRoom },
            ],
        };
}
