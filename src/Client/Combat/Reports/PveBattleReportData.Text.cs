/*
 * Writes a camp report as text and restores it. The values carry no names, so Fill has to read
 * them in the order in which ToSerializeString adds them, and both must be changed together.
 */
using System.Globalization;

namespace Vardholm.Client;

public sealed partial class PveBattleReportData
{
    public string ToSerializeString()
    {
        // Two decimal digits: a victory gives 1, an error 10, both 11.
        int flags = (hasWon ? 1 : 0) + (isError ? 10 : 0);
        var text = new ReportTextWriter().Add(_id).Add(flags).Add(errorType).Add(armyAfterBattle).Add(startDate);
        WriteAttacker(text);
        text.Add(fromArmyBefore).Add(fromArmyAfter).Add(goldPve.re).Add(goldPve.sa).Add(detailFrom).Add(endDate);
        return text.Add(toArmyBefore).Add(fromInventory).Add(fromWoundedArmy).Add(marauderLevel).Close();
    }

    public static PveBattleReportData FromSerializeString(string line) => Read<PveBattleReportData>(line, (report, text) => report.Fill(text));

    void Fill(ReportTextReader text)
    {
        text.Open();
        _id = text.Text();
        int flags = text.Int();
        (hasWon, isError) = (flags % 10 == 1, flags > 9);
        SetKind(text.Int());
        armyAfterBattle = text.Long();
        startDate = text.Date();
        ReadAttacker(text);
        (fromArmyBefore, fromArmyAfter) = (text.Long(), text.Long());
        // Initializers run in written order, so swapping these two would swap gold and recruits.
        goldPve = new() { re = text.Double(), sa = text.Double() };
        detailFrom = text.Bonuses();
        endDate = text.Date();
        toArmyBefore = text.Long();
        fromInventory = text.Ints();
        fromWoundedArmy = text.Long();
        // A level that is not a number throws, and Read then returns an empty report instead of a
        // half-filled one.
        marauderLevel = int.Parse(text.Last(), CultureInfo.InvariantCulture);
    }
}
