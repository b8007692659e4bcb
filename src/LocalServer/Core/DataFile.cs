namespace Vardholm.LocalServer;

/// <summary>The tables that ship with the server.</summary>
static class DataFile
{
    public static string Path(params string[] names) => System.IO.Path.Combine([AppContext.BaseDirectory, "ServerData", .. names]);

    public static byte[] Bytes(string name) => File.ReadAllBytes(Path(name));

    public static T Read<T>(string name) => Json.Read<T>(Bytes(name))!;

    /// <summary>A folder with one file for each language, by the code that clients note with the account.</summary>
    public static Dictionary<string, T> ReadLanguages<T>(string folder) =>
        Directory
            .EnumerateFiles(Path(folder), "*.json")
            .Select(System.IO.Path.GetFileName)
            .ToDictionary(file => System.IO.Path.GetFileNameWithoutExtension(file)!, file => Read<T>(System.IO.Path.Combine(folder, file!)));
}
