using System.Buffers.Binary;
using System.Globalization;

namespace Vardholm.Client;

/// <summary>The outermost tiles of a region, sorted into the six sides of its hexagon, each side in the order of its tiles.</summary>
public sealed class BorderDataSO
{
    public const int Sides = 6;

    /// <param name="index">The number of the tile's corner in the region's mesh.</param>
    public readonly record struct PosNIndex(Loc pos, int index);

    public IReadOnlyList<List<PosNIndex>> data { get; } = [.. Enumerable.Range(0, Sides).Select(_ => new List<PosNIndex>())];

    IEnumerable<(int Side, PosNIndex Tile)> Records => data.SelectMany((tiles, side) => tiles.Select(tile => (side, tile)));

    public int GetIndex(Loc pos, int side)
    {
        foreach (var tile in data[side])
            if (tile.pos == pos)
                return tile.index;
        return -1;
    }

    /// <summary>A line for each tile: side;x;y;number of the corner.</summary>
    public string Csv() =>
        string.Concat(Records.Select(r => string.Create(CultureInfo.InvariantCulture, $"{r.Side};{r.Tile.pos.X};{r.Tile.pos.Y};{r.Tile.index}\n")));

    /// <summary>The same in 16 bytes for each tile.</summary>
    public byte[] Binary()
    {
        const int Number = sizeof(int);
        int[] numbers = [.. Records.SelectMany(r => (int[])[r.Side, r.Tile.pos.X, r.Tile.pos.Y, r.Tile.index])];
        var bytes = new byte[numbers.Length * Number];
        for (int i = 0; i < numbers.Length; i++)
            BinaryPrimitives.WriteInt32LittleEndian(bytes.AsSpan(i * Number), numbers[i]);
        return bytes;
    }

    /// <summary>None when a line holds something else. Sides that a hexagon does not have are passed over.</summary>
    public static BorderDataSO? Read(string csv)
    {
        var read = new BorderDataSO();
        foreach (var line in csv.Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
        {
            var numbers = new List<int>();
            foreach (var part in line.Split(';'))
                if (int.TryParse(part, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out int number))
                    numbers.Add(number);
            if (numbers is not [var side, var x, var y, var index] || line.Count(c => c == ';') != 3)
                return null;
            if (side is >= 0 and < Sides)
                read.data[side].Add(new(new(x, y), index));
        }
        return read;
    }
}
