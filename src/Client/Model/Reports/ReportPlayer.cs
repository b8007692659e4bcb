namespace Vardholm.Client;

/// <summary>A side of a battle as the server describes it.</summary>
public sealed class ReportPlayer
{
    public string? _id;
    public int l;
    public double lB;
    public string[] a = [];
    public string? u;
    public string? cLn;
    public PlayerInventory iv = new();
}
