using System.Buffers.Binary;
using System.Text;

namespace Vardholm.Client;

/// <summary>A region file in words, group by group, to look into one that seems wrong. It is read as it stands, also when it is damaged.</summary>
public static class TilesSerializer
{
    const int Header = 9,
        Group = 3,
        Tile = 4;

    public static string Describe(ReadOnlySpan<byte> file)
    {
        if (file.Length < Header)
            return "";
        var text = new StringBuilder();
        text.Append($"RegionLoc:{BinaryPrimitives.ReadInt32BigEndian(file)},{BinaryPrimitives.ReadInt32BigEndian(file[4..])}\nbiome:{file[8]}\n");
        for (var rest = file[Header..]; rest.Length >= Group; )
        {
            int count = BinaryPrimitives.ReadInt16BigEndian(rest[1..]);
            text.Append($"type:{rest[0]} with {count}\n");
            rest = rest[Group..];
            for (; count > 0 && rest.Length >= Tile; count--, rest = rest[Tile..])
                text.Append($"[type: unUsed, Loc[{(sbyte)rest[2]},{(sbyte)rest[3]}], prop: {BinaryPrimitives.ReadInt16BigEndian(rest)}]\n");
        }
        return text.ToString();
    }
}
