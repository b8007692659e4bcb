using System.Numerics;
using System.Text.Json;

namespace Vardholm.Client;

/// <summary>What stands on a tile as text: for each prop, by its name, the matrices of its copies.</summary>
public sealed record TileExport
{
    static readonly JsonSerializerOptions form = new() { Converters = { new MatrixJson() } };

    /// <summary>In the order in which the props were first placed.</summary>
    public OrderedDictionary<string, List<Matrix4x4>> tileObjects { get; init; } = [];

    public IEnumerable<(string Prop, ObjData Place)> Placements() =>
        tileObjects.SelectMany(prop => prop.Value, (prop, matrix) => (prop.Key, Take(matrix)));

    public void Add(string prop, ObjData place)
    {
        tileObjects.TryAdd(prop, []);
        tileObjects[prop].Add(place.mat);
    }

    /// <summary>For the map. A prop that the biome lacks is a fault of the file.</summary>
    public TilePropsSO ToPreset(IReadOnlyDictionary<string, MeshSO> props) =>
        new([.. tileObjects.Select(prop => new PropsMatrix4x4(props[prop.Key], [.. prop.Value.Select(Take)]))]);

    public override string ToString() => JsonSerializer.Serialize(this, form);

    /// <summary>None when the text is something else.</summary>
    public static TileExport? Read(string text)
    {
        try
        {
            return
                JsonSerializer.Deserialize<TileExport>(text, form) is { tileObjects: { Count: > 0 } props } read
                && props.Values.All(list => list != null)
                ? read
                : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    /// <summary>The text may come from other tools: what a matrix bends beyond place, turn and size is left out.</summary>
    static ObjData Take(Matrix4x4 m)
    {
        Vector3 right = new(m.M11, m.M12, m.M13),
            up = new(m.M21, m.M22, m.M23),
            ahead = new(m.M31, m.M32, m.M33);
        var size = new Vector3(right.Length(), up.Length(), ahead.Length());
        ahead /= size.Z;
        right = Vector3.Normalize(Vector3.Cross(up, ahead));
        up = Vector3.Cross(ahead, right);
        var turn = new Matrix4x4(right.X, right.Y, right.Z, 0, up.X, up.Y, up.Z, 0, ahead.X, ahead.Y, ahead.Z, 0, 0, 0, 0, 1);
        return new(m.Translation, size, Quaternion.CreateFromRotationMatrix(turn));
    }
}
