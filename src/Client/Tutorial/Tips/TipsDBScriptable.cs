namespace Vardholm.Client;

/// <summary>A tip for a level.</summary>
public sealed class infoPanelScriptable
{
    public string infoTitleKey = "",
        infoTextKey = "";
    public PaintedScene infoImage = new();
    public int level;
}

public sealed class TipsDBScriptable
{
    public List<infoPanelScriptable> infoPanelScriptableList = [];

    /// <summary>By level. The first tip of a level wins.</summary>
    public Dictionary<int, infoPanelScriptable> InfoSODic =>
        field ??= infoPanelScriptableList.DistinctBy(tip => tip.level).ToDictionary(tip => tip.level);

    public static TipsDBScriptable Load() => Json.Read<TipsDBScriptable>(Assets.Bytes("LevelTips"));
}
