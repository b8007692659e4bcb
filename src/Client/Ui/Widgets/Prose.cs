using System.Diagnostics.CodeAnalysis;

namespace Vardholm.Client;

/// <summary>A few sentences in the middle of a window, as high as they need.</summary>
public sealed class Prose : Label
{
    [SetsRequiredMembers]
    public Prose(string key)
    {
        Key = key;
        Style = Theme.Body;
        Align = .5f;
        Lines = 0;
    }
}
