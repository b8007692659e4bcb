/*
 * Holds the levels a player is trying out and turns them into orders to save or to reset. Opening
 * the page copies the saved levels into skills and empties skillsUpgrade; selecting, adding and
 * taking back change these and end in Refresh, which updates the stones and the card. The player's
 * own skillPoint stays untouched meanwhile, and skillPointLeft subtracts what was added. Saving
 * sends the added levels alone, while a reset waits for the server's answer before it changes the
 * player and starts over with Initialize.
 */
namespace Vardholm.Client;

/// <summary>The skill tree. Points are spent on a copy; what was added is saved with the button or when the page closes.</summary>
public sealed partial class SkillTreePanel : Component
{
    /// <summary>
    /// The order matters: the stones take their places by position in this list, and NextOpening
    /// names the first match in it.
    /// </summary>
    public static readonly int[] Tree =
    [
        Skills.Recruiter,
        Skills.Guardian,
        Skills.Prosperous,
        Skills.Striker,
        Skills.Brave,
        Skills.Salvager,
        Skills.Scavenger,
        Skills.Fearless,
        Skills.Rusher,
        Skills.Cautious,
    ];

    /// <summary>Levels of the tree as they will be, and what was added in this visit.</summary>
    public Dictionary<int, int> skills { get; private set; } = [];
    /// <summary>
    /// Holds levels above 0 only, since Add removes an entry that returns to 0. An entry thus means
    /// that there is something to save or to take back.
    /// </summary>
    public Dictionary<int, int> skillsUpgrade { get; private set; } = [];

    /// <summary>New ones may come while the tree is open: a battle goes on elsewhere.</summary>
    public int skillPointLeft => Math.Max(0, me.skillPoint - skillsUpgrade.Values.Sum());

    /// <summary>The skill that the card shows; 0 for none.</summary>
    public int selectedSkillId { get; private set; }

    /// <summary>
    /// Grows with the resets already counted: at a cost of 100 the first is free, the second takes
    /// 100, the third 200.
    /// </summary>
    static int ResetPrice => GameSettings.skillTreeResetCost * me.skillTreeReset;

    /// <summary>The first time takes none.</summary>
    static bool TakesVoucher => ResetPrice > 0 && me.skillTreeFreeReset > 0;
    static bool IsResetFree => TakesVoucher || ResetPrice == 0;
    static bool canReset => TakesVoucher || Utils.CanIBuy(ResetPrice);

    protected override void OnEnable()
    {
        selectedSkillId = 0;
        Initialize();
        GameManager.instance?.notifUI.onNotifChange += Follow;
    }

    protected override void OnDisable()
    {
        // Must undo the subscription made in OnEnable, or a hidden panel would go on refreshing
        // and be subscribed twice after the next opening.
        GameManager.instance?.notifUI.onNotifChange -= Follow;
        Saving();
    }

    /// <summary>
    /// The number passed along is not needed, because Refresh reads the player's points itself.
    /// </summary>
    void Follow(string badge, int points)
    {
        if (badge == Badges.SkillPoints)
            Refresh();
    }

    /// <summary>Begins anew from what the server has.</summary>
    public void Initialize()
    {
        if (GameManager.Data == null)
            return;
        // Every skill of the tree gets an entry, 0 if the player has none, so that Add and the
        // card can use the indexer. It is a new dictionary, so trying out levels leaves the
        // player's own untouched.
        skills = Tree.ToDictionary(skill => skill, skill => me.skillTree.GetValueOrDefault(skill));
        skillsUpgrade = [];
        Refresh();
    }

    /// <summary>
    /// Judged by the working copy, so a point that is not saved yet can already open another skill.
    /// Points left and the limit are not looked at.
    /// </summary>
    public bool IsUpgradable(int skillId) => SkillTree.IsOpen(skillId, Level);

    /// <summary>Only what was added in this visit, and only while no other skill needs it.</summary>
    public bool isDowngradable(int skillId) =>
        skillsUpgrade.ContainsKey(skillId)
        && Tree.Where(other => Level(other) > 0).All(other => SkillTree.IsOpen(other, skill => Level(skill) - (skill == skillId ? 1 : 0)));

    /// <summary>
    /// Takes a skill of the tree, or 0 to hide the card. Points added to other skills stay.
    /// </summary>
    public void SelectSkill(int skillId)
    {
        selectedSkillId = skillId;
        Refresh();
    }

    public void UpgradeSkill() => UpgradeMultiple(1);

    public void UpgradeMultiple(int nb)
    {
        if (selectedSkillId == 0 || nb <= 0 || nb > skillPointLeft)
            return;
        int limit = SkillDatabase.GetMaxClamp(selectedSkillId);
        // Measures one more level from the tree alone, whatever nb is, so a caller with a larger
        // amount must cut it first, as the card does with CalcMaxValue. With a limit of 40 and 5
        // percent per level, level 7 may still rise, since 8 levels make exactly 40; at level 8
        // the message comes.
        if (limit > 0 && SkillDatabase.GetPercentFor(selectedSkillId, Level(selectedSkillId) + 1) > limit)
            hub.popup.Tell(Utils.Text("VH_MAXEDSKILL"), VHPopUpType.PLAYER, Utils.Text("VH_CAUTION"));
        else
        {
            Add(nb);
            sbList[selectedSkillId].Bumps();
        }
        Refresh();
    }

    /// <summary>
    /// Whether other skills still need the level is not asked here but in isDowngradable, by which
    /// the card shows its button.
    /// </summary>
    public void DowngradeSkill()
    {
        if (!skillsUpgrade.ContainsKey(selectedSkillId))
            return;
        Add(-1);
        Refresh();
    }

    void Add(int levels)
    {
        // Both dictionaries change together, which keeps each level equal to the saved one plus
        // what was added.
        skills[selectedSkillId] += levels;
        skillsUpgrade[selectedSkillId] = skillsUpgrade.GetValueOrDefault(selectedSkillId) + levels;
        if (skillsUpgrade[selectedSkillId] == 0)
            skillsUpgrade.Remove(selectedSkillId);
    }

    /// <summary>Points that the selected skill can still use.</summary>
    public int CalcMaxValue()
    {
        int limit = SkillDatabase.GetMaxClamp(selectedSkillId);
        if (limit == SkillDatabase.NoClamp)
            return skillPointLeft;
        float room = limit - SkillValue.Of(selectedSkillId, Level(selectedSkillId)).Sum;
        // With a limit of 40, a sum of 30 and 5 percent per level, the room of 10 takes 2 levels,
        // or fewer if points run short. Rounding keeps a float result such as 1.9999 at 2, and a
        // sum beyond the limit gives 0.
        return Math.Clamp((int)MathF.Round(room / SkillDatabase.GetMultiplicator(selectedSkillId)), 0, skillPointLeft);
    }

    /// <summary>The next level of a skill at which another one opens.</summary>
    public (int Level, int Skill)? NextOpening(int skillId)
    {
        // Tries each higher gate as if this skill alone had reached it, with the others at their
        // present levels. A skill that would still lack something else is therefore not named.
        foreach (int level in SkillTree.Gates.Where(gate => gate > Level(skillId)))
        foreach (int other in Tree)
            if (!IsUpgradable(other) && SkillTree.IsOpen(other, skill => skill == skillId ? level : Level(skill)))
                return (level, other);
        return null;
    }

    int Level(int skill) => skills.GetValueOrDefault(skill);

    public void Saving()
    {
        if (skillsUpgrade.Count > 0)
            UIEventManager.TriggerEvent(Events.SaveSkills, Json.Write(skillsUpgrade));
    }

    public void ResetSkillTree()
    {
        // The check for means comes first, so the question is put only to a player who can go
        // through with it. Nothing changes before the answer.
        if (!canReset)
            NoSapphires.Offer();
        else if (IsResetFree)
            Ask(Utils.Text("VH_GAME_SKI_FREERESETMSG"), VHPopUpType.PLAYER);
        else
            Ask(Utils.texts.Format("VH_GAME_SKI_RESETMSG", NumberFormat.Saphirs(ResetPrice)), VHPopUpType.MONET);

        void Ask(string question, VHPopUpType kind) => hub.popup.Ask(question, () => Run(AcceptReset), kind);
    }

    async Task AcceptReset()
    {
        // Without a readable answer nothing has been changed yet, neither vouchers nor sapphires
        // nor levels.
        if (await Orders.Give(VHApi.ResetSkills()) is not { } answer || answer.Read<RewardData>() is not { } points)
            return;
        if (TakesVoucher)
            me.skillTreeFreeReset--;
        else
            PayReset();
        me.skillPoint = points.skillPoint;
        // Has to come before Initialize, which copies the player's levels and drops what was added
        // in this visit.
        me.InitializeSkillTree();
        hub.notifUI.SetNotification(Badges.SkillPoints, me.skillPoint);
        Initialize();
    }

    static void PayReset()
    {
        hub.gameData.AddSapphir(-ResetPrice);
        hub.vhTracking.SendTrackSaphPurchase("resetSkill", ResetPrice, 0);
        // Raised last, because ResetPrice is derived from it: earlier, the player would be charged
        // the price of the next reset.
        me.skillTreeReset++;
    }
}
