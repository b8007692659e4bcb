/*
 * Lays out the quick panel for the selected city: a plate with compass, name and army, and an
 * attack button that slides along it. Layout builds the tree once and keeps the parts that move or
 * fade. CompassShowAnimation then drives them, calling SetWidth for plate and button and setting
 * the opacity of the rest itself.
 */
using System.Numerics;

namespace Vardholm.Client;

partial class CityQuickPanel
{
    const float Wide = 540,
        High = 140,
        ButtonWide = 136,
        Edge = 16;

    readonly GoldButton quickAttackBTN = new()
    {
        Name = "QuickAttack",
        Icon = "attack",
        Size = ButtonSize.Large,
        Width = ButtonWide,
    };
    readonly Medallion focusBTN = new("", 108) { Name = "FocusCity", Face = Theme.Lacquer };
    readonly Panel compassIMG = new() { Anchor = Anchor.Centre, Children = [new Icon("compass-needle", 74)] };
    readonly Label cityNameTMP = new() { Name = "QuickCityName", Style = Theme.HeadingLight.At(31) },
        cityArmyTMP = new() { Style = Theme.LightStrong.At(34), Sprites = ["army"] };
    readonly Plate backgroundImgRT = new() { Radius = Theme.RadiusLarge };
    /// <summary>
    /// Both are null until Layout has run, and the animation uses them unchecked, so Layout has to
    /// come first.
    /// </summary>
    Stack compass = null!;
    Panel attack = null!;

    /// <summary>The button is a panel of its own: it slides while the plate grows.</summary>
    public Widget Layout() =>
        new Stack
        {
            Name = "CityWidget",
            Width = Wide,
            Height = High,
            Anchor = Anchor.Left,
            Components = [this],
            Children =
            [
                new Panel
                {
                    // The empty Stack at the row's end keeps the text clear of the button: 540 -
                    // 16 - 136 = 388, just where SetWidth(1) puts it.
                    Children =
                    [
                        new Row { Children = [backgroundImgRT] },
                        new Row
                        {
                            Margin = Edge,
                            Gap = Edge,
                            Children =
                            [
                                compass = new Stack { Width = 108, Children = [focusBTN, compassIMG] },
                                new Column
                                {
                                    Grow = 1,
                                    Align = .5f,
                                    Children = [cityNameTMP, cityArmyTMP],
                                },
                                new Stack { Width = ButtonWide },
                            ],
                        },
                    ],
                },
                attack = new Panel { Anchor = Anchor.Left, Children = [quickAttackBTN] },
            ],
        };

    /// <param name="share">Of the whole width.</param>
    void SetWidth(float share)
    {
        backgroundImgRT.Width = Math.Max(1, Wide * share);
        // The plate keeps a width of at least 1, so at share 0 it has to be made invisible as
        // well.
        backgroundImgRT.Opacity = share > 0 ? 1 : 0;
        // The button stays at the left until the plate has room for it and the edge: share .25
        // gives 135 - 152, held at 0; share .5 gives 118.
        attack.Move = new Vector2(Math.Max(0, Wide * share - ButtonWide - Edge), 0);
    }
}
