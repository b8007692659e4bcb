/*
 * Lets the developer choose a plant and writes its sway as a PNG into the client's files. Bake
 * hands the pose function to AnimToTexture, which asks for one moment in each frame, and then
 * tells the path or the reason for failing.
 */
using System.Numerics;

namespace Vardholm.Client;

/// <summary>Bakes how the wind moves a plant of the map, once there and back.</summary>
public sealed class WindBaker : Component
{
    /// <summary>For one step of a corner's sway.</summary>
    const float Strength = .1f / 127;
    /// <summary>
    /// Layout fills the choice in this same order, because Bake uses the chosen index to look up
    /// the plant here.
    /// </summary>
    public static IReadOnlyList<MeshSO> Plants { get; } =
    [.. MapArt.Biomes.biomes.SelectMany(biome => TileLayouts.Props(biome.assetList)).DistinctBy(prop => prop.name).OrderBy(prop => prop.name)];
    readonly Choice plant = new() { Name = "BakedPlant", Grow = 1 };

    public Widget Layout()
    {
        plant.Options = [.. Plants.Select(prop => prop.name)];
        return new Row
        {
            Gap = 14,
            Components = [this],
            Children = [plant, DevPanel.Act("Bake", () => Run(Bake), "BakeWind")],
        };
    }

    async Task Bake()
    {
        // Read before the first wait, so another choice during the baking does not change this
        // picture.
        var prop = Plants[plant.Index];
        var baker = Of(prop);
        var (files, name) = (hub.files, $"{prop.name}.png");
        if (await baker.LogPos(Frame) is not { } png)
            Refuse($"{prop.name} has {baker.GetInfos()} corners, more than the {baker.texSize} rows of the picture");
        else if (files.Write(name, png))
            hub.popup.Tell($"The wind in {prop.name} is baked: {Path.Combine(files.Path, name)}", VHPopUpType.PLAYER);
        else
            Refuse($"{name} cannot be written to {files.Path}");
    }

    public static AnimToTexture Of(MeshSO prop) => new(time => Pose(prop.lodMesh[0], time));

    static void Refuse(string why)
    {
        Log.Error(why);
        hub.popup.Tell(why, VHPopUpType.ERROR);
    }

    /// <summary>As the shader of single models bends them.</summary>
    static Vector3[] Pose(Model model, float time)
    {
        // Time 1 would be a full turn and equal time 0. With 30 moments the last is 29/30, so the
        // motion repeats without a doubled pose.
        float turn = time * MathF.Tau;
        // A sway of 127 gives .1 as the furthest shift along x and along z; a sway of 0 leaves the
        // corner still.
        return [.. model.Vertices.Select(v => v.Point + Bend(v.Point, turn) * (v.Normal.Sway * Strength))];
    }

    /// <summary>Also while the panel is closed.</summary>
    Task Frame() => Scene.Until(() => true, Life);

    static Vector3 Bend(Vector3 at, float turn) => new(MathF.Sin(turn + at.X), 0, MathF.Cos(turn + at.Z));
}
