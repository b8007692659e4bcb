using System.Globalization;
using System.Text;

namespace Vardholm.Desktop;

/// <summary>What the player's realm is found by. Without it the realm is lost, so it is kept twice.</summary>
static class DeviceId
{
    static readonly string[] places = ["device-id", "device-id.copy"];

    public static string Of(DataFolder folder)
    {
        var kept = places.Select(place => Read(folder, place)).ToArray();
        var id = kept.FirstOrDefault(found => found != null) ?? Guid.NewGuid().ToString("N");
        bool isKept = false;
        foreach (var (place, found) in places.Zip(kept))
            isKept |= found == id || Write(folder, place, id);
        return isKept ? id : throw new IOException($"Nothing can be written to {folder.Path}. Is the disk full?");
    }

    static string? Read(DataFolder folder, string place) =>
        folder.Read(place) is { } text && Guid.TryParse(text, CultureInfo.InvariantCulture, out var id) ? id.ToString("N") : null;

    /// <summary>A damaged file is set aside: somebody may still make it out.</summary>
    static bool Write(DataFolder folder, string place, string id) =>
        (!folder.Has(place) || folder.SetAside(place)) && folder.Write(place, Encoding.UTF8.GetBytes(id));
}
