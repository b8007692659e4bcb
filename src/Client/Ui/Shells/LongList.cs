using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>Thousands of rows of known heights in a <see cref="Scroll"/>: only those near the view exist.</summary>
public sealed class LongList : Widget
{
    const float Gap = 10;

    /// <summary>Rows ready beyond either end of the view.</summary>
    const int Ahead = 2;

    readonly SortedDictionary<int, Widget> there = [];

    /// <summary>Where each row ends, with the gap behind it.</summary>
    readonly List<float> ends = [];
    Func<int, Widget> make = _ => new Stack();
    int? focus;

    public LongList() => Add(new Follower { Follow = Fill });

    Scroll View => (Scroll)Parent!;
    float Length => ends.Count > 0 ? ends[^1] : 0;

    /// <param name="height">Of a row.</param>
    public void Show(int count, float height, Func<int, Widget> make) => Show(Enumerable.Repeat(height, count), make);

    public void Show(IEnumerable<float> heights, Func<int, Widget> make)
    {
        Clear();
        this.make = make;
        foreach (float height in heights)
            Append(height);
        Refit();
    }

    /// <summary>One more row at the end; all others stay as they are.</summary>
    public void Append(float height)
    {
        ends.Add(Length + height + Gap);
        Refit();
    }

    public void Clear()
    {
        foreach (var row in there.Values)
            row.Destroy();
        there.Clear();
        ends.Clear();
    }

    /// <summary>Brings a row into the middle of the view, once that has its size.</summary>
    public void Focus(int index) => focus = index;

    protected override Vector2 Content(float room) => new(room, Math.Max(0, Length - Gap));

    protected override void Place(Vector2 size)
    {
        foreach (var (index, row) in there)
            row.Arrange(new(0, Top(index), size.X, ends[index] - Gap));
    }

    float Top(int index) => index > 0 ? ends[index - 1] : 0;

    /// <summary>The row at a distance from the start.</summary>
    int At(float distance) => ends.BinarySearch(distance) is >= 0 and var exact ? exact : ~ends.BinarySearch(distance);

    void Fill()
    {
        if (View.Box.Height == 0)
            return;
        if (focus is { } middle && middle < ends.Count)
            View.Position = (Top(middle) + ends[middle] - View.Box.Height) / 2;
        focus = null;
        int first = Math.Max(0, At(View.Position) - Ahead),
            last = Math.Min(ends.Count - 1, At(View.Position + View.Box.Height) + Ahead);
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
