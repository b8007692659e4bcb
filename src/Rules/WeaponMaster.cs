namespace Vardholm.Rules;

/// <summary>
/// While the weapon master serves, the items of his four categories count instead of the worn ones: production, speed, attack, defence.
/// Of a category's items only some skills count, although they may have been chosen for more.
/// </summary>
public static class WeaponMaster
{
    public static readonly (int[] ChosenFor, int[] Counts)[] Categories =
    [
        ([Skills.Recruiter, Skills.Prosperous], [Skills.Recruiter, Skills.Prosperous]),
        ([Skills.Rusher], [Skills.Rusher]),
        ([Skills.Striker, Skills.Hunter, Skills.Scavenger, Skills.Fearless], [Skills.Striker, Skills.Scavenger, Skills.Fearless]),
        (
            [Skills.Recruiter, Skills.Cautious, Skills.Salvager, Skills.Guardian, Skills.Brave],
            [Skills.Cautious, Skills.Salvager, Skills.Guardian, Skills.Brave]
        ),
    ];
}
