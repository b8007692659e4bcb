/*
 * Writes a picture as a PNG file, making missing folders of its path and replacing an older file.
 */
using SkiaSharp;

namespace Vardholm.Desktop;

static class Png
{
    public static void Save(this SKImage picture, string path)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        using var data = picture.Encode(SKEncodedImageFormat.Png, 100);
        using var file = File.Create(path);
        data.SaveTo(file);
    }
}
