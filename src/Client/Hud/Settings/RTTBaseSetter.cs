namespace Vardholm.Client;

/// <summary>What cities can become: three of the finest, side by side.</summary>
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

    static RTTScript Picture() => new() { Width = 300, Height = 300 };

    protected override void OnStart()
    {
        var skins = hub.citySkinDataBase;
        var city = new CityData { level = grown, player_id = "someone" };
        foreach (var (picture, skin) in new[] { (city1, 17), (city2, 13), (city3, 1) })
            picture.SetImage(skins.GetMeshSOFromSkinAndLevel(skin, city, false));
    }
}
