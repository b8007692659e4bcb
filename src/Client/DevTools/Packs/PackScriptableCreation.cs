namespace Vardholm.Client;

/// <summary>A pack as a designer writes it down: its colours, its picture, and what its card shows.</summary>
public sealed class PackScriptableCreation
{
    public string packName = "",
        packSprite = "";

    /// <summary>Six hexadecimal digits each.</summary>
    public string packBgColor = "",
        packTitleColor = "",
        clockColor = "";

    /// <summary>A number for each thing in it, by the keys of <see cref="PackReferences"/>.</summary>
    public Dictionary<string, int> content = [];
}
