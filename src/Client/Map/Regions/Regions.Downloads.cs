/*
 * Fetches regions one at a time and passes them on to whoever listens to OnNewRegionLoaded.
 * Requests wait in a list; LoadNext takes the oldest, tries LoadRegion and downloads only if that
 * fails. Each download calls LoadNext again when it ends, which keeps the queue moving.
 */
namespace Vardholm.Client;

/// <summary>The queue of downloads.</summary>
public sealed partial class Regions
{
    const int secondsBeforeNextTry = 3;

    readonly List<Loc> waitForDownloadList = [];
    /// <summary>
    /// Null while no download runs; LoadNext starts another only then.
    /// </summary>
    Loc? downloading;

    public void DownloadRegionAtLoc(Loc region)
    {
        if (OnNewRegionLoaded == null)
            Note("OnNewRegionLoaded is null");
        if (IsOnItsWay(region))
            Note(" region is on wait for download list");
        else
            waitForDownloadList.Add(region);
        LoadNext();
    }

    bool IsOnItsWay(Loc region) => downloading == region || waitForDownloadList.Contains(region);

    /// <summary>Nothing is loaded before the map can take it.</summary>
    void LoadNext()
    {
        // A region that LoadRegion supplies leaves downloading null, so the loop goes straight on.
        // Without a listener the requests stay in the list.
        while (downloading == null && waitForDownloadList.Count > 0 && OnNewRegionLoaded != null)
        {
            var next = waitForDownloadList[0];
            waitForDownloadList.RemoveAt(0);
            if (!LoadRegion(next))
                Download(next);
        }
    }

    async void Download(Loc region)
    {
        // Set before the first await, so the loop in LoadNext sees it and stops.
        downloading = region;
        Note($"Start downloading {region}");
        var answer = await hub.httpService.DownloadFile(VHApi.DownloadRegion(region), VHService.Base);
        downloading = null;
        // A file that cannot be read, or that belongs to another centre, counts as a failure like
        // any other status.
        if (answer is { End: HttpEnd.Finished, Status: 200 } && RegionData.FromFile(answer.Bytes) is { } data && data.Centre == region)
            Keep(answer.Bytes, data);
        else
            TryAgainLater(region);
        Note($"{waitForDownloadList.Count} regions to load");
        LoadNext();
    }

    /// <summary>A full disk keeps nothing; the region is there all the same.</summary>
    void Keep(byte[] file, RegionData data)
    {
        SaveRegionFile(data.Centre, file);
        if (!allRegionLocs.Contains(data.Centre))
            allRegionLocs.Add(data.Centre);
        HandOut(data);
    }

    /// <summary>The others go on meanwhile.</summary>
    void TryAgainLater(Loc region)
    {
        Log.Warning($"{region} could not be downloaded");
        // Meanwhile the region is in neither the list nor downloading, so another request for it
        // is accepted.
        VHScheduler.GetInstance()?.ScheduleIn(() => DownloadRegionAtLoc(region), Utils.dateNow.AddSeconds(secondsBeforeNextTry));
    }
}
