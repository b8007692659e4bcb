/*
 * Holds the state of one camp and derives its place on the map, its mesh and its facing from tile
 * and level.
 */
using System.Numerics;

namespace Vardholm.Client;

/// <summary>A marauder camp.</summary>
public sealed class MaraudersData
{
    public Loc position;
    public int level;
    public double power;
    public bool isAlive = true;

    public Vector3 worldPos => Hex.World(position);
    /// <summary>
    /// Level 49 takes the first mesh, 50 the second, 100 the third.
    /// </summary>
    public MeshSO meshSO =>
        MapArt.Camps[
            level < 50 ? 0
            : level < 100 ? 1
            : 2
        ];

    /// <summary>The smallest camps open to the other side.</summary>
    public Matrix4x4 matrix => Matrix4x4.CreateRotationY(level < 50 ? MathF.PI : MathF.PI / 2) * Matrix4x4.CreateTranslation(worldPos);
}
