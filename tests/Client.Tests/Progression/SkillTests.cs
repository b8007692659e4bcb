/*
 * Checks how skills add up and how the skill tree spends, saves and resets points. The constructor
 * gives the skills known values and limits; Open puts points and levels into the player and shows
 * the tree, Add raises a skill, and Answer presses yes or no in the popup. Added levels stay
 * pending in the panel until a question is answered with yes and the server accepts them.
 */
namespace Vardholm.Client.Tests;

public sealed class SkillTests : IDisposable
{
    readonly TestStore world = new();

    public SkillTests()
    {
        GameSettings.skills = SkillTreePanel.Tree.ToDictionary(skill => skill, _ => new GameSettings.Skills { value = 3, max = Skills.NoLimit });
        GameSettings.skills[Skills.Cautious] = new() { value = 1, max = 50 };
        // With a base of 25 under a maximum of 75, the levels of Brave can add at most 50.
        GameSettings.skills[Skills.Brave] = new()
        {
            value = 1,
            max = 75,
            baseValue = 25,
        };
        world.me.InitializeSkillTree();
        world.hub.HideSplashScreen();
        world.test.Step(4);
    }

    public void Dispose() => world.Dispose();

    SkillsManager Worth => world.hub.skillsManager;
    SkillTreePanel Panel => world.test.scene.First<SkillTreePanel>(true)!;

    /// <summary>
    /// Puts points and saved levels into the player before the screen opens, so the panel starts
    /// from them. What is added later shows in the panel's skillsUpgrade and skillPointLeft, not
    /// yet in the player.
    /// </summary>
    SkillTreePanel Open(int points, params (int Skill, int Level)[] levels)
    {
        world.me.skillPoint = points;
        foreach (var (skill, level) in levels)
            world.me.skillTree[skill] = level;
        world.hub.fsmController.SetTrigger(Screen.Player);
        world.test.Wait(.5);
        world.test.Do(() => world.hub.uiManager.playerPanelSelector.SelectPanel(PlayerPanelScript.SkillTree));
        world.test.Wait(.3);
        return Panel;
    }

    void Add(int skill, int levels)
    {
        Panel.SelectSkill(skill);
        Panel.UpgradeMultiple(levels);
    }

    /// <summary>
    /// Demands an open popup, so a test fails here when no question came. Settle then lets a saving
    /// finish.
    /// </summary>
    void Answer(bool yes)
    {
        world.test.Step(2);
        Assert.True(world.hub.popup.PopupIsActive);
        world.test.Do(() => (yes ? world.hub.popup.guiPopup.yesBtn : world.hub.popup.guiPopup.noBtn)!.Click());
        world.Settle();
    }

    [Fact]
    public void Tree_and_items_share_the_cap_and_temples_of_a_kind_help_once()
    {
        // 45 from the tree and 10 from items make 55, capped at 50; with true only the tree's 45
        // count.
        world.me.skillTree[Skills.Cautious] = 45;
        world.hub.inventoryData.inventoryStats[Skills.Cautious] = 10;
        Assert.Equal((50, 45), (Worth.GetSkill(Skills.Cautious), Worth.GetSkill(Skills.Cautious, true)));
        Assert.Equal((50, 25 + 5), (SkillDatabase.GetMaxClamp(Skills.Brave), SkillValue.Of(Skills.Brave, 5).Total));
        Assert.Contains("75%", SkillDatabase.GetDesc(Skills.Brave));

        // A skill missing from the tree counts 0, even with 9 from items.
        world.me.skillTree.Remove(Skills.Striker);
        world.hub.inventoryData.inventoryStats[Skills.Striker] = 9;
        Assert.Equal(0, Worth.GetSkill(Skills.Striker));

        // Two temples of the same kind count as one kind and give their bonus once. The cities
        // have to be in place before InitSkillsFromTemples runs.
        foreach (int x in new[] { 30, 40 })
        {
            world.store.UpdateCity(TestStore.City(new(x, 0), "me", TileTypes.ArmyTemple), true);
            world.me.cities.Add(new(x, 0));
        }
        world.me.templar[Skills.Recruiter] = 4;
        Worth.InitSkillsFromTemples();
        Assert.Equal((1, 3 * GameSettings.templeBonus), (Worth.GetDifferentTempleCount(), Worth.GetSkillByTempleId(Skills.Recruiter)));
        Assert.Equal((false, true), (Worth.CanAttackTemple(TempleType.Army), Worth.CanAttackTemple(TempleType.Gold)));
        Assert.Equal(4 * GameSettings.templars[Skills.Recruiter].mB, Worth.GetTemplarBonusByID(Skills.Recruiter));
    }

    [Fact]
    public void Levels_open_other_skills_which_then_hold_them()
    {
        var tree = Open(20, (Skills.Recruiter, 9));
        Assert.False(tree.IsUpgradable(Skills.Rusher));
        Assert.Equal((10, Skills.Rusher), tree.NextOpening(Skills.Recruiter));
        Add(Skills.Recruiter, 1);
        Assert.True(tree.IsUpgradable(Skills.Rusher));
        Assert.True(tree.isDowngradable(Skills.Recruiter));
        // Recruiter stands at exactly the 10 that Rusher needs, so it cannot go down; raised to 11
        // it has one level to give back.
        Add(Skills.Rusher, 1);
        Assert.False(tree.isDowngradable(Skills.Recruiter));
        Add(Skills.Recruiter, 1);
        Assert.True(tree.isDowngradable(Skills.Recruiter));
        Assert.False(tree.isDowngradable(Skills.Guardian)); // nothing was added
        // Three of the 20 points are spent, and 18 is more than the 17 left: the whole request is
        // dropped, not partly filled.
        Add(Skills.Guardian, 18);
        Assert.Equal(17, tree.skillPointLeft);
    }

    [Fact]
    public void All_values_show_the_points_that_are_saved_on_the_way_there()
    {
        world.server.Answer("/player/skillTree/", "{}", 201);
        Open(4);
        Add(Skills.Striker, 3);
        // Leaving for the overview with pending points asks first; yes saves them and goes on.
        world.Click("AllValues");
        Answer(true);
        Assert.Contains(
            Gallery.Labels(world.test.scene.First<StatOverviewPanel>()!.Node),
            label => label.Shows == SkillDatabase.GetName(Skills.Striker)
        );
    }

    /// <summary>
    /// A 201 keeps the 3 levels and the 1 point left; the other code gives back all 4 points and
    /// the level stays 0.
    /// </summary>
    [Theory]
    [InlineData(201, 3, 1)]
    [InlineData(731, 0, 4)]
    public void What_was_added_is_saved_on_closing_or_comes_back(int code, int level, int points)
    {
        world.server.Answer("/player/skillTree/", "{}", code);
        Open(4);
        Add(Skills.Striker, 3);
        world.hub.fsmController.SetTrigger(Triggers.ExitClick);
        world.test.Wait(.5);
        Answer(true);
        Assert.Contains("POST /player/skillTree/ {\"p\":\"me\",\"t\":[{\"k\":3,\"v\":3}]}", world.server.Asked);
        Assert.Equal((level, points), (world.me.skillTree[Skills.Striker], world.me.skillPoint));
        Assert.Equal(points, world.hub.notifUI.GetNotification(Badges.SkillPoints));
    }

    [Fact]
    public void Points_that_come_while_the_tree_is_open_join_the_others()
    {
        var tree = Open(4);
        Add(Skills.Striker, 3);
        world.test.Do(() => world.hub.rewardList.SetupRewardWithoutAnimation(new() { skillPoint = 2 }));
        // 4 - 3 + 2 = 3 points are left, and the 3 pending levels survive the reward.
        Assert.Equal((3, 3), (tree.skillsUpgrade[Skills.Striker], tree.skillPointLeft));
        Assert.Equal(world.hub.Scene.Texts.Format("VH_GAME_SKI_SKILLPOINTS", 3), ((Label)world.test.scene.Find("SkillPointsLeft")!).Text);
    }

    [Fact]
    public void A_declined_question_keeps_the_points_pending()
    {
        var tree = Open(4);
        Add(Skills.Striker, 3);
        world.test.Do(tree.Saving);
        Answer(false);
        Assert.Equal((3, 1, 0), (tree.skillsUpgrade[Skills.Striker], tree.skillPointLeft, world.me.skillTree[Skills.Striker]));
    }

    [Fact]
    public void Points_are_spent_once_when_the_screen_closes_under_the_question()
    {
        world.server.Answer("/player/skillTree/", "{}", 201);
        var tree = Open(9);
        Add(Skills.Striker, 3);
        world.test.Do(tree.Saving);
        // Closing with pending points asks too, while the first question is still open. One yes
        // has to settle both: 9 - 3 = 6 points, and no second popup.
        world.hub.fsmController.SetTrigger(Triggers.ExitClick);
        world.test.Wait(.5);
        Answer(true);
        world.test.Wait(1);
        Assert.Equal((3, 6, false), (world.me.skillTree[Skills.Striker], world.me.skillPoint, world.hub.popup.PopupIsActive));
    }

    [Fact]
    public void A_fault_that_takes_the_place_of_the_question_does_not_end_all_saving()
    {
        Open(4);
        Add(Skills.Striker, 1);
        world.test.Do(Panel.Saving);
        // This popup replaces the question, which then gets no answer of its own; Saving must
        // still be able to ask again.
        world.test.Do(() => world.hub.popup.Set(500, VHPopupAction.Close));
        Answer(true);
        Assert.False(world.hub.popup.PopupIsActive);
        world.test.Do(Panel.Saving);
        Assert.True(world.hub.popup.PopupIsActive);
    }

    [Fact]
    public void A_restart_asks_nothing_over_the_loading()
    {
        Open(4);
        Add(Skills.Striker, 1);
        world.test.Do(world.hub.RestartGame);
        world.test.Wait(.5);
        Assert.Equal((false, false), (Panel.Node.Shown, world.hub.popup.PopupIsActive));
    }

    [Fact]
    public void A_full_skill_takes_no_more_points()
    {
        var tree = Open(9, (Skills.Prosperous, 10), (Skills.Cautious, 49));
        // 49 + 1 reaches the maximum of 50 without complaint. The next attempt brings the popup
        // and spends nothing, so 9 - 1 = 8 points stay.
        Add(Skills.Cautious, 1);
        Assert.False(world.hub.popup.PopupIsActive);
        Assert.Equal(0, tree.CalcMaxValue());
        world.test.Do(tree.UpgradeSkill);
        Assert.True(world.hub.popup.PopupIsActive);
        Assert.Equal((50, 8), (tree.skills[Skills.Cautious], tree.skillPointLeft));
    }

    /// <summary>
    /// Without a voucher the expected price is the cost times the resets so far: 50 * 2 = 100 of
    /// 200 sapphires. The 7 points in the answer match the 2 unspent plus the 5 from Striker.
    /// </summary>
    [Theory]
    [InlineData(1, 0, 200, 1)] // the first one is free by itself
    [InlineData(1, 1, 200, 0)]
    [InlineData(0, 2, 100, 0)]
    public void A_new_start_uses_a_voucher_before_sapphires(int free, int paid, int left, int vouchers)
    {
        world.server.Answer("/player/skillTree/reset", "{\"skillPoint\":7}");
        (world.me.skillTreeFreeReset, world.me.skillTreeReset, world.me.sapphire) = (free, paid, 200);
        GameSettings.skillTreeResetCost = 50;
        var tree = Open(2, (Skills.Striker, 5));
        world.test.Do(tree.ResetSkillTree);
        Answer(true);
        Assert.Equal(
            (left, 0, 7, vouchers),
            (world.me.sapphire, world.me.skillTree[Skills.Striker], world.me.skillPoint, world.me.skillTreeFreeReset)
        );
    }
}
