using System.Security.Cryptography;
using System.Text.Json;

namespace Vardholm.Client;

/// <summary>
/// Fetches groups of content and keeps every file under the hash of its bytes, so that nothing is downloaded twice. Without the server
/// the group of the last time serves.
/// </summary>
public sealed class ContentStore(DataFolder files, HttpTransport transport, Func<Task<string>> server)
{
    const string Folder = "content/";

    /// <summary>Files in a group: far more than the game has.</summary>
    const int Most = 200;

    /// <summary>Seconds for a list of files: the start of the game waits for it.</summary>
    const double Patience = 10;

    /// <summary>Bytes in a second on the slowest line that is still waited for.</summary>
    const double SlowestLine = 100_000;

    /// <summary>Bytes that would have to be downloaded; 0 also when nobody can tell.</summary>
    public async Task<long> SizeToDownload(string group) => (await Index(group))?.assets.Where(asset => !IsHere(asset)).Sum(asset => asset.size) ?? 0;

    /// <summary>None when the group, or any file of it, cannot be had.</summary>
    /// <param name="progress">Told the share of the bytes that are here.</param>
    public async Task<IReadOnlyList<ContentFile>?> Load(string group, Action<float> progress)
    {
        if (await Index(group) is not { } index)
            return null;
        var found = new List<ContentFile>();
        long done = 0,
            all = index.assets.Sum(asset => asset.size);
        foreach (var asset in index.assets)
        {
            if (await Fetch(group, asset) is not { } data)
                return null;
            found.Add(FileOf(asset, data));
            progress(all == 0 ? 1 : (float)(done += asset.size) / all);
        }
        return found;
    }

    /// <summary>The files of the last time, at once and without the server. What is damaged or gone is left out.</summary>
    public IReadOnlyList<ContentFile> Kept(string group)
    {
        var found = new List<ContentFile>();
        foreach (var asset in KeptIndex(group)?.assets ?? [])
            if (Kept(asset) is { } data)
                found.Add(FileOf(asset, data));
        return found;
    }

    byte[]? Kept(Asset asset) => files.Read(Folder + asset.hash) is { } data && asset.Describes(data) ? data : null;

    ContentFile FileOf(Asset asset, byte[] data) => new(asset.name, asset.type, data, Path.Combine(files.Path, Folder, asset.hash));

    async Task<byte[]?> Fetch(string group, Asset asset)
    {
        if (Kept(asset) is { } kept)
            return kept;
        if (
            await Download($"{group}/{Uri.EscapeDataString(asset.name)}", Patience + asset.size / SlowestLine) is not { } data
            || !asset.Describes(data)
        )
        {
            Log.Warning($"Content {group}/{asset.name} did not arrive whole");
            return null;
        }
        files.Write(Folder + asset.hash, data);
        return data;
    }

    async Task<ContentIndex?> Index(string group)
    {
        var fresh = await Download(group + "/index.json", Patience);
        if (fresh != null && Read(fresh) is { } index)
        {
            files.Write(IndexFile(group), fresh);
            return index;
        }
        return KeptIndex(group);
    }

    ContentIndex? KeptIndex(string group) => files.Read(IndexFile(group)) is { } old ? Read(old) : null;

    static string IndexFile(string group) => $"{Folder}{group}.json";

    async Task<byte[]?> Download(string path, double seconds)
    {
        if (await server() is not { Length: > 0 } address)
            return null;
        var answer = await transport.Send(
            new()
            {
                Method = HttpVerb.Get,
                Address = new($"{address}/content/{path}"),
                TotalSeconds = seconds,
            }
        );
        return answer is { End: HttpEnd.Finished, Status: 200 } ? answer.Bytes : null;
    }

    bool IsHere(Asset asset) => File.Exists(Path.Combine(files.Path, Folder, asset.hash));

    /// <summary>None when it is no list, or one that no honest server sends.</summary>
    static ContentIndex? Read(byte[] json)
    {
        try
        {
            var index = Json.Read<ContentIndex>(json);
            return
                index.assets.Length <= Most
                && index.assets.All(asset => asset.IsCredible)
                && index.assets.Sum(asset => asset.size) <= HttpTransport.Longest
                ? index
                : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    public sealed class ContentIndex
    {
        public Asset[] assets = [];
    }

    public sealed class Asset
    {
        public string name = "";
        public string type = "";
        public long size;
        public string hash = "";

        /// <summary>The hash becomes the name of a file, so it has to be one.</summary>
        public bool IsCredible =>
            size is >= 0 and <= HttpTransport.Longest && hash.Length == 2 * SHA256.HashSizeInBytes && hash.All(char.IsAsciiHexDigitLower);

        public bool Describes(byte[] data) => data.Length == size && Convert.ToHexStringLower(SHA256.HashData(data)) == hash;
    }
}
