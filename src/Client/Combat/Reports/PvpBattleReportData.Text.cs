/*
 * Writes a city report as text and restores it. ToSerializeString and Fill go through the same
 * fields in the same order, with paired helpers for the attacker, the city and the experience, so
 * a field added or moved in one must be added or moved in the other, or the values behind it are
 * misread. FromSerializeString runs Fill inside Read, which turns a malformed line into an empty
 * report.
 */
using System.Globalization;

namespace Vardholm.Client;

public sealed partial class PvpBattleReportData
{
    public string ToSerializeString()
    {
        // The report's kind is not written, since SetKind derives it from errorType. endDateString
        // is not written either and is empty after reading.
        var text = new ReportTextWriter().Add(_id).Add(Flags()).Add(errorType).Add(armyAfterBattle).Add(startDate);
        WriteAttacker(text);
        text.Add(fromArmyBefore).Add(fromArmyAfter).Add(fromWoundedArmy);
        WriteXp(text, fromXP, fromXPDetail);
        text.Add(fromGold.sc).Add(fromGold.w).Add(fromInventory).Add(detailFrom).Add(endDate).Add(toLoc.X).Add(toLoc.Y);
        WriteCity(text, toCityData);
        text.Record(toPlayerData?.ToSerializeString()).Add(toArmyBefore).Add(toArmyAfter).Add(toWoundedArmy);
        WriteXp(text, toXP, toXPDetail);
        return text.Add(toGold.c).Add(toGold.sa).Add(toInventory).Add(detailTo).Add(armyMultiplicator).Close();
    }

    public static PvpBattleReportData FromSerializeString(string line) => Read<PvpBattleReportData>(line, (report, text) => report.Fill(text));

    void Fill(ReportTextReader text)
    {
        text.Open();
        _id = text.Text();
        SetFlags(text.Int());
        SetKind(text.Int());
        armyAfterBattle = text.Long();
        startDate = text.Date();
        ReadAttacker(text);
        (fromArmyBefore, fromArmyAfter, fromWoundedArmy) = (text.Long(), text.Long(), text.Long());
        (fromXP, fromXPDetail) = ReadXp(text);
        fromGold = new() { sc = text.Long(), w = text.Long() };
        fromInventory = text.Ints();
        detailFrom = text.Bonuses();
        endDate = text.Date();
        toLoc = new(text.Int(), text.Int());
        toCityData = ReadCity(text);
        var defender = ReadPlayer(text);
        // The record is read in any case, to bring the reader to the next field, but kept only for
        // a real battle. This relies on SetFlags and SetKind having run above.
        toPlayerData = reportType == ReportType.REPORT && !isError ? defender : null;
        (toArmyBefore, toArmyAfter, toWoundedArmy) = (text.Long(), text.Long(), text.Long());
        (toXP, toXPDetail) = ReadXp(text);
        toGold = new() { c = text.Long(), sa = text.Long() };
        toInventory = text.Ints();
        detailTo = text.Bonuses();
        SetMultiplicator(text.Last());
    }

    /// <summary>
    /// One decimal digit for each flag: a won attack on a neutral city gives 1 + 100 + 1000 = 1101,
    /// which SetFlags takes apart again by dividing and taking the last digit.
    /// </summary>
    int Flags() => (hasWon ? 1 : 0) + (isError ? 10 : 0) + (isNeutral ? 100 : 0) + (isAttack ? 1000 : 0);

    void SetFlags(int flags)
    {
        hasWon = flags % 10 == 1;
        isError = flags / 10 % 10 == 1;
        isNeutral = flags / 100 % 10 == 1;
        isAttack = flags >= 1000;
    }

    void SetMultiplicator(string value)
    {
        // Unlike the other numbers, an unreadable factor does not cost the whole report: it is
        // logged and counts as 1.
        if (!float.TryParse(value, CultureInfo.InvariantCulture, out armyMultiplicator))
        {
            armyMultiplicator = 1;
            Log.Error(value);
        }
    }

    /// <summary>
    /// The sum is stored beside its parts and read back as it was, not worked out again from them.
    /// </summary>
    static void WriteXp(ReportTextWriter text, double sum, XpDetail xp) => text.Add(sum).Add(xp.k).Add(xp.l).Add((double)xp.m).Add(xp.w);

    static (double, XpDetail) ReadXp(ReportTextReader text) =>
        (
            text.Double(),
            new()
            {
                k = text.Long(),
                l = text.Long(),
                m = (float)text.Double(),
                w = text.Long(),
            }
        );
}
