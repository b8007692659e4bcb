namespace Vardholm.Client;

/// <summary>Who marches against whom, with the place that it is about between them.</summary>
public sealed class Sides : Stack
{
    /// <param name="place">Its picture, and what is pinned to that.</param>
    public Sides(Widget mine, Widget[] place, Label name, Widget theirs)
    {
        Height = 250;
        Add(
            new Row
            {
                Children =
                [
                    mine,
                    new Column
                    {
                        Width = 440,
                        Gap = -30,
                        Children =
                        [
                            new Stack { Grow = 1, Children = place },
                            new Plate
                            {
                                Width = 380,
                                Height = 60,
                                Children = [name],
                            },
                        ],
                    },
                    theirs,
                ],
            }
        );
    }
}
