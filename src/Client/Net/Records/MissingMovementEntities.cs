namespace Vardholm.Client;

/// <summary>Cities and players that an army's record names and the store does not hold yet.</summary>
public sealed class MissingMovementEntities
{
    public Dictionary<string, Loc> cities = [];
    public List<string> playerKeys = [];

    public bool AllPropertiesAreVerified => !cities.ContainsKey("") && !playerKeys.Exists(string.IsNullOrEmpty);
}
