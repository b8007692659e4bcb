namespace Vardholm.Client;

/// <summary>A player without a clan who lives near by.</summary>
public sealed class PlayerSuggestion
{
    public string _id = "";
    public string u = "";
    public int l;
    public double lB;

    /// <summary>The parts of avatar and banner, mixed.</summary>
    public string[] a = [];
    public Loc loc;
    public Dictionary<int, int> tP = [];
    public PlayerSuggInv iv = new();

    public sealed class PlayerSuggInv
    {
        /// <summary>Prestige.</summary>
        public int pr;
    }

    public PlayerInvitData ToInvitation() => new(_id, u, lB, iv.pr, a, tP);
}
