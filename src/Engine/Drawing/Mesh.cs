using System.Numerics;
using SkiaSharp;

namespace Vardholm.Engine;

/// <summary>Plain data; a renderer keeps its own copy of a mesh for as long as the mesh lives.</summary>
public sealed record Mesh(Vector3[] Points, SKColor[] Colors, ushort[] Triangles);
