/*
 * Spreads a colour over a city's territory tile by tile. OnCreate works out once when the wave
 * reaches each tile, and OnDraw sorts the tiles by age into those still filling and those taken,
 * then draws each group with its own material. BattleStage adds Spreads to its wait before it
 * refreshes the borders, so changing it also moves that moment.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Vardholm.Client;

/// <summary>The colour of a city's new master spreads over its land, from the walls to the borders.</summary>
public sealed class RealmWave(CityData city) : Component
{
    /// <summary>Seconds on its way to the border.</summary>
    public const float Spreads = .7f;

    /// <summary>Seconds for a tile to fill, and until the colour has gone into the ground.</summary>
    const float fills = .25f,
        fades = .7f;
    const float height = .17f;

    readonly Material front = FlatShapes.Paint(default),
        land = FlatShapes.Paint(default);
    readonly List<Matrix4x4> fresh = [],
        taken = [];
    (Vector3 Place, float Time)[] tiles = [];
    double born;

    protected override void OnCreate()
    {
        born = Scene.Clock.Game;
        var far = city.territory.Select(tile => (Place: Hex.World(tile) with { Y = height }, Tile: tile)).ToList();
        // The small extra keeps the division below from being 0 / 0 when the only tile is the
        // city's own. A tile halfway to the border starts at about .35 seconds.
        float reach = far.Count == 0 ? 1 : far.Max(tile => Distance(tile.Place)) + .01f;
        tiles = [.. far.Select(tile => (tile.Place, Spreads * Distance(tile.Place) / reach))];
        After(Spreads + fills + fades, Node.Destroy);
    }

    float Distance(Vector3 place) => Vector3.Distance(place, city.worldPosition with { Y = height });

    protected override void OnDraw()
    {
        // Stays 1 until .95 seconds, when the last tile has filled, and reaches 0 at 1.65, when
        // the node is destroyed.
        float age = (float)(Scene.Clock.Game - born),
            left = 1 - Math.Clamp((age - Spreads - fills) / fades, 0, 1);
        fresh.Clear();
        taken.Clear();
        foreach (var (place, time) in tiles)
        {
            // Below 0 the wave has not arrived. A tile appears at .3 of its size and is full at t
            // = .7, before it changes to the other list at 1.
            float t = (age - time) / fills;
            if (t > 0)
                (t < 1 ? fresh : taken).Add(Matrix4x4.CreateScale(Hex.Size * Math.Min(1, .3f + t)) * Matrix4x4.CreateTranslation(place));
        }
        // Asked in each frame, so the colour follows the relation to the city as it is now.
        var color = Relations.To(city).Color();
        Draw(front, Vector3.Lerp(color, Vector3.One, .3f), 1, fresh);
        Draw(land, color, .85f * left, taken);
    }

    void Draw(Material paint, Vector3 color, float strength, List<Matrix4x4> places)
    {
        if (places.Count == 0 || strength <= 0)
            return;
        paint.Values["_MainColor"] = new Vector4(color, strength);
        Scene.Renderer.Draw(FlatShapes.Tile, paint, CollectionsMarshal.AsSpan(places));
    }
}
