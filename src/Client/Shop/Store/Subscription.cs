namespace Vardholm.Client;

/// <summary>A pass that the player has or had.</summary>
/// <param name="Key">Of its product.</param>
/// <param name="Renews">It goes on by itself at its end.</param>
public sealed record Subscription(string Key, DateTime End, bool Renews);
