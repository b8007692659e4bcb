namespace Vardholm.Days;

static class Choices
{
    /// <summary>None when there is no choice.</summary>
    public static T? Any<T>(this Random chance, IEnumerable<T> choice) =>
        choice.ToList() is { Count: > 0 } all ? all[chance.Next(all.Count)] : default;
}
