using System.Text.RegularExpressions;
using HarfBuzzSharp;
using SkiaSharp;
using SkiaSharp.HarfBuzz;
using Buffer = HarfBuzzSharp.Buffer;

namespace Vardholm.Engine;

/// <summary>Shapes text once, keeps the result, and draws it with inline icons: "17.6k <sprite=gold>".</summary>
public static partial class Fonts
{
    /// <summary>Draws an inline icon by its name, centred on a point: set once by the game.</summary>
    public static Action<SKCanvas, string, float, float, float> Sprite { get; set; } = (_, _, _, _, _) => { };

    sealed class Typo(SKTypeface t)
    {
        public readonly SKTypeface Face = t;
        public readonly HarfBuzzSharp.Font Shaper = MakeShaper(t);
        readonly Dictionary<float, SKFont> sizes = [];

        public SKFont Size(float s) =>
            sizes.TryGetValue(s, out var f)
                ? f
                : sizes[s] = new SKFont(Face, s)
                {
                    Subpixel = true,
                    Edging = SKFontEdging.Antialias,
                    Hinting = SKFontHinting.None,
                };

        static HarfBuzzSharp.Font MakeShaper(SKTypeface t)
        {
            var blob = t.OpenStream(out int index).ToHarfBuzzBlob();
            var f = new HarfBuzzSharp.Font(new HarfBuzzSharp.Face(blob, index) { UnitsPerEm = t.UnitsPerEm });
            f.SetScale(4096, 4096);
            f.SetFunctionsOpenType();
            return f;
        }
    }

    static readonly string Root = Path.Combine(AppContext.BaseDirectory, "fonts");

    static Typo Load(string f) => new(SKTypeface.FromFile(Path.Combine(Root, f)) ?? throw new FileNotFoundException(f));

    static readonly Typo[] faces = [Load("Cinzel_800ExtraBold.ttf"), Load("AlegreyaSans_500Medium.ttf"), Load("AlegreyaSans_800ExtraBold.ttf")];

    /// <summary>Letters a face lacks come from the first of these that has them (Cyrillic titles from the serif).</summary>
    static readonly Typo[] fallback = [Load("Alegreya_800ExtraBold.ttf")];

    /// <summary>Lining figures of equal width: numbers stand on the line and columns do not dance.</summary>
    static readonly Feature[] features = [Feature.Parse("lnum"), Feature.Parse("tnum"), Feature.Parse("kern")];
    static readonly Feature[] titleFeatures = [Feature.Parse("lnum"), Feature.Parse("kern")];

    readonly record struct Piece(SKTextBlob? Blob, string? Icon, float X, float Width);

    sealed record Line(Piece[] Pieces, float Width, float Cap);

    static readonly Dictionary<(string, Face, float), Line> cache = [];

    [GeneratedRegex(@"<sprite=([a-z-]+)>")]
    private static partial Regex IconTag();

    static Line Shape(string s, Face face, float size)
    {
        if (cache.TryGetValue((s, face, size), out var hit))
            return hit;
        var pieces = new List<Piece>();
        float x = 0;
        int at = 0;
        float cap = faces[(int)face].Size(size).Metrics.CapHeight;
        foreach (Match m in IconTag().Matches(s))
        {
            Run(s[at..m.Index]);
            at = m.Index + m.Length;
            float w = size * 1.12f;
            pieces.Add(new(null, m.Groups[1].Value, x, w));
            x += w;
        }
        Run(s[at..]);
        if (cache.Count > 5000)
            cache.Clear(); // texts that count down would fill it
        return cache[(s, face, size)] = new([.. pieces], x, cap);

        void Run(string t)
        {
            for (int i = 0; i < t.Length; )
            {
                var f = Pick(face, char.ConvertToUtf32(t, i));
                int start = i;
                while (i < t.Length && (i == start || t[i] <= ' ' || Pick(face, char.ConvertToUtf32(t, i)) == f))
                    i += char.IsSurrogatePair(t, i) ? 2 : 1;
                using var b = new Buffer();
                b.AddUtf16(t[start..i]);
                b.GuessSegmentProperties();
                f.Shaper.Shape(b, face == Face.Title ? titleFeatures : features);
                float k = size / 4096f,
                    from = x;
                var info = b.GlyphInfos;
                var pos = b.GlyphPositions;
                if (info.Length == 0)
                    continue;
                using var tb = new SKTextBlobBuilder();
                var run = tb.AllocatePositionedRun(f.Size(size), info.Length);
                for (int g = 0; g < info.Length; g++)
                {
                    run.Glyphs[g] = (ushort)info[g].Codepoint;
                    run.Positions[g] = new(x - from + pos[g].XOffset * k, -pos[g].YOffset * k);
                    x += pos[g].XAdvance * k + (t[start + (int)info[g].Cluster] == ' ' ? size * .05f : 0); // a little more air between words
                }
                pieces.Add(new(tb.Build(), null, from, x - from));
            }
        }
    }

    static Typo Pick(Face face, int cp)
    {
        var f = faces[(int)face];
        if (cp <= ' ' || cp == 0xA0 || f.Size(16).ContainsGlyph(cp))
            return f;
        foreach (var b in fallback)
            if (b.Size(16).ContainsGlyph(cp))
                return b;
        return f;
    }

    /// <summary>Height of a line for each unit of a style's size.</summary>
    public const float Leading = 1.28f;

    public static float Width(string s, TextStyle t, IReadOnlyList<string>? sprites = null) => Shape(s, t.Face, t.Size).Width;

    /// <summary>The height that <see cref="Block"/> uses.</summary>
    public static float Height(string s, float width, TextStyle t, int lines = 0, IReadOnlyList<string>? sprites = null)
    {
        using var nowhere = new SKNoDrawCanvas(1, 1);
        return Block(nowhere, s, 0, 0, width, t);
    }

    static readonly SKPaint fill = new() { IsAntialias = true },
        edge =
            new()
            {
                IsAntialias = true,
                Style = SKPaintStyle.Stroke,
                StrokeJoin = SKStrokeJoin.Round,
            };

    /// <summary>Draws one line whose capitals are centred on cy. align: 0 left, 0.5 centre, 1 right. With max, a long text shrinks a little, then ends in "…".</summary>
    public static float Draw(
        SKCanvas c,
        string s,
        float x,
        float cy,
        TextStyle t,
        float align = 0,
        float max = 0,
        IReadOnlyList<string>? sprites = null
    )
    {
        var l = Shape(s, t.Face, t.Size);
        if (max > 0 && l.Width > max)
        {
            t = t with { Size = MathF.Floor(Math.Max(Math.Min(t.Size, Math.Max(24, t.Size * .86f)), t.Size * max / l.Width)) };
            l = Shape(s, t.Face, t.Size);
            for (string cut = s; l.Width > max && cut.Length > 1; )
            {
                cut = cut[..^1];
                l = Shape(cut.TrimEnd() + "…", t.Face, t.Size);
            }
        }
        x -= l.Width * align;
        float y = cy + l.Cap / 2;
        foreach (var p in l.Pieces)
        {
            if (p.Icon is { } icon)
            {
                Sprite(c, icon, x + p.X + p.Width / 2, cy, p.Width * .96f);
                continue;
            }
            if (t.Edge is { } e)
            {
                edge.Color = e;
                edge.StrokeWidth = t.EdgeWidth;
                c.DrawText(p.Blob, x + p.X, y + 2, edge);
                c.DrawText(p.Blob, x + p.X, y, edge);
            }
            fill.Color = t.Fill;
            if (t.Fill2 is { } f2)
            {
                using var sh = SKShader.CreateLinearGradient(new(0, y - l.Cap), new(0, y), [t.Fill, f2], SKShaderTileMode.Clamp);
                fill.Shader = sh;
                c.DrawText(p.Blob, x + p.X, y, fill);
                fill.Shader = null;
            }
            else
                c.DrawText(p.Blob, x + p.X, y, fill);
        }
        return l.Width;
    }

    readonly record struct Word(string Text, bool Bold, bool SpaceAfter, bool NewLine);

    /// <summary>Cuts a text where a line may end: at blanks, and after every Chinese or Japanese sign. A no-break space holds words together.</summary>
    static List<Word> Words(string s)
    {
        var words = new List<Word>();
        bool bold = false;
        var now = new System.Text.StringBuilder();
        void End(bool space, bool line = false)
        {
            if (now.Length > 0 || line)
                words.Add(new(now.ToString(), bold, space, line));
            now.Clear();
        }
        for (int i = 0; i < s.Length; i++)
        {
            if (s[i] == '*')
            {
                End(false);
                bold = !bold;
            }
            else if (s[i] == ' ')
            {
                if (now.Length == 0 && words.Count > 0)
                    words[^1] = words[^1] with { SpaceAfter = true };
                End(true);
            }
            else if (s[i] == '\n')
                End(false, true);
            else
            {
                now.Append(s[i]);
                if (s[i] >= 0x2E80 && !(i + 1 < s.Length && "、。，！？」".Contains(s[i + 1])))
                    End(false);
            }
        }
        End(false);
        return words;
    }

    /// <summary>Wraps a text into a column; *words between stars* take the strong face and the colour "strong". Centred lines are made about
    /// equally long. Answers the height used.</summary>
    public static float Block(
        SKCanvas c,
        string s,
        float x,
        float top,
        float width,
        TextStyle t,
        float align = 0,
        SKColor? strong = null,
        float leading = Leading,
        int maxLines = 0,
        IReadOnlyList<string>? sprites = null
    )
    {
        var bold = t with { Face = Face.Strong, Fill = strong ?? t.Fill };
        float space = Width("n n", t) - Width("nn", t);
        var words = Words(s);
        var lines = Lines(width);
        if (align == .5f && lines.Count > 1)
        {
            float even = lines.Sum(Length) / lines.Count * 1.06f;
            while (even < width && Lines(even).Count > lines.Count)
                even += 12;
            if (even < width)
                lines = Lines(even);
        }
        float y = top + t.Size * leading / 2;
        foreach (var line in lines)
        {
            float px = x + (width - Length(line)) * align;
            foreach (var w in line)
                px += Draw(c, w.Text, px, y, w.Bold ? bold : t) + (w.SpaceAfter ? space : 0);
            y += t.Size * leading;
        }
        return lines.Count * t.Size * leading;

        float Length(List<Word> line) =>
            line.Sum(w => Width(w.Text, w.Bold ? bold : t) + (w.SpaceAfter ? space : 0)) - (line.Count > 0 && line[^1].SpaceAfter ? space : 0);
        List<List<Word>> Lines(float room)
        {
            var all = new List<List<Word>> { new() };
            float used = 0;
            for (int i = 0; i < words.Count; i++)
            {
                // pieces that touch ("*150%*.") stay on one line
                float need = 0;
                for (int k = i; k < words.Count; k++)
                {
                    need += Width(words[k].Text, words[k].Bold ? bold : t);
                    if (words[k].SpaceAfter || words[k].NewLine || words[k].Text is [.., >= '\u2E80'])
                        break;
                }
                bool joined = i > 0 && !words[i - 1].SpaceAfter && words[i - 1].Text is not [.., >= '\u2E80'];
                if (used > 0 && !joined && used + need > room)
                {
                    all.Add([]);
                    used = 0;
                }
                all[^1].Add(words[i]);
                used += Width(words[i].Text, words[i].Bold ? bold : t) + (words[i].SpaceAfter ? space : 0);
                if (words[i].NewLine)
                {
                    all.Add([]);
                    used = 0;
                }
            }
            return all;
        }
    }
}
