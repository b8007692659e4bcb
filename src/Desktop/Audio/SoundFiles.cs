using System.Collections.Concurrent;
using System.Runtime.InteropServices;
using System.Text;
using Vardholm.Client;

namespace Vardholm.Desktop;

/// <summary>The game's sounds as files in the data folder. What is missing is worked out once, beside the running game, and kept.</summary>
sealed class SoundFiles(DataFolder folder)
{
    static readonly string place = $"sounds/{SoundBook.Version}/";
    readonly ConcurrentDictionary<string, string> ready = [];

    /// <summary>The file of a sound, or null while it is not there yet.</summary>
    public string? Find(string name) => ready.GetValueOrDefault(name);

    /// <summary>What is heard first comes first.</summary>
    public void MakeAll()
    {
        foreach (var name in SoundBook.Music.Take(1).Concat(SoundBook.Effects).Concat(SoundBook.Music.Skip(1)))
        {
            var file = place + name + ".wav";
            if (!File.Exists(Path.Combine(folder.Path, file)))
                folder.Write(file, Encode(SoundBook.Render(name)));
            ready[name] = Path.Combine(folder.Path, file);
        }
        // Those of an older game are large.
        foreach (var older in new DirectoryInfo(Path.Combine(folder.Path, "sounds")).GetDirectories())
            if (older.Name != $"{SoundBook.Version}")
                older.Delete(true);
    }

    /// <summary>Two sides of 16 bits, as every player reads them.</summary>
    static byte[] Encode(Wave wave)
    {
        const short plain = 1,
            sides = 2,
            bits = 16;
        const int frame = sides * bits / 8;
        int length = wave.Left.Length * frame;
        var file = new MemoryStream(length + 44);
        using var writer = new BinaryWriter(file, Encoding.ASCII);
        writer.Write("RIFF"u8);
        writer.Write(length + 36);
        writer.Write("WAVEfmt "u8);
        writer.Write(16);
        writer.Write(plain);
        writer.Write(sides);
        writer.Write(Wave.Rate);
        writer.Write(Wave.Rate * frame);
        writer.Write((short)frame);
        writer.Write(bits);
        writer.Write("data"u8);
        writer.Write(length);
        var samples = new short[wave.Left.Length * sides];
        for (int i = 0; i < wave.Left.Length; i++)
            (samples[i * 2], samples[i * 2 + 1]) = (Sample(wave.Left[i]), Sample(wave.Right[i]));
        writer.Write(MemoryMarshal.AsBytes<short>(samples));
        return file.ToArray();
    }

    static short Sample(float value) => (short)MathF.Round(value * short.MaxValue);
}
