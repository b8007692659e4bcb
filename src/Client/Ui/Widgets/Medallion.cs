using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>The round way into a screen, with a counter at its corner and a word or the time left below.</summary>
public sealed class Medallion : TouchButton
{
    /// <summary>So much wider than the disc a caption may be: no more is free towards the edge of the window.</summary>
    const float Overhang = 48;

    readonly float diameter;
    readonly Icon icon,
        gain;
    readonly Label caption = new()
    {
        Style = Theme.OnMap.At(26),
        Align = .5f,
        Active = false,
    };

    public Medallion(string icon = "", float diameter = Theme.Round)
    {
        this.diameter = diameter;
        Sink = 3;
        Sound = Sounds.EachTap;
        Add(this.icon = new Icon(icon, diameter * .66f));
        Add(gain = new Icon("", diameter * .42f));
        Add(caption);
        Add(Badge);
    }

    public Badge Badge { get; } = new();

    public string Icon
    {
        get => icon.Name;
        set => icon.Name = value;
    }

    /// <summary>The icon of what a click brings, at the foot of the disc; none when empty.</summary>
    public string Gain
    {
        get => gain.Name;
        set => gain.Name = value;
    }

    /// <summary>Dark for screens, lacquer for offers, walnut for closing and going back, and the colours of the buttons.</summary>
    public Ramp Face
    {
        get;
        set => Set(ref field, value);
    } = Theme.Smoke;

    public string Caption
    {
        get => caption.Text;
        set
        {
            caption.Text = value;
            caption.Active = value != "" || caption.Key != "";
        }
    }

    public string CaptionKey
    {
        get => caption.Key;
        set
        {
            caption.Key = value;
            caption.Active = value != "" || caption.Text != "";
        }
    }

    float Foot => caption.Active ? 32 : 0;

    protected override Vector2 Content(float room) => new(diameter, diameter + Foot);

    SKRect Disc(Vector2 size) => SKRect.Create((size.X - diameter) / 2, Math.Max(0, size.Y - diameter - Foot) / 2, diameter, diameter);

    protected override void Place(Vector2 size)
    {
        var disc = Disc(size);
        float width = Math.Min(caption.Measure().X, diameter + Overhang);
        var counter = Badge.Measure();
        icon.Arrange(disc);
        gain.Arrange(SKRect.Create(disc.Left + diameter * .62f, disc.Top + diameter * .6f, diameter * .42f, diameter * .42f));
        caption.Arrange(SKRect.Create(disc.MidX - width / 2, disc.Bottom, width, Foot));
        Badge.Arrange(SKRect.Create(disc.Left + diameter * .86f - 19, disc.Top + diameter * .14f - 19, counter.X, counter.Y));
    }

    protected override void Ground(SKCanvas c, Vector2 size, State state, byte alpha) => Fittings.Disc(c, Disc(size), Face, state, alpha);
}
