using System.Buffers.Binary;
using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>
/// Bakes a motion into a picture, so that a shader can play it on many copies: each moment takes three columns, for x, y and z, and each
/// corner of the model a row, counted from below. The four bytes of a coordinate are the red, green, blue and alpha of a pixel.
/// </summary>
/// <param name="pose">Where the corners are at a moment from 0 to 1.</param>
public sealed class AnimToTexture(Func<float, Vector3[]> pose)
{
    public int frame { get; init; } = 30;
    public int texSize { get; init; } = 512;

    /// <summary>How many corners the model has.</summary>
    public int GetInfos() => pose(0).Length;

    /// <summary>The picture as PNG; none when it is too small for the motion. One moment is baked in each frame.</summary>
    /// <param name="nextFrame">Waits for it.</param>
    public async Task<byte[]?> LogPos(Func<Task> nextFrame)
    {
        if (frame * 3 > texSize || GetInfos() > texSize)
            return null;
        // Not premultiplied: every byte counts, also where alpha is 0.
        using var text = new SKBitmap(new SKImageInfo(texSize, texSize, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        text.Erase(SKColors.Transparent);
        for (int k = 0; k < frame; k++)
        {
            Write(text, k * 3, pose((float)k / frame));
            await nextFrame();
        }
        using var png = text.Encode(SKEncodedImageFormat.Png, 100);
        return png.ToArray();
    }

    void Write(SKBitmap text, int column, Vector3[] vertices)
    {
        var pixels = text.GetPixelSpan();
        for (int v = 0; v < vertices.Length; v++)
        for (int axis = 0; axis < 3; axis++)
        {
            int at = (texSize - 1 - v) * texSize + column + axis;
            BinaryPrimitives.WriteSingleLittleEndian(pixels[(at * sizeof(float))..], vertices[v][axis]);
        }
    }
}
