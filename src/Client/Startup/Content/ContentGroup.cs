using System.Text.Json;

namespace Vardholm.Client;

/// <summary>
/// Loads a group and puts its content in place. A group that cannot be had, or has nothing to offer, leaves what ships with the game and
/// never holds up the next one.
/// </summary>
public abstract class ContentGroup(string key, int priority) : Component, IAddressable
{
    public string Key => key;
    public long AddressableSize { get; set; }
    public float DownloadPercent { get; set; }
    public int Priority => priority;
    public bool IsLoaded { get; private set; }
    public virtual bool IsMandatory => true;

    public void Load() => Run(LoadAndApply);

    /// <summary>Puts in place what was loaded the last time, for content that is needed before the server can be asked.</summary>
    public void Recall() => TryApply(hub.content.Kept(key));

    protected abstract void Apply(IReadOnlyList<ContentFile> files);

    async Task LoadAndApply()
    {
        try
        {
            TryApply(await hub.content.Load(key, share => DownloadPercent = share));
        }
        finally
        {
            IsLoaded = true;
        }
    }

    void TryApply(IReadOnlyList<ContentFile>? files)
    {
        try
        {
            if (files is { Count: > 0 })
                Apply(files);
        }
        catch (JsonException e)
        {
            Log.Warning($"Content {key} is unreadable: {e.Message}");
        }
    }
}
