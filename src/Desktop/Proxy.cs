using System.Net;

namespace Vardholm.Desktop;

/// <summary>The way out of a network that lets nobody out by himself. A world on this machine is reached without it.</summary>
sealed class Proxy(IWebProxy system) : IWebProxy
{
    public ICredentials? Credentials
    {
        get => system.Credentials;
        set => system.Credentials = value;
    }

    public Uri? GetProxy(Uri destination) => system.GetProxy(destination);

    public bool IsBypassed(Uri host) => host.IsLoopback || system.IsBypassed(host);
}
