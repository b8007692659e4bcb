/*
 * Supplies the gallery with reward screens, each entry a function that ignores its filling and
 * builds a fresh SampleGame. The game's callback writes sample values into GameSettings and the
 * player first and then opens the screen, since the screen is to show what was set. Gifts serves
 * the achievement, quest and calendar pages, Treasury the loot boxes, and Won the reward
 * animation. Treasury also prepares the server's answer to opening a box, and Open moves the scene
 * forward so that later pages can be reached.
 */
namespace Vardholm.Client;

/// <summary>Rewards to look at in the gallery.</summary>
static class SampleRewards
{
    /// <summary>
    /// BigLootBoxPanel-Legendary takes the third of these alone, as five[2], so a change of order
    /// changes that screen too.
    /// </summary>
    static readonly int[] five = [Items.Id(0, 1, 1), Items.Id(1, 0, 2), Items.Id(0, 4, 3), Items.Id(2, 0, 0), Items.Id(1, 2, 0)];

    /// <summary>
    /// Sixty ids by a fixed rule, so that the screen looks the same at each start. The operators
    /// work from left to right: the second argument is (i % 21) / 5, from 0 to 4, and the third is
    /// (i / 3) % 4, from 0 to 3. For i = 59 this gives Items.Id(2, 3, 3).
    /// </summary>
    static readonly int[] many = [.. Enumerable.Range(0, 60).Select(i => Items.Id(i % 3, i % 21 / 5, i / 3 % 4))];

    public static readonly Dictionary<string, Func<Filling, Widget>> Screens = new()
    {
        ["AchievementPanel"] = _ => new SampleGame("", hub => Gifts(hub, "Achievement")),
        ["DailyQuestPanel"] = _ => new SampleGame("", hub => Gifts(hub, "DailyQuest")),
        ["CalendarRewardPanel"] = _ => new SampleGame("", hub => Gifts(hub, "Calendar")),
        ["CalendarRewardPanel-Waiting"] = _ => new SampleGame(
            "",
            hub =>
            {
                // Set before Gifts, because Gifts opens the screen as well as filling it.
                me.lastDailyRewardDate = Utils.dateNow.Date;
                Gifts(hub, "Calendar");
            }
        ),
        ["AdvertCard"] = _ => new SampleGame(
            "",
            hub =>
            {
                // The reward has to be in place before the card is asked to show it.
                GameSettings.adsReward = new() { saphirs = 15 };
                hub.adverts.Show(AdvertGift.OnMap);
            }
        ),
        ["AdvertisementButton"] = _ => new SampleGame("", Advert),
        ["GamePlayEventPanel"] = _ => new SampleGame("", Contest),
        ["AchievementRewardAnim"] = _ =>
            Won(() =>
                new()
                {
                    gold = 25_000,
                    saphirs = 150,
                    skillPoint = 2,
                }
            ),
        ["AchievementRewardAnim-Five"] = _ =>
            Won(() =>
                new()
                {
                    gold = 1_250_000,
                    chest = 3,
                    bigLootCase = 1,
                    fExAcc = 2,
                    tpGua = 1,
                }
            ),
        ["AchievementRewardAnim-Gem"] = _ =>
            Won(() =>
                new()
                {
                    gems =
                    [
                        new()
                        {
                            l = 1,
                            r = 2,
                            b = Skills.Striker,
                        },
                    ],
                }
            ),
        ["AchievementRewardAnim-Item"] = _ => Won(() => new() { items = [Items.Id(7, 2, 0)] }),
        ["AchievementRewardAnim-ItemTurned"] = _ => Won(() => new() { items = [Items.Id(7, 2, 0)] }, clicks: 1),
        ["AchievementRewardMultipleItem"] = _ => new SampleGame("", hub => hub.rewardList.SetupMultiItemReward(new() { items = many })),
        ["LootBoxPanelV2"] = _ => Treasury("bigChest", five, _ => { }),
        ["LootBoxPanelV2-Empty"] = _ => new SampleGame(
            "",
            hub =>
            {
                // Sets the count to 0, where Treasury would give 7, and prepares no answer to
                // openLoot, as no box is opened here.
                me.weaponChest = 0;
                hub.fsmController.SetTrigger(Screen.LootBox);
            }
        ),
        ["SmallChestPanel"] = _ => Treasury("chest", five, screen => Open(screen)),
        ["BigLootBoxPanel"] = _ => Treasury("bigChest", many, screen => screen.OpenLootBox()),
        ["BigLootBoxPanel-Legendary"] = _ => Treasury("bigChest", [five[2]], screen => Open(screen).NextPage()),
        ["BigLootBoxPanel-Summary"] = _ => Treasury("bigChest", many, screen => Open(screen).SkipToSummary()),
    };

    /// <summary>
    /// Sets up an event in mid course. The count of 13 is past the goals 2, 5 and 10 and short of
    /// 20, and the last index 2 is the place of goal 10, counted from zero.
    /// </summary>
    static void Contest(GameManager hub)
    {
        GameSettings.gamePlayEvents =
        [
            new()
            {
                // The field has to match the key in eventCounter below, or the count of 13 would
                // not belong to this event.
                name = "conquest",
                field = "cqst",
                steps =
                [
                    new()
                    {
                        goal = 2,
                        gain = new() { fAcc = 3 },
                    },
                    new()
                    {
                        goal = 5,
                        gain = new() { sd = 40 },
                    },
                    new()
                    {
                        goal = 10,
                        gain = new() { saphirs = 40 },
                    },
                    new()
                    {
                        goal = 20,
                        gain = new() { chest = 1, box = 1 },
                    },
                    new()
                    {
                        goal = 40,
                        gain = new() { saphirs = 60, skillPoint = 1 },
                    },
                ],
            },
        ];
        // Reckoned from the present, so the event has run for three days and has two days and
        // seven hours left whenever the gallery is opened. The dates are written in the round-trip
        // format.
        GameSettings.gamePlayDate =
        [
            [$"{Utils.dateNow.AddDays(-3):O}", $"{Utils.dateNow.AddDays(2).AddHours(7):O}"],
        ];
        (me.eventCounter, me.eventLastIndex) = (new() { ["cqst"] = 13 }, 2);
        // The manager starts after the settings and the player's count are filled, and before the
        // screen opens.
        hub.gamePlayEventLiveOpsManager.Init();
        hub.fsmController.SetTrigger(Screen.GamePlayEvent);
    }

    /// <summary>Boxes would stand in its place.</summary>
    static void Advert(GameManager hub)
    {
        GameSettings.adsReward = new() { saphirs = 15 };
        me.nextClickedDateAds = Utils.dateNow;
        hub.notifUI.SetNotification(Badges.LootBox, 0);
    }

    /// <summary>
    /// Opens the achievement screen at the named page. A player of level 1 keeps an untouched
    /// state, with an index of -1 and no feats or quest values set here; a higher level gets
    /// progress to look at.
    /// </summary>
    static void Gifts(GameManager hub, string page)
    {
        me.dailyRewardIndex = me.level > 1 ? 16 : -1;
        (GameSettings.q1TargetValue, GameSettings.q2TargetValue, GameSettings.q1reward, GameSettings.q2reward) = (5, 3, 15, 20);
        if (me.level > 1)
        {
            // To be read against the targets 5 and 3 set above: the first number equals its
            // target, the second is one short, so both states can be seen.
            me.dQ = new() { q1 = { v = 5 }, q2 = { v = 2 } };
            foreach (var (tag, value) in new[] { ("CON_NEU", 1L), ("WIN_ATT", 21), ("CIT", 42), ("CON", 9), ("KIL", 8_400), ("SCT", 34) })
                hub.achievementManager.SetAchievement(tag, value);
            // Leaves the first three finished feats unrewarded, to agree with the 3 on the badge
            // below. With three or fewer finished, nothing is marked.
            foreach (var feat in hub.achievementManager.All.Where(feat => feat.done).Skip(3))
                feat.rewarded = true;
            hub.notifUI.SetNotification(Badges.Achievement, 3);
        }
        // Runs for level 1 too, and after the targets and values above, which it is to take up.
        hub.dailyQuestManager.RefreshDailyQuests();
        hub.fsmController.SetTrigger(Screen.Achievement);
        // The screen is triggered first, and then turned to the wanted page.
        hub.uiManager.achievementPanelSelector.ForceSelectPanel(page);
    }

    /// <summary>
    /// Opens the box and lets the scene run on, so that the returned panel is ready for NextPage or
    /// SkipToSummary.
    /// </summary>
    static BigLootBoxPanel Open(LootBoxPanelV2 screen)
    {
        // Thirty steps of .1 make 3 in all, taken in small steps as a running game would take
        // them.
        const int steps = 30;
        screen.OpenLootBox();
        for (int i = 0; i < steps; i++)
            screen.Scene.Step(.1);
        return screen.bigBoxScript;
    }

    /// <summary>
    /// The box name goes both into the selection event and into the prepared answer, so the two
    /// agree. What is done with the screen afterwards is left to the caller.
    /// </summary>
    static SampleGame Treasury(string box, int[] holds, Action<LootBoxPanelV2> then) =>
        new(
            "",
            hub =>
            {
                SampleProgression.ValueSkills();
                (me.weaponChest, me.weaponBigChest, me.jewelBox, me.jewelBigBox, me.lootCase, me.lootBigCase) = (7, 2, 3, 1, 12, 1);
                hub.fsmController.SetTrigger(Screen.LootBox);
                // One step lets the trigger take effect before a chest is selected and the screen
                // is looked up.
                hub.Scene.Step(1 / 30.0);
                UIEventManager.TriggerEvent(Events.SelectChest, box);
                then(hub.Scene.First<LootBoxPanelV2>(true)!);
            }
        )
        {
            Said = { ["/player/inventory/openLoot"] = (Json.Write(new RewardData { type = box, items = holds }), "{}") },
        };

    /// <summary>
    /// The reward comes as a function, so that it is made inside the running sample and after
    /// ValueSkills.
    /// </summary>
    static SampleGame Won(Func<RewardData> reward, int clicks = 0) =>
        new(
            "",
            hub =>
            {
                SampleProgression.ValueSkills();
                hub.rewardList.SetupReward(reward());
                // One click gives the turned item; with 0 the loop is skipped and the animation
                // stays as it was set up.
                for (; clicks > 0; clicks--)
                    hub.rewardList.rewardAnim.OnClickClose();
            }
        );
}
