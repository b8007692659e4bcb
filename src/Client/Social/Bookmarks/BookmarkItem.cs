/*
 * Builds a postcard of fixed width: a sheet with a picture of the place, a name widget and
 * whatever actions the caller puts below. The constructor that takes a bookmark looks its city up
 * by position and numbers the name from one. The other takes a city and a ready name widget, which
 * lets BookmarkSavePanel put an input field where the label would stand.
 */
namespace Vardholm.Client;

/// <summary>A bookmarked place as a postcard on the board.</summary>
public sealed class BookmarkItem : Stack
{
    public const float CardWidth = 485;
    const float PinSize = 84;

    /// <param name="below">What can be done with it.</param>
    public BookmarkItem(int index, Bookmark bookmark, Widget below)
        : this(
            hub.gameData.GetCity(bookmark.pos),
            new Label
            {
                Text = $"{index + 1}. {Markup.Plain(bookmark.bmName)}",
                Style = Theme.Heading.At(32),
                Align = .5f,
            },
            below
        ) { }

    /// <param name="city">None: nobody has told yet what stands there.</param>
    public BookmarkItem(CityData? city, Widget name, Widget below)
    {
        Width = CardWidth;
        Add(
            new Sheet
            {
                Folds = 0,
                Margin = 14,
                Children =
                [
                    new Column
                    {
                        Margin = 22,
                        Gap = 14,
                        Children = [Picture(city), name, below],
                    },
                ],
            }
        );
        Add(new Icon("pin", PinSize) { Anchor = Anchor.Top, Move = new(10, -14) });
    }

    /// <summary>
    /// A temple gets its own image and the icon of its skill, other cities their image and a shield
    /// with their level in the owner's colour. Null falls through to the neutral image with a
    /// neutral shield of level 1, so a card can be drawn before the city is known.
    /// </summary>
    static Place Picture(CityData? city)
    {
        var picture = new RTTScript { Margin = 8 };
        Widget mark;
        if (city is { isTemple: true })
        {
            picture.SetImageForTemple();
            mark = new Icon(ClanWords.TempleIcon(TileTypes.TempleSkill(city.cityType)), 96);
        }
        else
        {
            if (city != null)
                picture.SetImage(city);
            else
                picture.SetImageForNeutral();
            mark = new LevelShield(city?.level ?? 1, 92) { Face = Ramp.Of(city == null ? Theme.Neutral : hub.gameGraphics.GetOwnerColor(city)) };
        }
        (mark.Anchor, mark.Move) = (Anchor.TopLeft, new(8, 8));
        return new("") { Grow = 1, Children = [picture, mark] };
    }
}
