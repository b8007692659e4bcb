namespace Vardholm.Client;

/// <summary>The short record that keeps the own player current.</summary>
public sealed class MyRefreshPlayerModel
{
    public double x;
    public int s;
    public PlayerInventory iv = new();
    public JsonDailyQuest dQ = new();
    public int wQ;
    public int sTr;
    public string cL = "";
    public string? cLn;
    public int cC;
    public string? aD;
    public string? aCD;
}
