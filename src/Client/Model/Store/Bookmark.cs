namespace Vardholm.Client;

/// <summary>A place on the map under the player's own name for it.</summary>
public sealed class Bookmark
{
    public string bmName = "";
    public Loc pos;
}
