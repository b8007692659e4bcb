namespace Vardholm.Client;

/// <summary>What the content group of the first screen brings.</summary>
public sealed class SplashScreenContentScriptable
{
    public SplashScreenScriptableObject? splashScreenScriptable;
}
