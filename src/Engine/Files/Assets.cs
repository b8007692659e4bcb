namespace Vardholm.Engine;

/// <summary>Files that ship with the program, by their name below Data and without its ending: "VHHttpError", "Texts/English/Net".</summary>
public static class Assets
{
    static readonly string Folder = Path.Combine(AppContext.BaseDirectory, "Data");

    public static byte[] Bytes(string name)
    {
        var path = Path.Combine(Folder, name);
        return File.ReadAllBytes(Directory.EnumerateFiles(Path.GetDirectoryName(path)!, Path.GetFileName(path) + ".*").Single());
    }
}
