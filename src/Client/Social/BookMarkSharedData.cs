namespace Vardholm.Client;

/// <summary>A city that a member marks for the whole clan: type, level, place and name.</summary>
public sealed class BookMarkSharedData
{
    public int t = -1;
    public int l = -1;
    public int[]? loc;
    public string? cn;
}
