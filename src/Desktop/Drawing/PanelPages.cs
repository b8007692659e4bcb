using System.Numerics;
using Raylib_cs;

namespace Vardholm.Desktop;

/// <summary>
/// The textures of the panels. Small ones, such as the labels of the map, share pages: then any number of them is one draw call.
/// A page is filled in shelves, each with panels of about the same height.
/// </summary>
sealed unsafe class PanelPages
{
    const int PageSize = 1024,
        Step = 16, // heights of shelves and widths of their places
        LargestShared = 256;
    readonly List<Page> pages = [];

    /// <summary>Room for a panel: in a shared page, or a texture of its own.</summary>
    public Room Take(int width, int height)
    {
        if (width > LargestShared * 2 || height > LargestShared)
            return new(Blank(width, height), 0, 0, width, height, width, height, null);
        // One empty pixel on the right and below keeps the neighbours apart.
        int wide = Up(width + 1),
            high = Up(height + 1);
        foreach (var page in pages)
            if (page.Find(wide, high) is var (x, y))
                return new(page.Texture, x, y, width, height, PageSize, PageSize, page);
        var next = new Page(Blank(PageSize, PageSize));
        pages.Add(next);
        var at = next.Find(wide, high)!.Value;
        return new(next.Texture, at.X, at.Y, width, height, PageSize, PageSize, next);
    }

    static int Up(int length) => (length + Step - 1) / Step * Step;

    static uint Blank(int width, int height)
    {
        uint texture;
        fixed (byte* nothing = new byte[width * height * 4])
            texture = Rlgl.LoadTexture(nothing, width, height, PixelFormat.UncompressedR8G8B8A8, 1);
        Rlgl.TextureParameters(texture, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(texture, Rlgl.TEXTURE_MAG_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(texture, Rlgl.TEXTURE_WRAP_S, Rlgl.TEXTURE_WRAP_CLAMP);
        Rlgl.TextureParameters(texture, Rlgl.TEXTURE_WRAP_T, Rlgl.TEXTURE_WRAP_CLAMP);
        return texture;
    }

    /// <summary>Pixels of a texture that belong to one panel.</summary>
    public sealed record Room(uint Texture, int X, int Y, int Width, int Height, int TextureWidth, int TextureHeight, Page? Page)
    {
        /// <summary>Copies whole rows, since they lie one after the other.</summary>
        public void Fill(byte* pixels, int from, int rows) =>
            Rlgl.UpdateTexture(Texture, X, Y + from, Width, rows, PixelFormat.UncompressedR8G8B8A8, pixels + from * Width * 4);

        public void Draw(Matrix3x2 place, float opacity)
        {
            Rlgl.SetTexture(Texture);
            Rlgl.Begin(DrawMode.Quads);
            Rlgl.Color4f(opacity, opacity, opacity, opacity);
            Corner(0, 0);
            Corner(0, Height);
            Corner(Width, Height);
            Corner(Width, 0);
            Rlgl.End();

            void Corner(int x, int y)
            {
                var at = Vector2.Transform(new(x, y), place);
                Rlgl.TexCoord2f((X + x) / (float)TextureWidth, (Y + y) / (float)TextureHeight);
                Rlgl.Vertex2f(at.X, at.Y);
            }
        }

        public void Free()
        {
            if (Page == null)
            {
                Rlgl.UnloadTexture(Texture);
                return;
            }
            int wide = Up(Width + 1),
                high = Up(Height + 1);
            fixed (byte* nothing = new byte[wide * high * 4])
                Rlgl.UpdateTexture(Texture, X, Y, wide, high, PixelFormat.UncompressedR8G8B8A8, nothing);
            Page.Free(X, Y, wide);
        }
    }

    public sealed class Page(uint texture)
    {
        readonly List<Shelf> shelves = [];
        int filled;

        public uint Texture => texture;

        public (int X, int Y)? Find(int width, int height)
        {
            foreach (var shelf in shelves)
                if (shelf.Height == height && shelf.Take(width) is int x)
                    return (x, shelf.Top);
            if (filled + height > PageSize)
                return null;
            var next = new Shelf(filled, height);
            shelves.Add(next);
            filled += height;
            return (next.Take(width)!.Value, next.Top);
        }

        public void Free(int x, int y, int width) => shelves.Find(s => s.Top == y)!.Free(x, width);
    }

    sealed class Shelf(int top, int height)
    {
        readonly bool[] taken = new bool[PageSize / Step];

        public int Top => top;
        public int Height => height;

        public int? Take(int width)
        {
            int need = width / Step;
            for (int i = 0, free = 0; i < taken.Length; i++)
            {
                free = taken[i] ? 0 : free + 1;
                if (free < need)
                    continue;
                int start = i - need + 1;
                Array.Fill(taken, true, start, need);
                return start * Step;
            }
            return null;
        }

        public void Free(int x, int width) => Array.Fill(taken, false, x / Step, width / Step);
    }
}
