using System.Diagnostics.CodeAnalysis;

namespace Vardholm.LocalServer;

/// <summary>
/// The ground of the whole world. Regions are made from the world's seed once and then kept as files: what clients have
/// stored must stay true, whatever a later version would make of the seed.
/// </summary>
sealed class Atlas
{
    const int FarAway = 100_000;

    readonly Dictionary<Loc, (RegionData Region, byte[] File)> regions = [];
    readonly World world;
    readonly string folder;

    public Atlas(World world, string dataFolder)
    {
        this.world = world;
        folder = Directory.CreateDirectory(Path.Combine(dataFolder, "regions", world.Id)).FullName;
        Chart();
    }

    /// <summary>Forgets the lands of other seasons.</summary>
    public void RemoveOthers()
    {
        foreach (var land in Directory.GetDirectories(Path.GetDirectoryName(folder)!).Where(land => land != folder))
            Directory.Delete(land, true);
    }

    /// <summary>Makes the ground of regions that the world has gained.</summary>
    [MemberNotNull(nameof(Sites))]
    public void Chart()
    {
        foreach (
            var region in world
                .Regions.Where(centre => !regions.ContainsKey(centre))
                .AsParallel()
                .Select(centre => Open(centre, world, Path.Combine(folder, $"region_{centre.X}_{centre.Y}")))
                .ToList()
        )
            regions.Add(region.Region.Centre, region);
        Sites = new(this);
    }

    static (RegionData Region, byte[] File) Open(Loc centre, World world, string path)
    {
        var file = File.Exists(path) ? File.ReadAllBytes(path) : [];
        if (RegionData.FromFile(file) is { } known)
            return (known, file);
        var made = RegionMaker.Make(centre, world.Regions, world.Seed);
        file = made.ToFile();
        File.WriteAllBytes(path + ".new", file);
        File.Move(path + ".new", path, true);
        return (made, file);
    }

    /// <summary>What is known of places to begin.</summary>
    public HomeSites Sites { get; private set; }

    public IEnumerable<RegionData> Regions => regions.Values.Select(r => r.Region);

    public byte[]? RegionFile(Loc centre) => regions.TryGetValue(centre, out var region) ? region.File : null;

    /// <summary>Whether an army may stand there.</summary>
    public bool IsFree(Loc tile) => Find(tile) is var (region, i) && !TileCode.Blocks(region.Altitude(i));

    public bool IsLand(Loc tile) => Find(tile) is var (region, i) && region.Altitude(i) == TileCode.Land;

    /// <summary>Whether a camp may stand there.</summary>
    public bool IsClearing(Loc tile) => Find(tile) is var (region, i) && region.Type(i) == TileTypes.Plain && PropIds.IsClearing(region.Prop(i));

    public Loc[]? FindPath(Loc from, Loc to) => PathFinder.FindTiles(from, to, IsFree);

    (RegionData Region, int Tile)? Find(Loc tile)
    {
        // Requests may name any numbers.
        if (Math.Abs((long)tile.X) > FarAway || Math.Abs((long)tile.Y) > FarAway)
            return null;
        var centre = RegionGrid.CentreOf(tile);
        return regions.TryGetValue(centre, out var region) ? (region.Region, RegionGrid.Index(tile - centre)) : null;
    }
}
