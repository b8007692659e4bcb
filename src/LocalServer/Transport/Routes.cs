using System.Net;
using System.Text.Json;

namespace Vardholm.LocalServer;

/// <summary>Declares what clients may ask: calls by path, realtime events by name. Handlers run alone in the world.</summary>
sealed class Routes(IEndpointRouteBuilder app, Game game, Tokens tokens)
{
    public const int MaxBody = 256 * 1024;

    readonly Replays replays = new(game);

    /// <summary>What a player does over the realtime connection.</summary>
    public Dictionary<string, Action<Player, string>> Events { get; } = [];

    /// <summary>Run for each player who connects.</summary>
    public List<Action<Player>> Greetings { get; } = [];

    public void Get(string path, Func<Call, Answer> handle, Service service = Service.Base) => Map("GET", path, handle, service, reads: true);

    /// <summary>A GET that changes something all the same.</summary>
    public void GetOrder(string path, Func<Call, Answer> handle) => Map("GET", path, handle, Service.Base);

    public void Post(string path, Func<Call, Answer> handle, Service service = Service.Base) => Map("POST", path, handle, service);

    /// <summary>A POST that changes nothing: when it comes again it is simply answered anew.</summary>
    public void Read(string path, Func<Call, Answer> handle, Service service = Service.Base) => Map("POST", path, handle, service, reads: true);

    public void Delete(string path, Func<Call, Answer> handle) => Map("DELETE", path, handle, Service.Base);

    /// <summary>A POST that needs no token.</summary>
    public void Open(string path, Func<Call, Answer> handle, Service service = Service.Base, bool reads = false) =>
        Map("POST", path, handle, service, open: true, reads: reads);

    /// <summary>A POST whose answer leaves only once the world is saved with it: what was paid for must outlive a crash.</summary>
    public void Book(string path, Func<Call, Answer> handle) => Map("POST", path, handle, Service.Base, booked: true);

    void Map(string method, string path, Func<Call, Answer> handle, Service service, bool open = false, bool booked = false, bool reads = false) =>
        app.MapMethods(path, [method], context => Serve(context, handle, service, open, booked, reads)).WithMetadata(new Listener(service));

    async Task Serve(HttpContext context, Func<Call, Answer> handle, Service service, bool open, bool booked, bool reads)
    {
        var request = context.Request;
        var body = await ReadBody(request);
        var answer = game.Run(() =>
        {
            if (body == null)
                return (400, null);
            if (service != Service.Accounts && game.Seasons.IsOver)
                return (Codes.SeasonOver, null);
            var player = open ? null : tokens.Find(request.Headers.Authorization.ToString());
            // A client that gets 503 starts again and fetches a new token; 401 would make it ask for a new player.
            if (player == null && !open)
                return (503, null);
            if (player != null)
                Touch(player, request.Headers["Idle-Seconds"].ToString());
            var key = request.Headers["Idempotency-Key"].ToString();
            if (player != null && Replays.Find(player, key) is { } given)
                return given;
            var fresh = Handle(
                request.Path,
                () =>
                    handle(
                        new(
                            player,
                            request.Headers["X-Authorization"].ToString(),
                            request.Host.Host,
                            GuestOf(context.Connection),
                            context.GetRouteValue("id") as string ?? "",
                            body
                        )
                    )
            );
            if (player != null && !reads)
                replays.Keep(player, key, fresh);
            return fresh;
        });
        await Write(context.Response, booked && !IsRefusal(answer.Item1) && !game.Save() ? (500, null) : answer);
    }

    /// <summary>
    /// It has booked nothing, and saves nothing: else strangers could keep the world busy. A purchase that came before is no refusal, since that
    /// save may have failed.
    /// </summary>
    static bool IsRefusal(int code) => code is >= 400 and < 600 or Codes.OfferOver or Codes.SeasonOver;

    /// <summary>Clients ask by themselves too, so each call says how long the player has been idle.</summary>
    void Touch(Player player, string idle)
    {
        var touched = game.Now.AddSeconds(-(uint.TryParse(idle, out uint seconds) ? seconds : 0));
        if (touched > player.Attention.LastTouch)
            player.Attention.LastTouch = touched;
    }

    (int, byte[]?) Handle(string path, Func<Answer> handle)
    {
        try
        {
            game.Touched = true;
            var (code, body) = handle();
            return (code, body as byte[] ?? (body == null ? null : Json.Bytes(body == Answer.Null ? null : body)));
        }
        catch (JsonException)
        {
            return (400, null);
        }
        catch (Exception e)
        {
            game.Options.Log($"{path} failed: {e}");
            return (500, null);
        }
    }

    /// <summary>A player's own machine may also call itself by the name that others know.</summary>
    static string? GuestOf(ConnectionInfo line) =>
        line.RemoteIpAddress is not { } from || IPAddress.IsLoopback(from) || from.Equals(line.LocalIpAddress) ? null : $"{from}";

    /// <summary>Null when it is longer than any true call.</summary>
    static async Task<byte[]?> ReadBody(HttpRequest request)
    {
        try
        {
            using var buffer = new MemoryStream();
            await request.Body.CopyToAsync(buffer);
            return buffer.ToArray();
        }
        catch (BadHttpRequestException)
        {
            return null;
        }
    }

    static async Task Write(HttpResponse response, (int Code, byte[]? Body) answer)
    {
        response.StatusCode = answer.Code;
        response.ContentLength = answer.Body?.Length ?? 0;
        if (answer.Body == null)
            return;
        response.ContentType = "application/json";
        await response.Body.WriteAsync(answer.Body);
    }
}
