/*
 * Sets the text key and letter size of the Label it sits on, anew at each enabling.
 */
namespace Vardholm.Client;

/// <summary>Writes the game's name the way the player reads it.</summary>
public sealed class SplashScreenLocalizator : Component
{
    const string mainTitleEN = "VH_GAME_TITLE",
        mainTitleJP = "VH_GAME_TITLE_JAPANESE";

    const float SizeEN = 132,
        SizeJP = 98;

    protected override void OnEnable()
    {
        // With a font missing, Japanese players too get the mainTitleEN key at size 132.
        bool japanese = Scene.Texts.Language == "Japanese" && Fonts.Missing == null;
        var title = (Label)Node;
        title.Key = japanese ? mainTitleJP : mainTitleEN;
        title.Style = title.Style.At(japanese ? SizeJP : SizeEN);
    }
}
