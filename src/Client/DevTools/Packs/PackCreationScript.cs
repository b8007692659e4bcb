using System.Globalization;
using System.Text.Json;

namespace Vardholm.Client;

/// <summary>Lays out the card of a pack while its designer writes it down.</summary>
public sealed partial class PackCreationScript : Component, IBack
{
    void Copy() => Scene.Device.Clipboard = Json.Write(Read());

    void Paste()
    {
        try
        {
            Write(Json.Read<PackScriptableCreation>(Scene.Device.Clipboard));
        }
        catch (JsonException)
        {
            notice.Text = "The clipboard holds no pack. Copy one first.";
        }
    }

    public void Back() => Node.Active = false;

    /// <summary>What is left empty is not in the pack.</summary>
    PackScriptableCreation Read() =>
        new()
        {
            packName = packName.Text,
            packSprite = packSprite.Text,
            packBgColor = packBgColor.Text,
            packTitleColor = packTitleColor.Text,
            clockColor = clockColor.Text,
            content = PackReferences
                .All.Zip(amounts, (frame, field) => (frame.Key, Typed: int.TryParse(field.Text, CultureInfo.InvariantCulture, out int n), Number: n))
                .Where(thing => thing.Typed)
                .ToDictionary(thing => thing.Key, thing => thing.Number),
        };

    void Write(PackScriptableCreation pack)
    {
        (packName.Text, packSprite.Text) = (pack.packName, pack.packSprite);
        (packBgColor.Text, packTitleColor.Text, clockColor.Text) = (pack.packBgColor, pack.packTitleColor, pack.clockColor);
        foreach (var (frame, field) in PackReferences.All.Zip(amounts))
            field.Text = pack.content.TryGetValue(frame.Key, out int number) ? $"{number}" : "";
        createpackdesign();
    }
}
