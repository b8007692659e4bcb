namespace Vardholm.Engine;

/// <summary>Children one after the other.</summary>
public abstract class Line : Widget
{
    public float Gap
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>Where the children stand when they leave room: 0 start, 0.5 middle, 1 end.</summary>
    public float Align
    {
        get;
        set => Set(ref field, value);
    }

    protected float Gaps => Gap * Math.Max(0, Items.Length - 1);

    protected float Shares
    {
        get
        {
            float sum = 0;
            foreach (var w in Items)
                sum += w.Grow;
            return sum;
        }
    }
}
