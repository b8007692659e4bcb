/*
 * Works the open client at random, through its panels and controllers. Next draws a deed from a
 * table, does it and lets some time pass; a deed for which the player lacks the means is passed
 * over in silence. Deeds that need a screen call Open, which first clears everything away with
 * GoHome and then tells whether the screen was reached. Actions on the client run inside game.Do,
 * and game.Pass gives them time to take effect. BeAway, WaitForArmies, GoHome and Ponder are for
 * the caller, who uses them to bring the game to rest between rounds.
 */
using Vardholm.Client;
using Vardholm.Rules;
using Screen = Vardholm.Client.Screen;

namespace Vardholm.Days;

/// <summary>What a player does in a day, in an order that only the seed knows. Each deed goes the way that the screens go.</summary>
sealed class Deeds
{
    readonly LiveGame game;
    /// <summary>
    /// Shared with the other lords. One more draw anywhere, or another entry in the table, changes
    /// all that follows for the same seed.
    /// </summary>
    readonly Random chance;
    readonly Others others;
    readonly (string Name, Action Do)[] all;

    public Deeds(LiveGame game, int seed)
    {
        (this.game, chance) = (game, new(seed));
        others = new(game, chance);
        // The entries are lambdas, so cities, offers and items are looked up when the deed is done
        // and not when the table is made.
        all =
        [
            ("conquers", () => March(Mine, Around(city => city.isNeutral && !city.isTemple), .3)),
            ("attacks a lord", () => March(Mine, Around(city => !city.isNeutral && !Utils.isMe(city.player_id)), .3)),
            ("scouts", () => Send(Mine, Around(city => !Utils.isMe(city.player_id)), 1)),
            ("gathers armies", Gather),
            ("learns", Learn),
            ("heals", Heal),
            ("sends help", () => March(Mine, Mine, .5)),
            ("raids", Raid),
            ("is attacked", others.Attack),
            ("looks on", () => others.Next()),
            ("storms the temple", StormTemple),
            ("buys a templar", BuyTemplar),
            ("raises a city", Raise),
            ("buys a box", () => Buy(new ShopDetail_Chest(chance.Any(GameSettings.chestsBundles ?? [])!))),
            ("hires", () => Buy(new ShopDetail_Advisor(chance.Any(AdvisorOffer.Of(chance.Any([Advisor.WeaponMaster, Advisor.Commander])))!))),
            ("opens boxes", OpenBoxes),
            ("forges", () => Inventory((panel, item) => panel.CraftItem())),
            ("breaks gear", () => Inventory((panel, item) => panel.DestroyItems([item]))),
            ("puts gear on", () => Inventory((panel, item) => panel.OnEquipItem())),
            ("takes gifts", TakeGifts),
            ("sleeps", () => game.Sleep(TimeSpan.FromMinutes(chance.Next(1, 12)))),
        ];
    }

    GameManager Hub => game.Hub;
    GameData Store => Hub.gameData;
    /// <summary>
    /// Draws anew at each reading, so whoever needs the same city twice has to keep it in a
    /// variable. It is null when the player has no city besides temples.
    /// </summary>
    CityData? Mine => chance.Any(Store.player.cities.Select(Store.GetCity).OfType<CityData>().Where(city => !city.isTemple));

    public string Next()
    {
        var (name, act) = all[chance.Next(all.Length)];
        act();
        game.Pass(game.After(chance.NextDouble() * 3));
        return name;
    }

    /// <summary>The line is dead or the machine sleeps, for any length of time, and the others do not wait.</summary>
    public string BeAway()
    {
        // Filled by Miss, which the game calls during the absence, and read only when all is over.
        var missed = "";
        bool sleeps = chance.Next(3) == 0;
        // A sleep, one case in three, lasts from 40 to 1099 seconds, and an outage from 3 to 103.
        double seconds = sleeps ? chance.Next(40, 1100) : 3 + chance.NextDouble() * 100;
        if (sleeps)
            game.Sleep(TimeSpan.FromSeconds(seconds), Miss);
        else
            game.Outage(seconds, Miss);
        // Nothing can be loaded or told before the line is back.
        game.Until(() => Hub.socket.isOpen);
        game.Load(); // a long sleep starts the game anew
        game.Pass(game.After(5));
        return $"{(sleeps ? "sleeps" : "has no line")} for {seconds:0} s while {missed}";

        // Joining the names is what makes the other lords act, since the Select does nothing until
        // it is read.
        void Miss() => missed = string.Join(" and ", Enumerable.Range(0, 4).Select(_ => others.Next()));
    }

    /// <summary>Until no army is about to arrive, and all battles are told.</summary>
    public void WaitForArmies() =>
        game.Pass(() =>
            others.AreQuiet && Hub.actionController.movementsHandler.Count == Store.dataMovements.to.Count && !Hub.reportIntake.IsBattleOn
        );

    /// <summary>Puts away whatever is open, as Escape does, and says yes to all questions.</summary>
    public void GoHome() =>
        game.Pass(() =>
        {
            // Looked at again and again until it is true, and each look puts away one thing at
            // most. A popup comes first, then the watcher, and only then the way back. A running
            // reward also counts as something open.
            if (Hub.fsmController.IsInState("NeutralState") && !Hub.popup.PopupIsActive && !Hub.rewardList.rewardAnim.Node.Active)
                return true;
            if (Hub.popup.PopupIsActive)
                game.Do(() =>
                {
                    Hub.popup.Confirm(); // where there is a choice, it leaves that to the hand
                    if (Hub.popup.PopupIsActive)
                        Hub.popup.guiPopup.yesBtn.Click();
                });
            else if (game.Scene.Find("ConfirmWatcher") != null && !Hub.httpService.IsWaiting)
                game.Do(() => Click("ConfirmWatcher")); // a watcher that came as a gift insists on his hours
            else
                game.Scene.Input.Back = true;
            return false;
        });

    /// <summary>Gives away spare copies, but thinks about it until the record has been read anew.</summary>
    public void Ponder()
    {
        // Chooses an item with spare copies and asks the question. The ledger settles while that
        // question is still open, and only then comes the yes. Without such an item no question is
        // asked.
        Inventory((_, _) => Click("Disenchant"), item => item.GetSkyDustFromDuplicate() > 0);
        game.Do(Hub.ledger.Settle);
        game.Pass(game.After(4));
        game.Do(() => Click("DisenchantCopies"));
        GoHome();
    }

    /// <summary>
    /// The nearest city that fits, up to 60 steps from the main one, or null. There is no chance in
    /// it: while the map stays the same, so does the target.
    /// </summary>
    CityData? Around(Func<CityData, bool> fits) =>
        Hex.Area(Store.player.mainCityLoc, 60)
            .Select(Store.GetCity)
            .OfType<CityData>()
            .Where(fits)
            .OrderBy(city => city.cubePosition.StepsTo(Store.player.mainCityLoc))
            .FirstOrDefault();

    void March(CityData? from, CityData? to, double share)
    {
        // The fraction is cut off, and an army of 1 or less stays at home: .3 of 1000 sends 300,
        // but .3 of 5 is 1.5, which becomes 1 and sends nobody. Without a city the army is 0.
        if ((long)((from?.armyAmount ?? 0) * share) is > 1 and var army)
            Send(from, to, army);
    }

    void Send(CityData? from, CityData? to, long army)
    {
        // Both cities may have been drawn from the same list, so they can be one and the same, and
        // then nobody marches. The same holds when no path is found.
        if (from is { armyAmount: > 1 } && to != null && from != to && Way(from, to.cubePosition) is { } way)
            game.Do(() => Hub.actionController.CreateMovement(new Attack(from, to, way).Order(army), army));
    }

    void Raid()
    {
        var camp = Hub.pveManager.listCampPos.Values.Where(camp => camp.isAlive).MinBy(camp => camp.level);
        // Goes for the living camp of the lowest level with a third of the army. With more than
        // 100 soldiers at home that is 33 at least. The last pattern fits any value and only gives
        // it a name.
        if (camp != null && Mine is { armyAmount: > 100 } from && Way(from, camp.position) is { } way && (long)(from.armyAmount / 3) is var army)
            game.Do(() => Hub.actionController.CreateMovement(new Raid(from, camp, way).Order(army), army, null, 25));
    }

    Loc[]? Way(CityData from, Loc to) => Hub.pathController.GetPathFinding(from.cubePosition, to, false);

    void StormTemple()
    {
        // The place is read inside the server's Run, but the march needs the client's own city at
        // that place.
        if (Store.GetCity(game.Server.Game.Run(() => others.Temple.Loc)) is { } temple && Hub.skillsManager.CanAttackTemple(temple.templeType))
            March(Store.GetCity(Store.player.mainCityLoc), temple, .5);
    }

    void BuyTemplar()
    {
        GoHome();
        game.Do(() => TemplierPanelScript.Open(Skills.Prosperous));
        // The panel gets half a second before its button is looked for.
        game.Pass(game.After(.5));
        game.Do(() => Click("BuyTemplar"));
    }

    void Raise()
    {
        // Drawn once, so that all of the one to three levels go to the same city. Whether it can
        // grow is asked again before each click, because the click before may have changed that.
        var city = Mine;
        for (int level = chance.Next(1, 4); level > 0 && city != null && CityGrowth.IsPossible(city); level--)
            game.Do(() => Hub.cityGrowth.Click(city));
    }

    void Buy(ShopDetail offer)
    {
        if (!Open(Screen.Shop))
            return;
        game.Do(() =>
        {
            ShopPanel.DetailPanel.Open(offer);
            ((Button)game.Scene.Find("ShopDetailBuy")!).Click();
        });
    }

    void OpenBoxes()
    {
        // Looks for a filled box first, so that no screen is opened in vain.
        if (HeldBox.All.FirstOrDefault(box => box.Count > 0) is not { } box || !Open(Screen.LootBox))
            return;
        game.Do(() =>
        {
            UIEventManager.TriggerEvent(Events.SelectChest, box.Kind.Type);
            game.Scene.First<LootBoxPanelV2>(true)!.OpenMultiLootBox();
        });
    }

    void Inventory(Action<InventoryPanelV2, int> change, Func<InventoryItemData, bool>? fits = null)
    {
        // The item is drawn before the screen opens. From an empty bag nothing is drawn, and the
        // deed ends here.
        if (chance.Any(Hub.inventoryData.inventory.Where(fits ?? (_ => true))) is not { } item || !Open(Screen.Player))
            return;
        game.Do(() => Hub.uiManager.playerPanelSelector.SelectPanel("Inventory"));
        var panel = game.Scene.First<InventoryPanelV2>(true)!;
        // Choosing the item and acting on it happen in one go, so no step of the game comes
        // between them.
        game.Do(() =>
        {
            panel.ClickItemInInventory(item.id);
            change(panel, item.id);
        });
    }

    void Gather()
    {
        GoHome();
        game.Do(() => Hub.actionController.ClicOnTile(Store.player.mainCityLoc));
        game.Pass(game.After(.5));
        // The two draws may give the same city or the main one, where the armies are to meet, so
        // one city or none may be left.
        game.Do(() => Hub.actionController.PowerGroup([.. new[] { Mine, Mine }.OfType<CityData>().Where(city => !city.isMainCity).Distinct()]));
    }

    void Learn()
    {
        if (Store.player.skillPoint == 0 || !Open(Screen.Player))
            return;
        game.Do(() => Hub.uiManager.playerPanelSelector.SelectPanel("SkillTree"));
        var panel = game.Scene.First<SkillTreePanel>(true)!;
        game.Do(() =>
        {
            panel.SelectSkill(chance.Any(SkillTreePanel.Tree.Where(panel.IsUpgradable)));
            panel.UpgradeSkill();
        });
    }

    void Heal()
    {
        if (Store.player.woundedArmy < 1 || !Open(Screen.Reports))
            return;
        game.Do(() => Click("Heal"));
    }

    void TakeGifts()
    {
        string[] earned = [.. Hub.achievementManager.GetUnRewardedAchievement().Select(feat => feat.id)];
        // Nobody waits for the answer here; the time that follows each deed is left for it.
        game.Do(() => _ = Hub.achievementManager.ClaimReward(earned));
    }

    /// <summary>
    /// Does nothing when there is no such button, so a deed may click on what is not always there.
    /// </summary>
    void Click(string button) => (game.Scene.Find(button) as Button)?.Click();

    /// <summary>False when something else has come first, such as a new level.</summary>
    bool Open(Screen screen)
    {
        GoHome();
        game.Do(() => Ways.Open(screen));
        game.Pass(game.After(.5));
        return Hub.fsmController.IsInState(screen.State);
    }
}
