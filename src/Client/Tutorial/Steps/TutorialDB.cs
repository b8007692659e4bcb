namespace Vardholm.Client;

/// <summary>All steps of all lessons.</summary>
public sealed class TutorialDB
{
    public TutorialStep[] steps = [];

    public static TutorialDB Load() => Json.Read<TutorialDB>(Assets.Bytes("TutorialSteps"));

    /// <summary>The first steps of the lessons that are remembered.</summary>
    public List<string> GetTutoList() => [.. steps.Where(step => step.saveToPref).Select(step => step._id)];
}
