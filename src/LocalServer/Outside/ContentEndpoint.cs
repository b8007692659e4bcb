using System.IO.Compression;
using System.Security.Cryptography;

namespace Vardholm.LocalServer;

/// <summary>
/// Downloadable content: Data/Content holds one folder for each group that has any. The land wears the colours of the next fair, and its first
/// picture is delivered with it: the one that carries its name.
/// </summary>
sealed class ContentEndpoint(Game game)
{
    const int Version = 1;

    record Asset(string Name, string Type, long Size, string Hash, byte[] Bytes);

    readonly Dictionary<string, Asset[]> groups = Directory
        .GetDirectories(DataFile.Path("Content"))
        .ToDictionary(folder => Path.GetFileName(folder), Assets);

    public void Declare(IEndpointRouteBuilder app)
    {
        app.MapGet("/content/{group}/index.json", Index).WithMetadata(new Listener(Service.Accounts));
        app.MapGet("/content/{group}/{name}", Download).WithMetadata(new Listener(Service.Accounts));
    }

    /// <summary>A folder within a group travels as one archive.</summary>
    static Asset[] Assets(string group) =>
        [.. Directory.GetFiles(group).Order().Select(Read), .. Directory.GetDirectories(group).Order().Select(Pack)];

    static Asset Read(string file) => Make(Path.GetFileName(file), File.ReadAllBytes(file));

    static Asset Pack(string folder)
    {
        var bytes = new MemoryStream();
        using (var archive = new ZipArchive(bytes, ZipArchiveMode.Create))
            foreach (var file in Directory.GetFiles(folder, "*", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
            {
                var entry = archive.CreateEntry(Path.GetRelativePath(folder, file).Replace('\\', '/'));
                entry.LastWriteTime = DateTimeOffset.UnixEpoch.AddYears(30); // the same bytes at each start, so that nobody downloads them again
                using var packed = entry.Open();
                packed.Write(File.ReadAllBytes(file));
            }
        return Make(Path.GetFileName(folder) + ".zip", bytes.ToArray());
    }

    static Asset Make(string name, byte[] bytes) =>
        new(name, Path.GetExtension(name).TrimStart('.'), bytes.Length, Convert.ToHexStringLower(SHA256.HashData(bytes)), bytes);

    /// <summary>A group without content is answered by an empty list: there is nothing to load, and that is fine.</summary>
    Asset[] Group(HttpContext context)
    {
        var name = (string)context.GetRouteValue("group")!;
        var assets = groups.GetValueOrDefault(name, []);
        var fair = game.Run(() => game.Fairs.Next);
        return name switch
        {
            "MapContent" => [Make(fair.Name + ".json", Json.Bytes(fair.Look))],
            "SplashScreen" => SplashOf(fair.Name + ".jpg", assets),
            _ => assets,
        };
    }

    static Asset[] SplashOf(string picture, Asset[] all) =>
        [Make("splash.json", Json.Bytes(new { image = picture })), .. all.Where(asset => asset.Name == picture)];

    Task Index(HttpContext context)
    {
        var assets = Group(context)
            .Select(asset => new
            {
                name = asset.Name,
                type = asset.Type,
                size = asset.Size,
                hash = asset.Hash,
            });
        context.Response.ContentType = "application/json";
        return context.Response.WriteAsync(Json.Text(new { version = Version, assets }));
    }

    async Task Download(HttpContext context)
    {
        var name = (string)context.GetRouteValue("name")!;
        if (Array.Find(Group(context), asset => asset.Name == name) is not { } asset)
        {
            context.Response.StatusCode = StatusCodes.Status404NotFound;
            return;
        }
        context.Response.ContentLength = asset.Size;
        await context.Response.Body.WriteAsync(asset.Bytes);
    }
}
