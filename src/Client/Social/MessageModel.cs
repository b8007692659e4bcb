namespace Vardholm.Client;

/// <summary>An entry of a chat or of the clan's feed, as it travels.</summary>
public sealed class MessageModel
{
    /// <summary>What a player wrote.</summary>
    public const int Chat = 6;

    /// <summary>0 kicked, 1 new leader, 2 joined, 3 left, 4 temple won, 5 temple lost, 6 chat, 7 shared city.</summary>
    public int t;
    public int l;
    public int ty;
    public string p = "";
    public string u = "";
    public string m = "";
    public string d = "";
    public int[] loc = [];

    public override string ToString() => $"[t: {t}, p: {p}, u: {u}, m: {m}, d: {d}]";
}
