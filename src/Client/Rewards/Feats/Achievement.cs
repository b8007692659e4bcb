namespace Vardholm.Client;

/// <summary>How far the player has come with one achievement.</summary>
public sealed class Achievement(AchievementRule rule, AchievementDefinition look)
{
    public string id => rule.Id;
    public string tag => rule.Tag;

    /// <summary>The one to be done before this one is proposed; empty for none.</summary>
    public string require => rule.Req;
    public long targetValue => rule.Max;

    /// <summary>Sapphires.</summary>
    public int reward => rule.Reward;
    public AchievementDefinition Look => look;

    public long value { get; private set; }
    public bool done => value >= targetValue;

    /// <summary>The sapphires have been taken.</summary>
    public bool rewarded { get; set; }

    public float weight => (float)value / targetValue;

    public string Title => Text("VH_ACH_NAME_" + tag);
    public string Description => Text("VH_ACH_DESC_" + tag);

    string Text(string key) => Utils.texts.Format(key, NumberFormat.FormatShort(targetValue));

    /// <summary>As the server has it, which may be less.</summary>
    public void Set(long to) => value = Math.Min(to, targetValue);

    /// <summary>Counters never fall by what is reported. True when this changed it.</summary>
    public bool Raise(long to)
    {
        if (done || to <= value)
            return false;
        value = Math.Min(to, targetValue);
        return true;
    }
}
