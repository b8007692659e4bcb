namespace Vardholm.Client;

/// <summary>The city on a map tile as the server describes it.</summary>
public sealed class City
{
    public string? _id;
    public string? p;
    public string? n;
    public int l;
    public double a;

    /// <summary>When it last changed hands.</summary>
    public string? xpD;
}
