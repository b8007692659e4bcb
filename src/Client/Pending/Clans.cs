namespace Vardholm.Client;

// What the store needs of clans until src/Client/Social has them.

public sealed class ClanData
{
    public string id = "";
    public readonly HashSet<string> memberIds = [];
}

public sealed class SimpleClanData
{
    public string id = "";
}
