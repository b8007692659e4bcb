using System.Text.Json;

namespace Vardholm.LocalServer;

/// <summary>The saved world and the two before it. A new one is written beside them and then renamed, so that no crash leaves half a file.</summary>
sealed class SaveFile(string folder, Action<string> log)
{
    readonly string[] generations = [.. new[] { "world.json", "world.1.json", "world.2.json" }.Select(name => Path.Combine(folder, name))];

    /// <summary>A save could not be read.</summary>
    public bool IsDamaged { get; private set; }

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
                IsDamaged = true;
                var aside = Aside(file);
                File.Move(file, aside);
                log($"{file} cannot be read ({e.Message}) and is kept as {Path.GetFileName(aside)}; going back to the save before it.");
            }
        }
        return null;
    }

    static string Aside(string file)
    {
        int number = 1;
        while (File.Exists($"{file}.broken{number}"))
            number++;
        return $"{file}.broken{number}";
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
