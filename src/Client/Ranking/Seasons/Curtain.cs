namespace Vardholm.Client;

/// <summary>A velvet curtain over the whole window. Each part hangs on a panel of its own, so that drawing it paints nothing.</summary>
sealed class Curtain : Stack
{
    const float PelmetHeight = 180;

    readonly Panel left = new() { Look = (c, size, _) => Velvet.Half(c, size, 0) },
        right = new() { Look = (c, size, _) => Velvet.Half(c, size, 1) },
        pelmet = new() { Look = (c, size, _) => Velvet.Pelmet(c, size.X), Height = PelmetHeight };

    public Curtain()
    {
        Add(left);
        Add(right);
        Add(new Column { Children = [pelmet] });
    }

    /// <summary>From 0, out of sight, to 1.</summary>
    public float Closed
    {
        set
        {
            float away = (1 - value) * Box.Width / 2;
            (left.Move, right.Move) = (new(-away, 0), new(away, 0));
            pelmet.Move = new(0, -PelmetHeight * Math.Max(0, 1 - value * 10));
        }
    }
}
