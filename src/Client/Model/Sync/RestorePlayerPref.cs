/*
 * Overwrites the listed preferences, texts with an empty string and numbers with 0, instead of
 * clearing the whole store; a key missing from both lists keeps its value.
 */
namespace Vardholm.Client;

/// <summary>Forgets who plays on this device; the player's other choices stay.</summary>
public sealed class RestorePlayerPref : Component
{
    static readonly string[] texts = [UserNameInputField.USER_NAME, "USER_MAIL", "USER_ID", "SOCIAL_ID", "PLATFORM", "RESET_MAIL"],
        numbers = [GameManager.ConnectionCount, "REQUIRE_RESTORATION_CODE"];

    public void RestoreAll()
    {
        var preferences = hub.preferences;
        foreach (var key in texts)
            preferences.Set(key, "");
        foreach (var key in numbers)
            preferences.Set(key, 0);
    }
}
