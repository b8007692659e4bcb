using System.Text.Json;

namespace Vardholm.Client;

/// <summary>The regions on disk.</summary>
public sealed partial class Regions
{
    const string regionsPath = "files/area",
        PATH_REGION_LIST = regionsPath + "/all.json";

    /// <summary>In the list of known regions.</summary>
    sealed class RegionName
    {
        public int x;
        public int y;
    }

    public static string GetFilePathFromRegion(Loc region) => $"{regionsPath}/region_{region.X}_{region.Y}";

    /// <summary>Hands a region out unless it was already. False when there is no usable file of it.</summary>
    public bool LoadRegion(Loc region)
    {
        if (ramRegionLocs.Contains(region))
        {
            Note($"{region} find on ram");
            return true;
        }
        if (!allRegionLocs.Contains(region))
        {
            Note($"{region} not find on local");
            return false;
        }
        if (ReadRegionFile(region) is not { } data)
        {
            Note($"{region} didnt load properly");
            return false;
        }
        HandOut(data);
        return true;
    }

    void HandOut(RegionData data)
    {
        ramRegionLocs.Add(data.Centre);
        Note($"{data.Centre} loaded on ram succesfully");
        OnNewRegionLoaded?.Invoke(data);
    }

    /// <summary>None when the file is missing, damaged, or that of another region.</summary>
    public RegionData? ReadRegionFile(Loc region) =>
        files.Read(GetFilePathFromRegion(region)) is { } file && RegionData.FromFile(file) is { } data && data.Centre == region ? data : null;

    public void SaveRegionFile(Loc region, byte[] file) => files.Write(GetFilePathFromRegion(region), file);

    public void SaveRegionList() =>
        files.Write(PATH_REGION_LIST, Json.WriteUtf8(allRegionLocs.Select(region => new RegionName { x = region.X, y = region.Y })));

    /// <summary>What is loaded stays loaded.</summary>
    public void ClearCache()
    {
        foreach (var name in files.List(regionsPath))
            files.Delete(name);
    }

    /// <summary>An unreadable list counts as empty: the regions are downloaded again.</summary>
    static List<Loc> LoadRegionList(DataFolder files)
    {
        try
        {
            return files.Read(PATH_REGION_LIST) is { } list
                ? [.. Json.Read<RegionName[]>(list).Select(region => new Loc(region.x, region.y)).Distinct()]
                : [];
        }
        catch (JsonException)
        {
            return [];
        }
    }
}
