using System.Text.Json;

namespace Vardholm.LocalServer;

/// <summary>Declares game calls: path and handler. Handlers run alone in the world and return code and body.</summary>
sealed class Routes(IEndpointRouteBuilder app, Game game, Tokens tokens)
{
    public const int MaxBody = 256 * 1024;

    public void Get(string path, Func<Call, Answer> handle, Service service = Service.Base) => Map("GET", path, handle, service);

    public void Post(string path, Func<Call, Answer> handle, Service service = Service.Base) => Map("POST", path, handle, service);

    public void Delete(string path, Func<Call, Answer> handle) => Map("DELETE", path, handle, Service.Base);

    /// <summary>A POST that needs no token.</summary>
    public void Open(string path, Func<Call, Answer> handle, Service service = Service.Base) => Map("POST", path, handle, service, open: true);

    void Map(string method, string path, Func<Call, Answer> handle, Service service, bool open = false) =>
        app.MapMethods(path, [method], context => Serve(context, handle, open)).WithMetadata(new Listener(service));

    async Task Serve(HttpContext context, Func<Call, Answer> handle, bool open)
    {
        var body = await ReadBody(context.Request);
        var token = context.Request.Headers.Authorization.ToString();
        var (code, answer) = game.Run(() =>
        {
            var player = open ? null : tokens.Find(token);
            // A client that gets 503 starts again and fetches a new token; 401 would make it ask for a new player.
            if (body == null || !open && player == null)
                return (body == null ? 400 : 503, null);
            return Handle(context.Request.Path, () => handle(new Call(player, context.GetRouteValue("id") as string ?? "", body)));
        });
        await Write(context.Response, code, answer);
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

    static async Task Write(HttpResponse response, int code, byte[]? body)
    {
        response.StatusCode = code;
        response.ContentLength = body?.Length ?? 0;
        if (body == null)
            return;
        response.ContentType = "application/json";
        await response.Body.WriteAsync(body);
    }
}
