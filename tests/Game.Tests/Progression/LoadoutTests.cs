/*
 * Takes a live player through a series of loadouts and compares the client's skill totals, gold
 * income and battle forecast with what the server reckons and reports. The constructor waits for
 * NeutralState; Arrange and Fight start from there and return to it, so they can be chained. Wear,
 * Raise and Set only build actions, which must run while the inventory is open.
 */
using Vardholm.Client;
using Vardholm.Engine;
using Vardholm.Rules;

namespace Vardholm.Game.Tests;

/// <summary>Whatever the player wears, learns or hires: the client's figures are those by which the server lets battles end.</summary>
public sealed class LoadoutTests : IDisposable
{
    static readonly int legend = Items.Id(0, 4, 0),
        epic = Items.Id(3, 2, 0);

    readonly LiveGame game = new();
    readonly string me;

    public LoadoutTests()
    {
        game.Load();
        Enter("NeutralState");
        me = Store.player._id;
        // A new level would be celebrated in the middle of it all.
        game.Server.Game.Run(() => game.Server.Game.World.Players[me].Experience = -100_000);
        // The client keeps a count of its own, so lowering the server's alone would not be enough.
        Store.player.xp = -100_000;
    }

    GameManager Hub => game.Hub;
    GameData Store => Hub.gameData;
    InventoryData Bag => Hub.inventoryData;
    CityData Home => Store.GetCity(Store.player.mainCityLoc)!;
    InventoryPanelV2 Panel => game.Scene.First<InventoryPanelV2>(true)!;

    public void Dispose() => game.Dispose();

    void Enter(string state) => game.Until(() => Hub.fsmController.IsInState(state));

    /// <summary>
    /// Asks the server for the reward through the client's own HTTP service and applies the answer
    /// to the client. The flag is set only after the reward has been set up, so both sides hold the
    /// goods when this returns.
    /// </summary>
    void Receive(string reward)
    {
        bool done = false;
        game.Do(() =>
            Hub.httpService.SendRequest(
                VHApi.GetReward(reward),
                answer =>
                {
                    Hub.rewardList.SetupRewardWithoutAnimation(answer.Read<RewardData>()!);
                    done = true;
                },
                VHService.Base
            )
        );
        game.Until(() => done);
    }

    /// <summary>What the player does in his inventory, until it is saved.</summary>
    void Arrange(params Action[] steps)
    {
        game.Do(() => Ways.Open(Screen.Player));
        Enter("OpenPlayer");
        game.Do(() => Hub.uiManager.playerPanelSelector.SelectPanel("Inventory"));
        // Each step is followed by a rest, so that the order it sends is through before the next
        // click builds on it.
        foreach (var step in steps)
        {
            game.Do(step);
            Rest();
        }
        game.Do(() => Hub.fsmController.SetTrigger(Triggers.ExitClick));
        Enter("NeutralState");
        Rest();
    }

    /// <summary>Until no order is on its way.</summary>
    void Rest() => game.Pass(game.After(.5));

    /// <summary>
    /// Builds the action without running it. The click selects the item on which OnEquipItem then
    /// works, so the two must stay in this order.
    /// </summary>
    Action Wear(int item) =>
        () =>
        {
            Panel.ClickItemInInventory(item);
            Panel.OnEquipItem();
        };

    Action Raise(int item) =>
        () =>
        {
            Panel.ClickItemInInventory(item);
            Panel.CraftItem();
        };

    /// <summary>
    /// Selects the item, then its empty gem place, then the first gem in the bag that sits in no
    /// item and carries the skill. First throws if there is none, so a fitting gem must have been
    /// received before.
    /// </summary>
    Action Set(int skill, int item) =>
        () =>
        {
            Panel.ClickItemInInventory(item);
            Panel.ClickEmptyGem();
            Panel.ClickGemInInventory(Bag.gemInventory.Keys.First(gem => gem.item == GemData.Free && gem.gemSO!.skill == skill));
        };

    void Learn(int skill, int levels)
    {
        // The levels go out as a small JSON object from skill to levels, and the popup's yes
        // button then confirms them.
        game.Do(() => UIEventManager.TriggerEvent(Events.SaveSkills, $$"""{"{{skill}}":{{levels}}}"""));
        game.Do(Hub.popup.guiPopup.yesBtn.Click);
        Rest();
    }

    [Fact]
    public void Tooltip_estimate_and_report_agree_for_a_dozen_loadouts()
    {
        Receive($$"""{"items":[{{legend}},{{epic}},{{Items.Id(1, 0, 0)}},{{Items.Id(8, 3, 3)}},{{Items.Id(6, 1, 0)}}],"sd":90000,"army":4000}""");
        // The 30 skill points are there for the 7 + 4 + 5 = 16 levels learnt below, the gems for
        // the two calls of Set.
        Receive($$"""{"gems":[{"l":3,"r":1,"b":3},{"l":1,"r":5,"b":11},{"l":2,"r":0,"b":4}],"skillPoint":30}""");
        // Searches the area around home for a visible neutral city that is no temple; OfType drops
        // the places where GetCity finds nothing. The highest wall wins, because Fight takes its
        // army from the wall.
        var target = Hex.Area(Home.cubePosition, 30)
            .Select(Store.GetCity)
            .OfType<CityData>()
            .Where(city => city.isNeutral && !city.isTemple && city.IsVisible())
            .MaxBy(city => city.Wall)!;

        // The order matters, since nothing is undone between entries: entry 0 compares the player
        // before the test has put anything on, entry 4 sets a gem into the legend that entry 3
        // raised, and entry 10 needs the reward of entry 9.
        Action[] loadouts =
        [
            () => { },
            () => Arrange(Wear(legend)),
            () => Arrange(Wear(epic), Wear(Items.Id(1, 0, 0))),
            () => Arrange(Raise(legend)),
            () => Arrange(Set(Skills.Striker, legend)),
            () => Arrange(Set(Skills.Fearless, legend), Wear(Items.Id(6, 1, 0))),
            () => Learn(Skills.Striker, 7),
            () => Learn(Skills.Fearless, 4),
            () => Arrange(() => Panel.AutoEquip(BType.Gold)),
            () => Receive("""{"wmDay":3}"""),
            () => Arrange(() => Panel.ChangeContext(InventoryContext.WMATTACK), () => Panel.OnUnequipItem(), Panel.AutoEquipWM),
            () => Learn(Skills.Prosperous, 5),
        ];
        for (int i = 0; i < loadouts.Length; i++)
        {
            loadouts[i]();
            Rest();
            CompareSkills(i);
            Fight(target, i);
        }
    }

    [Fact]
    public void A_weapon_master_hired_before_the_first_item_serves_the_player_all_the_same()
    {
        Receive("""{"wmDay":3}""");
        foreach (int item in (int[])[Items.Id(6, 0, 0), epic, legend])
        {
            Receive($$"""{"items":[{{item}}]}""");
            Rest();
            CompareSkills(item);
        }
        // Equal figures would also come out if both sides counted nothing, so the bonuses
        // themselves must be above zero.
        Assert.True(Bag.speedBonus > 0 && Bag.inventoryStats[Skills.Striker] > 0);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_was_just_put_on_is_kept_when_the_game_ends_with_the_inventory_open(bool startsAnew)
    {
        Receive($$"""{"items":[{{legend}}]}""");
        game.Do(() => Ways.Open(Screen.Player));
        Enter("OpenPlayer");
        game.Do(() => Hub.uiManager.playerPanelSelector.SelectPanel("Inventory"));
        // The inventory is not closed after this, so the usual way of saving, by leaving the
        // screen, is not taken. The restart or Leave has to bring the item to the server.
        game.Do(Wear(legend));

        if (startsAnew)
        {
            game.Do(Hub.RestartGame);
            game.UntilRestart();
        }
        else
        {
            Task? left = null;
            game.Do(() => left = Hub.Leave());
            game.Until(() => left!.IsCompleted);
        }

        // The server's own record is asked, so an item worn only on the client would not pass.
        Assert.Contains(game.Server.Game.Run(() => game.Server.Game.World.Players[me].Items), item => item.Worn && item.Id == legend);
    }

    /// <summary>
    /// Reads the server's percentages and income in a single Run and holds the client's against
    /// them. The argument serves only to name the case in a failure message; one caller passes an
    /// item id.
    /// </summary>
    void CompareSkills(int loadout)
    {
        var server = game.Server.Game;
        var (known, income) = server.Run(() =>
        {
            var player = server.World.Players[me];
            // The second argument of Range is a count, not an end: the skills run from Knight to
            // Knight + Brave - 1.
            return (
                Enumerable.Range(Skills.Knight, Skills.Brave).ToDictionary(skill => skill, skill => server.Bonuses.Full(player, skill)),
                server.Purse.GoldPerHour(player)
            );
        });
        foreach (var (skill, percent) in known)
            Assert.True(
                Math.Abs(percent - SkillValue.Of(skill, Store.player.skillTree[skill]).Total) < .01f,
                $"loadout {loadout}, skill {skill}: {SkillValue.Of(skill, Store.player.skillTree[skill])}, but {percent}"
            );
        // The client's income is read after one more step of the game. It may differ by one
        // percent: with 500 an hour, by 5.
        game.Step(1);
        Assert.Equal(income, GameController.totalGoldProd, .01 * income);
    }

    /// <summary>Too few to win, so that the city is there for the next ones.</summary>
    void Fight(CityData target, int loadout)
    {
        // Whole numbers only: a wall of 601 gives an army of 300.
        long army = target.Wall / 2;
        // Counted before the march, so that the wait below ends with the new report and not with
        // one from an earlier loadout.
        int known = Store.pvpBattleReport.Count;
        var orders = Hub.actionController;
        game.Do(() => orders.ClicOnTile(Home.cubePosition));
        Enter("CityRing");
        game.Do(() => Hub.fsmController.SetTrigger(Triggers.AttackButton));
        Enter("ChooseTarget");
        game.Do(() => orders.ClicOnTile(target.cubePosition));
        Enter("ConfirmAttack");
        var time = Utils.CalculateTravelTimeSpan(orders.attack!.Path.Length, army, false);
        game.Do(() => orders.CreateMovement(orders.attack.Order(army), army));
        game.Until(() => orders.movementsHandler.Count > 0);
        var march = Store.dataMovements.from.Values.Single();
        // The travel time worked out before the order must equal the span between the march's two
        // dates to a hundredth of a second.
        Assert.InRange((WireDate.Read(march.toDate) - WireDate.Read(march.fromDate) - time).TotalSeconds, -.01, .01);
        game.Do(() => Hub.fsmController.SetTrigger(Triggers.ExitClick));
        Enter("NeutralState");
        // Waiting for the report alone would not do: the next call takes any movement in the
        // handler for its own, and Single throws if two marches are there.
        game.Pass(() => Store.pvpBattleReport.Count > known && orders.movementsHandler.Count == 0);

        var report = Store.pvpBattleReport[0];
        // The forecast starts from the garrison named in the report, not from one read earlier, so
        // a change during the march does not disturb the comparison.
        var expected = Rules.Fight.Of(
            army,
            AttackPlan.PowerOf(army),
            report.toArmyBefore,
            BattleRules.DefencePower(report.toArmyBefore, 0, target.DefenseInPercent, target.Wall)
        );
        // The loadout stands in both tuples only so that a failure shows which one it was.
        Assert.Equal((loadout, expected.AttackerWins, expected.DefenderLoss), (loadout, report.hasWon, report.toArmyBefore - report.toArmyAfter));
        // The total is rounded before it is compared with the report. MathF.Round takes halves to
        // the even number, so 2.5 becomes 2 and 3.5 becomes 4.
        foreach (int skill in (int[])[Skills.Striker, Skills.Scavenger, Skills.Fearless])
            Assert.Equal((skill, MathF.Round(SkillValue.Of(skill, Store.player.skillTree[skill]).Total)), (skill, report.GetDetailFrom(skill)));
    }
}
