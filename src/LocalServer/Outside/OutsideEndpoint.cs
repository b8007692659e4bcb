/*
 * Answers the requests that clients send to outside services: a fixed location, a translation that
 * echoes its input, two routes that log the posted text, and HTML pages. Declare binds the routes
 * through Map, and text answers leave through Send. Keep is the one handler with state, two log
 * files guarded by a lock, and it writes no body, so the client gets an empty 200. Page leaves the
 * choice of language and text to Pages.
 */
using System.Text.Json;

namespace Vardholm.LocalServer;

/// <summary>Stands in for the services outside the game that clients speak to. Nothing leaves the machine.</summary>
sealed class OutsideEndpoint(ServerOptions options)
{
    /// <summary>
    /// MaxMessage counts characters, MaxFile bytes.
    /// </summary>
    const int MaxMessage = 20_000,
        MaxFile = 1 << 20;

    readonly string messages = Path.Combine(options.DataFolder, "messages.log"),
        older = Path.Combine(options.DataFolder, "messages.old.log");
    readonly Lock writing = new();

    public void Declare(IEndpointRouteBuilder app)
    {
        Map(app, "GET", "/json", Location);
        Map(app, "POST", "/translate_a/single", Translate);
        // The route values only let the pattern match; Keep reads the body alone.
        Map(app, "POST", "/services/{workspace}/{hook}/{token}", Keep);
        Map(app, "POST", "/v3/{domain}/messages", Keep);
        Map(app, "GET", "/pages/{name}", Page);
    }

    static void Map(IEndpointRouteBuilder app, string method, string path, RequestDelegate answer) =>
        app.MapMethods(path, [method], answer).WithMetadata(new Listener(Service.Accounts));

    static Task Location(HttpContext context) => Send(context, """{"continent_code":"EU","country_code_iso3":"FRA"}""");

    /// <summary>The text comes back as it is.</summary>
    static Task Translate(HttpContext context) =>
        Send(
            context,
            JsonSerializer.Serialize<string[][][]>(
                [
                    [
                        [context.Request.Query["q"].ToString()],
                    ],
                ],
                Json.Options
            )
        );

    /// <summary>Reports and letters to the operators become one line each. A full file makes room for the next, and the one before it goes.</summary>
    async Task Keep(HttpContext context)
    {
        using var reader = new StreamReader(context.Request.Body);
        // Line breaks become spaces so that one message stays one line of the log.
        var text = (await reader.ReadToEndAsync()).ReplaceLineEndings(" ");
        // Size check, move and append must run as one step, or two requests could both move the
        // file and lose the older log. The body is read before, as a lock cannot span an await.
        lock (writing)
            try
            {
                // Checked before the append, so the file may pass MaxFile by one entry before it
                // is moved.
                if (new FileInfo(messages) is { Exists: true, Length: > MaxFile })
                    File.Move(messages, older, overwrite: true);
                File.AppendAllText(messages, $"{DateTime.UtcNow:O} {text[..Math.Min(text.Length, MaxMessage)]}\n");
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                // A failed write is only logged; the client still gets its 200.
                options.Log($"A message to the operators could not be kept: {e.Message}");
            }
    }

    static Task Page(HttpContext context)
    {
        // The first entry in header order counts. Without the header the language is "", which
        // Pages answers in English.
        var language = context.Request.GetTypedHeaders().AcceptLanguage.FirstOrDefault()?.Value.Value ?? "";
        if (Pages.Find((string)context.GetRouteValue("name")!, language) is { } page)
            return Send(context, page, "text/html; charset=utf-8");
        context.Response.StatusCode = StatusCodes.Status404NotFound;
        return Task.CompletedTask;
    }

    static Task Send(HttpContext context, string text, string type = "application/json")
    {
        context.Response.ContentType = type;
        return context.Response.WriteAsync(text);
    }
}
