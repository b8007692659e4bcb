using Vardholm.Client;

namespace Vardholm.Desktop;

/// <summary>What this machine keeps of the player for the world that he enters: his files, his choices, and the id that opens his realm there.</summary>
sealed record PlayerFiles(DataFolder Folder, Preferences Choices, string Id)
{
    /// <param name="home">The folder of the player's own world.</param>
    public static PlayerFiles Of(DataFolder home, bool isGuest) => isGuest ? Guest(home) : Owner(home);

    static PlayerFiles Owner(DataFolder home)
    {
        var choices = new Preferences(home);
        if (!home.Has(DeviceId.Owner))
            choices.Delete(SeasonController.KnownLand); // perhaps a friend's: all worlds once shared these files
        return new(home, choices, DeviceId.Of(home, DeviceId.Owner));
    }

    /// <summary>What other worlds send, and what is still to be done in them, stays apart from the own one.</summary>
    static PlayerFiles Guest(DataFolder home)
    {
        var folder = new DataFolder(Path.Combine(home.Path, "joined"));
        bool isNew = !folder.Has(Preferences.Name);
        if (isNew)
            foreach (var name in (string[])[.. home.List("files"), Preferences.Name]) // his language and his sound come along
                if (home.Read(name) is { } data)
                    folder.Write(name, data);
        var choices = new Preferences(folder);
        if (isNew)
            foreach (var key in (string[])[SeasonController.KnownLand, NotificationManager.Kept])
                choices.Delete(key);
        return new(folder, choices, DeviceId.Of(home, DeviceId.Guest));
    }
}
