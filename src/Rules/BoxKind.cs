namespace Vardholm.Rules;

/// <summary>One kind of box: what the server calls it, how many items it holds, and of which types.</summary>
/// <param name="Code">In requests.</param>
/// <param name="Type">In answers.</param>
/// <param name="HoldsKey">The text that tells what it holds.</param>
public sealed record BoxKind(string Code, string Type, int Items, int[] Types, string HoldsKey)
{
    /// <summary>The rich make holds ten times as much.</summary>
    public bool IsGreat => Type.StartsWith("Big", StringComparison.Ordinal);
}
