namespace Vardholm.Client;

/// <summary>The hub: makes the services, finds the scene's components, starts the game. No rule of the game lives here.</summary>
public sealed partial class GameManager : Component
{
    public static GameManager? instance { get; private set; }

    /// <summary>Logs the progress of loading, and the traffic.</summary>
    public bool verbose;

    public SplashScreen? mainScreen;

    protected override void OnSetUp() => instance ??= this;

    protected override void OnDestroy()
    {
        if (instance == this)
            instance = null;
    }
}
