namespace Vardholm.Client;

/// <summary>The movement that a pushed report ends.</summary>
public sealed class MovementReportSocket
{
    public string _id = "";
    public int f = -1;

    /// <summary>Which of several armies it was; -1 when there was one.</summary>
    public int t = -1;

    /// <summary>The id of that army's movement in the store.</summary>
    public string Key => t < 0 ? _id : $"{_id}s{t}";
}
