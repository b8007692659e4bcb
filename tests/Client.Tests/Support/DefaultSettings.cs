using System.Reflection;
using System.Runtime.CompilerServices;

namespace Vardholm.Client.Tests;

/// <summary>Puts the process-wide tuning values back. Replace nested records in a test; a changed field of one would stay.</summary>
static class DefaultSettings
{
    static readonly FieldInfo[] fields = typeof(GameSettings).GetFields(BindingFlags.Public | BindingFlags.Static);
    static object?[] values = [];

    [ModuleInitializer]
    internal static void Remember() => values = [.. fields.Select(f => f.GetValue(null))];

    public static void Restore()
    {
        for (int i = 0; i < fields.Length; i++)
            fields[i].SetValue(null, values[i]);
    }
}
