namespace Vardholm.Engine;

/// <summary>
/// Named values of a shader: float, Vector2, Vector3, Vector4, SKColor or SKImage.
/// A picture repeats in both directions and stays with the renderer for as long as the program runs.
/// </summary>
public sealed class Values
{
    readonly Dictionary<string, object> values = [];

    /// <summary>Counts the changes, so that a renderer sends only what is new.</summary>
    public int Version { get; private set; }

    public object this[string name]
    {
        get => values[name];
        set
        {
            if (values.TryGetValue(name, out var old) && old.Equals(value))
                return;
            values[name] = value;
            Version++;
        }
    }

    public bool Has(string name) => values.ContainsKey(name);

    public Dictionary<string, object>.Enumerator GetEnumerator() => values.GetEnumerator();
}
