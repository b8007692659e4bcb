namespace Vardholm.Client;

/// <summary>A player whose chat is hidden.</summary>
public sealed class MutedPlayers
{
    public string id = "";
    public string u = "";
}
