namespace Vardholm.Client;

/// <summary>The public card of a player as the server describes it.</summary>
public sealed class PlayerSheet
{
    public string _id = "";
    public string u = "";

    /// <summary>The parts of avatar and banner, mixed.</summary>
    public string[] a = [];
    public int l;

    /// <summary>Power and its rank.</summary>
    public double lB;
    public int r;

    /// <summary>Prestige and its rank.</summary>
    public int pr;
    public int rPr;

    /// <summary>How many cities, and how many temples.</summary>
    public int c;
    public int tL;

    /// <summary>The main city.</summary>
    public Loc loc;

    /// <summary>None for a player without a clan.</summary>
    public PlayerSheetClan? cL;

    public sealed class PlayerSheetClan
    {
        public string _id = "";
        public string u = "";
        public double lB;
        public int r;
        public string[] e = [];
    }

    public PlayerSheetData toData() => new(this);
}
