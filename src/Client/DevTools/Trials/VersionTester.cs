/*
 * Shows a text field, a toggle and a button whose click runs Test. Test splits the field at spaces
 * and lets Record turn the parts into JSON, which goes to the clipboard; a null from Record marks
 * the field as wrong instead.
 */
namespace Vardholm.Client;

/// <summary>Makes the record in which a game server names the client versions that it accepts.</summary>
public sealed class VersionTester
{
    readonly Field versions = new()
    {
        Name = "Versions",
        Text = "1.0.0 1.1.0",
        Grow = 1,
    };
    readonly VHToggle suggestUpdate = new();

    public Widget Layout() =>
        new Row
        {
            Gap = 14,
            Children =
            [
                versions,
                new Label { Text = "Suggest the update", Style = Theme.Small },
                suggestUpdate.Layout(),
                DevPanel.Act("Write it", Test, "TestVersions"),
            ],
        };

    void Test()
    {
        // Without RemoveEmptyEntries a doubled space would give an empty text, which is no version
        // and would spoil the whole record.
        var record = Record(versions.Text.Split(' ', StringSplitOptions.RemoveEmptyEntries), suggestUpdate.isOn);
        // Set on each try, so a good one also clears the mark of a bad one before it.
        versions.Wrong = record == null;
        Log.Error(record ?? "A version is two to four numbers with points between them, as in 1.4.2");
        if (record == null)
            return;
        hub.Scene.Device.Clipboard = record;
        hub.popup.Tell($"Copied: {record}", VHPopUpType.PLAYER);
    }

    /// <summary>None when a text is no version.</summary>
    public static string? Record(IEnumerable<string> texts, bool suggestUpdate)
    {
        // One bad text drops everything: "1.0.0 1.1.0" gives two versions, while "1.0.0 2" gives
        // null, since Version needs at least two numbers.
        var record = new PFVersion { suggestUpdate = suggestUpdate };
        foreach (var text in texts)
            if (Version.TryParse(text, out var version))
                record.versions.Add(version);
            else
                return null;
        return Json.Write(new Dictionary<string, PFVersion> { [VersionChecker.EDITORPLATFORM] = record });
    }
}
