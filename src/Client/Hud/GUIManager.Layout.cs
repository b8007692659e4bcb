/*
 * Builds the HUD's widget tree and keeps its parts in fields of this class and of UIManager.
 * Layout fills the two racks, then makes four fade groups, one for each corner, and joins them in
 * a row that starts transparent. Player, City, Chat, Stock, Incoming and Bar make the contents and
 * assign the fields for what they made, so those fields are set only once Layout has run.
 */
namespace Vardholm.Client;

/// <summary>
/// The HUD. The map keeps the middle: the player stands upper left, what he has upper right, what grows over days on the left, what came in on
/// the right, the city in focus and the chat lower left, the main screens lower right.
/// </summary>
partial class GUIManager
{
    const float BarSize = 112;
    Row all = null!;

    /// <summary>The medallions along the left and the right edge. What is shown for a time only may be added to them.</summary>
    public readonly Rack left = new() { Grow = 1 },
        right = new() { OnRight = true };

    public Widget Layout(UIManager screens)
    {
        // The racks belong to this object and not to the tree built below, so a second Layout
        // would add every medallion again.
        FillRacks();
        // This group grows and attaqueBtnCG does not: it takes the spare height and leaves the
        // city and the chat at the lower edge.
        screens.mainCG = new() { Grow = 1, Children = [new Column { Gap = 28, Children = [Player(), OnPanel(left)] }] };
        screens.attaqueBtnCG = new() { Children = [new Column { Gap = 24, Children = [City(), Chat()] }] };
        // Only Incoming is wrapped in BesideCity, so gold, army, sapphires and settings are not
        // tied to the city panel's events.
        screens.topButtonsCG = new() { Grow = 1, Children = [new Column { Gap = 20, Children = [Stock(), BesideCity(Incoming())] }] };
        screens.bottomBackgroundBtnCG = new() { Children = [BesideCity(new Panel { Anchor = Anchor.BottomRight, Children = [Bar(screens)] })] };
        // The empty growing Stack between the two columns takes the spare width and keeps them at
        // the left and right edges.
        all = new Row
        {
            Name = "MainPanel",
            Opacity = 0,
            Margin = Theme.Margin,
            Gap = 24,
            Components = [new HudRoom()],
            Children =
            [
                new Column { Gap = 16, Children = [screens.mainCG, screens.attaqueBtnCG] },
                new Stack { Grow = 1 },
                new Column { Gap = 16, Children = [screens.topButtonsCG, screens.bottomBackgroundBtnCG] },
            ],
        };
        screens.MainPanel = all;
        return all;
    }

    /// <summary>
    /// Grow is copied because the column above sees the wrapper and not its content: Incoming has
    /// Grow 1 and would otherwise lose its share of the height.
    /// </summary>
    static FadeGroup BesideCity(Widget content) =>
        new()
        {
            Grow = content.Grow,
            Children = [content],
            Components = [new GivesWay(FSMEvents.EventsName.OpenCityInformationPanel, FSMEvents.EventsName.CloseCityInformationPanel)],
        };

    /// <summary>
    /// Passes Grow on for the same reason: the left rack keeps its 1 through the panel.
    /// </summary>
    static Panel OnPanel(Widget content) => new() { Grow = content.Grow, Children = [content] };

    Panel Player()
    {
        // The plate's inner widgets are handed to the fields one by one, so what updates the
        // avatar, xp or level need not know the plate.
        var plate = new PlayerPlate();
        var banner = new Banner(Standard.Of([]), 132) { Components = [new MyEtendardInit()] };
        var pole = new Button
        {
            Anchor = Anchor.Top,
            Children = [banner],
            Clicked = () => Ways.Open(Screen.Player),
        };
        (avatarFrame, avatarImg, xp, level, playerName) = (plate, plate.Face, plate.Progress, plate.Level, plate.PlayerName);
        (etendard, notifPlayer) = (pole, plate.News);
        return OnPanel(new Row { Gap = 16, Children = [plate, pole] });
    }

    Panel Stock()
    {
        // Handed over as a function, so the reward list is read when the chip asks and not while
        // the HUD is being built.
        var coins = Counters.Gold(() => hub.rewardList.UnseenGold);
        var stones = Counters.Sapphires(GoToShop, () => hub.rewardList.UnseenSapphires);
        var army = new Chip("army") { Width = 230 };
        // Unlike gold and sapphires, the army gets no function to ask; its number is tied to the
        // TotalArmy event.
        army.Amount.Add(new UITMPEventScript { Event = Events.TotalArmy });
        (coins.Width, stones.Width) = (230, 250);
        var settings = new Medallion("settings", 76) { Name = "Settings", Components = [new ParameterButtonUIG()] };
        (gold, soldiers, sapphir, settingsButton) = (coins, army, stones, settings);
        (Coins, Stones) = (coins, stones);
        return new() { Anchor = Anchor.Right, Children = [new Row { Gap = 24, Children = [coins, army, stones, settings] }] };
    }

    /// <summary>
    /// The manager is looked up at the tap. Passing its method directly would look it up during
    /// layout.
    /// </summary>
    static void GoToShop() => hub.uiManager.GoToShop();

    /// <summary>Where won gold and sapphires fly to.</summary>
    public Chip Coins { get; private set; } = null!;
    /// <summary>
    /// The same chip as the sapphir field, as Coins is the same as gold; null until Stock has run.
    /// </summary>
    public Chip Stones { get; private set; } = null!;

    /// <summary>What to do next, and what came in.</summary>
    Row Incoming()
    {
        QuickShowMissionButton = new QuickShowMission().Layout();
        // The field holds the panel around the rack, so hiding it hides all medallions on the
        // right together.
        topRightButtons = OnPanel(right);
        bundleButtons = new BundlesButtonUIG().Layout();
        return new()
        {
            Grow = 1,
            Gap = 24,
            Align = 1,
            Children =
            [
                new FadeGroup
                {
                    // A group within the one from BesideCity, for missions and bundles alone. A
                    // FadeGroup has a single Here flag; were both pairs of events to share it, the
                    // end of one could bring back what the other still keeps away.
                    Anchor = Anchor.Top,
                    Children =
                    [
                        new Panel { Children = [new Column { Gap = 18, Children = [(Widget)QuickShowMissionButton, (Widget)bundleButtons] }] },
                    ],
                    Components = [new GivesWay(FSMEvents.EventsName.ShowTargetCityMessage, FSMEvents.EventsName.HideTargetCityMessage)],
                },
                (Widget)topRightButtons,
            ],
        };
    }

    void FillRacks()
    {
        var season = Ways.To("Season", "league-bronze", Screen.LeaderBoard, sound: Sounds.OpenLeaderboard);
        season.Add(new SeasonUIGButton());
        season.Add(new LeagueSpriteSelector());
        var guide = Ways.To("Guide", "guide", Screen.GameGuide);
        guide.Add(new GameGuideBtn());
        var calendar = Ways.To("Calendar", "calendar", Screen.Achievement, Badges.Calendar);
        calendar.Add(new CalendarReward());
        calendar.Add(new Pulse());
        var recruiter = Ways.To("Recruiter", "recruiter", Screen.IdleRecruiter);
        recruiter.Add(new IdleRecruiter());
        recruiter.Add(new Pulse());
        var expedition = Ways.To("Expedition", "expedition", Screen.Expedition);
        // Also a function, so that a level changed by a later settings refresh can count without a
        // new HUD.
        expedition.Add(new LevelGate(() => GameSettings.expeditionRewardLevel));
        expedition.Add(new ExpeditionUIGButton());
        (leaderBoardBtn, gameGuideBtn, calendarRewardBtn, idleRecruiterBtn) = (season, guide, calendar, recruiter);
        // Feats and Calendar lead to the same screen under different badges. The click is
        // therefore replaced in the next statement, to open the screen at the feats.
        achBtn = Ways.To("Feats", "achievements", Screen.Achievement, Badges.QuestAndAchievement, Sounds.OpenAchievement);
        ((Button)achBtn).Clicked = () => FeatsAndGifts.Open(FeatsAndGifts.Feats);
        // The guide is made above with these, but joins the right rack as its last medallion.
        foreach (var way in (Node[])[season, achBtn, calendar, recruiter, expedition])
            left.Add(way);

        var watcher = Ways.To("Watcher", "watcher", Screen.Watcher);
        watcher.Add(new WatcherBtn());
        var chests = Ways.To("Chests", "box-big", Screen.LootBox, Badges.LootBox);
        chests.Add(new chestBtnScript { notificationName = Badges.LootBox });
        var mail = Ways.To("Mail", "mail", Screen.InternalMessage, Badges.Mail);
        // The component is kept in a variable because both the gift medallion and the rule on the
        // right rack need the same one.
        var (gift, advert) = (Ways.To("Gift", "watch-ad", ""), new AdvertisementButton());
        gift.Add(advert);
        // Sits on the rack itself and not on a medallion. It takes mail and advert, so both must
        // exist before this line.
        right.Add(new HideOrShowTopRightButtons(mail, advert));
        var news = Ways.To("News", "news", Screen.News, Badges.News);
        news.Add(new NewsButtonScript());
        var live = Ways.To("Event", "event", Screen.GamePlayEvent, "", Sounds.OpenAchievement);
        // Added by hand, since this badge answers to two names and Ways.To is given one; hence the
        // empty name above.
        live.Badge.Add(new NotificationUI { notificationName = Badges.GamePlayEvent, also = [Badges.PricingChanged] });
        live.Add(new GamePlayEventButtonUIG());
        foreach (var way in (Node[])[mail, chests, gift, news, live, watcher, guide])
            right.Add(way);
    }

    Widget City()
    {
        var panel = new CityQuickPanel().Layout();
        cityWidget = panel;
        return panel;
    }

    Panel Chat()
    {
        // The thumbnail is laid out first because the chat line takes it in as a part.
        var line = new ChatUIG().Layout(new ChatThumbnail().Layout());
        chatBtn = line;
        return OnPanel(line);
    }

    MainBar Bar(UIManager screens)
    {
        // The tuple below pairs buttons and fields by position, and their names differ: attackBtn
        // holds Armies, rapportBtn holds Reports. Changing the order on one side only would swap
        // buttons without a compile error.
        var cities = OnBar("Cities", "cities", Screen.CityList);
        var armies = OnBar("Armies", "armies", Screen.Movements, "", Sounds.OpenLeaderboard, new AutoInteractableMovementBtn());
        var reports = OnBar("Reports", "reports", Screen.Reports, Badges.BattleReport);
        // Opens the player's screen, as the banner at the upper left does, but carries the badge
        // for unused gems.
        var items = OnBar("Items", "inventory", Screen.Player, Badges.UnusedGem, Sounds.EachTap, new InventoryAdvisorBTN());
        var clan = OnBar("Clan", "clan", Screen.Clan, "", Sounds.OpenLeaderboard, new ClanButtonUIG());
        // One notification for four names, so news of the clan, its gifts or its quests all reach
        // the same badge.
        clan.Badge.Add(new NotificationUI { notificationName = Badges.Clan, also = [Badges.ClanGift, Badges.ClanQuest, Badges.ClanQuestActive] });
        var shop = OnBar("Shop", "shop", Screen.Shop, Badges.GemsInShop, Sounds.EachTap, new ShopButtonScript());
        shop.Face = Theme.Lacquer;
        reports.Active = false; // until there is one
        (citiesListBtn, attackBtn, rapportBtn, inventory, clanBtn) = (cities, armies, reports, items, clan);
        // The same node as rapportBtn, hidden so far; activating it through either field shows it
        // on the bar.
        screens.battleReportBtn = reports;
        var bar = new MainBar(cities, armies, reports, items, clan, shop);
        buttons = [bar.Ground, shop];
        return bar;
    }

    /// <summary>
    /// Gives the buttons of the bar their common size and face. A button that differs must be
    /// changed after this returns, as Shop is with its lacquer. The rule is optional: Cities and
    /// Reports have none.
    /// </summary>
    static Medallion OnBar(string name, string icon, string screen, string news = "", string sound = Sounds.EachTap, Component? rule = null)
    {
        var way = Ways.To(name, icon, screen, news, sound, BarSize);
        way.Face = Theme.Walnut;
        if (rule != null)
            way.Add(rule);
        return way;
    }
}
