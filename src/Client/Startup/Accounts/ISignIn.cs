namespace Vardholm.Client;

/// <summary>Asks the player to sign in with an outside service.</summary>
public interface ISignIn
{
    /// <summary>The service's token, which is never shown, written or logged; none when the player thought better of it.</summary>
    Task<string?> Ask(string provider);
}
