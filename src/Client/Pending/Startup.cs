namespace Vardholm.Client;

// What the rest of the client needs of start-up and accounts until src/Client/Startup has them.

public sealed class VHSocialsService;

public sealed class VHAccount;

public sealed class VHSignInWithApple : Component;

public sealed class InGameNewsAssetBundle : Component
{
    public void Init() { }
}

/// <summary>Everything ships with the client, so there is nothing to download.</summary>
public sealed class AddressableManager : Component
{
    public void Init() => UIEventManager.TriggerEvent(Events.LocalizationLoaded);
}
