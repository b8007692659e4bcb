/*
 * Looks pictures up by number in a list copied once from the entries given; one lookup reports
 * failure quietly, the other logs it and returns null.
 */
using System.Diagnostics.CodeAnalysis;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>Pictures that are looked up by a number.</summary>
public sealed class SpriteListScriptableObject(IEnumerable<SpriteListScriptableObject.SpriteAndValue> entries)
{
    public sealed record SpriteAndValue(int value, SKImage? sprite);

    public IReadOnlyList<SpriteAndValue> list { get; } = [.. entries];

    /// <summary>
    /// With duplicate numbers the first entry decides, and one without a picture counts as not
    /// found.
    /// </summary>
    public bool GetSprite(int index, [NotNullWhen(true)] out SKImage? sprite) =>
        (sprite = list.FirstOrDefault(entry => entry.value == index)?.sprite) != null;

    public SKImage? GetSprite(int index)
    {
        if (!GetSprite(index, out var sprite))
            Log.Error($"Error : SpriteListScriptableObject.GetSprite() with index {index} not found!");
        return sprite;
    }
}
