namespace Vardholm.LocalServer;

sealed class Season
{
    public int Number { get; set; } = 23;
    public DateTime Start { get; set; }
    public DateTime End { get; set; }
}
