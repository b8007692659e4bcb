using System.Globalization;
using System.Text;

namespace Vardholm.Desktop;

/// <summary>What the player's realms are found by. Without it they are lost, so it is kept twice.</summary>
static class DeviceId
{
    /// <summary>For worlds that others keep. Each of their hosts reads it, so it opens nothing in the player's own.</summary>
    public const string Guest = "device-id";

    /// <summary>For the player's own world.</summary>
    public const string Owner = "owner-id";

    public static string Of(DataFolder folder, string place)
    {
        string[] places = [place, place + ".copy"];
        var kept = places.Select(file => Read(folder, file)).ToArray();
        var id = kept.FirstOrDefault(found => found != null) ?? Guid.NewGuid().ToString("N");
        bool isKept = false;
        foreach (var (file, found) in places.Zip(kept))
            isKept |= found == id || Write(folder, file, id);
        return isKept ? id : throw new IOException($"Nothing can be written to {folder.Path}. Is the disk full?");
    }

    static string? Read(DataFolder folder, string file) =>
        folder.Read(file) is { } text && Guid.TryParse(text, CultureInfo.InvariantCulture, out var id) ? id.ToString("N") : null;

    /// <summary>A damaged file is set aside: somebody may still make it out.</summary>
    static bool Write(DataFolder folder, string file, string id) =>
        (!folder.Has(file) || folder.SetAside(file)) && folder.Write(file, Encoding.UTF8.GetBytes(id));
}
