/*
 * Sets up the window of the battle list: a row of filters, the list and the page turner, with the
 * full report's view placed after it. Layout connects these widgets to the panel before it returns
 * them. Turning a page merely sets reBuild, while a change of filter goes through Choose.
 */
namespace Vardholm.Client;

partial class BatailleRapportPanel
{
    /// <summary>
    /// The first four split the player battles by who attacked and by an army above 1 or not, so
    /// each such report fits exactly one of them. Raids with marauder level 0 fit none.
    /// </summary>
    readonly ReportFilter[] filters =
    [
        new("attack", "VH_REPORTS_ATTACKS", "AttackFilter", r => r is PvpBattleReportData { isAttack: true, fromArmyBefore: > 1 }),
        new("defend", "VH_REPORTS_DEFENCES", "DefenseFilter", r => r is PvpBattleReportData { isAttack: false, fromArmyBefore: > 1 }),
        new("spyglass", "VH_REPORTS_SCOUTS", "MyScoutFilter", r => r is PvpBattleReportData { isAttack: true, fromArmyBefore: <= 1 }),
        new("eye", "VH_REPORTS_SPIES", "ScoutFilter", r => r is PvpBattleReportData { isAttack: false, fromArmyBefore: <= 1 }),
        new("marauder", "VH_MARAUDER", "MarauderFilter", r => r is PveBattleReportData { marauderLevel: not 0 }),
    ];
    readonly ListPage list = new()
    {
        Grow = 1,
        EmptyIcon = "reports",
        EmptyKey = "VH_REPORTS_EMPTY",
    };
    readonly PageTurner pagination = new();

    public Widget Layout()
    {
        list.Pages = pagination;
        pagination.Turned = () => reBuild = true;
        // The loop variable is new in each round, so every handler keeps its own filter.
        foreach (var filter in filters)
            filter.Changed = () => Choose(filter);
        // Must be assigned before the return below, which puts the same window among the children.
        cbr.Behind = new Window
        {
            TitleKey = "VH_REPORTS_TITLE",
            Close = Ways.Close,
            Page = new Column
            {
                Gap = 8,
                Children =
                [
                    new Row
                    {
                        Height = 66,
                        Gap = 16,
                        Margin = 8,
                        Children = filters,
                    },
                    list,
                    pagination,
                ],
            },
        };
        // The panel starts hidden.
        return new Stack
        {
            Name = "BatailleRapportPanel",
            Active = false,
            Components = [this, new Door(Screen.Reports)],
            Children = [cbr.Behind, cbr.Layout()],
        };
    }
}
