namespace Vardholm.Client;

/// <summary>The units behind the numbers of countdowns, in the player's language. Follows it also while it is disabled.</summary>
public sealed class TimeRef : Component
{
    public static string DAY = "d",
        HOUR = "h",
        MIN = "m",
        SEC = "s";

    public static void UpdateTranslation()
    {
        DAY = Utils.texts["VH_DAY"];
        HOUR = Utils.texts["VH_HOUR"];
        MIN = Utils.texts["VH_MINUTE"];
        SEC = Utils.texts["VH_SECOND"];
    }

    protected override void OnCreate()
    {
        Scene.Texts.Changed += UpdateTranslation;
        UpdateTranslation();
    }

    protected override void OnDestroy() => Scene.Texts.Changed -= UpdateTranslation;
}
