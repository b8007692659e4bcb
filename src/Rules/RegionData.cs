/*
 * Holds the types and codes of a region's tiles in two arrays that share one index, and turns them
 * into a compact file and back. ToFile writes a header of 9 bytes, then for each type a head of 3
 * bytes and 4 bytes per tile. FromFile checks lengths, positions and repeats while it reads, and
 * builds the object only when all tiles are there. The arrays are kept as given, not copied, so a
 * caller that changes them changes the region.
 */
using System.Buffers.Binary;

namespace Vardholm.Rules;

/// <summary>The ground of one region: a type and a height-and-growth code for each tile, in the order of `RegionGrid.Offsets`.</summary>
public sealed class RegionData(Loc centre, int biome, byte[] types, short[] codes)
{
    const int HeaderLength = 9;

    public Loc Centre { get; } = centre;
    public int Biome { get; } = biome;

    public int Type(int tile) => types[tile];

    /// <summary>
    /// Cities and temples stand on Land, whatever height their code carries.
    /// </summary>
    public int Altitude(int tile) => TileTypes.IsCity(types[tile]) ? TileCode.Land : TileCode.Altitude(codes[tile]);

    public int Prop(int tile) => TileCode.Prop(codes[tile]);

    /// <summary>The region file: centre and biome, then one group of tiles for each type; all numbers big-endian.</summary>
    public byte[] ToFile()
    {
        var groups = Enumerable.Range(0, RegionGrid.Tiles).GroupBy(i => types[i]).ToList();
        var file = new byte[HeaderLength + groups.Count * 3 + RegionGrid.Tiles * 4];
        BinaryPrimitives.WriteInt32BigEndian(file, Centre.X);
        BinaryPrimitives.WriteInt32BigEndian(file.AsSpan(4), Centre.Y);
        file[8] = (byte)Biome;
        int at = HeaderLength;
        foreach (var group in groups)
        {
            file[at] = group.Key;
            // The largest possible group is a whole region, 1 + 3 * 75 * 76 = 17101 tiles, which
            // fits a short.
            BinaryPrimitives.WriteInt16BigEndian(file.AsSpan(at + 1), (short)group.Count());
            at += 3;
            foreach (int tile in group)
            {
                BinaryPrimitives.WriteInt16BigEndian(file.AsSpan(at), codes[tile]);
                // Offsets run from -75 to 75: -75 is stored as 181, and the sbyte cast in FromFile
                // brings it back.
                file[at + 2] = (byte)RegionGrid.Offsets[tile].X;
                file[at + 3] = (byte)RegionGrid.Offsets[tile].Y;
                at += 4;
            }
        }
        return file;
    }

    /// <summary>Null for a file that does not name every tile of a region exactly once. Groups without tiles are allowed.</summary>
    public static RegionData? FromFile(ReadOnlySpan<byte> file)
    {
        if (file.Length < HeaderLength)
            return null;
        var centre = new Loc(BinaryPrimitives.ReadInt32BigEndian(file), BinaryPrimitives.ReadInt32BigEndian(file[4..]));
        int biome = file[8],
            read = 0;
        var types = new byte[RegionGrid.Tiles];
        var codes = new short[RegionGrid.Tiles];
        var seen = new bool[RegionGrid.Tiles];
        for (var rest = file[HeaderLength..]; rest.Length > 0; )
        {
            if (rest.Length < 3)
                return null;
            // A negative count is taken as 0: the group is then its head alone, and reading goes
            // on 3 bytes later.
            int count = Math.Max((short)0, BinaryPrimitives.ReadInt16BigEndian(rest[1..]));
            if (rest.Length < 3 + count * 4)
                return null;
            for (int i = 0; i < count; i++, read++)
            {
                var entry = rest[(3 + i * 4)..];
                int tile = RegionGrid.Index(new((sbyte)entry[2], (sbyte)entry[3]));
                if (tile < 0 || seen[tile])
                    return null;
                seen[tile] = true;
                types[tile] = rest[0];
                codes[tile] = BinaryPrimitives.ReadInt16BigEndian(entry);
            }
            rest = rest[(3 + count * 4)..];
        }
        // Repeats were refused above, so a full count means that no tile is missing.
        return read == RegionGrid.Tiles ? new(centre, biome, types, codes) : null;
    }
}
