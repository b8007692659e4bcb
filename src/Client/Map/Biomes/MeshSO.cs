using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>Something that stands on the map, with a model for each level of detail; the last one serves all that follow.</summary>
public sealed class MeshSO(string name, params Model[] lodMesh)
{
    public string name { get; } = name;
    public IReadOnlyList<Model> lodMesh { get; } = lodMesh;

    /// <summary>From farther away it is not seen at all.</summary>
    public int lastLod { get; init; } = int.MaxValue;

    /// <summary>To draw it on its own, in a place of its own.</summary>
    public Material material { get; init; } = new("moving");

    /// <summary>Dyes in which its copies differ; the first is its own colour.</summary>
    public IReadOnlyList<Vector3> colours { get; init; } = [Vector3.One];

    public IReadOnlyList<MeshSO> variants => field ??= [this, .. colours.Skip(1).Select((dye, i) => Dyed(dye, $"{i + 1}"))];

    /// <summary>As a copy of this size looks.</summary>
    public MeshSO In(Vector3 scale) => variants[ModifColor.Of(scale) % variants.Count];

    /// <summary>The same of another colour.</summary>
    public MeshSO Dyed(Vector3 tint, string suffix) => Changed(suffix, model => model.Dyed(_ => tint));

    /// <summary>The same with a picture laid around it.</summary>
    public MeshSO Painted(SKImage picture)
    {
        using var pixels = SKBitmap.FromImage(picture);
        var colours = pixels.Pixels;
        var (width, height) = (pixels.Width, pixels.Height);
        return Changed("painted", model => model.Painted((x, y) => colours[At(y, height) * width + At(x, width)]));

        static int At(float share, int count) => Math.Min((int)(share * count), count - 1);
    }

    MeshSO Changed(string suffix, Func<Model, Model> change) =>
        new($"{name} {suffix}", [.. lodMesh.Select(change)]) { lastLod = lastLod, colours = colours };

    public Model? GetLodMesh(int lod) => lod < 0 || lod > lastLod ? null : lodMesh[Math.Min(lod, lodMesh.Count - 1)];
}
