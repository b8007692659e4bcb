using SkiaSharp;

namespace Vardholm.Client;

/// <summary>The painted face of a player, kept for each size.</summary>
public static class Portrait
{
    const int Most = 400; // the longest list of players shows fewer
    public const float Units = 200;
    static readonly SKColor brown = new(0xff6b3a1c);
    static readonly Dictionary<(Person, int), SKImage> cache = [];

    public static void Clear()
    {
        foreach (var i in cache.Values)
            i.Dispose();
        cache.Clear();
    }

    /// <summary>Fills a square; clip to the frame's shape first.</summary>
    public static void Draw(SKCanvas c, SKRect r, Person who)
    {
        int pixels = Math.Max(8, (int)MathF.Ceiling(r.Width * Theme.PixelScale));
        if (!cache.TryGetValue((who, pixels), out var image))
        {
            if (cache.Count >= Most)
                Clear();
            cache[(who, pixels)] = image = Of(who, pixels);
        }
        c.DrawImage(image, r, new SKSamplingOptions(SKFilterMode.Linear));
    }

    /// <summary>A picture that is not kept.</summary>
    public static SKImage Of(Person who, int pixels)
    {
        using var s = SKSurface.Create(new SKImageInfo(pixels, pixels));
        s.Canvas.Scale(pixels / Units);
        Paint(s.Canvas, who.Parts);
        return s.Snapshot();
    }

    /// <summary>From back to front. A later part of a layer replaces an earlier one.</summary>
    static void Paint(SKCanvas c, IReadOnlyList<AvatarCustoScriptable> parts)
    {
        var layers = new SortedDictionary<int, PartPainter>();
        foreach (var part in parts)
        {
            if (part.image0 != null)
                layers[part.targetLayerImage0] = part.image0;
            if (part.image1 != null)
                layers[part.targetLayerImage1] = part.image1;
        }
        var who = Blend(parts);
        foreach (var paint in layers.Values)
            paint(c, who);
    }

    /// <summary>What one part gives to the others. The mouth is made for one race, so it tells which one.</summary>
    static Complexion Blend(IReadOnlyList<AvatarCustoScriptable> parts)
    {
        return new(Colour(AvatarLayer.Skin), Colour(AvatarLayer.Hair, AvatarLayer.Shape), Of(AvatarLayer.Mouth)?.race ?? RaceMask.Human);

        AvatarCustoScriptable? Of(int layer) => parts.LastOrDefault(part => part.targetLayerImage0 == layer);
        SKColor Colour(params int[] layers) => layers.Select(layer => Of(layer)?.color ?? default).FirstOrDefault(colour => colour != default, brown);
    }
}
