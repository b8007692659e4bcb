/*
 * Holds the widgets of one battle row and puts them side by side in Line. The field initialisers
 * create them before the constructor body runs, which fills them according to the kind of report
 * and calls Line last. That order matters, because Two decides from the text at that moment
 * whether a second label is shown.
 */
namespace Vardholm.Client;

partial class BatailleRapport
{
    readonly Seal kind = new();
    readonly AttackRapportPref resultTMP = new() { Style = Theme.Heading.At(31) };
    readonly Label finishBattleTime = new() { Style = Theme.Small },
        cityName = new() { Style = Theme.Strong },
        cityLevelLossTMP = new() { Style = Theme.Small.In(Theme.Loss) },
        armyBefore = new() { Style = Theme.Figure.At(36), Align = 1 },
        armyPercAfter = new() { Style = Theme.Strong, Align = 1 },
        enemyName = new() { Style = Theme.Strong },
        enemyClan = new() { Style = Theme.Small };
    readonly LevelShield cityLevel = new();
    /// <summary>
    /// Hidden at first, so that a raid, which never goes through ShowPlace, shows the level shield
    /// instead.
    /// </summary>
    readonly Seal temple = new("", 74) { Face = Theme.Lacquer, Active = false };
    readonly Banner enemyEtendard = new(Standard.Of([]), 92);
    readonly Avatar enemyAvatar = new(Person.Of());
    readonly Medallion focusToCityButton = new("focus", 76) { Name = "ShowOnMap", Face = Theme.Walnut };
    readonly PlainButton completeReportButton = new() { Name = "Details", Key = "VH_REPORT_DETAILS" };

    Row Line()
    {
        // Sets the height of the report card itself, not of the row returned below.
        Height = 126;
        return new()
        {
            Margin = 16,
            Gap = 18,
            Children =
            [
                kind,
                Two(resultTMP, finishBattleTime, 5),
                cityLevel,
                temple,
                Two(cityName, cityLevelLossTMP, 3.5f),
                Two(armyBefore, armyPercAfter, 2.5f),
                new Stack { Width = 8 },
                new Button
                {
                    Grow = 6,
                    Clicked = OpenPlayerSheet,
                    Children = [new Row { Gap = 14, Children = [enemyEtendard, enemyAvatar, Two(enemyName, enemyClan, 1)] }],
                },
                new Stack { Width = 76, Children = [focusToCityButton] },
                new Stack { Width = 208, Children = [completeReportButton] },
            ],
        };
    }

    static Column Two(Label first, Label second, float grow)
    {
        // Hides an empty second label so that the first one is centred alone. This is decided
        // once: text set after Line has run would stay hidden.
        second.Active = second.Text != "";
        return new()
        {
            Grow = grow,
            Align = .5f,
            Gap = 2,
            Children = [first, second],
        };
    }
}
