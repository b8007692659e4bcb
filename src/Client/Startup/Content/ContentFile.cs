using SkiaSharp;

namespace Vardholm.Client;

/// <summary>A delivered file. Its bytes have been compared with what the server said of them.</summary>
/// <param name="Path">Where it lies on this machine.</param>
public sealed record ContentFile(string Name, string Kind, byte[] Data, string Path)
{
    public string Title => System.IO.Path.GetFileNameWithoutExtension(Name);
    public bool IsFont => Kind is "ttf" or "otf";
    public bool IsText => Kind == "json";
    public bool IsSound => Kind is "ogg" or "wav" or "mp3";

    /// <summary>Pixels. A tiny file may hold a picture that fills the memory.</summary>
    const long Largest = 4096 * 4096;

    /// <summary>None when the file holds no picture, or one that is too large.</summary>
    public SKImage? Image =>
        Kind is "png" or "jpg" or "jpeg" or "webp"
        && Data.Length > 0
        && SKBitmap.DecodeBounds(Data) is var size
        && (long)size.Width * size.Height <= Largest
            ? SKImage.FromEncodedData(Data)
            : null;
}
