using System.Text.Json;

namespace Vardholm.Rules;

/// <summary>Reads the tables that client and server share. They travel inside the program.</summary>
static class RuleFile
{
    public static T Read<T>(string name)
    {
        using var stream = typeof(RuleFile).Assembly.GetManifestResourceStream(name)!;
        return JsonSerializer.Deserialize<T>(stream, JsonSerializerOptions.Web)!;
    }
}
