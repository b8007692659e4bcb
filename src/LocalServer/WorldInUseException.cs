namespace Vardholm.LocalServer;

/// <summary>Two servers in one folder would overwrite each other's world.</summary>
public sealed class WorldInUseException(string folder, Exception inner)
    : IOException($"The world in {folder} is already open. Close the other game, or choose another folder.", inner);
