using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>One of the game's icons. It turns grey where nothing answers and on blocked buttons.</summary>
public sealed class Icon : Square
{
    public Icon(string name = "", float size = 48) => (Name, Size) = (name, size);

    /// <summary>The file in Data/Icons; none shows nothing.</summary>
    public new string Name
    {
        get;
        set => Set(ref field, value);
    } = "";

    public bool Grey
    {
        get;
        set => Set(ref field, value);
    }

    protected override void Draw(SKCanvas c, Vector2 size)
    {
        if (Name != "")
            Icons.Draw(c, Name, size.X / 2, size.Y / 2, Size, Grey || !Answers || Above<TouchButton>() is { Blocked: true });
    }
}
