namespace Vardholm.Client;

/// <summary>
/// Loads the groups of content on its own node, one after the other, and says with "LocalizationLoaded" that the game may start. While
/// something is downloaded the player sees how much, and may start as soon as the mandatory groups are here.
/// </summary>
public sealed class AddressableManager : Component
{
    const float AllHere = .999f;
    const double TimeBetweenLooks = .1;

    /// <summary>Seconds. What takes less comes unseen, since a window that only flashes up worries the player.</summary>
    const double Unseen = 1;
    List<IAddressable> _addressables = [];
    long _totalDownloadSize;
    string _totalDownloadSizeReadable = "";
    int _numberOfAddressableLoaded;

    public void Init()
    {
        _numberOfAddressableLoaded = 0;
        _addressables = [.. Node.Components.OfType<IAddressable>().OrderBy(group => group.Priority)];
        Run(LoadAddressables);
    }

    async Task LoadAddressables()
    {
        // The launcher names the servers once the scene stands.
        await NextFrame();
        var sizes = await Task.WhenAll(_addressables.Select(group => hub.content.SizeToDownload(group.Key)));
        foreach (var (group, size) in _addressables.Zip(sizes))
            group.AddressableSize = size;
        _totalDownloadSize = sizes.Sum();
        if (_totalDownloadSize > 0)
        {
            _totalDownloadSizeReadable = @" \ " + Utils.ByteSizeToReadableSize(_totalDownloadSize);
            Run(DownloadProgress);
        }
        else
            UIEventManager.TriggerEvent(Events.LocalizationLoaded);
        foreach (var group in _addressables)
        {
            group.Load();
            await Until(() => group.IsLoaded);
            _numberOfAddressableLoaded++;
        }
    }

    async Task DownloadProgress()
    {
        var splash = hub.mainScreen;
        double start = Scene.Clock.Now;
        await Until(() => IsAllLoaded || Scene.Clock.Now - start > Unseen);
        if (IsAllLoaded)
        {
            splash.LaunchGame();
            return;
        }
        splash.ShowAddressableDLPopup();
        int mandatory = GetIndexOfLastMandatoryAddressable();
        var (bar, mark) = (splash.GetAddressableDlPopupProgressBar(), splash.GetAddressableDLPopupIndicator());
        for (bool offered = false; ; )
        {
            float progress = GetGlobalProgress();
            bar.Value = progress;
            mark.Move = new(bar.Box.Width * _addressables.Take(mandatory).Sum(Share) - mark.Box.Width / 2, 0);
            splash.GetAddressableDLPopupText().Text =
                Utils.ByteSizeToReadableSize((long)(progress * _totalDownloadSize)) + _totalDownloadSizeReadable;
            if (progress >= AllHere || IsAllLoaded)
            {
                splash.LaunchGame();
                return;
            }
            if (!offered && _numberOfAddressableLoaded >= mandatory)
            {
                offered = true;
                splash.GameIsReadyToLaunch();
            }
            await RealSeconds(TimeBetweenLooks);
        }
    }

    bool IsAllLoaded => _numberOfAddressableLoaded == _addressables.Count;

    float Share(IAddressable group) => (float)group.AddressableSize / _totalDownloadSize;

    /// <summary>How many groups have to be loaded before the game may start.</summary>
    int GetIndexOfLastMandatoryAddressable() => _addressables.FindLastIndex(group => group is { IsMandatory: true, AddressableSize: > 0 }) + 1;

    float GetGlobalProgress() =>
        _addressables.Take(_numberOfAddressableLoaded).Sum(Share)
        + (_addressables.ElementAtOrDefault(_numberOfAddressableLoaded) is { } loading ? Share(loading) * loading.DownloadPercent : 0);
}
