using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>A low-poly model: plain triangles whose colours already hold the shade that their neighbours cast on them.</summary>
/// <param name="Radius">From the vertical axis to the farthest vertex.</param>
/// <param name="Outlines">For each part a few outermost points. Pushed along the light they give its shadow.</param>
/// <param name="baked">Shading takes long: it waits until the model is to be seen.</param>
public sealed record Model(string Name, float Radius, Vector3[][] Outlines, Lazy<ModelVertex[]> baked)
{
    Mesh? mesh;

    /// <summary>Of its highest part that casts a shadow.</summary>
    public float Height { get; } = Outlines.SelectMany(part => part).Select(point => point.Y).DefaultIfEmpty().Max();

    public ModelVertex[] Vertices => baked.Value;

    /// <summary>The same of other colours. What shows whose it is stays.</summary>
    /// <param name="tint">The dye of each place.</param>
    public Model Dyed(Func<Vector3, Vector3> tint) => Recoloured(v => Dye(v.Color, tint(v.Point)));

    /// <summary>Of other stone: strong colours stay, such as those of trees and gold.</summary>
    public Model Rebuilt(Vector3 stone) => Recoloured(v => IsPale(v.Color) ? Dye(v.Color, stone) : v.Color);

    static bool IsPale(Rgba color) => Math.Min(color.R, Math.Min(color.G, color.B)) > .6f * Math.Max(color.R, Math.Max(color.G, color.B));

    /// <summary>Both as one.</summary>
    public Model With(Model other) =>
        new(Name, Radius, [.. Outlines, .. other.Outlines], new Lazy<ModelVertex[]>(() => [.. Vertices, .. other.Vertices]));

    /// <summary>Dyed by a picture that lies around the vertical axis, its lower edge on the ground.</summary>
    /// <param name="picture">Its colour at a place from 0 to 1, from the upper left corner.</param>
    public Model Painted(Func<float, float, SKColor> picture)
    {
        var top = new Lazy<float>(() => Vertices.Max(v => v.Point.Y));
        return Dyed(at =>
        {
            var c = picture(MathF.Atan2(at.Z, at.X) / MathF.Tau + .5f, 1 - Math.Clamp(at.Y / top.Value, 0, 1));
            return new Vector3(c.Red, c.Green, c.Blue) / byte.MaxValue;
        });
    }

    /// <summary>What would show whose it is gets a colour of its own.</summary>
    public Model Unclaimed(Vector3 cloth) => Recoloured(v => v.Color.A > 0 ? v.Color : Dye(v.Color with { A = 255 }, cloth));

    Model Recoloured(Func<ModelVertex, Rgba> color) =>
        new(Name, Radius, Outlines, new Lazy<ModelVertex[]>(() => [.. Vertices.Select(v => v with { Color = color(v) })]));

    static Rgba Dye(Rgba own, Vector3 tint) => own.A == 0 ? own : new Rgba(new Vector3(own.R, own.G, own.B) * tint / 255, own.A / 255f);

    /// <summary>What paints a <see cref="Mesh"/>, lit where it stands.</summary>
    /// <param name="color">Of what would show whose it is.</param>
    public static Material Paint(Vector3 color) => new("moving") { Values = new() { ["_MainColor"] = new Vector4(color, 1) } };

    /// <summary>For the material "moving": lit where it stands.</summary>
    public Mesh Mesh => mesh ??= Engine.Mesh.Of<ModelVertex>(Vertices);
}
