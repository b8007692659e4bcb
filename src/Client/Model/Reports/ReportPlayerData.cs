namespace Vardholm.Client;

/// <summary>A side of a battle.</summary>
public sealed partial class ReportPlayerData
{
    /// <summary>Empty for the neutral side.</summary>
    public string _id = "";
    public int level;
    public double power;
    public AvatarCustoScriptable[] avatar = [];
    public AvatarCustoScriptable[] etendard = [];
    public string userName = "";
    public string clanName = "";
    public PlayerInventory _iv = new();
}
