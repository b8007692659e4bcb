namespace Vardholm.Client;

/// <summary>A group of content that the servers deliver after the game was installed.</summary>
public interface IAddressable
{
    string Key { get; }

    /// <summary>Bytes still to be downloaded.</summary>
    long AddressableSize { get; set; }

    /// <summary>Of the running load, from 0 to 1.</summary>
    float DownloadPercent { get; set; }

    /// <summary>Place in the order, the lowest first.</summary>
    int Priority { get; }

    /// <summary>The group has done what it can: its content is in place, or what ships with the game stays.</summary>
    bool IsLoaded { get; }

    /// <summary>The game does not start before this group has come.</summary>
    bool IsMandatory { get; }

    void Load();
}
