namespace Vardholm.Client;

/// <summary>The REST service that a request goes to. Each has an address of its own.</summary>
public enum VHService
{
    Base,
    Tile,
    Global,
}
