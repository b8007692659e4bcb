using System.Net;
using System.Net.NetworkInformation;
using System.Net.Sockets;
using Microsoft.AspNetCore.Hosting.Server;
using Microsoft.AspNetCore.Hosting.Server.Features;

namespace Vardholm.LocalServer;

/// <summary>The web server: one listener for each <see cref="Service"/>.</summary>
static class Listeners
{
    /// <summary>Names this server to its clients.</summary>
    public const string ServerId = "1";

    public static WebApplication Create(int firstPort, bool friends)
    {
        var builder = WebApplication.CreateEmptyBuilder(new());
        builder.Services.AddRoutingCore();
        // The process belongs to the game, so its signals are not the web server's to take.
        builder.Services.AddSingleton<IHostLifetime, NoLifetime>();
        builder
            .WebHost.UseKestrelCore()
            .ConfigureKestrel(kestrel =>
            {
                kestrel.AddServerHeader = false;
                kestrel.Limits.MaxRequestBodySize = Routes.MaxBody;
                foreach (var service in Enum.GetValues<Service>())
                    kestrel.Listen(
                        friends ? IPAddress.Any : IPAddress.Loopback,
                        firstPort == 0 ? 0 : firstPort + (int)service,
                        listener =>
                            listener.Use(next =>
                                connection =>
                                {
                                    connection.Features.Set(new Listener(service));
                                    return next(connection);
                                }
                            )
                    );
            });
        var app = builder.Build();
        app.Use((context, next) => IsForeign(context.Request.Headers.Origin, app) ? Refuse(context) : next(context));
        app.UseWebSockets();
        app.UseRouting();
        app.Use(OnlyOwnService);
        return app;
    }

    /// <summary>The game names no origin. A browser does: a page from elsewhere must not reach a world on the player's machine.</summary>
    static bool IsForeign(string? origin, WebApplication app) => !string.IsNullOrEmpty(origin) && !Addresses(app).Contains(origin);

    static Task Refuse(HttpContext context)
    {
        context.Response.StatusCode = StatusCodes.Status403Forbidden;
        return Task.CompletedTask;
    }

    /// <summary>Addresses on this machine in the order of the services. None ends in "/": clients add the path as it is.</summary>
    public static string[] Addresses(WebApplication app) =>
        [
            .. app
                .Services.GetRequiredService<IServer>()
                .Features.Get<IServerAddressesFeature>()!
                .Addresses.Select(address => At($"{IPAddress.Loopback}", address)),
        ];

    /// <summary>The same listener as a client calls it who knows this machine by another name.</summary>
    public static string At(string host, string address) => $"http://{host}:{new Uri(address).Port}";

    /// <summary>What others in the network call this machine.</summary>
    public static string OwnHost =>
        NetworkInterface
            .GetAllNetworkInterfaces()
            .Where(card => card.OperationalStatus == OperationalStatus.Up && card.NetworkInterfaceType != NetworkInterfaceType.Loopback)
            .OrderByDescending(card => card.GetIPProperties().GatewayAddresses.Count > 0)
            .ThenByDescending(card => card.GetPhysicalAddress().GetAddressBytes().Length) // none: a company's tunnel, which friends cannot reach
            .SelectMany(card => card.GetIPProperties().UnicastAddresses)
            .FirstOrDefault(own => own.Address.AddressFamily == AddressFamily.InterNetwork)
            ?.Address.ToString()
        ?? Dns.GetHostName();

    /// <summary>Clients may be told to send the tile calls to the base service too.</summary>
    static Task OnlyOwnService(HttpContext context, RequestDelegate next)
    {
        var wanted = context.GetEndpoint()?.Metadata.GetMetadata<Listener>()?.Service;
        var asked = context.Features.Get<Listener>()?.Service;
        if (wanted != asked && (wanted, asked) != (Service.Tile, Service.Base))
            context.SetEndpoint(null);
        return next(context);
    }

    sealed class NoLifetime : IHostLifetime
    {
        public Task WaitForStartAsync(CancellationToken cancel) => Task.CompletedTask;

        public Task StopAsync(CancellationToken cancel) => Task.CompletedTask;
    }
}
