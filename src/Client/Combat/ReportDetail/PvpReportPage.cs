/*
 * Builds the full report on an attack or a scouting as one player sees it. The constructor first
 * stores the report and works out whether it was a scouting, because the methods that build the
 * pieces read those fields. The data is kept as attacker and defender; Sides turns such a pair
 * into own and other, so that the player stands on the left whichever part he had. A battle gets
 * the experience, items and a tip in its second column, while a scouting gets the defender's
 * skills there and a shorter list of lines.
 */
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>The battle for a city in full: how the strength added up, and what it brought.</summary>
sealed class PvpReportPage : Stack
{
    readonly PvpBattleReportData br;
    /// <summary>
    /// Fewer than two soldiers count as a scouting. isMySpy narrows that to a scouting sent by the
    /// player, whose own figures are then left blank.
    /// </summary>
    readonly bool isScout,
        isMySpy;

    public PvpReportPage(PvpBattleReportData br, Widget buttons)
    {
        // These three fields must be set before the columns are built: Fighters and Lines read
        // them, and the spread below runs the Lines iterator at once.
        this.br = br;
        isScout = br.fromArmyBefore < 2;
        isMySpy = isScout && br.isAttack;
        var battle = new Column { Children = [Fighters(), .. Lines()] };
        // For a scouting the column holds nothing but the defender's skills, so it is hidden when
        // none of them is above 0.
        var gains = new Column { Children = [isScout ? TheirSkills() : Experience()], Active = !isScout || KnownSkills.Any() };
        // Takes the items of the player's own side; the other side's are not shown.
        if (!isScout && ReportParts.Items(br.isAttack ? br.fromInventory : br.toInventory) is { } items)
            gains.Add(items);
        if (!isScout && BattleTip.Of(br) is { } tip)
            gains.Add(Tip(tip));
        // The empty growing stack pushes the buttons to the bottom of the column. If the gains are
        // hidden the buttons go under the battle instead, or they would vanish with the column.
        if (gains.Active)
            gains.Add(new Stack { Grow = 1 });
        (gains.Active ? gains : battle).Add(buttons);
        Add(ReportParts.Page(battle, gains));
    }

    static string Number(double value) => NumberFormat.Format(value);

    /// <summary>The attacker's part of a pair stands on the own side when the player attacked.</summary>
    (T Mine, T Theirs) Sides<T>(T attacker, T defender) => br.isAttack ? (attacker, defender) : (defender, attacker);

    Card Fighters()
    {
        // Each pair is given as attacker first, defender second. If the player was scouted, for
        // instance, the roles come out as "defend" for him and "spyglass" for the other.
        var (me, them) = Sides(br.fromPlayerData, br.toPlayerData);
        var (mine, theirs) = Sides((br.fromArmyBefore, br.fromArmyAfter), (br.toArmyBefore, br.toArmyAfter));
        var (myRole, theirRole) = Sides(isScout ? "spyglass" : "attack", "defend");
        // For the player's own scouting both armies are passed as null, which leaves the army line
        // out under both names.
        return ReportParts.Fighters(
            Fighter(me, isMySpy ? null : mine, 0),
            Look(me, myRole),
            isScout ? "spyglass"
                : br.IWin ? "victory"
                : "defeat",
            br.endDate,
            Look(them, theirRole),
            Fighter(them, isMySpy ? null : theirs, 1)
        );
    }

    /// <summary>
    /// The pattern matches a missing side as well as one with an empty id, so both read as neutral
    /// and have no clan. An army of null becomes empty text, which ReportParts.Fighter drops.
    /// </summary>
    static Column Fighter(ReportPlayerData? side, (long Before, long After)? army, float align) =>
        ReportParts.Fighter(
            side is not { _id.Length: > 0 } ? Utils.Text("VH_NEUTRAL") : Markup.Plain(side.userName),
            side is not { _id.Length: > 0 } ? "" : ReportText.Clan(side),
            army is { } a ? $"{Number(a.Before)} <sprite=arrow-right> {ReportText.Army(a.After)}" : "",
            align
        );

    /// <param name="role">The icon of what he did in the battle.</param>
    static (Standard, Widget) Look(ReportPlayerData? side, string role)
    {
        // A missing side is drawn with the neutral player's data, so the lines below need no null
        // checks. An empty id also forces the level to 0.
        var shown = side ?? ReportPlayerData.neutral;
        var face = new Avatar(ReportText.Avatar(shown), 128) { Level = shown._id == "" ? 0 : shown.level, Prestige = shown._iv.pr };
        var mark = new Seal(role, 56) { Anchor = Anchor.BottomRight, Move = new(0, 9) };
        return (ReportText.Banner(shown), new Stack { Children = [face, mark] });
    }

    /// <summary>
    /// Yields the lines from top to bottom. Hollow and raised lines alternate, and the optional
    /// ones keep that up: the spirit line is hollow before the raised army line, and city and wall
    /// come or go as a pair.
    /// </summary>
    IEnumerable<Widget> Lines()
    {
        var (attacker, defender) = (Strength.OfAttacker(br), Strength.OfDefender(br));
        var (mine, theirs) = Sides(attacker, defender);
        // A report without city data is read as tile type 0. The pattern both tests that there is
        // a temple skill and names it for the next line.
        if (TileTypes.TempleSkill(br.toCityData?.type ?? 0) is > 0 and var skill)
            yield return Temple(skill);
        // The line appears just for a factor strictly between 0 and 1; 0.5 is written as 50
        // percent. It is put on the attacker's side, and the defender's empty text becomes a dash.
        if (br.armyMultiplicator is > 0 and < 1)
        {
            var spirit = Sides(NumberFormat.Percent($"{br.armyMultiplicator * 100}"), "");
            yield return Line(true, "warning", Utils.Text("VH_REPORT_SPIRIT"), spirit.Mine, spirit.Theirs);
        }
        yield return Line(false, "army", Utils.Text("VH_REPORT_SOLDIERS"), Number(mine.Army), Number(theirs.Army));
        yield return Line(
            true,
            "skills",
            Utils.Text("VH_REPORT_SKILLS"),
            ReportText.Part(mine.SkillPercent, mine.Skill),
            ReportText.Part(theirs.SkillPercent, theirs.Skill)
        );
        // The level stays 0 for temples and for reports without city data, and then city and wall
        // are both left out. The attacker's city and wall figures are 0 in either case.
        if (defender.CityLevel > 0)
        {
            yield return Line(
                false,
                "city",
                Utils.texts.Format("VH_REPORT_CITY", LevelOf(defender)),
                ReportText.Part(mine.CityPercent, mine.City),
                ReportText.Part(theirs.CityPercent, theirs.City)
            );
            yield return Line(true, "wall", Utils.Text("VH_REPORT_WALL"), ReportText.Amount(mine.Wall), ReportText.Amount(theirs.Wall));
        }
        // For the player's own scouting his total is null and shows as a dash. Passing true then
        // gives the defender's total the losing colour, whatever IWin says.
        yield return ReportParts.Total(isMySpy ? null : mine.Total, theirs.Total, isMySpy || br.IWin);
        // A scouting ends with the totals; saved soldiers, gold and kept gold are told for battles
        // alone.
        if (isScout)
            yield break;
        // Each side has its own skill for this, and its percentage applies to that side's own
        // losses.
        var survivors = Sides(
            Survivors(br.GetDetailFrom(Skills.Fearless), br.fromArmyBefore - br.fromArmyAfter),
            Survivors(br.GetDetailTo(Skills.Brave), br.toArmyBefore - br.toArmyAfter)
        );
        yield return Line(false, "heal", Utils.Text("VH_REPORT_SAVED"), survivors.Mine, survivors.Theirs);
        // The attacker's amount adds two parts of his gold, but the percentage beside it is that
        // of Scavenger alone.
        var gold = Sides(
            ReportText.Part(br.GetDetailFrom(Skills.Scavenger), br.fromGold.sc + br.fromGold.w),
            ReportText.Part(br.GetDetailTo(Skills.Salvager), br.toGold.sa)
        );
        yield return Line(true, "gold", Utils.Text("VH_REPORT_GOLD"), gold.Mine, gold.Theirs);
        // There is no such figure for the attacker, so his side gets empty text and shows a dash.
        var kept = Sides("", ReportText.Part(br.GetDetailTo(Skills.Cautious), br.toGold.c));
        yield return Line(false, "lock", Utils.Text("VH_REPORT_KEPT"), kept.Mine, kept.Theirs);
    }

    /// <summary>Temples have no names: they are told apart by the skill that they strengthen.</summary>
    static Plate Temple(int skill) =>
        new()
        {
            Height = 72,
            Children =
            [
                new Row
                {
                    Gap = 14,
                    Align = .5f,
                    Children =
                    [
                        new Icon(SkillDatabase.skillIcone[skill], 52),
                        new Label { Text = $"{Utils.Text("VH_TEMPLE")} · {SkillDatabase.GetName(skill)}", Style = Theme.HeadingLight },
                    ],
                },
            ],
        };

    /// <summary>A city that falls loses levels.</summary>
    string LevelOf(Strength defender) =>
        br.toCityLevelAfter == defender.CityLevel ? $"{defender.CityLevel}" : $"{defender.CityLevel} <sprite=arrow-right> {br.toCityLevelAfter}";

    /// <summary>
    /// Puts the arguments in the order that ReportParts.Line wants and blanks the player's side for
    /// his own scouting, so that callers need not check for it.
    /// </summary>
    Stack Line(bool isHollow, string icon, string name, string mine, string theirs) =>
        ReportParts.Line(isHollow, isMySpy ? "" : mine, icon, name, theirs);

    /// <summary>
    /// 40 lost at 25 percent gives 10. Dividing by 100.0 keeps the fraction, which whole numbers
    /// would cut off.
    /// </summary>
    static string Survivors(int percent, long lost) => ReportText.Part(percent, lost * percent / 100.0);

    Card Experience()
    {
        // Detail and total must come from the same side, that of the player.
        var (xp, total) = br.isAttack ? (br.fromXPDetail, br.fromXP) : (br.toXPDetail, br.toXP);
        float sum = xp.k + xp.l + xp.w;
        // What the factor adds to or takes from the sum: 150 at 1.5 gives 75. The floor rounds
        // towards the lower number, so 10 at 0.75 is -2.5 and becomes -3. The sign is written
        // separately below, in front of the absolute value.
        double bonus = MathF.Floor(xp.m * sum - sum);
        (string Name, string Value, SKColor Colour)[] sources =
        [
            (Utils.Text("VH_REPORT_BEATEN"), ReportText.Amount(xp.k), Theme.Ink),
            (Utils.Text("VH_REPORT_FALLEN"), ReportText.Amount(xp.l), Theme.Ink),
            (Utils.Text("VH_REPORT_WALL"), ReportText.Amount(xp.w), Theme.Ink),
            (
                $"{ReportText.Opponent(xp.m)} {NumberFormat.Percent($"{xp.m * 100}")}",
                bonus == 0 ? "" : (bonus < 0 ? "-" : "+") + Number(Math.Abs(bonus)),
                bonus < 0 ? Theme.Loss : Theme.Gain
            ),
        ];
        // Sources with empty text get no line. A bonus of 0 is one of them, as its text is left
        // empty above.
        var account = ReportParts.Account(
            "VH_REPORT_XP",
            "<sprite=xp> " + Number(Math.Floor(total)),
            [.. sources.Where(source => source.Value != "")]
        );
        // The hint goes by the attacker's factor even when the player defended: below 1 it tells
        // the attacker of a weak opponent and the defender of a strong one.
        account.Add(new Hint { Key = StrengthHint() });
        return account;
    }

    /// <summary>Why an opponent was worth more or less; for temples everybody is worth the same.</summary>
    string StrengthHint() =>
        TileTypes.IsTemple(br.toCityData?.type ?? 0) ? ""
        : br.fromXPDetail.m < 1
            ? br.isAttack ? "VH_INFO_WEAKOP"
                : "VH_INFO_STRONGOP"
        : br.fromXPDetail.m > 1 && br.isAttack ? "VH_INFO_STRONGOP"
        : "";

    /// <summary>What the defender has learnt.</summary>
    IEnumerable<int> KnownSkills =>
        new[] { Skills.Guardian, Skills.Brave, Skills.Salvager, Skills.Cautious, Skills.Striker, Skills.Fearless, Skills.Scavenger }.Where(skill =>
            br.GetDetailTo(skill) > 0
        );

    /// <summary>A scout also tells how the defender would attack.</summary>
    Card TheirSkills()
    {
        // KnownSkills lets through skills above 0 percent, in the order of its array, so no line
        // here reads 0. The heading has no sum, hence the empty total.
        return ReportParts.Account(
            "VH_REPORT_THEIRS",
            "",
            [
                .. KnownSkills.Select(skill =>
                    (
                        $"<sprite={SkillDatabase.skillIcone[skill]}> {SkillDatabase.GetName(skill)}",
                        NumberFormat.Percent($"{br.GetDetailTo(skill)}"),
                        Theme.Ink
                    )
                ),
            ]
        );
    }

    static Plate Tip(BattleTip tip) =>
        new()
        {
            Children =
            [
                new Row
                {
                    Margin = 20,
                    Gap = 20,
                    Children =
                    [
                        new Icon(tip.Icon, 84),
                        new Label
                        {
                            Text = $"<b>{Utils.Text("VH_TIP")}:</b> {tip.Text}",
                            Style = Theme.Light,
                            Strong = Theme.Gold.Light,
                            Lines = 0,
                            Grow = 1,
                        },
                    ],
                },
            ],
        };
}
