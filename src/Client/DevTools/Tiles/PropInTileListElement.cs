namespace Vardholm.Client;

/// <summary>A prop on the tile that is being composed.</summary>
/// <param name="go">Where it stands around the tile's middle.</param>
public sealed record PropInTileListElement(MeshSO prop, ObjData go, bool isShown = true)
{
    public PropInTileListElement Dyed(int variant) => this with { go = go with { scale = ModifColor.With(go.scale, variant) } };
}
