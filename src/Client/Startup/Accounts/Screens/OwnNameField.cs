using System.Diagnostics.CodeAnalysis;

namespace Vardholm.Client;

/// <summary>The key to what cannot be taken back: only the player's own name opens it.</summary>
public sealed class OwnNameField : Field
{
    [SetsRequiredMembers]
    public OwnNameField()
    {
        Limit = 24;
        Width = 560;
        Anchor = Anchor.Top;
        Changed = _ => Wrong = false;
    }

    public void Clear() => (Text, Wrong) = ("", false);

    /// <summary>Another name is refused, and the player may correct it.</summary>
    public bool Confirms()
    {
        if (Text.Trim() == me.username)
            return true;
        Wrong = true;
        Refuses();
        return false;
    }
}
