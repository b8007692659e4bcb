using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>The ribbon of a new level. Its sentence leaves room in the middle for the number; where the number ends the sentence, the words stand left.</summary>
public sealed class LevelBanner : Panel
{
    public LevelBanner() => (Width, Height, Anchor) = (1400, 190, Anchor.Centre);

    /// <summary>It unrolls from the middle: 0 to 1, a little more on the way.</summary>
    public float Open
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            Repaint();
        }
    }

    /// <summary>With {0} for the level.</summary>
    public string Sentence
    {
        get;
        set => Set(ref field, value);
    } = "";

    protected override void Draw(SKCanvas c, Vector2 size)
    {
        if (Open <= 0)
            return;
        c.Save();
        c.Translate(size.X / 2, size.Y / 2);
        c.Scale(Open, 1);
        foreach (int side in (int[])[-1, 1])
        {
            c.Save();
            c.Scale(side, 1);
            Brush.Solid(c, Outlines.Of("M440 -30 H690 L646 26 L690 82 H420 Z"), Theme.Red with { Light = Theme.Red.Mid, Mid = Theme.Red.Dark }, 4, 5);
            Brush.Fill(c, Outlines.Of("M420 62 L500 62 L440 84 Z"), Theme.Red.Rim);
            c.Restore();
        }
        Brush.Solid(c, Outlines.Of("M-500 -56 C-200 -84 200 -84 500 -56 V62 C200 34 -200 34 -500 62 Z"), Theme.Red, 5, 5);
        Brush.Line(c, Outlines.Of("M-490 -42 C-200 -70 200 -70 490 -42 M-490 46 C-200 20 200 20 490 46"), 4, Theme.Gold.Mid);
        if (Open > .8f)
            Write(c);
        c.Restore();
    }

    void Write(SKCanvas c)
    {
        string[] words = Sentence.Split("{0}", StringSplitOptions.TrimEntries);
        for (int i = 0; i < Math.Min(2, words.Length); i++)
            Fonts.Draw(c, words[i], i == 0 ? -300 : 300, -14, Theme.Display.At(62), .5f);
    }
}
