using System.Diagnostics.CodeAnalysis;

namespace Vardholm.Client;

/// <summary>Icons by number. A sprite is the name of an icon.</summary>
public class SpriteListScriptableObject
{
    public sealed record SpriteAndValue(int value, string sprite);

    public string spriteListName = "";
    public int spriteListID;
    public List<SpriteAndValue> list = [];

    public bool GetSprite(int index, [NotNullWhen(true)] out string? sprite)
    {
        sprite = list.Find(s => s.value == index)?.sprite;
        return sprite != null;
    }

    public string? GetSprite(int index)
    {
        if (!GetSprite(index, out var sprite))
            Log.Error($"Error : SpriteListScriptableObject.GetSprite() with index {index} not found!");
        return sprite;
    }
}
