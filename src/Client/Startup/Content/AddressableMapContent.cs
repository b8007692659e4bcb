/*
 * Builds the event's map from the first JSON file, as its theme, and the pictures, keyed by title;
 * without a JSON file nothing is set.
 */
namespace Vardholm.Client;

/// <summary>The map in an event's colours.</summary>
public sealed class AddressableMapContent() : ContentGroup("MapContent", 4)
{
    protected override void Apply(IReadOnlyList<ContentFile> files)
    {
        if (files.FirstOrDefault(file => file.IsText) is { } themes)
            hub.liveOpsContentServices.eventMapScriptable = new(
                Json.Read<MapTheme>(themes.Data),
                files.Where(file => file.Image != null).ToDictionary(file => file.Title, file => file.Image!)
            );
    }
}
