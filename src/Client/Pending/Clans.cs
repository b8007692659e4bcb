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

public sealed partial class GameData
{
    public bool IsInMyClan(string playerId) => MyClan?.memberIds.Contains(playerId) == true;

    public void RefreshMyClan(Action? callback = null) => callback?.Invoke();

    public void DeleteMyLocalClan() => MyClan = null;
}
