using System.Text.Json;

namespace Vardholm.LocalServer;

/// <summary>The saved world and the two before it. A new one is written beside them and then renamed, so that no crash leaves half a file.</summary>
sealed class SaveFile(string folder, Action<string> log)
{
    readonly string[] generations = [.. new[] { "world.json", "world.1.json", "world.2.json" }.Select(name => Path.Combine(folder, name))];

    /// <summary>The newest readable world; null when there is none. What cannot be read is set aside, never overwritten.</summary>
    public World? Load()
    {
        foreach (var file in generations.Where(File.Exists))
        {
            try
            {
                return Json.Read<World>(File.ReadAllBytes(file)) ?? throw new JsonException("The file is empty.");
            }
            catch (JsonException e)
            {
                log($"{file} cannot be read ({e.Message}) and is kept as .broken; going back to the save before it.");
                File.Move(file, file + ".broken", true);
            }
        }
        return null;
    }

    public void Write(byte[] world)
    {
        var fresh = generations[0] + ".new";
        using (var stream = File.Create(fresh))
        {
            stream.Write(world);
            stream.Flush(flushToDisk: true);
        }
        for (int i = generations.Length - 1; i > 0; i--)
            if (File.Exists(generations[i - 1]))
                File.Move(generations[i - 1], generations[i], true);
        File.Move(fresh, generations[0], true);
    }
}
