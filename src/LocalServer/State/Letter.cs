namespace Vardholm.LocalServer;

sealed class Letter
{
    public required string Id { get; init; }
    public DateTime Date { get; init; }
}
