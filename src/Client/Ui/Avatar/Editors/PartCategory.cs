namespace Vardholm.Client;

/// <summary>One thing that can be changed about an avatar or a banner, and what is chosen for it.</summary>
/// <param name="name">In the names of the controls.</param>
/// <param name="key">Of the word that the player reads.</param>
/// <param name="list">What there is for a race.</param>
public sealed class PartCategory(string name, string key, Func<RaceMask, AvatarCustoScriptable[]> list)
{
    public string Name => name;
    public string Key => key;

    public AvatarCustoScriptable[] Choice { get; private set; } = [];
    public int Index { get; private set; }
    public AvatarCustoScriptable? Chosen => Choice.ElementAtOrDefault(Index);

    public AvatarCustoScriptable[] For(RaceMask race) => list(race);

    /// <summary>Begins at the first part.</summary>
    public void Offer(RaceMask race) => (Choice, Index) = (For(race), 0);

    /// <summary>Finds what the player has now. If that is not on offer, the first part stays chosen.</summary>
    public void Find(AvatarCustoScriptable[] parts) => Index = Math.Max(0, Array.FindLastIndex(Choice, parts.Contains));

    /// <summary>From the last part on to the first, and back.</summary>
    public void Step(int by) => Index = Choice.Length == 0 ? 0 : (Index + by + Choice.Length) % Choice.Length;

    public void Choose(int index) => Index = index;
}
