namespace Vardholm.Engine;

/// <summary>The tags that texts may carry.</summary>
public static class Markup
{
    /// <summary>Makes text that a player wrote harmless: whatever looks like a tag is drawn as it stands.</summary>
    public static string Plain(string s) => s.Replace("<", "<\u2060");
}
