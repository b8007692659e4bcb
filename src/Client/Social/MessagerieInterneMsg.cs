namespace Vardholm.Client;

/// <summary>A letter from the game: a text, or the key of one, with or without a gift.</summary>
public sealed class MessagerieInterneMsg
{
    public string? _id;
    public string? b;
    public string? s;
    public string d = "1999-01-01T00:00:00.000Z";
    public string e = "2030-01-01T00:00:00.000Z";
    public string? to;
    public string fr = "";

    /// <summary>0 and 2 are gifts of the clan.</summary>
    public int t;

    /// <summary>When it was used; the default lies ahead.</summary>
    public string uD = "2030-01-01T00:00:00.000Z";
    public RewardData? g;

    public bool isUsed => WireDate.Read(uD) < Utils.dateNow;
}
