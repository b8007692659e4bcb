/*
 * Lets the player pick which own city sends an army to a target. Layout builds the window and
 * places this component in it, so it has to run before Open, which stores the target and the
 * callback, activates the node and fills the list. A tap on a city row closes the window and hands
 * the city and its path to the callback, while the first row leaves the choice to the map. Both
 * sort buttons go through Show, which queries the sources again and rebuilds the rows.
 */
namespace Vardholm.Client;

/// <summary>The own cities that could send the army of an order, with their soldiers and the way from there.</summary>
public sealed class SourceList : Component
{
    const float RowHeight = 84;

    readonly SortButton byArmy = new("VH_MOVE_BY_ARMY") { Name = "SourcesByArmy", Width = 260 },
        byWay = new("VH_MOVE_BY_TIME") { Name = "SourcesByWay", Width = 260 };
    readonly ListPage list = new() { Grow = 1 };
    Loc target;
    /// <summary>
    /// Does nothing until Open replaces it, so the field is never null.
    /// </summary>
    Action<CityData, Loc[]> chosen = (_, _) => { };

    public Widget Layout()
    {
        byArmy.Clicked = () => Show(isSoonestFirst: false);
        byWay.Clicked = () => Show(isSoonestFirst: true);
        return Shade.Over(
            new Window
            {
                Name = "SourceList",
                Width = 1240,
                Height = 900,
                Close = Close,
                Page = new Column
                {
                    Gap = 12,
                    Children =
                    [
                        new Label
                        {
                            Key = "VH_CITYDEPART",
                            Style = Theme.Heading.At(36),
                            Align = .5f,
                        },
                        new Row { Gap = 16, Children = [new Stack { Grow = 1 }, byWay, byArmy] },
                        list,
                    ],
                },
            },
            this
        );
    }

    /// <param name="chosen">Takes the city and the way from there.</param>
    public void Open(Loc target, Action<CityData, Loc[]> chosen)
    {
        (this.target, this.chosen, Node.Active) = (target, chosen, true);
        Show(isSoonestFirst: false);
    }

    public void Close() => Node.Active = false;

    void Show(bool isSoonestFirst)
    {
        byArmy.Show(!isSoonestFirst, false);
        byWay.Show(isSoonestFirst, true);
        var cities = ActionController.SourcesFor(target);
        // Cities without a path count as TimeSpan.MaxValue, so by time they come last; by army
        // they stay among the others.
        List<CityData> sorted = [.. isSoonestFirst ? cities.OrderBy(Time) : cities.OrderByDescending(city => city.armyAmount)];
        // Row 0 is the choice on the map, so city i - 1 sits in row i: three cities make four
        // rows, and with no city the map row remains.
        list.ShowMany(sorted.Count + 1, RowHeight, i => i == 0 ? OnMap() : Row(sorted[i - 1]));
    }

    SourceRow OnMap() =>
        new("SourceOnMap", new Icon("focus", 60), new Label { Key = "VH_SOURCE_ONMAP", Style = Theme.Heading })
        {
            Clicked = () =>
            {
                Close();
                hub.actionController.ChooseSourceOnMap();
            },
        };

    Loc[]? Way(CityData city) => hub.pathController.GetPathFinding(city.cubePosition, target, false);

    /// <summary>Of the whole army, as its row tells it: a large one is slow.</summary>
    TimeSpan Time(CityData city) => Way(city) is { } path ? SourceRow.Time(city, path) : TimeSpan.MaxValue;

    SourceRow Row(CityData city)
    {
        var path = Way(city);
        return new(city, path)
        {
            Clicked = () =>
            {
                Close();
                // The path is null just for rows that SourceRow makes non-interactable, which is
                // what the ! relies on.
                chosen(city, path!);
            },
        };
    }
}
