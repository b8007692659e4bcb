namespace Vardholm.LocalServer;

/// <summary>A chat line or an event of a clan's feed.</summary>
sealed record ChatEntry(int Type, DateTime Date, string PlayerId, string Text);
