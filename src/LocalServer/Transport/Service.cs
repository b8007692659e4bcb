namespace Vardholm.LocalServer;

/// <summary>The listeners. A client keeps one connection to each, so that cities never wait behind a region file.</summary>
enum Service
{
    Accounts,
    Base,
    Tile,
    Global,
}
