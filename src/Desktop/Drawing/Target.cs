/*
 * An offscreen framebuffer with a colour texture and a depth buffer, owned and disposed by whoever
 * creates it. Use directs drawing into it until another framebuffer is bound; the constructor and
 * the copies end with the window's framebuffer bound, so Use has to follow them. The result can
 * then be sampled through Texture, copied to the window, or read back as an image.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;
using SkiaSharp;

namespace Vardholm.Desktop;

/// <summary>A picture to draw into in place of the window.</summary>
sealed unsafe partial class Target : IDisposable
{
    const int ReadFrom = 0x8CA8,
        DrawInto = 0x8CA9,
        Colors = 0x4000;
    readonly uint frame,
        depth;

    public Target(Vector2 size)
    {
        Size = size;
        var (width, height) = ((int)size.X, (int)size.Y);
        frame = Rlgl.LoadFramebuffer();
        Texture = Rlgl.LoadTexture(null, width, height, PixelFormat.UncompressedR8G8B8A8, 1);
        Rlgl.TextureParameters(Texture, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(Texture, Rlgl.TEXTURE_MAG_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(Texture, Rlgl.TEXTURE_WRAP_S, Rlgl.TEXTURE_WRAP_CLAMP);
        Rlgl.TextureParameters(Texture, Rlgl.TEXTURE_WRAP_T, Rlgl.TEXTURE_WRAP_CLAMP);
        // The last argument asks for a renderbuffer, which is why it is attached as one below;
        // shaders cannot sample it.
        depth = Rlgl.LoadTextureDepth(width, height, true);
        Rlgl.FramebufferAttach(frame, Texture, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);
        Rlgl.FramebufferAttach(frame, depth, FramebufferAttachType.Depth, FramebufferAttachTextureType.Renderbuffer, 0);
        Rlgl.DisableFramebuffer();
    }

    public Vector2 Size { get; }
    public uint Texture { get; }

    public void Use()
    {
        // The viewport does not change with the framebuffer, so both are set together.
        // Renderer.Flat sets the window's again.
        Rlgl.EnableFramebuffer(frame);
        Rlgl.Viewport(0, 0, (int)Size.X, (int)Size.Y);
    }

    /// <summary>Takes over what the window shows.</summary>
    public void CopyWindow() => Copy(0, Renderer.WindowPixels, frame, Size);

    public void ShowInWindow() => Copy(frame, Size, 0, Renderer.WindowPixels);

    /// <summary>
    /// Framebuffer 0 is the window. The sizes may differ, as with 1440x900 against 2880x1800 pixels
    /// on a fine screen, and the blit then scales. Only colours are copied, not depth.
    /// </summary>
    static void Copy(uint from, Vector2 fromSize, uint to, Vector2 toSize)
    {
        Rlgl.BindFramebuffer(ReadFrom, from);
        Rlgl.BindFramebuffer(DrawInto, to);
        Blit(0, 0, (int)fromSize.X, (int)fromSize.Y, 0, 0, (int)toSize.X, (int)toSize.Y, Colors);
        Rlgl.DisableFramebuffer();
    }

    /// <summary>The pixels, which the graphics library has upside down.</summary>
    public SKImage Read()
    {
        // Premul fits the renderer's blending, which over an empty ground leaves colours
        // multiplied by their alpha.
        var info = new SKImageInfo((int)Size.X, (int)Size.Y, SKColorType.Rgba8888, SKAlphaType.Premul);
        var pixels = Rlgl.ReadTexturePixels(Texture, info.Width, info.Height, PixelFormat.UncompressedR8G8B8A8);
        using var upright = new SKBitmap(info);
        // Of three rows, row 0 of the result comes from row 2 of the source, row 1 from row 1, and
        // row 2 from row 0.
        for (int y = 0; y < info.Height; y++)
            new ReadOnlySpan<byte>((byte*)pixels + (info.Height - 1 - y) * info.RowBytes, info.RowBytes).CopyTo(
                upright.GetPixelSpan()[(y * info.RowBytes)..]
            );
        Raylib.MemFree(pixels);
        return SKImage.FromBitmap(upright);
    }

    public void Dispose()
    {
        Rlgl.UnloadTexture(Texture);
        Rlgl.UnloadFramebuffer(frame); // with its depth
    }

    /// <summary>The binding of the package has lost the numbers.</summary>
    [LibraryImport(Raylib.NativeLibName, EntryPoint = "rlBlitFramebuffer")]
    private static partial void Blit(int fromX, int fromY, int fromWidth, int fromHeight, int x, int y, int width, int height, int what);
}
