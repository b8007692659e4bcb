/*
 * Lays out the curtain that falls at the season's end, with a herald on the left and his words on
 * the right. Layout fills the two panels and returns a root that starts inactive. After that
 * OnUpdateEndSeason drives dusk, curtain, almatyIMG and text from a single progress value, which
 * is why these four are fields.
 */
using SkiaSharp;

namespace Vardholm.Client;

partial class EndSeasonPopup
{
    readonly Backdrop dusk = new();
    readonly Curtain curtain = new();
    readonly Panel almatyIMG =
            new()
            {
                Width = 440,
                Height = 460,
                Anchor = Anchor.Left,
            },
        text =
            new()
            {
                Width = 860,
                Height = 460,
                Anchor = Anchor.Right,
            };

    /// <summary>
    /// Meant to run once: it adds to panels held in fields, so a second call would double their
    /// content.
    /// </summary>
    public Widget Layout()
    {
        // Added before the avatar, so that the wreath lies behind the herald.
        almatyIMG.Add(new Drawing((c, size) => PodiumArt.Laurel(c, size.X / 2, size.Y * .5f, 206, Theme.Gold)));
        almatyIMG.Add(new Avatar(Herald, 330) { Anchor = Anchor.Centre });
        text.Add(
            new Column
            {
                Align = .5f,
                Gap = 20,
                Children =
                [
                    new Label { Key = "VH_SEASON_OVER", Style = Theme.Display.At(78) },
                    new Label
                    {
                        Key = "VH_SEASON_OVER_TEXT",
                        Style = Theme.Light.At(36),
                        Lines = 0,
                    },
                    new Spinner { Anchor = Anchor.Left },
                ],
            }
        );
        // In the inner stack 440 for the herald and 860 for the text leave 92 of the 1392 free
        // between them.
        return new Stack
        {
            Name = "EndSeasonPopup",
            Active = false,
            Components = [this],
            Children =
            [
                dusk,
                curtain,
                new Stack
                {
                    Width = 1392,
                    Height = 460,
                    Anchor = Anchor.Centre,
                    Move = new(210, 0), // the curtain closes between the two
                    Children = [almatyIMG, text],
                },
            ],
        };
    }

    static Person Herald =>
        Person.Of("bg-plum", "arm-robe", "head-human", "skin-honey", "mouth-stern-human", "eyes-grey", "hair-sides-grey", "beard-long");
}
