namespace Vardholm.Client;

/// <summary>A player who asks to join the own clan, or whom it invited.</summary>
public sealed class PlayerInvitData
{
    public string _id = "";
    public string u = "";
    public double lB;
    public int pr;
    public string[] a = [];
    public Dictionary<int, int> tP = [];

    public PlayerInvitData() { }

    public PlayerInvitData(string id, string username, double power, int prestige, string[] avatar, Dictionary<int, int> templars) =>
        (_id, u, lB, pr, a, tP) = (id, username, power, prestige, avatar, templars);
}
