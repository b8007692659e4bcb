namespace Vardholm.Client;

/// <summary>One of the two tasks of the day. Its look is data.</summary>
public sealed class DailyQuest
{
    public string id = "",
        iconType = "";

    /// <summary>Six hexadecimal digits.</summary>
    public string color = "";

    /// <summary>Among the missions; lower comes first.</summary>
    public int priority;

    public long value { get; set; }
    public long targetValue { get; set; } = 1;

    /// <summary>Sapphires.</summary>
    public int reward { get; set; }
    public bool rewarded { get; set; }
    public bool done => value >= targetValue;

    public string Title => Utils.Text("VH_DAILY_NAME_" + id);
    public string Description => Utils.texts.Format("VH_DAILY_DESC_" + id, targetValue);
}
