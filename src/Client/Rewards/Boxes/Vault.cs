using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>The hall where boxes are opened, with a box on its dais. It takes the colour of what lies before it and steps back behind it.</summary>
public sealed class Vault : Stack
{
    static readonly SKColor fire = new(0xffff9a5c);
    readonly Hall[] halls = [new(fire), new(fire) { Opacity = 0 }];
    readonly Backdrop shade = new() { Opacity = 0 };
    readonly Fading fading = new();

    /// <summary>The upper of the two halls is seen.</summary>
    bool upper;

    public Vault()
    {
        foreach (var hall in halls)
        {
            hall.Add(new ShakingBackground());
            Add(hall);
        }
        Add(shade);
        Add(Chest);
        Add(fading);
    }

    /// <summary>On the dais.</summary>
    public CofferView Chest { get; } = new(Coffer.Chest, 430) { Active = false };

    /// <summary>How much larger than painted the hall stands on this window.</summary>
    float Cover { get; set; } = 1;

    /// <summary>The middle of the dais.</summary>
    public Vector2 Dais => new(Box.Width / 2, Box.Height / 2 + (Treasury.Floor - 540) * Cover);

    /// <summary>The opened box steps back behind what came out of it.</summary>
    public void Rest(float size = .46f) =>
        (Chest.Active, Chest.Opacity, Chest.Scale, Chest.Move) = (true, 1, size, new(0, Chest.Height * (CofferView.Floor - .5f) * (1 - size)));

    /// <param name="light">None: the fire alone.</param>
    /// <param name="dim">How far it steps back, from 0 to 1.</param>
    public void Shine(SKColor? light = null, float dim = 0)
    {
        var colour = light ?? fire;
        if (halls[upper ? 1 : 0].Light != colour)
        {
            upper = !upper;
            halls[upper ? 1 : 0].Light = colour;
        }
        float before = halls[1].Opacity,
            after = upper ? 1 : 0,
            shaded = shade.Opacity;
        fading.Go(t =>
        {
            (halls[1].Opacity, shade.Opacity) = (before + (after - before) * t, shaded + (dim - shaded) * t);
            halls[0].Opacity = halls[1].Opacity == 1 ? 0 : 1; // what is covered costs as much as what is seen
        });
    }

    protected override void Place(Vector2 size)
    {
        base.Place(size);
        Cover = Math.Max(size.X / 1920, size.Y / 1080);
        var room = Chest.Measure();
        Chest.Arrange(SKRect.Create(size.X / 2 - room.X / 2, Dais.Y - room.Y * CofferView.Floor, room.X, room.Y));
    }

    sealed class Hall(SKColor light) : Panel
    {
        public SKColor Light
        {
            get;
            set => Set(ref field, value);
        } = light;

        protected override float Reach => 0;

        protected override void Draw(SKCanvas c, Vector2 size) => Treasury.Paint(c, size, Light);
    }

    sealed class Fading : Component
    {
        const double seconds = .4;

        public void Go(Action<float> step)
        {
            StopRoutines();
            if (Node.Shown)
                Run(() => Animate(seconds, Ease.InOutSine, step));
            else
                step(1);
        }
    }
}
