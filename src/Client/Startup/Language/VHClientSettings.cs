namespace Vardholm.Client;

/// <summary>Choices of the player that hold for the whole client.</summary>
public sealed class VHClientSettings
{
    /// <summary>The player's choice: 1 for 60 frames a second, 0 for 30.</summary>
    public const string Smooth = "60FPS";
    readonly Preferences preferences;
    readonly IDevice device;

    public VHClientSettings(Preferences preferences, IDevice device)
    {
        (this.preferences, this.device) = (preferences, device);
        InitFrameRate();
    }

    /// <summary>60 frames a second, unless the player has chosen 30.</summary>
    public void InitFrameRate()
    {
        if (!preferences.Has(Smooth))
            preferences.Set(Smooth, 1);
        device.FrameRate = preferences.Int(Smooth) == 1 ? 60 : 30;
    }
}
