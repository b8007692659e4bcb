namespace Vardholm.Client;

/// <summary>A player as the server describes it.</summary>
public partial class Player
{
    public string? _id;

    /// <summary>The parts of avatar and banner, mixed.</summary>
    public string[]? a;
    public string? u;
    public string? pD;
    public int l;
    public string cL = "";
    public string? cLn;
    public double lB;

    /// <summary>Templars held, by the skill they serve.</summary>
    public Dictionary<int, int> tP = [];
    public PlayerInventory? iv;
    public SkinActive? skin;
    public AT[]? aT;
    public Advisors adv = new();
    public Watcher wA = new();
    public Loc? loc;

    /// <summary>Until when each advisor is hired: weapon master, commander, watcher, harvester.</summary>
    public sealed class Advisors
    {
        public string wmD = "";
        public string coD = "";
        public string waD = "";
        public string reD = "";
    }

    public sealed class Watcher
    {
        /// <summary>First hour of the daily protection; -1 for none.</summary>
        public int hour = -1;
        public bool isDisabled;
        public string cooldown = "";
    }

    public sealed class SkinActive
    {
        public int[] a = [];
        public int c;
        public int[] e = [];
    }
}
