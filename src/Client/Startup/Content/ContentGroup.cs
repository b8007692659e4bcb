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

    protected abstract void Apply(IReadOnlyList<ContentFile> files);

    async Task LoadAndApply()
    {
        try
        {
            if (await hub.content.Load(key, share => DownloadPercent = share) is { Count: > 0 } files)
                Apply(files);
        }
        catch (JsonException e)
        {
            Log.Warning($"Content {key} is unreadable: {e.Message}");
        }
        finally
        {
            IsLoaded = true;
        }
    }
}
