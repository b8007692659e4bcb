namespace Vardholm.Client;

public static partial class Utils
{
    /// <summary>The texts of the running scene: its own ones, for classes that are no component.</summary>
    public static Texts texts = new();

    public static string Text(string key) => texts[key];
}
