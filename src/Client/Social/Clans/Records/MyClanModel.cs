namespace Vardholm.Client;

/// <summary>The own clan as the server describes it.</summary>
public sealed class MyClanModel : ClanModel
{
    /// <summary>The leader.</summary>
    public string a = "";

    /// <summary>Progress of the weekly quest.</summary>
    public long wQ;
    public TempleItemData[] tL = [];

    public ClanData ToClanData() => new(this);
}
