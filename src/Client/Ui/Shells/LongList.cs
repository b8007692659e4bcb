using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>Thousands of rows of one height in a <see cref="Scroll"/>: only those near the view exist.</summary>
public sealed class LongList : Widget
{
    const float Gap = 10;

    /// <summary>Rows ready beyond either end of the view.</summary>
    const int Ahead = 2;

    readonly SortedDictionary<int, Widget> there = [];
    Func<int, Widget> make = _ => new Stack();
    int count;
    float pitch = 1;
    int? focus;

    public LongList() => Add(new Follower { Follow = Fill });

    Scroll View => (Scroll)Parent!;

    /// <param name="height">Of a row.</param>
    public void Show(int count, float height, Func<int, Widget> make)
    {
        Clear();
        (this.count, pitch, this.make) = (count, height + Gap, make);
        Refit();
    }

    public void Clear()
    {
        foreach (var row in there.Values)
            row.Destroy();
        there.Clear();
        count = 0;
    }

    /// <summary>Brings a row into the middle of the view, once that has its size.</summary>
    public void Focus(int index) => focus = index;

    protected override Vector2 Content(float room) => new(room, Math.Max(0, count * pitch - Gap));

    protected override void Place(Vector2 size)
    {
        foreach (var (index, row) in there)
            row.Arrange(SKRect.Create(0, index * pitch, size.X, pitch - Gap));
    }

    void Fill()
    {
        if (View.Box.Height == 0)
            return;
        if (focus is { } middle)
            View.Position = pitch * (middle + .5f) - View.Box.Height / 2;
        focus = null;
        int first = Math.Max(0, (int)(View.Position / pitch) - Ahead),
            last = Math.Min(count - 1, (int)((View.Position + View.Box.Height) / pitch) + Ahead);
        foreach (int index in there.Keys.Where(index => index < first || index > last).ToList())
        {
            there[index].Destroy();
            there.Remove(index);
        }
        for (int index = first; index <= last; index++)
            if (!there.ContainsKey(index))
                Add(there[index] = make(index));
    }

    sealed class Follower : Component
    {
        public required Action Follow { get; init; }

        protected override void OnLateUpdate() => Follow();
    }
}
