namespace Vardholm.Client;

/// <summary>What one kind of temple and its templars give to the clan, and the way to more templars.</summary>
public sealed class TemplierClanItem : Card
{
    readonly int skill;
    readonly Label total = new() { Style = Theme.Figure.At(34) },
        parts = new() { Style = Theme.Small };

    public TemplierClanItem(TemplierType type)
    {
        (skill, Grow) = ((int)type, 1);
        Add(
            new Row
            {
                Margin = 10,
                Gap = 10,
                Children =
                [
                    new Icon(SkillDatabase.skillIcone[skill], 60),
                    new Column
                    {
                        Grow = 1,
                        Align = .5f,
                        Children = [total, parts],
                    },
                    new Medallion("templar", 64)
                    {
                        Name = $"Templars{type}",
                        Face = Theme.Walnut,
                        Clicked = () => TemplierPanelScript.Open(skill),
                        Components = [new Hint { Key = "VH_CITY_TEMPLARS" }],
                    },
                ],
            }
        );
    }

    /// <summary>What a temple gives to its skill, and in brackets what the templars add.</summary>
    public static string Bonus(int skill)
    {
        float templar = hub.skillsManager.GetTemplarBonusByID(skill);
        return SkillDatabase.Percent(SkillDatabase.TempleBonus(skill)) + (templar > 0 ? $" <color=#3B7417>({SkillDatabase.Percent(templar)})" : "");
    }

    public void Refresh()
    {
        var skills = hub.skillsManager;
        float temple = skills.GetSkillByTempleId(skill),
            templar = skills.GetTemplarBonusByID(skill);
        total.Text = SkillDatabase.Percent(temple + templar);
        // Templars without a temple have nobody to help yet.
        total.Style = total.Style.In(temple > 0 ? Theme.Gain : Theme.Neutral);
        parts.Text =
            $"<sprite=temple> {NumberFormat.Percent(SkillDatabase.Number(temple))}  <sprite=templar> {NumberFormat.Percent(SkillDatabase.Number(templar))}";
    }
}
