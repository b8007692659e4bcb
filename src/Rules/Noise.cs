/*
 * Turns whole coordinates and a seed into repeatable numbers. Hash mixes the bits, Unit scales
 * them to a fraction, Perlin blends gradients whose angles come from Unit, and Fbm sums Perlin
 * layers of rising frequency. Nothing is kept between calls.
 */
namespace Vardholm.Rules;

/// <summary>Small deterministic noise: the same numbers on every machine.</summary>
public static class Noise
{
    public static uint Hash(int x, int y, int seed = 0)
    {
        uint h = (uint)x * 0x9E3779B1u ^ (uint)y * 0x85EBCA77u ^ (uint)seed * 0xC2B2AE3Du;
        h ^= h >> 15;
        h *= 0x2C1B3C6Du;
        h ^= h >> 12;
        h *= 0x297A2D39u;
        return h ^ h >> 15;
    }

    /// <summary>
    /// Only the upper 24 bits are used, which a float holds exactly, so the result stays below 1.
    /// </summary>
    public static float Unit(int x, int y, int seed = 0) => (Hash(x, y, seed) >> 8) * (1f / 16777216);

    public static float Unit(Loc l, int seed = 0) => Unit(l.X, l.Y, seed);

    /// <summary>Gradient noise from 0 to 1; `wrap` > 0 makes it repeat.</summary>
    public static float Perlin(float x, float y, int seed = 0, int wrap = 0)
    {
        int ix = (int)MathF.Floor(x),
            iy = (int)MathF.Floor(y);
        float fx = x - ix,
            fy = y - iy;
        float Dot(int gx, int gy, float dx, float dy)
        {
            if (wrap > 0)
            {
                // Remainders keep their sign in C#: with a wrap of 4, -1 becomes (-1 + 4) % 4 = 3.
                gx = (gx % wrap + wrap) % wrap;
                gy = (gy % wrap + wrap) % wrap;
            }
            var (s, c) = MathF.SinCos(Unit(gx, gy, seed) * MathF.Tau);
            return c * dx + s * dy;
        }
        float u = fx * fx * fx * (fx * (fx * 6 - 15) + 10),
            v = fy * fy * fy * (fy * (fy * 6 - 15) + 10);
        float a = Dot(ix, iy, fx, fy),
            b = Dot(ix + 1, iy, fx - 1, fy),
            c = Dot(ix, iy + 1, fx, fy - 1),
            d = Dot(ix + 1, iy + 1, fx - 1, fy - 1);
        return Math.Clamp(.5f + .72f * (a + (b - a) * u + (c - a) * v + (a - b - c + d) * u * v), 0, 1);
    }

    public static float Fbm(float x, float y, int seed, int octaves, int wrap = 0)
    {
        float s = 0,
            a = .5f,
            t = 0;
        for (int i = 0; i < octaves; i++)
        {
            s += a * Perlin(x, y, seed + i * 17, wrap);
            t += a;
            a *= .5f;
            x *= 2;
            y *= 2;
            // The period is counted in cells, which have just halved in size, so it doubles to
            // span the same stretch.
            wrap *= 2;
        }
        // Dividing by the summed weights keeps the range 0 to 1; `octaves` must be at least 1.
        return s / t;
    }
}
