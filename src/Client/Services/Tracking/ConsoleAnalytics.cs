namespace Vardholm.Client;

/// <summary>For developers: events are lines of the console. Nothing leaves the machine.</summary>
public sealed class ConsoleAnalytics : IAnalytics
{
    public void Event(string service, string name, params IReadOnlyList<(string Key, object Value)> values) =>
        CustomDebugClass.LogMessage($"{service}: {name}{string.Concat(values.Select(value => $" {value.Key}={value.Value}"))}", "Tracking");
}
