namespace Vardholm.Client;

/// <summary>A letter from the game: a text, or the key of one, with or without a gift.</summary>
public sealed class MessagerieInterneMsg
{
    const string Never = "2099-01-01T00:00:00.000Z";

    public string _id = "";
    public string b = "";
    public string s = "";
    public string d = "1999-01-01T00:00:00.000Z";
    public string e = Never;
    public string? to;
    public string fr = "";

    /// <summary>0 and 2 are gifts of the clan.</summary>
    public int t;

    /// <summary>When its gift was taken, or when it was read if it has none.</summary>
    public string uD = Never;
    public RewardData? g;

    public DateTime GetDate() => WireDate.Read(d);

    public bool isUsed => WireDate.Read(uD) <= Utils.dateNow;
    public bool isClan => t is 0 or 2;

    /// <summary>There is something in it to take.</summary>
    public bool HasGift => !isUsed && g?.IsEmpty() == false;
}
