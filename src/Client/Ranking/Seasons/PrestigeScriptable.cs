namespace Vardholm.Client;

/// <summary>The frames that prestige puts round a portrait, from the plainest.</summary>
public sealed class PrestigeScriptable
{
    public PrestigeFrameData[] prestigeFrameDatas = [];

    public static PrestigeScriptable Load() => new() { prestigeFrameDatas = Json.Read<PrestigeFrameData[]>(Assets.Bytes("PrestigeFrames")) };

    /// <summary>The place of the frame on the ladder, as portraits want it.</summary>
    public int GetFrameByPrestige(int prestige) =>
        (prestigeFrameDatas.LastOrDefault(step => step.prestigeLvl <= prestige) ?? prestigeFrameDatas[0]).frame;
}
