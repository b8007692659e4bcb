/*
 * Draws one row of the skin list: picture, name, state and a seal on the skin being worn. The row
 * takes everything in its constructor and has no way to refresh, so a change of selection,
 * ownership or worn skin needs new rows, which CustoCityPanel makes. A tap changes nothing in the
 * row itself; it only hands the skin's id to the callback.
 */
namespace Vardholm.Client;

/// <summary>A look for cities in the list: what it is called, and whether it is worn, owned or for sale.</summary>
public sealed class ItemCityCusto : Stack
{
    readonly RTTScript rTTScript = new() { Width = 130, Height = 112 };

    public ItemCityCusto(CitySkinSO skin, string state, bool isSelected, Action<int> callback)
    {
        Height = 128;
        // Takes the last stage of growth, so cities must hold at least one mesh. With four stages
        // this is index 3.
        rTTScript.SetImage(skin.cities[^1]);
        Add(new Card { Chosen = isSelected });
        Add(
            new Button
            {
                Name = $"Skin{skin.id}",
                Clicked = () => callback(skin.id),
                Children =
                [
                    new Row
                    {
                        // The texts take the space that is left between the picture and the seal,
                        // which both have a fixed width.
                        Margin = 8,
                        Gap = 16,
                        Children =
                        [
                            rTTScript,
                            new Column
                            {
                                Grow = 1,
                                Align = .5f,
                                Children =
                                [
                                    new Label { Text = skin.skinName, Style = Theme.Heading.At(30) },
                                    new Label { Text = state, Style = Theme.Strong },
                                ],
                            },
                            new Seal("check", 64)
                            {
                                Face = Theme.Lacquer,
                                Width = 96,
                                Active = skin.id == me.citySkinFamily,
                            },
                        ],
                    },
                ],
            }
        );
    }
}
