namespace Vardholm.Client;

/// <summary>A prop on the tile that is being composed.</summary>
/// <param name="go">Where it stands around the tile's middle.</param>
public sealed record PropInTileListElement(MeshSO prop, ObjData go, bool isShown = true);
