namespace Vardholm.Client;

/// <summary>Adverts that the player watches for a reward.</summary>
public interface IAdverts
{
    /// <summary>False: there are none here.</summary>
    bool Ready { get; }

    /// <summary>True once one can be shown.</summary>
    Task<bool> Load(string placement);

    Task<AdvertEnd> Show(string placement);
}

public enum AdvertEnd
{
    Watched,
    Skipped,
    Failed,
}
