namespace Vardholm.Client;

/// <summary>A single piece of the game, tried by itself.</summary>
/// <param name="Run">Gives lines for the console.</param>
public sealed record Trial(string Name, Func<IEnumerable<string>> Run)
{
    /// <summary>One that is seen: on the map or over it. It gives no lines.</summary>
    public Trial(string name, Action show)
        : this(
            name,
            () =>
            {
                show();
                return [];
            }
        ) { }
}
