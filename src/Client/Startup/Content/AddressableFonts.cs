namespace Vardholm.Client;

/// <summary>Fonts for letters that the game's own lack.</summary>
public sealed class AddressableFonts() : ContentGroup("LocalizationFonts", 2)
{
    protected override void Apply(IReadOnlyList<ContentFile> files)
    {
        Fonts.Fallbacks = [.. files.Where(file => file.IsFont).Select(file => file.Path)];
        // What was laid out with missing letters has to be laid out again.
        if (hub.vhLanguage.hasCustomFonts)
            Scene.Texts.Language = Scene.Texts.Language;
    }
}
