using System.Numerics;

namespace Vardholm.Client;

/// <summary>What floats under a city on the map: as much of it as there is room for.</summary>
public sealed class CityLabel : Panel
{
    /// <summary>How much of it is shown.</summary>
    public enum Detail
    {
        Crest,
        Name,
        Army,
    }

    /// <summary>One for each detail.</summary>
    readonly CityWorldPanel[] panels = [new MinCWP(), new MediumCWP(), new MaxCWP()];

    public CityLabel()
    {
        foreach (var panel in panels)
            Add(panel);
        Shows = Detail.Army;
    }

    public Detail Shows
    {
        get;
        set
        {
            field = value;
            for (int i = 0; i < panels.Length; i++)
                panels[i].Active = i == (int)value;
        }
    }

    public string City { get; private set; } = "";

    public string Army
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            foreach (var panel in panels)
                panel.UpdateLastKnowArmy(value);
        }
    } = "";

    protected override float Reach => 12;

    protected override bool Solid => true;

    public void Build(CWPInfo info)
    {
        City = info.cityName;
        foreach (var panel in panels)
            panel.Build(info);
    }

    /// <summary>The size it would have.</summary>
    public Vector2 SizeOf(Detail detail) => panels[(int)detail].Measure();
}
