namespace Vardholm.Client;

/// <summary>One past season asked for: server location, number, league index, league id.</summary>
public sealed class GetSeasonArgs
{
    public string sl = "";
    public int n;
    public int li;
    public int lid;
}
