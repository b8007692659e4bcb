using System.Reflection;

namespace Vardholm.Client;

public static partial class GameSettings
{
    static readonly (FieldInfo Field, object? Value)[] defaults;

    // Runs when all fields have their first value.
    static GameSettings() =>
        defaults = [.. typeof(GameSettings).GetFields(BindingFlags.Public | BindingFlags.Static).Select(field => (field, field.GetValue(null)))];

    /// <summary>Forgets what a server has told: these values outlive a game, and the next one may have another server or season.</summary>
    public static void Restore()
    {
        foreach (var (field, value) in defaults)
            field.SetValue(null, value);
    }
}
