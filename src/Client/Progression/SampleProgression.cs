/*
 * Prepares sample games in which the progression screens can be shown with an empty or a filled
 * player. Screens maps a name to a function that makes a SampleGame, and most of these pass it a
 * helper that receives the hub. The helpers write to the shared player data and GameSettings first
 * and open the screen afterwards, so it finds the values in place. ValueSkills has to run before
 * whatever reads the skill settings.
 */
namespace Vardholm.Client;

/// <summary>The player's progress, for the screens that show it.</summary>
static class SampleProgression
{
    /// <summary>
    /// The values are functions, so no game is made until a screen is asked for by its name.
    /// </summary>
    public static readonly Dictionary<string, Func<Filling, Widget>> Screens = new()
    {
        ["LevelUpPanel"] = filling => new SampleGame("", hub => Reach(hub, filling == Filling.Empty ? 1 : 3)),
        ["PlayerPanel"] = filling => new SampleGame("", hub => Present(hub, filling)),
        ["SkillTreePanel"] = filling => new SampleGame(Screen.Player, hub => Learn(hub, filling).UpgradeMultiple(2)),
        ["StatOverviewPanel"] = filling => new SampleGame(
            Screen.Player,
            hub =>
            {
                // Called for its preparation; the tree it returns isn't needed, as the page is
                // changed to the statistics right after.
                Learn(hub, filling);
                hub.uiManager.playerPanelSelector.SelectPanel("Stats");
            }
        ),
        ["PrestigeCadrePanel"] = filling => new SampleGame("", hub => Honour(hub, filling == Filling.Empty ? 0 : 26)),
        ["AdvisorDisplay"] = filling => new SampleGame("", hub => Hire(hub, filling, PlayerPanelScript.Advisors)),
        ["WeaponMasterMainPanel"] = filling => new SampleGame("", hub => Arm(hub, filling)),
        ["IdleRecruiterPanel"] = _ => new SampleGame(Screen.IdleRecruiter) { Said = { ["/player/idlearmy/get"] = ("1240", "0") } },
        ["WatcherPanelScript"] = filling => new SampleGame("", hub => Watch(hub, filling == Filling.Empty ? 3 : -2)),
        ["WatcherPanelScript-Leaving"] = _ => new SampleGame("", hub => Watch(hub, 3, hired: 2)),
        ["WatcherPanelScript-Hours"] = _ => new SampleGame("", HireWatcher),
        ["HarvesterPanel"] = filling => new SampleGame("", hub => Harvest(hub, filling == Filling.Empty ? 0 : 18)),
    };

    static void Hire(GameManager hub, Filling filling, string page)
    {
        // Set for the empty case too, so there the screen shows a player of high level who has
        // hired nobody.
        me.level = 60;
        if (filling != Filling.Empty)
        {
            me.dateWeaponMaster = me.dateCommander = me.dateSeasonBundle = Utils.dateNow.AddDays(12);
            me.dateWatcher = Utils.dateNow.AddHours(18);
        }
        hub.fsmController.SetTrigger(Screen.Player);
        hub.uiManager.playerPanelSelector.ForceSelectPanel(page);
    }

    static void Honour(GameManager hub, int prestige)
    {
        me.prestige = prestige;
        hub.fsmController.SetTrigger(Screen.Player);
        hub.uiManager.playerPanelSelector.ForceSelectPanel("Prestige");
    }

    internal static void ValueSkills()
    {
        // Replaces the whole table, with one entry for each skill in the tree. Ids below 6 get a
        // value of 2 and the others 3; Fearless and Brave also start from 25.
        GameSettings.skills = SkillTreePanel.Tree.ToDictionary(
            skill => skill,
            skill => new GameSettings.Skills
            {
                value = skill < 6 ? 2 : 3,
                max = Skills.NoLimit,
                baseValue = skill is Skills.Fearless or Skills.Brave ? 25 : 0,
            }
        );
        // Comes after the table is built, since it overwrites the general entry for Cautious with
        // one that has a limit of 50.
        GameSettings.skills[Skills.Cautious] = new() { value = 10, max = 50 };
    }

    static void Arm(GameManager hub, Filling filling)
    {
        ValueSkills();
        // Each row is a category, by its position, and the numbers in it are the item types chosen
        // there. The rows may differ in length.
        int[][] chosen =
        [
            [0, 1, 2, 3, 4, 5],
            [2, 6, 7],
            [0, 1, 2, 5, 6, 7, 8],
            [0, 1, 3, 4, 8],
        ];
        // Emptied first, so the inventory holds only what Own adds below, and nothing in the empty
        // case.
        hub.inventoryData.inventory.Clear();
        if (filling != Filling.Empty)
            me.preferedItemWeaponMaster = [.. chosen.Select((types, category) => types.Select(type => Own(type, category)).ToList())];
        // Loaded is passed whatever the filling, so the weapon master is hired even in the empty
        // case and only the items are missing.
        Hire(hub, Filling.Loaded, PlayerPanelScript.WeaponMaster);

        // Adds an item and returns its id, so the preferred lists refer to things the player owns.
        // The remainders vary the items while keeping them in range: type 2 in category 1 gets
        // level 1 + 3 % 5 = 4, and levels run from 1 to 5.
        int Own(int type, int category) =>
            hub
                .inventoryData.AddItemInInventory(
                    new() { id = Items.Id(type, (type + category) % Items.Rarities, (category + 2) % 4), level = 1 + (type + category) % 5 }
                )
                .id;
    }

    /// <param name="begins">Hours from now.</param>
    /// <param name="hired">Hours that are left of his hire.</param>
    static void Watch(GameManager hub, int begins, int hired = 72)
    {
        (me.dateWatcher, me.startHourWatcher) = (Utils.dateNow.AddHours(hired), Utils.dateNow.AddHours(begins).Hour);
        // Only the hour of the start is stored, so it wraps at midnight: at 23 o'clock, a begin in
        // 3 hours is kept as 2. A negative begin lies in the past, as with the -2 of the filled
        // sample.
        hub.fsmController.SetTrigger(Screen.Watcher);
    }

    static void HireWatcher(GameManager hub)
    {
        me.dateWatcher = Utils.dateNow.AddDays(7);
        hub.gameData.OnGetWatcher();
    }

    static void Harvest(GameManager hub, int found)
    {
        (me.dateRecolter, me.treasureIndex) = (Utils.dateNow.AddHours(59), found);
        hub.fsmController.SetTrigger(Screen.Recolter);
    }

    static void Train(MyPlayerData me)
    {
        // Levels are paired with SkillTreePanel.Tree by position, so reordering the tree gives
        // them to other skills. Zip stops at the shorter side: skills beyond the tenth would keep
        // the level they had.
        int[] levels = [9, 8, 12, 11, 3, 2, 5, 4, 0, 1];
        foreach (var (skill, level) in SkillTreePanel.Tree.Zip(levels))
            me.skillTree[skill] = level;
    }

    static void Present(GameManager hub, Filling filling)
    {
        // Before the trigger, because the profile sums the skills for its bars as soon as it is
        // enabled.
        ValueSkills();
        if (filling != Filling.Empty)
            Train(me);
        hub.fsmController.SetTrigger(Screen.Player);
    }

    static SkillTreePanel Learn(GameManager hub, Filling filling)
    {
        ValueSkills();
        if (filling != Filling.Empty)
        {
            Train(me);
            (me.skillPoint, me.skillTreeReset) = (7, 2);
            hub.inventoryData.inventoryStats[Skills.Recruiter] = 9;
            hub.inventoryData.inventoryStats[Skills.Striker] = 12;
        }
        hub.uiManager.playerPanelSelector.SelectPanel(PlayerPanelScript.SkillTree);
        var tree = hub.Scene.First<SkillTreePanel>()!;
        // Initialized after the levels and points were set, so the tree shows them, and before a
        // skill is selected. The tree is returned so a caller can go on with it, as the skill tree
        // sample does with UpgradeMultiple(2).
        tree.Initialize();
        tree.SelectSkill(Skills.Recruiter);
        return tree;
    }

    /// <summary>
    /// The reward names the level arrived at and gives one skill point per level gained: 1 leads
    /// from 14 to 15 with one point, 3 to 17 with three. Gold and army stay at 480 in both cases.
    /// </summary>
    static void Reach(GameManager hub, int levels)
    {
        me.level = 14;
        hub.uiManager.levelUpPanel.SetReward(
            new()
            {
                l = 14 + levels,
                g = new()
                {
                    gold = 480,
                    army = 480,
                    skillPoint = levels,
                },
            }
        );
    }
}
