using Vardholm.Client;

namespace Vardholm.Desktop;

/// <summary>What this machine keeps of the player for the world that he enters. The id opens his realm there.</summary>
sealed record PlayerFiles(DataFolder Folder, string Id)
{
    public Preferences Choices { get; } = new(Folder);

    /// <param name="home">The folder of the player's own world.</param>
    public static PlayerFiles Of(DataFolder home, bool isGuest) =>
        isGuest ? new(Abroad(home), DeviceId.Of(home, DeviceId.Guest)) : new(home, DeviceId.Of(home, DeviceId.Owner));

    /// <summary>
    /// What other worlds send, and what is still to be done in them, stays apart from the own one. It begins as a copy: his language and his
    /// sound come along, and so does what older versions kept in one place.
    /// </summary>
    static DataFolder Abroad(DataFolder home)
    {
        var folder = new DataFolder(Path.Combine(home.Path, "joined"));
        if (!folder.Has(Preferences.Name))
            foreach (var name in (string[])[.. home.List("files"), LocalStore.File, Preferences.Name])
                if (home.Read(name) is { } data)
                    folder.Write(name, data);
        return folder;
    }
}
