namespace Vardholm.Client;

public sealed class PrestigeFrameData
{
    public int frame;

    /// <summary>The prestige from which the frame is worn.</summary>
    public int prestigeLvl;
    public string nameKey = "";
}
