using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>An item in the frame of its rarity: family upper left, gem sockets upper right, stars and experience below, a check mark when worn.</summary>
public class ItemSlot : Button
{
    static readonly SKColor Shade = Theme.Dim.WithAlpha(130);

    public ItemSlot(string icon = "", int rarity = 0, float size = 136)
    {
        (Icon, Rarity) = (icon, rarity);
        (Width, Height) = (size, size);
    }

    public string Icon
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>0 common to 4 legendary.</summary>
    public int Rarity
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>The icon of the family; none shows none.</summary>
    public string Family
    {
        get;
        set => Set(ref field, value);
    } = "";

    public int Level
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>From 0 to 1; below 0 shows no bar.</summary>
    public float Experience
    {
        get;
        set => Set(ref field, value);
    } = -1;

    public int Sockets
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>The colour of the gem in each filled socket.</summary>
    public IReadOnlyList<Ramp> Gems
    {
        get;
        set => Set(ref field, value);
    } = [];

    /// <summary>It has all that its next level takes.</summary>
    public bool Rises
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>Of no use here.</summary>
    public bool Dark
    {
        get;
        set => Set(ref field, value);
    }

    public bool Worn
    {
        get;
        set => Set(ref field, value);
    }

    protected override void Draw(SKCanvas c, Vector2 size)
    {
        float s = size.X;
        bool bar = Experience >= 0;
        Frames.Slot(c, SKRect.Create(size.X, size.Y), Rarity, Chosen || State == State.Hover);
        base.Draw(c, size);
        Icons.Draw(
            c,
            Icon,
            s / 2,
            size.Y / 2
                - s
                    * (
                        bar ? .09f
                        : Level > 0 ? .05f
                        : 0
                    ),
            s * (bar ? .60f : .66f)
        );
        if (Family != "")
            Icons.Draw(c, Family, s * .185f, s * .185f, s * .25f);
        for (int i = 0; i < Sockets; i++)
            Brush.Gem(c, s * .835f, s * (.19f + i * .165f), s * .065f, i < Gems.Count ? Gems[i] : Theme.Smoke);
        Stars.Draw(c, s / 2, size.Y - s * (bar ? .225f : .16f), Level, s * .17f);
        if (bar)
            Fittings.Bar(c, new SKRect(14, size.Y - 20, s - 14, size.Y - 8), Experience, Theme.Green);
        if (Dark)
            Brush.Fill(c, SKRect.Create(s, s), 16, Shade);
        if (Rises)
            Mark(c, "level-up", Theme.Green, SKRect.Create(s / 2 - 25, -10, 50, 50));
        if (Worn)
            Mark(c, "check", Theme.Lacquer, SKRect.Create(s - 34, size.Y - 36, 44, 44));
    }

    static void Mark(SKCanvas c, string icon, Ramp face, SKRect disc)
    {
        Fittings.Disc(c, disc, face, State.Normal);
        Icons.Draw(c, icon, disc.MidX, disc.MidY, disc.Width * .66f);
    }
}
