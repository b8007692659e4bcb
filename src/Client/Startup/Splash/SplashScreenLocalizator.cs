namespace Vardholm.Client;

/// <summary>Writes the game's name the way the player reads it.</summary>
public sealed class SplashScreenLocalizator : Component
{
    const string mainTitleEN = "VH_GAME_TITLE",
        mainTitleJP = "VH_GAME_TITLE_JAPANESE";

    protected override void OnEnable() => ((Label)Node).Key = Scene.Texts.Language == "Japanese" ? mainTitleJP : mainTitleEN;
}
