/*
 * Tests the tile maker as its user works with it: props are dragged from the library onto the
 * tile, changed through number fields and colours, and exchanged as text by the clipboard. Most
 * tests cannot see the tile itself; they copy it and read the text back with TileExport. Drag,
 * Press and Type imitate the input and step frames where the tool needs them. One test leaves the
 * tool aside and compares the shipped tile file with the map's own tiles.
 */
using System.Numerics;
using System.Text.Json;

namespace Vardholm.Client.Tests;

public sealed class TileMakerTests : IDisposable
{
    readonly Scene scene = new(new Clock(DateTime.UnixEpoch)) { Renderer = new PictureRenderer(1920, 1080) };
    readonly TileMakerManager tool = new();

    public TileMakerTests()
    {
        scene.Add(new Canvas { Children = [tool.Layout()] });
        Step();
    }

    public void Dispose() => scene.Quit();

    string Clipboard
    {
        get => scene.Device.Clipboard;
        set => scene.Device.Clipboard = value;
    }

    [Fact]
    public void A_tile_is_composed_by_hand_undone_copied_and_pasted_back()
    {
        Carry("pine1", new(0, 40));
        Carry("rock2", new(60, 0));
        Carry("pine1", new(-60, 0));
        Carry("bush1", new(900, 0)); // beside the tile
        var copied = Copy();
        var props = JsonDocument.Parse(copied).RootElement.GetProperty("tileObjects").EnumerateObject().ToList();
        // Props are grouped by name, and the bush dropped beside the tile is missing.
        Assert.Equal([("pine1", 2), ("rock2", 1)], props.Select(prop => (prop.Name, prop.Value.GetArrayLength())));

        Press(Key.New);
        Press(Key.Copy); // nothing to copy: the text stays
        Press(Key.Load);
        AssertSame(copied, Copy());

        // Takes hold of the rock, which was put down 60 to the right of the middle.
        Drag(Find("MainArea").Centre + new Vector2(60, 0), new(-30, 30));
        Assert.NotEqual(Round(copied), Round(Copy()));
        Press(Key.Undo);
        AssertSame(copied, Copy());
        // Two steps back: the first undoes the loading and leaves the tile empty, the second
        // undoes the emptying.
        Press(Key.Undo);
        Press(Key.Undo);
        AssertSame(copied, Copy()); // before it was emptied
    }

    [Fact]
    public void Typed_numbers_move_the_selected_prop_and_words_do_nothing()
    {
        Carry("pine1", default);
        // A comma is read as the decimal sign, so this is 1.5. Turned by 120 degrees, (1.5, 0, 0)
        // becomes (-.75, 0, -1.299), the place expected below.
        Type("PositionX", "1,5");
        Type("PositionY", "");
        Type("PositionZ", "0");
        Type("RotationY", "90");
        Type("ScaleX", "0");
        Type("ScaleX", "high");
        var (_, place) = TileExport.Read(Copy())!.Placements().Single();
        // As on the map: a third of a turn farther.
        Assert.True(Vector3.Distance(place.pos, new(-.75f, 0, -1.299038f)) < 1e-4f, $"{place.pos}");
        // Neither 0 nor "high" was accepted as a size.
        Assert.Equal(1, place.scale.X, 1e-4f);
        // The typed 90 degrees plus the 120 of the map.
        Assert.Equal(210, TileMakerManager.Degrees(place.rot).Y, .01f);
    }

    [Fact]
    public void The_chosen_colour_travels_with_the_text_of_the_tile()
    {
        Carry("leafy1", default);
        Assert.Equal(0, Colour());
        // A drag of no length is a click.
        Drag(Find("Colour2").Centre, default);
        Assert.Equal(2, Colour());
        Drag(Find("Colour1").Centre, default);
        Assert.Equal(1, Colour());

        // The text has no field for the colour: it is hidden in the prop's scale, and
        // ModifColor.Of reads it from there.
        int Colour() => ModifColor.Of(TileExport.Read(Copy())!.Placements().Single().Place.scale);
    }

    [Theory]
    [InlineData(1.27, 3, 1.23)]
    [InlineData(-.7, 4, -.74)]
    [InlineData(.05, 2, .12)]
    public void The_colour_keeps_the_tenths_of_a_size(float size, int colour, float coloured)
    {
        // The colour takes the place of the hundredths in Y: 1.27 with colour 3 becomes 1.23. A
        // negative size keeps its sign, and .05 becomes .12 rather than .02, so a tenth is left.
        var scale = ModifColor.With(new(size), colour);
        Assert.Equal(coloured, scale.Y, 1e-5f);
        Assert.Equal(colour, ModifColor.Of(scale));
    }

    [Theory]
    [InlineData("")]
    [InlineData("{}")]
    [InlineData("{\"tileObjects\":null}")]
    [InlineData("{\"tileObjects\":{\"pine1\":null}}")]
    [InlineData("{\"tileObjects\":{\"pine1\":[{\"m00\":\"1\"}]}}")]
    public void Other_texts_change_nothing(string text)
    {
        Carry("pine1", default);
        // Copied before the clipboard is filled, because Copy overwrites it.
        var before = Copy();
        Clipboard = text;
        Press(Key.Paste);
        Assert.Equal(before, Copy());
    }

    [Fact]
    public void The_map_has_the_tiles_that_were_composed()
    {
        var file = JsonDocument.Parse(Assets.Bytes("TileProps")).RootElement;
        Assert.NotEmpty(file.EnumerateObject());
        foreach (var biome in file.EnumerateObject())
        foreach (var tile in biome.Value.EnumerateObject())
        {
            var composed = TileExport.Read($"{tile.Value}")!.Placements();
            var onMap = MapArt.Biomes.biomes.First(other => other.name == biome.Name).GetBiomeAssetFromID(int.Parse(tile.Name))!.tileProp!;
            // Flattens the map's presets into pairs of prop and place. Order and exact values must
            // agree, so a rounded or reordered tile fails.
            Assert.Equal(composed, onMap.tilePreset.SelectMany(prop => prop.positions, (prop, place) => (prop.mesh.name, place)));
        }
    }

    [Fact]
    public void A_prop_of_another_country_ends_the_pasting()
    {
        var tile = new TileExport();
        // The first prop settles the country. The cactus ends the pasting, so pine2 is not placed
        // either, although it would fit.
        foreach (var prop in new[] { "pine1", "cactus1", "pine2" })
            tile.Add(prop, new(Vector3.Zero, 1, 0));
        Clipboard = $"{tile}";
        Press(Key.Paste);
        Assert.Equal(["pine1"], TileExport.Read(Copy())!.tileObjects.Keys);
    }

    /// <summary>From the library to a place beside the middle of the tile.</summary>
    void Carry(string prop, Vector2 beside) => Drag(Find(prop).Centre, Find("MainArea").Centre + beside - Find(prop).Centre);

    /// <summary>
    /// Takes three frames: press, move with the button held, release at the new place.
    /// </summary>
    void Drag(Vector2 from, Vector2 way)
    {
        var input = scene.Input;
        input.Pointer = from;
        (input.Pressed, input.Down) = (true, true);
        Step();
        input.Pointer = from + way;
        Step();
        (input.Released, input.Down) = (true, false);
        Step();
    }

    void Press(Key key)
    {
        scene.Input.Keys.Add(key);
        Step();
    }

    void Type(string name, string text)
    {
        var field = (TextField)Find(name);
        field.Text = text;
        // Setting Text alone does not tell the tool, so the handler is called here as typing
        // would.
        field.Changed!(text);
    }

    string Copy()
    {
        Press(Key.Save);
        return Clipboard;
    }

    Widget Find(string name) => (Widget)scene.Find(name)!;

    void Step() => scene.Step(.02);

    static void AssertSame(string one, string other) => Assert.Equal(Round(one), Round(other));

    /// <summary>
    /// Three decimals hide the small losses of a trip through text. Adding 10 keeps values near
    /// zero from printing as "-0.000" in one tile and "0.000" in the other.
    /// </summary>
    static string Round(string tile) =>
        string.Join(
            " ",
            TileExport.Read(tile)!.Placements().Select(p => $"{p.Prop} {p.Place.pos + new Vector3(10):0.000} {p.Place.scale:0.000} {Turned(p.Place)}")
        );

    /// <summary>
    /// Compares where the turn sends the X axis instead of the quaternion, since q and -q are the
    /// same turn with different numbers.
    /// </summary>
    static string Turned(ObjData place) => $"{Vector3.Transform(Vector3.UnitX, place.rot) + new Vector3(10):0.000}";
}
