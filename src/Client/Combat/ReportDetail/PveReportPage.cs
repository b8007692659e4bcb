/*
 * Builds the full report on a raid against a marauder camp, all of it in the constructor. It works
 * out the player's strength with Strength.OfAttacker, fills a battle column and a gains column
 * with pieces from ReportParts, and hands both to ReportParts.Page. The camp has no player data:
 * its face and banner come from the look that belongs to its level, and its total is its bare
 * army.
 */
namespace Vardholm.Client;

/// <summary>The battle for a marauder camp in full.</summary>
sealed class PveReportPage : Stack
{
    public PveReportPage(PveBattleReportData br, Widget buttons)
    {
        var me = br.fromPlayerData ?? ReportPlayerData.myPlayer;
        // The gross loss, before any soldiers are saved. It is shown as the fallen and is also
        // what the saved soldiers are reckoned from.
        long lost = br.fromArmyBefore - br.fromArmyAfter;
        var chief = new Avatar(Person.Of(), 128);
        var look = PveItemCustoScriptable.Of(br.marauderLevel);
        // Dresses the avatar for the camp's level; the same avatar then goes into the fighters
        // card below.
        look.Show(chief);
        // A percentage of the fallen, not of the whole army: 200 lost at 15 percent gives 30
        // saved.
        int survival = br.GetDetailFrom(Skills.Fearless);
        var strength = Strength.OfAttacker(br);
        // The empty stack next to the buttons grows by 1 as well, so the two share the row evenly.
        buttons.Grow = 1;
        var battle = new Column
        {
            Children =
            [
                ReportParts.Fighters(
                    ReportParts.Fighter(
                        Markup.Plain(me.userName),
                        ReportText.Clan(me),
                        $"{NumberFormat.Format(br.fromArmyBefore)} <sprite=arrow-right> {ReportText.Army(br.fromArmyAfter)}",
                        0
                    ),
                    (ReportText.Banner(me), new Avatar(ReportText.Avatar(me), 128) { Level = me.level, Prestige = me._iv.pr }),
                    br.hasWon ? "victory" : "defeat",
                    br.endDate,
                    (look.Banner, chief),
                    ReportParts.Fighter(Utils.Text("VH_MARAUDER"), Utils.texts.Format("VH_REPORT_LEVEL", br.marauderLevel), "", 1)
                ),
                ReportParts.Line(
                    false,
                    NumberFormat.Format(strength.Army),
                    "army",
                    Utils.Text("VH_REPORT_SOLDIERS"),
                    NumberFormat.Format(br.toArmyBefore)
                ),
                ReportParts.Line(true, ReportText.Part(strength.SkillPercent, strength.Skill), "skills", Utils.Text("VH_REPORT_SKILLS"), ""),
                ReportParts.Total(strength.Total, br.toArmyBefore, br.hasWon),
                new Row { Children = [buttons, new Stack { Grow = 1 }] },
            ],
        };
        var gains = new Column
        {
            Children =
            [
                ReportParts.Account(
                    "VH_REPORT_SOLDIERS",
                    ReportText.Army(br.armyAfterBattle),
                    (Utils.Text("VH_REPORT_FALLEN"), "-" + NumberFormat.Format(lost), Theme.Loss),
                    (Utils.Text("VH_REPORT_FREED"), ReportText.Share(br.GetDetailFrom(Skills.Savior), br.goldPve.sa), Theme.Gain),
                    (Utils.Text("VH_REPORT_SAVED"), ReportText.Part(survival, lost * survival / 100.0), Theme.Ink),
                    (Utils.Text("VH_REPORT_LOOT"), $"{ReportText.Share(br.GetDetailFrom(Skills.Reclaimer), br.goldPve.re)} <sprite=gold>", Theme.Ink)
                ),
            ],
        };
        // Items gives null when there is nothing to show, and then the column gets no empty card.
        if (ReportParts.Items(br.fromInventory) is { } items)
            gains.Add(items);
        Add(ReportParts.Page(battle, gains));
    }
}
