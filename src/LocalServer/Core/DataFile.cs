namespace Vardholm.LocalServer;

/// <summary>The tables that ship with the server.</summary>
static class DataFile
{
    public static string Path(params string[] names) => System.IO.Path.Combine([AppContext.BaseDirectory, "ServerData", .. names]);

    public static byte[] Bytes(string name) => File.ReadAllBytes(Path(name));

    public static T Read<T>(string name) => Json.Read<T>(Bytes(name))!;
}
