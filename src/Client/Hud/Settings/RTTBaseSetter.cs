/*
 * Shows up to three city pictures in a row. They are created inactive, Layout puts them into a row
 * that carries this component, and OnStart gives them the last three city skins of the database.
 */
namespace Vardholm.Client;

/// <summary>What cities can become: the three newest looks, side by side.</summary>
public sealed class RTTBaseSetter : Component
{
    const int grown = 100;
    readonly RTTScript city1 = Picture(),
        city2 = Picture(),
        city3 = Picture();

    public Widget Layout() =>
        new Row
        {
            Gap = 24,
            Align = .5f,
            Components = [this],
            Children = [city1, city2, city3],
        };

    static RTTScript Picture() =>
        new()
        {
            Width = 300,
            Height = 300,
            Active = false,
        };

    protected override void OnStart()
    {
        var newest = hub.citySkinDataBase.skins.OfType<CitySkinSO>().TakeLast(3);
        // Zip stops at the shorter side: with two skins, the third picture stays inactive.
        foreach (var (picture, skin) in new[] { city1, city2, city3 }.Zip(newest))
        {
            picture.SetImage(skin.GetMeshSOFromLevel(grown, false));
            picture.Active = true;
        }
    }
}
