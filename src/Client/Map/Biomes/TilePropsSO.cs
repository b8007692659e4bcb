namespace Vardholm.Client;

/// <summary>What stands on a tile.</summary>
public sealed record TilePropsSO(IReadOnlyList<PropsMatrix4x4> tilePreset);

/// <summary>Copies of one thing on a tile, placed around the tile's middle.</summary>
public sealed record PropsMatrix4x4(MeshSO mesh, IReadOnlyList<ObjData> positions);
