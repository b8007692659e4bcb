/*
 * Supplies made-up clans, players and server answers for the clan screens of the gallery. Screens
 * maps a screen's name to a function that builds a SampleGame, whose action prepares the state and
 * opens the page, while Said holds prepared answers by request path. Member first makes the player
 * the leader of a clan, Loner leaves him without one, and both then go through Open. The two
 * tables at the top feed the records, and other code picks their rows by position or level.
 */
namespace Vardholm.Client;

/// <summary>A clan to look at in the gallery, and others to join.</summary>
static class SampleClans
{
    /// <summary>
    /// Order and levels both matter. Temples gives a temple to each of the first five and Talk an
    /// event to each of the six, by index. Level 31 finds the row to manage, level 18 marks the
    /// member who has not come back, and an odd or even level decides the gift.
    /// </summary>
    static readonly (string Name, int Level, double Power, int Prestige, int Templars, Person Face)[] members =
    [
        ("Rolf", 31, 9_800, 120, 4, Sample.Rolf),
        ("Isaura", 27, 8_420, 0, 6, Sample.Isaura),
        ("Maren", 25, 7_100, 40, 0, Sample.Maren),
        ("Toren", 22, 5_380, 0, 3, Sample.Toren),
        ("Osmund", 19, 3_960, 0, 0, Sample.Osmund),
        ("Sabeth", 18, 3_120, 0, 1, Sample.Sabeth),
    ];

    /// <summary>
    /// Rows are picked by index elsewhere: 4 and 0 are the invitations, 2 is the request, 0 is also
    /// the clan just left, and 3 is the clan whose sheet is opened as "frost". New rows belong at
    /// the end.
    /// </summary>
    static readonly (string Id, string Name, string Says, int Members, double Power, string[] Languages, bool Open, string Pattern)[] others =
    [
        ("ash", "Order of Ash", "We hold the northern passes. Be kind, march together.", 18, 214_000, ["EN", "FR"], true, "pale"),
        ("river", "Riverfolk", "Traders first, swords second. New lords are welcome.", 9, 86_200, ["EN"], true, "waves"),
        ("wolves", "Wolves of Dusk", "Level 20 and more. We march every night at nine.", 20, 391_000, ["DU"], false, "chevron"),
        ("frost", "Frostguard", "Winter came, and we kept the temples.", 21, 402_000, ["RU", "EN"], false, "saltire"),
        ("oak", "Old Oaks", "Slow and steady. No duty to be online.", 12, 58_000, [], false, "border"),
        ("embers", "The Embers", "Small, loud, and always on fire.", 6, 31_700, [], false, "sunrays"),
        ("crown", "Crownless", "We lost a king and found a table.", 14, 77_000, ["FR"], true, "quarters"),
    ];

    /// <summary>
    /// Functions, so that no game is built before its screen is asked for. Entries that ignore the
    /// filling show the same thing in an empty and a full gallery.
    /// </summary>
    public static readonly Dictionary<string, Func<Filling, Widget>> Screens = new()
    {
        ["ClanFounded"] = _ => new SampleGame("", hub => hub.Scene.First<ClanFounded>(true)!.Open("Order of Ash", Standard.Of(me.GetEtendard()))),
        ["ClanInfoPanel"] = filling => Member(filling, "ClanInfo"),
        ["ClanInfoPanel-Managed"] = filling =>
            Member(
                filling,
                "ClanInfo",
                hub =>
                    hub.Scene.First<ClanInfoPanelScript>()!
                        .Node.Below()
                        .OfType<ClanMemberItemScript>()
                        .FirstOrDefault(row => row.Level == 31)
                        ?.ManagePanel(true)
            ),
        ["ClanLanguagePanel"] = filling => Member(filling, "ClanInfo", hub => Show<ClanLanguagePanel>(hub).Open()),
        ["ClanNotifPanel"] = filling => Member(filling, "Activity"),
        ["ClanQuestPanel"] = filling => Member(filling, "ClanQuest", hub => Quest(hub, [5, 6, 0])),
        ["ClanQuestPanel-NoClan"] = _ => new SampleGame(
            "",
            hub =>
            {
                // Join is left out, so no clan is set up here; the null check in Quest lets the
                // same preparation serve this screen too.
                Open(hub, "ClanQuest");
                Quest(hub, [5, 6, 0]);
            }
        ),
        ["ClanQuestPanel-Waiting"] = filling => Member(filling, "ClanQuest", hub => Quest(hub, [3, 4])),
        ["ClanQuestPopUp"] = _ => new SampleGame("", hub => hub.Scene.First<ClanQuestPopUp>(true)!.Setup(true)),
        ["ClanRename"] = filling => Member(filling, "ClanInfo", hub => Show<ClanRenamePanel>(hub).Open()),
        ["ClanTempleList"] = filling =>
            Member(
                filling,
                "Temple",
                hub =>
                {
                    // Member has already opened the page when this runs, so the event is needed to
                    // have it drawn again with templars allowed.
                    SampleCities.AllowTemplars(hub);
                    UIEventManager.TriggerEvent(Events.RefreshClanInfoPanel);
                }
            ),
        ["DonsDalliesPanel"] = filling => Member(filling, "Gifts"),
        ["PlayerSuggestionPanel"] = filling => Member(filling, "ClanInfo", hub => Show<PlayerSuggestionPanel>(hub).Open()),
        ["ClanListPanel"] = _ => Loner("ClanList"),
        ["CreateClanPanel"] = _ => Loner("CreateClan"),
        ["NoClanInvitationPanel"] = _ => Loner("Invitations"),
        ["ClanSheetPanel"] = _ => new SampleGame("", hub => hub.uiManager.OpenClanSheetPanel("frost", null)) { Said = Said },
        ["PlayerSheetPanel"] = _ => new SampleGame("", hub => hub.uiManager.OpenPlayerSheetPanel("leoric", null)) { Said = Said },
        ["PlayerSheetPanel-NoClan"] = _ => new SampleGame(
            "",
            hub =>
            {
                // Full whatever the gallery asks for: the point of this screen is a player with a
                // clan who looks at somebody without one.
                Join(hub, Filling.Loaded);
                hub.uiManager.OpenPlayerSheetPanel("leoric", null);
            }
        )
        {
            Said = new() { ["/player/sheet"] = (Sheet(false), "null") },
        },
    };

    /// <summary>
    /// Each path has two answers: the prepared records, and the empty form, "[]" for a list and
    /// "null" for a single record. The table is built anew at each read, so one game cannot change
    /// that of another.
    /// </summary>
    static Dictionary<string, (string, string)> Said =>
        new()
        {
            ["/clan/search"] = (Json.Write(others.Select(Record).ToArray()), "[]"),
            ["/player/invitations"] = (Json.Write(new[] { Record(others[4]), Record(others[0]) }), "[]"),
            ["/player/requests"] = (Json.Write(new[] { Record(others[2]) }), "[]"),
            ["/clan/sheet/frost"] = (Json.Write(SheetOfClan()), "null"),
            ["/player/sheet"] = (Sheet(true), "null"),
            ["/player/aroundWoClan"] = (Json.Write(members.Select(Suggestion).ToArray()), "[]"),
        };

    /// <summary>
    /// The order of the steps counts: the page should find the clan that Join sets up, and the last
    /// action looks for widgets or changes data once the page is open.
    /// </summary>
    static SampleGame Member(Filling filling, string page, Action<GameManager>? then = null) =>
        new(
            "",
            hub =>
            {
                Join(hub, filling);
                Open(hub, page);
                then?.Invoke(hub);
            }
        )
        {
            Said = Said,
        };

    /// <summary>
    /// First throws when the tree holds no overlay of this type, so a missing panel shows itself at
    /// once.
    /// </summary>
    static T Show<T>(GameManager hub)
        where T : Overlay => hub.uiManager.Node.Below(true).OfType<T>().First();

    /// <summary>He has just left one of the clans that write to him.</summary>
    static SampleGame Loner(string page) =>
        new(
            "",
            hub =>
            {
                // The key is the id "ash", which is also among the invitations in Said; that is
                // how a clan just left comes to stand in the list.
                me.clanLeaveDates[others[0].Id] = Utils.dateNow.AddMinutes(-12);
                Open(hub, page);
            }
        )
        {
            Said = Said,
        };

    static void Open(GameManager hub, string page)
    {
        hub.fsmController.SetTrigger(Screen.Clan);
        // The scene takes a short step between the trigger and the choice of page, so that the
        // change to the clan screen can happen first.
        hub.Scene.Step(.1);
        hub.uiManager.clanPanelSelector.SelectPanel(page);
    }

    /// <param name="days">Of the week; the gallery lives on a Sunday.</param>
    static void Quest(GameManager hub, int[] days)
    {
        // With Sunday as 0, as .NET counts days, [5, 6, 0] holds the gallery's day and gives a
        // running quest, while [3, 4] leaves it out and gives the waiting screen.
        GameSettings.battleClanActiveDay = days;
        me.wQ = 2;
        // Skipped when the player has no clan. Refresh comes last so that the manager finds the
        // days and both figures in place.
        hub.gameData.MyClan?.quest = 10;
        hub.questManager.Refresh();
    }

    /// <summary>The player leads a clan; in the empty realm he has just founded it.</summary>
    static void Join(GameManager hub, Filling filling)
    {
        var data = hub.gameData;
        bool rich = filling != Filling.Empty;
        // Three default leagues fill the indexes 0 to 2, so the one with temples and templars
        // stands at 3, the league_index set below.
        GameSettings.leagueSettings = [.. LeagueSetting.Defaults.Take(3), new() { temple = true, templar = true }];
        // The values run 2, 3, 1 and begin again: skill 1 gives 1 + 1, skill 2 gives 1 + 2 and
        // skill 3 gives 1 + 0.
        GameSettings.skills = Enumerable.Range(1, 12).ToDictionary(skill => skill, skill => new GameSettings.Skills { value = 1 + skill % 3 });
        hub.NetworkSettings.InfoServer = new() { league_index = 3 };
        // The record below, Player and Talk use the same id, "ours"; the four must change
        // together, since membership is told by comparing ids.
        me.UpdateClanInfo("ours", "Order of Ash");
        me.donationsClan = rich;
        // The players are stored before the clan is updated, so that ClanData finds them and
        // renews them. Members made from the server's record alone would lack the last visit,
        // which ClanMember does not carry.
        foreach (var member in rich ? members : [])
            data.players[member.Name] = Player(member);
        data.UpdateMyClan(
            new()
            {
                _id = "ours",
                u = "Order of Ash",
                a = me._id,
                d = rich ? "We hold the northern passes. Never leave a temple unguarded at night." : "",
                o = false,
                lg = rich ? [] : ["EN", "FR"], // a new clan speaks all languages
                e = [.. AvatarEtendardCreator.GetRandomEtendardCustoScriptable("ash").Select(part => part._id)],
                m =
                [
                    new()
                    {
                        p = me._id,
                        isCo = true,
                        isAdmin = true,
                    },
                    .. rich ? members.Select(Record) : [],
                ],
                tL = rich ? [.. Temples()] : [],
            }
        );
        // A clan just founded has no applicants, events or gifts. What follows also relies on
        // MyClan being set by the update above.
        if (!rich)
            return;
        // Written straight into the clan's tables; SetPendingPlayerInvit would send a request and
        // later replace the whole table with its answer.
        foreach (var (name, power) in new[] { ("Leoric", 9_800), ("Wenna", 2_410) })
            data.MyClan!.playerReceivedInvits[name] = new(name, name, power, 40, [], new() { [3] = 2 });
        data.MyClan!.playerSendInvits["Hakon"] = new("Hakon", "Hakon", 6_070, 0, [], []);
        Talk(hub);
        data.clanInternalMessages = [.. members.Select(Gift)];
    }

    /// <summary>
    /// The name serves as id, as in Record, so that both describe one player. The last visit is
    /// level % 4 - 3 days from now, between three days ago and today: level 31 gives 0 and level 25
    /// gives -2.
    /// </summary>
    static PlayerData Player((string Name, int Level, double Power, int Prestige, int Templars, Person Face) member) =>
        new()
        {
            _id = member.Name,
            username = member.Name,
            level = member.Level,
            valorPoint = member.Power,
            prestige = member.Prestige,
            clan_id = "ours",
            lastPlayedDate = Utils.dateNow.AddDays(member.Level % 4 - 3),
            mainCityLoc = new(member.Level, 4),
            avatar = [.. member.Face.Parts],
        };

    /// <summary>
    /// Only level 18, Sabeth, has isCo false: ClanData then makes her a player with nothing but id
    /// and name, in the role UNCONNECTED. The templars all go to skill 3.
    /// </summary>
    static ClanMember Record((string Name, int Level, double Power, int Prestige, int Templars, Person Face) member) =>
        new()
        {
            p = member.Name,
            u = member.Name,
            l = member.Level,
            lB = member.Power,
            pr = member.Prestige,
            isCo = member.Level != 18,
            loc = new(member.Level, 4),
            a = [.. member.Face.Parts.Select(part => part._id)],
            tP = new() { [3] = member.Templars },
        };

    /// <summary>
    /// The prefix keeps a suggested player apart from the clan member of the same name: "Rolf"
    /// becomes "nearRolf".
    /// </summary>
    static PlayerSuggestion Suggestion((string Name, int Level, double Power, int Prestige, int Templars, Person Face) member) =>
        new()
        {
            _id = "near" + member.Name,
            u = member.Name,
            l = member.Level,
            lB = member.Power,
            a = [.. member.Face.Parts.Select(part => part._id)],
            tP = new() { [3] = member.Templars },
            iv = new() { pr = member.Prestige },
        };

    /// <summary>
    /// The banner is drawn from the clan's id and written as part ids, the form in which
    /// ClanModel.Banner reads it back. Rank and member list stay at their defaults; SheetOfClan
    /// adds them.
    /// </summary>
    static ClanModel Record((string Id, string Name, string Says, int Members, double Power, string[] Languages, bool Open, string Pattern) clan) =>
        new()
        {
            _id = clan.Id,
            u = clan.Name,
            d = clan.Says,
            c = clan.Members,
            lB = clan.Power,
            lg = clan.Languages,
            o = clan.Open,
            e = [.. AvatarEtendardCreator.GetRandomEtendardCustoScriptable(clan.Id).Select(part => part._id)],
        };

    /// <summary>
    /// Doubles the six members to twelve rows for a longer list, so each id appears twice. Record
    /// makes a new object for each row, hence isAdmin marks the first Rolf and not the second.
    /// </summary>
    static ClanModel SheetOfClan()
    {
        var clan = Record(others[3]);
        clan.r = 4;
        clan.m = [.. members.Concat(members).Select(Record)];
        clan.m[0].isAdmin = true;
        return clan;
    }

    /// <summary>
    /// The clan's name, power and rank repeat others[3] and SheetOfClan and have to be changed
    /// along with them. Without a clan cL stays null.
    /// </summary>
    static string Sheet(bool inClan) =>
        Json.Write(
            new PlayerSheet
            {
                _id = "leoric",
                u = "Leoric",
                a = [.. Sample.Gruk.Parts.Select(part => part._id)],
                l = 64,
                lB = 48_200,
                r = 17,
                pr = 140,
                rPr = 128,
                c = 14,
                tL = 2,
                loc = new(20, 4),
                cL = inClan
                    ? new()
                    {
                        _id = "frost",
                        u = "Frostguard",
                        lB = 402_000,
                        r = 4,
                        e = Record(others[3]).e,
                    }
                    : null,
            }
        );

    static IEnumerable<TempleItemData> Temples()
    {
        // The gold temple comes twice on purpose of the list: one of the two is a second temple of
        // its kind, the case that TempleItem shows as inactive.
        int[] kinds = [TileTypes.AttackTemple, TileTypes.DefenceTemple, TileTypes.ArmyTemple, TileTypes.GoldTemple, TileTypes.GoldTemple];
        // The index gives holder, place and army: 0 is Rolf at (3, 8) with 12,400 soldiers, 4 is
        // Osmund at (7, 8) with 2,480. The division is between integers, so 2 gives 4,133. There
        // may be no more kinds than members.
        return kinds.Select(
            (kind, i) =>
                new TempleItemData
                {
                    id = $"temple{i}",
                    p = members[i].Name,
                    loc = new(i + 3, 8),
                    a = 12_400 / (i + 1),
                    t = kind,
                }
        );
    }

    static void Talk(GameManager hub)
    {
        // One event for each type that NotifClanItem names. Each takes the member at its own
        // index, so a seventh would run past the end of the table.
        int[] events =
        [
            MessageModel.Joined,
            MessageModel.Kicked,
            MessageModel.TempleWon,
            MessageModel.NewLeader,
            MessageModel.TempleLost,
            MessageModel.Left,
        ];
        // Has to come before the loop, which writes into its msgData.
        hub.clanController.data = new("ours");
        foreach (var (type, i) in events.Select((type, i) => (type, i)))
        {
            // Events lie 17 minutes apart, the first 200 minutes ago and the last 5 * 17 - 200 =
            // -115, all in the past. The place (3, 8) is that of the first temple in Temples.
            var message = new MessageData(
                new()
                {
                    t = type,
                    ty = TileTypes.AttackTemple,
                    p = members[i].Name,
                    u = members[i].Name,
                    d = Utils.DateToString(Utils.dateNow.AddMinutes(i * 17 - 200)),
                    loc = new(3, 8),
                }
            );
            hub.clanController.data.msgData[message.Id] = message;
        }
    }

    /// <summary>
    /// The sender's name is what the gift card looks up in the clan, so it must match a member.
    /// Even levels give fAcc and odd ones saphirs, so both kinds appear in the total: Toren at 22
    /// gives the first, Rolf at 31 the second.
    /// </summary>
    static MessagerieInterneMsg Gift((string Name, int Level, double Power, int Prestige, int Templars, Person Face) member) =>
        new()
        {
            _id = "gift" + member.Name,
            fr = member.Name,
            s = "VH_DON_NOTIF_TITLE",
            uD = "2099-01-01T00:00:00.000Z",
            g = member.Level % 2 == 0 ? new() { fAcc = 1 } : new() { saphirs = 5 },
        };
}
