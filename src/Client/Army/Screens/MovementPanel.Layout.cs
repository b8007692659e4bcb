/*
 * Builds the movements window and fills its list. Layout ties the tabs and sort buttons to Show
 * and ChangeOrder in the other half of the class, and stacks the confirmation dialog with the
 * window. BuildPanel there calls ShowRows to replace the list, and OnUpdate refreshes what Rows
 * finds.
 */
namespace Vardholm.Client;

partial class MovementPanel
{
    readonly Window window = new() { Close = Ways.Close };
    readonly Tabs tabs = new(
        new Tab("armies") { Key = "VH_MOVE_TAB_OWN", Name = "OwnArmies" },
        new Tab("defend") { Key = "VH_MOVE_TAB_ENEMY", Name = "EnemyArmies" }
    );
    readonly SortButton dateBtn = new("VH_MOVE_BY_TIME") { Name = "SortByTime", Width = 260 },
        armyBtn = new("VH_MOVE_BY_ARMY") { Name = "SortByArmy", Width = 260 };
    readonly Column list = new() { Gap = 10, Margin = 8 };
    readonly Scroll scroll = new() { Grow = 1, Bar = Looks.ScrollBar };

    /// <summary>
    /// The speed-up card is not a MovementReport and so does not count here: OnUpdate closes the
    /// screen when no army is left, even if that card is still listed.
    /// </summary>
    IEnumerable<MovementReport> Rows => list.Children.OfType<MovementReport>();

    public Widget Layout()
    {
        // The tab's index is cast straight to RapportType, so the tabs must stand in the order of
        // that enum: 0 is ATTAQUE, 1 is DEFENSE.
        tabs.Changed = tab => Show((RapportType)tab);
        dateBtn.Clicked = () => ChangeOrder(RapportOrder.DATE);
        armyBtn.Clicked = () => ChangeOrder(RapportOrder.ARMY);
        scroll.Add(list);
        window.Page = new Column
        {
            Gap = 12,
            Children = [new Row { Gap = 16, Children = [new Stack { Grow = 1, Children = [tabs] }, dateBtn, armyBtn] }, scroll],
        };
        return new Stack
        {
            Name = "MovementPanel",
            Active = false,
            Components = [this, new Door(Screen.Movements)],
            Children = [window, speedUpConfPanel.Layout()],
        };
    }

    void ShowRows(Dictionary<string, PvpMovementData> speedUps, IEnumerable<MovementData> movements)
    {
        // The old rows are noted before new ones are added, so that just these are destroyed at
        // the end.
        var before = list.Children.ToList();
        bool isFirst = before.Count == 0;
        if (speedUps.Count > 0)
            list.Add(new SpeedUpReport(speedUps, speedUpConfPanel));
        foreach (var movement in movements)
        {
            var row = new MovementReport(movement, speedUpConfPanel, rapportType == RapportType.DEFENSE);
            list.Add(row);
            // Only a list that was empty has its rows come in. The speed-up card takes the first
            // place, so with it the first army gets 2, otherwise 1.
            if (isFirst)
                row.ComesIn(list.Children.Count);
        }
        foreach (var old in before)
            old.Destroy();
    }
}
