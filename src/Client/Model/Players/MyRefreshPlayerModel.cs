namespace Vardholm.Client;

/// <summary>The short record that keeps the own player current. What it leaves out has not changed, but no clan means clanless.</summary>
public sealed class MyRefreshPlayerModel
{
    public PlayerInventory? iv;
    public JsonDailyQuest? dQ;
    public int? sTr;
    public int? cC;
    public string cL = "";
    public string cLn = "";
    public string? aD;
    public string? aCD;
}
