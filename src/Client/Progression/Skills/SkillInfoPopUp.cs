/*
 * Shows the selected skill of a SkillTreePanel and hands its button clicks back to that panel,
 * which owns the levels and the unspent points. The constructor builds the widgets once; later the
 * panel's Refresh calls Fill, which rewrites texts, colours and visibility in place. Fill takes
 * the level from the panel's working copy, so points that are not saved yet already count in the
 * figures. It ends in ShowSteps, which decides on the buttons and the line about locks. A click
 * changes the panel, and the panel's next Refresh brings the result back here.
 */
namespace Vardholm.Client;

/// <summary>The card of one skill: what it is worth, where that comes from, and the buttons that spend points on it.</summary>
public sealed class SkillInfoPopUp : Card
{
    readonly SkillTreePanel tree;
    readonly Icon skillIcon = new("", 128);
    readonly Label titleText = new() { Style = Theme.Heading.At(38) },
        totalPercentTMP = new() { Name = "SkillTotal", Style = Theme.Figure.At(60) },
        descriptionText = new() { Style = Theme.Body, Lines = 0 },
        skillsPercentTMP = new() { Style = Theme.Strong },
        inventoryPercentTMP = new() { Style = Theme.Strong },
        templesPercentTMP = new() { Style = Theme.Strong },
        SkillLevel = new() { Style = Theme.Figure.At(44), Align = .5f },
        added = new() { Style = Theme.Small.In(Theme.Gain), Align = .5f },
        lockSkillTMP =
            new()
            {
                Style = Theme.Strong.At(28),
                Lines = 0,
                Grow = 1,
            };
    readonly Medallion Downgradebtn = new("minus", 88) { Name = "Downgradebtn", Face = Theme.Plain };
    readonly Medallion Upgradebtn = new("plus", 88) { Name = "Upgradebtn", Face = Theme.Green };
    readonly PlainButton maxButton = new() { Name = "MaxSkill", Size = ButtonSize.Large };
    readonly GoldButton saveBtn = new()
    {
        Name = "SaveSkills",
        Key = "VH_SKILLS_SAVE",
        Icon = "check",
        Size = ButtonSize.Large,
        Grow = 1,
    };
    readonly Row inventory,
        temples,
        condition;
    readonly Well upDownBtnsGO;

    public SkillInfoPopUp(SkillTreePanel tree)
    {
        this.tree = tree;
        (Width, Active) = (480, false);
        // The panel is still inside its own constructor at this point, so its methods are only
        // bound here and none is called.
        Downgradebtn.Clicked = tree.DowngradeSkill;
        Upgradebtn.Clicked = tree.UpgradeSkill;
        // The amount is worked out at the click and not when the button was last drawn, so points
        // that came in meanwhile count. UpgradeMultiple refuses an amount of 0.
        maxButton.Clicked = () => tree.UpgradeMultiple(tree.CalcMaxValue());
        saveBtn.Clicked = tree.Saving;
        inventory = Part("inventory", "VH_SKILLS_ITEMS", inventoryPercentTMP);
        temples = Part("temple", "VH_SKILLS_TEMPLES", templesPercentTMP);
        condition = new Row { Gap = 14, Children = [new Icon("lock", 34), lockSkillTMP] };
        upDownBtnsGO = new Well
        {
            Height = 138,
            Children =
            [
                new Row
                {
                    Margin = 18,
                    Gap = 18,
                    Children =
                    [
                        Place(Downgradebtn),
                        new Column
                        {
                            Grow = 1,
                            Align = .5f,
                            Children = [SkillLevel, added],
                        },
                        Place(Upgradebtn),
                    ],
                },
            ],
        };
        // The empty Stack with Grow takes the spare height, which keeps the condition and the
        // buttons at the lower end whether or not the item and temple rows are shown.
        Add(
            new Column
            {
                Margin = 26,
                Gap = 12,
                Children =
                [
                    new Row
                    {
                        Gap = 20,
                        Children =
                        [
                            skillIcon,
                            new Column
                            {
                                Grow = 1,
                                Align = .5f,
                                Children = [titleText, totalPercentTMP],
                            },
                        ],
                    },
                    descriptionText,
                    new Rule(),
                    Part("skills", "VH_SKILLS_TREE", skillsPercentTMP),
                    inventory,
                    temples,
                    new Stack { Grow = 1 },
                    condition,
                    upDownBtnsGO,
                    new Row { Gap = 14, Children = [maxButton, saveBtn] },
                ],
            }
        );
    }

    /// <summary>Keeps its room when the button is not to be had.</summary>
    static Stack Place(Widget button) =>
        new()
        {
            Width = 88,
            Height = 88,
            Anchor = Anchor.Centre,
            Children = [button],
        };

    /// <summary>
    /// The value label comes from the caller, which keeps it in a field, so Fill can change the
    /// figure without building the row again.
    /// </summary>
    static Row Part(string icon, string key, Label value) =>
        new()
        {
            Gap = 16,
            Height = 52,
            Children =
            [
                new Icon(icon, 44),
                new Label
                {
                    Key = key,
                    Style = Theme.Body,
                    Grow = 1,
                },
                value,
            ],
        };

    /// <summary>
    /// The skill must have an entry in the panel's skills, or the lookup throws. Initialize makes
    /// one for each skill of the tree, and Refresh does not call this while the selection is 0.
    /// </summary>
    public void Fill(int skillId)
    {
        int level = tree.skills[skillId];
        // The tree part follows the level passed in, while items and temples come from the
        // player's present data.
        var value = SkillValue.Of(skillId, level);
        bool open = tree.IsUpgradable(skillId);
        (skillIcon.Name, skillIcon.Grey) = (SkillDatabase.skillIcone[skillId], !open);
        titleText.Text = SkillDatabase.GetName(skillId);
        descriptionText.Text = SkillDatabase.GetDesc(skillId);
        // The total adds the flat base and stops at the limit, but the rows below show their parts
        // uncut, so they need not add up to it. With a base of 10, a most of 50 and parts of 30,
        // 20 and 5, the limit for the parts is 40 and the total reads 50, not 65.
        Show(totalPercentTMP, value.Total, value.Items > 0 || value.Temples > 0 ? Theme.Gain : Theme.Ink);
        Show(skillsPercentTMP, value.Tree, value.Tree > 0 ? Theme.Ink : Theme.InkSoft);
        Show(inventoryPercentTMP, value.Items, Theme.Gain);
        Show(templesPercentTMP, value.Temples, Theme.Gain);
        (inventory.Active, temples.Active) = (value.Items > 0, value.Temples > 0);
        ShowSteps(skillId, level, open);
    }

    /// <summary>
    /// The colour is put on the style that the label already has, so the sizes chosen in the fields
    /// need not be repeated here.
    /// </summary>
    static void Show(Label label, float percent, SkiaSharp.SKColor colour) =>
        (label.Text, label.Style) = (SkillDatabase.Percent(percent), label.Style.In(colour));

    void ShowSteps(int skillId, int level, bool open)
    {
        var texts = Scene!.Texts;
        // CalcMaxValue goes by the panel's selected skill and not by skillId. The two agree
        // because Refresh fills the card with the selected one; filling it with another would show
        // a wrong amount here.
        int most = tree.CalcMaxValue(),
            gained = tree.skillsUpgrade.GetValueOrDefault(skillId);
        SkillLevel.Text = texts.Format("VH_SKILLS_LEVEL", level);
        added.Text = gained > 0 ? texts.Format("VH_SKILLS_ADDED", gained) : "";
        added.Active = gained > 0;
        upDownBtnsGO.Active = open;
        Downgradebtn.Active = tree.isDowngradable(skillId);
        // Looks at the points alone. A skill at its limit keeps the button, and UpgradeMultiple
        // then answers with a message. For a locked skill the whole well around it is hidden.
        Upgradebtn.Active = tree.skillPointLeft > 0;
        // With one point to spend the plus button does the same, so this one shows from two
        // upwards.
        maxButton.Active = open && most > 1;
        maxButton.Text = texts.Format("VH_SKILLS_MAX", most);
        // The count is enough, because the panel removes an entry as soon as its added levels are
        // back at 0.
        saveBtn.Active = tree.skillsUpgrade.Count > 0;
        var next = tree.NextOpening(skillId);
        condition.Active = !open || next != null;
        // A locked skill tells what it requires; an open one tells the level at which it opens
        // another. The pattern matches only when next has a value, so the text is empty otherwise,
        // and the row is hidden in that case.
        lockSkillTMP.Text =
            !open ? SkillDatabase.GetRequires(skillId)
            : next is var (gate, other) ? texts.Format("VH_SKILLS_OPENS", gate, SkillDatabase.GetName(other))
            : "";
    }
}
