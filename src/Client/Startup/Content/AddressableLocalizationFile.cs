/*
 * Hands each delivered JSON file, decoded as UTF-8, to the same sheet of the scene's texts; a
 * refused one is logged and the next still gets its turn.
 */
using System.Text;

namespace Vardholm.Client;

/// <summary>Texts that are newer than those of the installed game.</summary>
public sealed class AddressableLocalizationFile() : ContentGroup("LocalizationFiles", 1)
{
    const int Sheet = 1;

    protected override void Apply(IReadOnlyList<ContentFile> files)
    {
        foreach (var file in files.Where(file => file.IsText))
            if (!Scene.Texts.SetSheet(Sheet, Encoding.UTF8.GetString(file.Data)))
                Log.Warning($"{file.Name} is no sheet of texts");
        Scene.First<LoadingBar>(true)?.SetTips();
    }
}
