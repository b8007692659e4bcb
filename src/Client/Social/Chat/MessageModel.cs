namespace Vardholm.Client;

/// <summary>An entry of a chat or of the clan's feed, as it travels.</summary>
public sealed class MessageModel
{
    /// <summary>Kinds of entries. Those below <see cref="Chat"/> tell what happened in the clan.</summary>
    public const int Kicked = 0,
        NewLeader = 1,
        Joined = 2,
        Left = 3,
        TempleWon = 4,
        TempleLost = 5,
        Chat = 6,
        SharedCity = 7;

    public int t;
    public int l;
    public int ty;
    public string p = "";
    public string u = "";
    public string m = "";
    public string d = "";
    public Loc loc;

    public override string ToString() => $"[t: {t}, p: {p}, u: {u}, m: {m}, d: {d}]";
}
