/*
 * Builds the widgets of the attack window and ties their input to the handlers of the class. Field
 * initialisers make the parts that stand alone, the constructor those that contain other fields,
 * and Layout puts them all together and returns the window with the list of source cities.
 * Everything below the two sides sits in details, which stays hidden until the owner is known.
 * Inside it, send holds the whole order form and refusal the reason against it, and ShowWhyNot
 * shows one or the other.
 */
namespace Vardholm.Client;

partial class ConfirmAttackPanel
{
    readonly Window window = new()
    {
        Name = "ConfirmAttackPanel",
        Active = false,
        Width = 1540,
        Height = 966,
        Close = Ways.Close,
    };
    readonly Icon buffCommander = Helper("commander", "VH_COMMANDER", "VH_ADVISORS_COMMANDER_TEXT"),
        buffWM = Helper("weapon-master", "VH_WEAPONMASTER", "VH_ADVISORS_WEAPONMASTER_FACT1");
    /// <summary>
    /// Only the opponent's side can be made here. The player's side holds the two advisor icons,
    /// and an initialiser cannot refer to other instance fields, so the constructor makes it.
    /// </summary>
    readonly AttackSide playerSide,
        opponentSide = new(true);
    readonly Place cityPicture = new() { Grow = 1 };
    readonly LevelShield cityLevel = new(0, 78) { Anchor = Anchor.TopLeft, Move = new(-30, -24) };
    readonly Seal templeBonus = new("", 78)
    {
        Face = Theme.Lacquer,
        Anchor = Anchor.TopLeft,
        Move = new(-30, -24),
    };
    readonly Label cityTMP = new()
    {
        Name = "TargetCity",
        Style = Theme.HeadingLight.At(30),
        Align = .5f,
    };

    /// <summary>What follows once the owner is known.</summary>
    readonly Panel details = new() { Grow = 1, Active = false };
    /// <summary>
    /// Holds the chosen share of the army. The plan turns that share into soldiers, so the two must
    /// be changed together, as OnMoveSlider does.
    /// </summary>
    readonly SoldierChoice unitSelection = new();
    readonly SourceList sources = new();
    readonly Fact travelTime = new("clock", "VH_ATK_TIME"),
        totalAtk = new("attack", "VH_ATK_POWER"),
        totalDef = new("defend", "VH_ATK_DEFENCE"),
        totalXp = new("xp", "VH_ATK_XP"),
        cityWall = new("wall", "VH_ATK_WALL"),
        seen = new("army", "VH_ATK_SEEN"),
        inside = new("army", "VH_ATK_INSIDE");
    readonly Label remark =
            new()
            {
                Style = Theme.Body,
                Strong = Theme.Gain,
                Grow = 1,
            },
        warning = new() { Style = Theme.Strong.In(Theme.Loss), Grow = 1 };
    readonly Switch notifToggle = new() { Name = "NotifyArrival" },
        speedUpToggle = new() { Name = "SpeedUpOrder" };
    readonly Label speedUpPlayerCount = new() { Style = Theme.Body };
    /// <summary>
    /// The line for an unseen army has a fixed text and is complete here. The others wrap labels or
    /// switches that are fields themselves and wait for the constructor.
    /// </summary>
    readonly Row remarkLine,
        unseen = Line(
            new("spyglass", 40),
            new()
            {
                Key = "VH_ATK_UNSEEN",
                Style = Theme.Body,
                Grow = 1,
            }
        ),
        warningLine,
        notification,
        speedUp;
    readonly GoldButton attackBTN = new()
    {
        Name = "ConfirmAttack",
        Components = [new Shortcut(Key.Enter)],
        Size = ButtonSize.Large,
        Width = 440,
        Sound = "",
    };
    readonly Column send = new() { Gap = 16 };
    readonly Refusal refusal = new();

    public ConfirmAttackPanel()
    {
        playerSide = new(false, buffCommander, buffWM, new Stack { Width = 20 });
        (remarkLine, warningLine) = (Line(new("star", 40), remark), Line(new("warning", 40), warning));
        notification = Choice(notifToggle, new() { Key = "VH_ATK_NOTIFY", Style = Theme.Body });
        speedUp = Choice(speedUpToggle, speedUpPlayerCount);
    }

    /// <summary>An advisor in service who has a part in the battle.</summary>
    static Icon Helper(string icon, string name, string task) => new(icon, 66) { Components = [new Hint { TitleKey = name, Key = task }] };

    static Row Line(Icon icon, Label text) => new() { Gap = 12, Children = [icon, text] };

    static Row Choice(Switch toggle, Label what) => new() { Gap = 20, Children = [toggle, what] };

    /// <summary>
    /// Handlers are set before the parts are put together. The source list comes after the window
    /// in the stack.
    /// </summary>
    public Widget Layout()
    {
        unitSelection.Changed = OnMoveSlider;
        unitSelection.Source.Clicked = () => sources.Open(attack.Target.cubePosition, ChangeSource);
        // The tutorial events show and hide this button; the handler also copes with a click
        // before there is a plan.
        unitSelection.All.Clicked = OnClickTutorialMaxValue;
        // Only remembered here. Announcement reads it when the order is sent, and checks the level
        // again.
        notifToggle.Changed = on => notifEnable = on;
        speedUpToggle.Changed = OnSpeedUpToggleValueChanged;
        attackBTN.Clicked = OnClicConfirmAttack;
        // The order of this list is the order in the column: soldiers, facts, remarks, decision.
        foreach (var part in (Widget[])[unitSelection, Facts(), Remarks(), Decision()])
            send.Add(part);
        details.Add(send);
        details.Add(refusal);
        window.Page = new Column
        {
            Gap = 16,
            Children = [new Sides(playerSide, [cityPicture, cityLevel, templeBonus], cityTMP, opponentSide), details],
        };
        window.Add(this);
        window.Add(new Door(FSMEvents.EventsName.OpenConfirmAttackPanel, FSMEvents.EventsName.CloseConfirmAttackPanel) { AtOnce = true });
        return new Stack { Children = [window, sources.Layout()] };
    }

    /// <summary>
    /// All seven are placed, but ShowDetails picks by target. Beside the travel time, the player's
    /// own city shows the soldiers inside; a foreign one shows attack, defence and experience with
    /// a commander, or wall and seen army without; a city of nobody shows attack and defence, and
    /// experience only with a commander.
    /// </summary>
    Row Facts() =>
        new()
        {
            Gap = 16,
            Height = 120,
            Children = [travelTime, totalAtk, totalDef, totalXp, cityWall, seen, inside],
        };

    /// <summary>
    /// The height fits two lines with icons of 40 and the gap of 4, which makes 84. The reward and
    /// the warning exclude each other, and so do the unseen line and the remarks on scouting or
    /// unwilling soldiers.
    /// </summary>
    Column Remarks() =>
        new()
        {
            Height = 84,
            Gap = 4,
            Children = [remarkLine, unseen, warningLine],
        };

    /// <summary>
    /// The hurry choice appears only for moves to the player's own cities, the notice only from a
    /// certain level on, so either may be missing beside the button.
    /// </summary>
    Row Decision() =>
        new()
        {
            Height = 128,
            Gap = 20,
            Children =
            [
                new Column
                {
                    Grow = 1,
                    Gap = 16,
                    Align = .5f,
                    Children = [speedUp, notification],
                },
                attackBTN,
            ],
        };
}
