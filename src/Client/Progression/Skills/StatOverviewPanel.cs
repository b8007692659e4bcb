namespace Vardholm.Client;

/// <summary>All skills that give the player something, the strongest first.</summary>
public sealed class StatOverviewPanel : Component
{
    /// <summary>Skills that do nothing in battle or at home.</summary>
    static readonly int[] hidden = [Skills.Hunter, Skills.Savior, Skills.Reclaimer];

    /// <summary>Percent for which a bar has room at least.</summary>
    const float Scale = 50;

    readonly Column content = new() { Gap = 8, Grow = 1 };
    readonly Label nothing = new()
    {
        Key = "VH_SKILLS_NONE",
        Style = Theme.Body,
        Align = .5f,
        Lines = 0,
        Grow = 1,
    };
    SkillValue[] shown = [];

    static IEnumerable<SkillValue> Values =>
        Enumerable
            .Range(Skills.Knight, Skills.Reclaimer)
            .Except(hidden)
            .Select(skill => SkillValue.Of(skill, hub.skillsManager.GetSkillTreeStat(skill)))
            .Where(value => value.Sum > 0 || SkillDatabase.GetFlatBonus(value.Skill) > 0)
            .OrderByDescending(value => value.Total);

    public Widget Layout() =>
        new Column
        {
            Gap = 8,
            Components = [this],
            Children =
            [
                new Row
                {
                    Gap = 46,
                    Height = 52,
                    Align = .5f,
                    Children = [.. StatItemScript.Sources.Select(source => source.Legend())],
                },
                content,
                nothing,
            ],
        };

    protected override void OnEnable()
    {
        OnRefresh();
        foreach (var (i, row) in content.Children.Cast<StatItemScript>().Index())
            row.ComesIn(i);
    }

    /// <summary>Points that were spent on the way here are saved only now, and temples change hands at any time.</summary>
    protected override void OnUpdate()
    {
        if (!Values.SequenceEqual(shown))
            OnRefresh();
    }

    public void OnRefresh()
    {
        shown = [.. Values];
        float scale = Math.Max(Scale, shown.Select(value => value.Sum + SkillDatabase.FlatPercent(value.Skill)).DefaultIfEmpty().Max());
        content.DestroyChildren();
        foreach (var value in shown)
            content.Add(new StatItemScript(value, scale));
        nothing.Active = shown.Length == 0;
    }
}
