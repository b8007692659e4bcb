using System.Globalization;
using System.Text.RegularExpressions;
using SkiaSharp;

namespace Vardholm.Engine;

/// <summary>The tags that texts may carry: an icon "sprite=gold" or "sprite=0" (the number counts in the label's own list) with "tint=1" or
/// "color=#RRGGBB", and "color=#RRGGBB[AA]", "size=N", "b", "i", each in angle brackets. A tag may stay open to the end.</summary>
public static partial class Markup
{
    const char Harmless = '\u2060'; // draws nothing

    /// <summary>Makes text that a player wrote harmless: whatever looks like a tag is drawn as it stands.</summary>
    public static string Plain(string s) => s.Replace("<", "<" + Harmless);

    /// <summary>The text as it is read aloud: without tags and icons.</summary>
    public static string Strip(string s) => s.Contains('<') ? string.Concat(Parse(s).Select(p => p.Text)) : s;

    internal readonly record struct Emphasis(bool Bold, bool Italic, float Size, SKColor? Color);

    /// <summary>A piece of text in one emphasis, or an icon, which keeps its own colours unless it is tinted.</summary>
    internal readonly record struct Part(string Text, string? Sprite, bool Tinted, Emphasis Emphasis);

    [GeneratedRegex(
        @"<(?:sprite=(?<sprite>[\w-]+)(?: (?:(?<tint>tint=1)|color=(?<ink>#\w+)))?|color=(?<color>#\w+|\w+)|size=(?<size>\d+(?:\.\d+)?)|(?<end>/)?(?<name>color|size|b|i))>"
    )]
    private static partial Regex Tag();

    internal static List<Part> Parse(string s)
    {
        var parts = new List<Part>();
        var open = new List<(string Name, Emphasis Before)>();
        var now = new Emphasis();
        int at = 0;
        foreach (var tag in s.Contains('<') ? Tag().Matches(s) : Enumerable.Empty<Match>())
        {
            if (Read(tag) is not { } after)
                continue;
            if (tag.Index > at)
                parts.Add(new(s[at..tag.Index], null, false, now));
            at = tag.Index + tag.Length;
            if (tag.Groups["sprite"] is { Success: true } sprite)
                parts.Add(new("", sprite.Value, tag.Groups["tint"].Success || tag.Groups["ink"].Success, after));
            else
                now = after;
        }
        if (at < s.Length)
            parts.Add(new(s[at..], null, false, now));
        return parts;

        // None: no tag after all, so it is drawn as it stands.
        Emphasis? Read(Match tag)
        {
            string Value(string group) => tag.Groups[group].Value;
            if (tag.Groups["sprite"].Success)
                return tag.Groups["ink"].Success ? now with { Color = Color(Value("ink")) } : now;
            if (tag.Groups["color"].Success)
                return Color(Value("color")) is { } color ? Open("color", now with { Color = color }) : null;
            if (tag.Groups["size"].Success)
                return Open("size", now with { Size = float.Parse(Value("size"), CultureInfo.InvariantCulture) });
            if (tag.Groups["end"].Success)
                return Close(Value("name"));
            return Value("name") switch
            {
                "b" => Open("b", now with { Bold = true }),
                "i" => Open("i", now with { Italic = true }),
                _ => null,
            };
        }

        Emphasis Open(string name, Emphasis after)
        {
            open.Add((name, now));
            return after;
        }

        Emphasis? Close(string name)
        {
            int last = open.FindLastIndex(o => o.Name == name);
            if (last < 0)
                return null;
            var before = open[last].Before;
            open.RemoveAt(last);
            return name switch
            {
                "color" => now with { Color = before.Color },
                "size" => now with { Size = before.Size },
                "b" => now with { Bold = before.Bold },
                _ => now with { Italic = before.Italic },
            };
        }
    }

    static SKColor? Color(string s) =>
        s switch
        {
            "white" => SKColors.White,
            "black" => SKColors.Black,
            "red" => SKColors.Red,
            "green" => SKColors.Green,
            "blue" => SKColors.Blue,
            "yellow" => SKColors.Yellow,
            "orange" => SKColors.Orange,
            "purple" => SKColors.Purple,
            ['#', .. { Length: 6 } rgb] when Hex(rgb, out uint c) => new SKColor(c | 0xff000000),
            ['#', .. { Length: 8 } rgba] when Hex(rgba, out uint c) => new SKColor(c >> 8 | c << 24),
            _ => null,
        };

    static bool Hex(string s, out uint value) => uint.TryParse(s, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out value);
}
