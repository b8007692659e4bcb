namespace Vardholm.Client;

/// <summary>A clan as the server describes it.</summary>
public class ClanModel
{
    public string _id = "";
    public string u = "";
    public string d = "";

    /// <summary>Power.</summary>
    public double lB;

    /// <summary>Rank.</summary>
    public int r;

    /// <summary>How many members; the list of them comes only with sheets and the own clan.</summary>
    public int c;
    public ClanMember[] m = [];

    /// <summary>Players who ask to join. Missing when nothing is said of them.</summary>
    public string[]? mA;

    /// <summary>The parts of the banner.</summary>
    public string[] e = [];

    /// <summary>A clan that has chosen none has one by chance, the same on every machine.</summary>
    public AvatarCustoScriptable[] Banner =>
        AvatarEtendardCreator.GetCustoScriptable(e) is { Count: > 0 } parts
            ? [.. parts]
            : AvatarEtendardCreator.GetRandomEtendardCustoScriptable(_id);

    /// <summary>Open to everybody.</summary>
    public bool o;
    public string[] lg = [];

    /// <summary>Templars, by the skill they serve.</summary>
    public Dictionary<int, int> tP = [];
}
