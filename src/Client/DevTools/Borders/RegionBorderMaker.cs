using System.Collections.Immutable;
using System.Globalization;
using System.Text;

namespace Vardholm.Client;

/// <summary>
/// Sorts the rim of a region into the six sides of its hexagon, by hand or by itself, and writes what the sides are built from.
/// </summary>
public sealed partial class RegionBorderMaker : Component, IBack
{
    const int None = -1;
    static readonly IReadOnlyList<BorderDataSO.PosNIndex> rim = Positionner.Rim;

    /// <summary>For each tile of the rim its side.</summary>
    readonly History<ImmutableArray<int>> history;
    int brush;
    object drag = new();

    protected override void OnUpdate()
    {
        var input = Scene.Input;
        if (rimView.Hovered && input.Wheel != 0)
            rimView.Wheel(input.Wheel, input.Pointer);
        if (rimView.Canvas!.Caret != null)
            return;
        foreach (var key in input.Keys)
            (
                key switch
                {
                    Key.Save or Key.Copy => Copy,
                    Key.Load or Key.Paste => Paste,
                    Key.Undo => history.Undo,
                    Key.Redo => history.Redo,
                    _ => (Action?)null,
                }
            )?.Invoke();
    }

    void Paint(IReadOnlyList<int> tiles)
    {
        var sides = history.Now.ToBuilder();
        foreach (int tile in tiles)
            sides[tile] = brush;
        Change(sides.ToImmutable(), drag);
    }

    void Change(ImmutableArray<int> sides, object? step = null)
    {
        if (!sides.SequenceEqual(history.Now))
            history.Change(sides, step);
    }

    /// <summary>From corner to corner.</summary>
    internal void SortAll() => Change([.. rim.Select(tile => Enumerable.Range(0, BorderDataSO.Sides).First(side => LiesOn(tile.pos, side)))]);

    /// <summary>Each side begins with its first corner and leaves the last one to the next side.</summary>
    static bool LiesOn(Loc tile, int side)
    {
        var fromCorner = tile - Hex.Dirs[side] * RegionGrid.Radius;
        var along = Hex.Dirs[(side + 2) % 6];
        return fromCorner.Ring < RegionGrid.Radius && fromCorner == along * fromCorner.Ring;
    }

    /// <summary>The sides as the game's files have them.</summary>
    public BorderDataSO CreateSO()
    {
        var borders = new BorderDataSO();
        for (int side = 0; side < BorderDataSO.Sides; side++)
        {
            // Round the rim from a tile of another side on, so that none is torn where the circle closes.
            int start = Math.Max(0, history.Now.IndexOf(history.Now.FirstOrDefault(other => other != side, side)));
            for (int i = 0; i < rim.Count; i++)
                if ((start + i) % rim.Count is var tile && history.Now[tile] == side)
                    borders.data[side].Add(rim[tile]);
        }
        return borders;
    }

    void Copy() => Scene.Device.Clipboard = CreateSO().Csv();

    void Paste()
    {
        if (BorderDataSO.Read(Scene.Device.Clipboard) is not { } read || read.data.All(side => side.Count == 0))
        {
            Tell("The clipboard holds no border. Copy one first.");
            return;
        }
        Change([.. rim.Select(tile => Enumerable.Range(0, BorderDataSO.Sides).FirstOrDefault(side => read.GetIndex(tile.pos, side) >= 0, None))]);
    }

    /// <summary>None when a side cannot be built. The reason is told.</summary>
    BorderMesh?[]? Strips()
    {
        var strips = CreateSO()
            .data.Select(side => (IsEmpty: side.Count == 0, Strip: BorderMesh.CreateMesh(side, BorderMesh.Outward(side))))
            .ToList();
        int broken = strips.FindIndex(side => !side.IsEmpty && side.Strip == null);
        if (broken < 0)
            return [.. strips.Select(side => side.Strip)];
        Tell($"Side {broken} goes round a corner. Give the tiles behind it to the next side.");
        return null;
    }

    void SaveBorders()
    {
        if (Strips() is not { } strips)
            return;
        var (files, borders) = (hub.files, CreateSO());
        bool isWritten = files.Write("borders.data", borders.Binary()) && files.Write("borders.csv", Encoding.UTF8.GetBytes(borders.Csv()));
        for (int side = 0; side < strips.Length; side++)
            if (strips[side] is { } strip)
                isWritten &= files.Write($"borderData{side}.csv", Encoding.UTF8.GetBytes(strip.CreateFile()));
        Tell(isWritten ? $"Written to {files.Path}" : $"{files.Path} cannot be written to. Make room there and save again.");
    }

    /// <summary>Around the region in view, each side in its colour. The camera goes to the first side.</summary>
    void ShowOnMap()
    {
        if (Strips() is not { } strips)
            return;
        var material = FlatShapes.Paint(System.Numerics.Vector4.One);
        var region = RegionGrid.CentreOf(Hex.At(hub.camController.focus));
        MapExhibit.Show(region, [.. strips.Select((strip, side) => (strip?.Lit(Colour(side)), material))]);
        hub.camController.GoToPosition(region + (CreateSO().data.FirstOrDefault(side => side.Count > 0)?[0].pos ?? default));
        Close();

        static Rgba Colour(int side) => new(ModelMaker.Rgb((uint)RimView.Colours[side]), .9f);
    }

    BorderMesh? ChosenStrip() => brush != None && CreateSO().data[brush] is var side ? BorderMesh.CreateMesh(side, BorderMesh.Outward(side)) : null;

    /// <summary>Where a tile lies in the world, and which corner of the chosen side's strip is nearest to it.</summary>
    void Convert()
    {
        if (DevPanel.Read(xField) is not { } x || DevPanel.Read(zField) is not { } z)
            return;
        var tile = new Loc(x, -x - z);
        var at = Utils.ConvertCubePositionToWorldPosition(tile);
        var text = string.Create(CultureInfo.InvariantCulture, $"({x}, {tile.Y}, {z}) : ({at.X}, {at.Y}, {at.Z}) uPos");
        Log.Info(text);
        Tell(ChosenStrip() is { } strip ? $"{text}, by corner {strip.GetClosestPointInActiveMesh(at)} of side {brush}" : text);
    }

    public void Back() => Close();

    void Close() => Node.Active = false;
}
