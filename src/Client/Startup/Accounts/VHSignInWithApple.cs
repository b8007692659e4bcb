namespace Vardholm.Client;

/// <summary>The phone maker's own sign-in, which a desktop does not offer.</summary>
public sealed class VHSignInWithApple : Component;
