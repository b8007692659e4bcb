/*
 * Holds the requests that VHApi builds against written lines of service, method, path and body,
 * and sends them to a running server. Rows turns the table into cases of expected text and index,
 * and the test finds the request by that index. The built text is compared first; then the status
 * codes of one call without and one with a token show whether the server knows the path and guards
 * it. All rows share one Session, so what a row changes on the server stays for later rows.
 * Another test searches this source for builders without a row.
 */
using System.Net.Http.Headers;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;
using Vardholm.Client;
using Vardholm.Rules;

namespace Vardholm.Game.Net;

/// <summary>Every request that the client can make, as text, and sent to the server that runs.</summary>
public sealed partial class VHApiTests(VHApiTests.Session session) : IClassFixture<VHApiTests.Session>
{
    /// <summary>
    /// The receipt is JSON already and has to go into the body as an object, not as a quoted
    /// string. The rows that expect it are raw strings with two dollar signs, where double braces
    /// insert the value and single ones are plain text, so the body begins with
    /// {"receipt":{"Store":"test", and no quote is escaped.
    /// </summary>
    const string Receipt = """{"Store":"test","TransactionID":"1","Payload":"{}"}""";
    /// <summary>
    /// Single digits and a fraction make the format visible: the text has to be
    /// 2024-03-05T07:08:09.123Z, with leading zeros, three decimals and the Z. A shift to local
    /// time or a lost fraction would change it. Static fields are set in the order in which they
    /// stand, so this one and the three after it must stay above the table; below it, the builders
    /// would run before the values exist.
    /// </summary>
    static readonly DateTime Date = new(2024, 3, 5, 7, 8, 9, 123, DateTimeKind.Utc);
    /// <summary>
    /// Three different numbers, so that two swapped fields would show. The expected text is
    /// {"l":3,"r":2,"b":14} under the key "ge", whichever of the gem builders wraps it.
    /// </summary>
    static readonly GemDataJson Gem = new()
    {
        l = 3,
        r = 2,
        b = 14,
    };
    /// <summary>
    /// One object serves two builders: GetMissingPlayer has to take only p1 from it and
    /// GetMissingCities only c1, the key of the entry. The place (1, 2) may appear in neither body.
    /// The inner braces add to collections that the new object already holds, so these must not
    /// start as null.
    /// </summary>
    static readonly MissingMovementEntities Missing = new() { cities = { ["c1"] = new(1, 2) }, playerKeys = { "p1" } };
    /// <summary>
    /// Each Loc is written as a bare pair, which gives [[1,2],[1,5]] in the body. The rows state
    /// the length apart, as 4, and it has to arrive as it was given.
    /// </summary>
    static readonly Loc[] Way = [new(1, 2), new(1, 5)];

    /// <summary>Service, method, path and body as the server has to get them. "none": no screen needs it, so the local server has it not.</summary>
    static readonly (string Expected, VHRequestInfo Request)[] Requests =
    [
        ("Base GET /dateNow/", VHApi.SyncDate()),
        ("Base GET /setting/", VHApi.GetAllSettings()),
        ("""Base open POST /auth/getToken/ {"t":"ticket"}""", VHApi.GetToken("ticket")),
        (
            """Base open POST /player/ {"u":"Ann","t":"ticket","country":"","campaign":"","device":"d","platform":"","version":"2"}""",
            VHApi.CreatePlayer("Ann", "ticket", new() { device = "d", version = "2" })
        ),
        ("Base GET /player/", VHApi.GetPlayer()),
        ("Base GET /player/refresh", VHApi.GetRefreshMyPlayer()),
        ("""Tile POST /player/multi/ {"p":["a","b"]}""", VHApi.GetPlayersByIds(["a", "b"])),
        ("""Tile POST /player/multi/ {"p":["a"]}""", VHApi.GetPlayerById("a")),
        ("""Tile POST /player/multi/ {"p":["p1"]}""", VHApi.GetMissingPlayer(Missing)),
        ("Base open POST /player/genName/", VHApi.GetPlayerNameTemplate()),
        ("""Base open POST /player/usernameIsAvailable/ {"u":"Ann"}""", VHApi.CheckIfUserNameIsAvaible("Ann")),
        ("""Base POST /player/rename {"u":"A\"n"}""", VHApi.RenamePlayer("A\"n")),
        (
            """Base POST /player/updateInfo {"country":"","campaign":"","device":"d","platform":"","version":"","adid":""}""",
            VHApi.UpdateInfo(new() { device = "d" })
        ),
        (
            """Base POST /player/loadData/ {"p":"me","dateReport":"2024-03-05T07:08:09.123Z","dateMessage":"2024-03-05T07:08:09.123Z"}""",
            VHApi.LoadData("me", Date, Date)
        ),
        ("""Base POST /player/avatar/ {"p":"me","t":[]}""", VHApi.SetAvatar("""{"p":"me","t":[]}""")),
        ("""Base POST /player/completeTuto/ {"c1":"a","c2":"b"}""", VHApi.CompleteTutorial("a", "b")),
        ("""Base POST /player/ratingprompt/later {"level":"7"}""", VHApi.RatingRemindMeLater(7)),
        ("""Base POST /player/ratingprompt/voted {"rating":4}""", VHApi.RatingClaimReward(4)),
        ("Base POST /tile/getRegion/ [0,0]", VHApi.DownloadRegion(new(0, 0))),
        ("Base POST /tile/getByBox/ [[-9,-8],[7,6]]", VHApi.GetRegionLocs(new(-9, -8), new(7, 6))),
        ("Tile POST /tile/city/by-box/ [[-9,-8],[7,6]]", VHApi.GetCitiesByBox(new(-9, -8), new(7, 6))),
        ("Tile POST /tile/city/by-multibox/ [[[-2,-2],[2,2]],[[3,-3],[7,1]]]", VHApi.GetCitiesByMultiBox(2, [new(0, 0), new(5, -1)])),
        ("Tile POST /tile/city/by-multibox/ [[[2,3],[4,5]],[[9,-3],[11,-1]]]", VHApi.GetMissingCities([new(3, 4), new(10, -2)])),
        ("""Tile POST /tile/city/multi/ {"c":["c1"]}""", VHApi.GetMissingCities(Missing)),
        ("""Tile POST /tile/city/multi/ {"c":["a"]}""", VHApi.GetCitiesByIds(["a"])),
        ("""Base POST /city/owner {"idCity":"a"}""", VHApi.GetOwner("a")),
        ("""Base POST /city/rename {"c":"a","n":"B\\c"}""", VHApi.RenameCity("a", "B\\c")),
        ("""Base POST /city/moveMainCity {"c":"a"}""", VHApi.MoveMainCity("a")),
        ("""Base POST /city/levelUp/ {"idCity":"a","l":"3"}""", VHApi.LevelUpCity(new() { idCity = "a", l = "3" })),
        ("""none POST /player/buyTemplarSa {"k":2}""", VHApi.BuyTemplarSapphir(2)),
        ("""Base POST /player/buyTemplarSd {"k":2}""", VHApi.BuyTemplarSkydust(2)),
        (
            """Base POST /movement/ {"tC":"b","fC":"a","fA":5,"path":[[1,2],[1,5]],"length":4,"iA":false}""",
            VHApi.CreateMovement(
                new()
                {
                    fC = "a",
                    tC = "b",
                    fA = 5,
                    path = Way,
                    length = 4,
                }
            )
        ),
        (
            """Base POST /movement/ {"tL":[1,2],"mrd":1,"fC":"a","fA":5,"path":[[1,2],[1,5]],"length":4,"iA":false}""",
            VHApi.CreatePveMovement(
                new()
                {
                    fC = "a",
                    tL = [1, 2],
                    mrd = 1,
                    fA = 5,
                    path = Way,
                    length = 4,
                }
            )
        ),
        (
            """Base POST /movement/regroup/ {"tC":"b","mvt":[{"fC":"a","length":4,"path":[[1,2],[1,5]]}]}""",
            VHApi.CreateRegroupMovement(
                new()
                {
                    tC = "b",
                    mvt =
                    [
                        new()
                        {
                            // Here fC belongs to each entry of mvt, while tC stands once outside.
                            // The order of keys in the expected text is the one in which the
                            // request writes them, not that of the initialiser: the plain movement
                            // above sets fC first and still expects tC in front.
                            fC = "a",
                            length = 4,
                            path = Way,
                        },
                    ],
                }
            )
        ),
        (
            """Base POST /movement/scout/ {"fC":"a","mvt":[{"tC":"b","length":4,"path":[[1,2],[1,5]]}]}""",
            VHApi.CreateScoutMovement(
                new()
                {
                    fC = "a",
                    mvt =
                    [
                        new()
                        {
                            // The reverse of the regroup row: tC is in each entry of mvt and fC
                            // stands once outside. Mixing up the two shapes would still give valid
                            // JSON, so only the comparison of the text can catch it.
                            tC = "b",
                            length = 4,
                            path = Way,
                        },
                    ],
                }
            )
        ),
        ("Base POST /movement/to/", VHApi.GetAllMovementToMyCitiesByIdPlayer("")),
        ("Base GET /movement/from/", VHApi.GetAllMovementFromMyCitiesByIdPlayer()),
        ("""Base POST /movement/accel {"mvt":[]}""", VHApi.AccelerateMovement("""{"mvt":[]}""")),
        ("""Base POST /report/ {"p":"me","d":"2024-03-05T07:08:09.123Z"}""", VHApi.GetSelectiveReport("me", Date)),
        ("""none POST /report/reportById/ {"r":"a"}""", VHApi.GetReportByID("a")),
        ("""Base POST /player/getWounded {"s":5}""", VHApi.GetWoundedArmy(5)),
        ("""Base POST /player/supplies {"id":"me"}""", VHApi.AddEnergy("me")),
        ("Base GET /player/getPveReward", VHApi.GetRewardRateInfo()),
        ("Base POST /player/ex/reroll", VHApi.ChangeAvailableExpedition()),
        ("""Base POST /player/ex/start {"t":1}""", VHApi.StartExpedition(1)),
        ("Base POST /player/ex/resume", VHApi.ContinueExpedition()),
        ("Base POST /player/ex/end", VHApi.ReturnExpedition()),
        ("Base POST /player/ex/resurrection", VHApi.ReviveExpedition()),
        ("Base POST /player/ex/claim", VHApi.ClaimExpeditionReward(false)),
        ("""Base POST /player/ex/claim {"forceAccel":true}""", VHApi.ClaimExpeditionReward(true)),
        ("Base GET /player/invitations", VHApi.GetClanInvite()),
        ("Base GET /player/requests", VHApi.GetClanRequest()),
        ("""Tile POST /player/aroundWoClan {"l":[3,-4],"d":500}""", VHApi.SearchPlayers(new(3, -4))),
        ("""Base POST /player/sheet {"id":"a"}""", VHApi.GetPlayerSheet("a")),
        ("Base GET /clan/a%2F..%2Fb", VHApi.GetClan("a/../b")),
        ("""Base POST /clan/myClan {"c":"a"}""", VHApi.GetMyClan("a")),
        ("Base GET /clan/sheet/a", VHApi.GetClanSheet("a")),
        ("Base GET /clan/a/pendingPlayers", VHApi.GetApplicantPlayers("a")),
        ("Base GET /clan/a/getInvitationsPlayers", VHApi.GetInvitationPlayers("a")),
        ("""Base POST /clan/create/ {"p":"me","n":"The \"X\"","lg":["EN"]}""", VHApi.CreateClan("me", "The \"X\"", ["EN"])),
        ("""Base POST /clan/rename {"c":"a","n":"b"}""", VHApi.RenameClan("a", "b")),
        ("""Base POST /clan/updateDesc {"c":"a","d":"b\nc"}""", VHApi.SetClanDesc("a", "b\nc")),
        ("""Base POST /clan/setLanguages {"c":"a","lg":[]}""", VHApi.SetClanLang("a", null)),
        ("""none POST /clan/updateLanguages/ {"c":"a","lg":["EN"]}""", VHApi.UpdateClanLanguage("a", ["EN"])),
        ("""Base POST /clan/updateEtendard {"c":"a","e":["x"]}""", VHApi.SetClanEtendard("a", ["x"])),
        ("""Base POST /clan/switchOpen/ {"c":"a"}""", VHApi.SwitchClanOpen("a")),
        ("""Base POST /clan/search/ {"l":[3,-4],"d":9}""", VHApi.SearchClan(new(3, -4), 9)),
        ("""Base POST /clan/searchByName/ {"n":"a"}""", VHApi.SearchClanByName("a")),
        ("""Base POST /clan/join/ {"p":"me","c":"a"}""", VHApi.JoinClan("me", "a")),
        ("""Base POST /clan/removeClanDemande/ {"p":"me","c":"a"}""", VHApi.RemoveClanDemand("me", "a")),
        ("""Base POST /clan/removeClanInvit/ {"p":"me","c":"a"}""", VHApi.RejectJoinRequest("me", "a")),
        ("""Base POST /clan/rejectJoinRequest/ {"p":"b","c":"a"}""", VHApi.RemoveInvitePlayerToJoinClan("b", "a")),
        ("""Base POST /clan/leave/ {"p":"me","c":"a"}""", VHApi.LeaveClan("me", "a")),
        ("""Base POST /clan/addClanInvit/ {"a":"me","p":"b","c":"c"}""", VHApi.AddInvitePlayerToJoinClan("me", "b", "c")),
        ("""Base POST /clan/validateJoinRequest/ {"a":"me","p":"b","c":"c"}""", VHApi.ValidateJoinRequest("me", "b", "c")),
        ("""Base POST /clan/changeAdmin/ {"a":"me","p":"b","c":"c"}""", VHApi.ChangeAdminClan("me", "b", "c")),
        ("""Base POST /clan/kick/ {"a":"me","p":"b","c":"c"}""", VHApi.KickPlayer("me", "b", "c")),
        ("""Base POST /clan/delete/ {"a":"me","c":"c"}""", VHApi.DeleteClan("me", "c")),
        ("""Base POST /clan/giftMembers {"c":"a"}""", VHApi.ClanDonations("a")),
        ("Base GET /clan/giftMembers", VHApi.GetGiftClan()),
        ("Base GET /clan/giftMembers/claim", VHApi.ClaimAllGiftClan()),
        ("""none POST /clan/quest {"c":"a"}""", VHApi.GetQuestClan("a")),
        (
            """Base POST /clan/addBookmark/ {"t":7,"l":2,"loc":[1,2],"cn":"a"}""",
            VHApi.ShareBookMark(
                new()
                {
                    t = 7,
                    l = 2,
                    loc = new(1, 2),
                    cn = "a",
                }
            )
        ),
        ("""none POST /clan/addMessage/ {"m":"a"}""", VHApi.AddMessage("me", "a")),
        ("""none POST /clan/getMessages/ {"d":"2024-03-05T07:08:09.123Z","c":"a"}""", VHApi.GetMessage("2024-03-05T07:08:09.123Z", "a")),
        ("""Base POST /message/ {"d":"2024-03-05T07:08:09.123Z"}""", VHApi.GetInternalMessages(Date)),
        ("Base GET /message/claim/a", VHApi.ClaimInternalMessage("a")),
        ("Base GET /message/claim", VHApi.ClaimAllInternalMessage()),
        ("Base DELETE /message/a", VHApi.DeleteInternalMessage("a")),
        ("Base GET /message/clear", VHApi.DeleteAllInternalMessage()),
        (
            $$"""Base POST /iap/buy/ {"receipt":{{Receipt}},"gowPayload":"","idProduct":"p","idTransaction":"t","data":[0,2]}""",
            VHApi.Buy(Receipt, "", "p", "t", "[0,2]")
        ),
        ("""Base POST /teststore/sell {"product":"p","transaction":"t","shown":"s"}""", VHApi.SellInTestStore("p", "t", "s")),
        ("Base GET /teststore/passes", VHApi.GetTestStorePasses()),
        ("""Base POST /teststore/renewal {"product":"p","renews":true}""", VHApi.RenewTestStorePass("p", true)),
        ($$"""none POST /iap/buySaphir/ {"receipt":{{Receipt}},"gowPayload":""}""", VHApi.ValidReceipt(Receipt, "")),
        ($$"""none POST /iap/buyBundle/ {"receipt":{{Receipt}}}""", VHApi.BuyProgressiveBundle(Receipt)),
        ($$"""none POST /iap/buyPromoBundle/ {"receipt":{{Receipt}}}""", VHApi.BuyPromoBundle(Receipt)),
        ($$"""none POST /iap/buySeasonBundle/ {"receipt":{{Receipt}}}""", VHApi.BuySeasonBundle(Receipt)),
        ("""Base POST /player/buyPromoBundle {"type":"a"}""", VHApi.BuyEventBundle("a")),
        ("""Base POST /shop/liveops/buy {"data":"a"}""", VHApi.BuyShopLiveOpsItem("a")),
        ("""Base POST /player/claimPromoCode {"code":"a"}""", VHApi.GetPromoCode("a")),
        ("Base POST /player/adReward/", VHApi.AddRewardFromAd()),
        ("""Base POST /player/inventory/genLoot/ {"id":3}""", VHApi.BuyLootBoxV2(3)),
        ("""Base POST /player/inventory/openLoot/ {"p":"a"}""", VHApi.OpenLootBox("a", false)),
        ("""Base POST /player/inventory/openLoot/ {"p":"a","all":true}""", VHApi.OpenLootBox("a", true)),
        ("""Base POST /player/inventory/buyGem {"ge":{"l":3,"r":2,"b":14}}""", VHApi.BuyGem(Gem)),
        ("Base GET /Player/skin/getOffers", VHApi.GetSkinOffer()),
        ("""Base POST /Player/skin/buyCity {"id":3}""", VHApi.BuyCitySkin(3)),
        ("""Base POST /Player/skin/equipCity {"id":3}""", VHApi.EquipCity(3)),
        ("""Base POST /player/advisor/weaponMaster/hire/ {"pack":0}""", VHApi.HireWeaponMaster("""{"pack":0}""")),
        ("""Base POST /player/advisor/commander/hire/ {"pack":0}""", VHApi.HireCommander("""{"pack":0}""")),
        ("""Base POST /player/advisor/recolter/hire/ {"pack":0}""", VHApi.HireRecolter("""{"pack":0}""")),
        ("""Base POST /player/advisor/watcher/hire/ {"pack":0}""", VHApi.HireWatcher("""{"pack":0}""")),
        ("Base POST /player/advisor/watcher/disable/", VHApi.DisableWatcher("")),
        ("""Base POST /player/advisor/watcher/set/ {"hour":5}""", VHApi.SetPeriod(BodyHelper.SetWatcher(5))),
        (
            """Base POST /player/advisor/weaponMaster/setPreferedItems/ [{"cat":0,"value":[1]}]""",
            VHApi.SetPreferedItems("""[{"cat":0,"value":[1]}]""")
        ),
        ("Base GET /player/idlearmy/get", VHApi.GetIdleArmy()),
        ("Base POST /player/IdleArmy/claim", VHApi.ClaimIdleArmy()),
        ("Base POST /player/claimTreasure", VHApi.ClaimTreasure()),
        ("""Base POST /player/inventory/equip/ {"p":"me","k":[1,2]}""", VHApi.EquipItemsByItemsIds("me", [1, 2])),
        ("""Base POST /player/inventory/craft/ {"k":12}""", VHApi.CraftItemByItemId(12)),
        ("""Base POST /player/inventory/uncraft/ {"k":[1],"s":0}""", VHApi.DisenchantItem("""{"k":[1],"s":0}""")),
        ("""Base POST /player/inventory/equipGem {"k":1,"ge":{"l":3,"r":2,"b":14}}""", VHApi.EquipGemOnItem(Gem, 1)),
        ("""Base POST /player/inventory/unequipGem {"k":1,"ge":{"l":3,"r":2,"b":14}}""", VHApi.UnequipGemOnItem(Gem, 1)),
        ("""Base POST /player/inventory/swapGem {"ge":{"l":3,"r":2,"b":14}}""", VHApi.SwapGem(Gem)),
        ("""Base POST /player/inventory/craftGem {"ge":{"l":3,"r":2,"b":14}}""", VHApi.CraftGem(Gem)),
        ("""Base POST /player/inventory/uncraftGem {"ge":{"l":3,"r":2,"b":14}}""", VHApi.UncraftGem(Gem)),
        ("""Base POST /player/skillTree/ {"p":"me","t":[]}""", VHApi.SetSkills("""{"p":"me","t":[]}""")),
        ("Base GET /player/skillTree/reset", VHApi.ResetSkills()),
        (
            """Global open POST /getSeason/ [{"sl":"EU","n":4,"li":1,"lid":2}]""",
            VHApi.GetSeasonsInfo([
                new()
                {
                    // Four different values, so that swapped fields would show. The list has to
                    // become a bare array as the whole body, while GetPassedLeaderboard sends an
                    // object to the same path. Both are open requests to the Global service.
                    sl = "EU",
                    n = 4,
                    li = 1,
                    lid = 2,
                },
            ])
        ),
        ("""Global open POST /getSeason/ {"lastSeasons":1}""", VHApi.GetPassedLeaderboard()),
        ("Base GET /leaderboard/valor/getTop", VHApi.GetLeaderBoardKPTop()),
        ("Base GET /leaderboard/valor/getAround", VHApi.GetLeaderboardKPAround()),
        ("Base GET /leaderboard/valor/getTop", VHApi.GetLeaderBoardPowerTop()),
        ("Base GET /leaderboard/valor/getAround", VHApi.GetLeaderboardPowerAround()),
        ("Base GET /leaderboard/clan/getTop", VHApi.GetLeaderBoardClanTop()),
        ("Base GET /leaderboard/prestige/getTop", VHApi.GetLeaderBoardPrestigeTop()),
        ("""Base POST /player/achievement/claimAchievement ["a"]""", VHApi.ClaimAchievement(["a"])),
        ("""Base POST /player/achievement/claimDailyQuest {"k":"a"}""", VHApi.ClaimDailyQuest("a")),
        ("Base POST /player/achievement/claimClanQuest", VHApi.ClaimClanQuest()),
        ("Base POST /player/claimDailyReward", VHApi.ClaimDailyReward()),
        ("""Base POST /player/claimReward {"k":"a"}""", VHApi.ClaimCustomReward("a")),
        ("Base POST /player/claimGamePlayEvent", VHApi.CheckGamePlayEvent()),
        ("Base GET /player/applyRewards/", VHApi.GetReward()),
        ("Base GET /player/applyRewards/", VHApi.ApplyReward()),
        ("Base GET /cheat/generateTiles/", VHApi.CheatAddRegion()),
        ("""none POST /cheat/addSaphir/ {"p":"me","n":"5"}""", VHApi.CheatAddSapphir("me", "5")),
        ("""none POST /cheat/updateGold/ {"idPlayer":"me","goldAmount":5}""", VHApi.CheatAddGold("me", "5")),
        ("""none POST /cheat/fillInventory/ {"idPlayer":"me"}""", VHApi.CheatFillItem("me")),
        ("""none POST /cheat/updateSkillPoint/ {"idPlayer":"me","skillPoint":5}""", VHApi.CheatSkillPoints("me", "5")),
        ("""Base POST /cheat/updateArmy/ {"idCity":"a","armyAmount":5.5}""", VHApi.CheatArmyForCity("5.5", "a")),
        ("""none POST /cheat/updateLevel/ {"idPlayer":"me","level":5}""", VHApi.CheatLevel("me", "5")),
        ("""Base POST /cheat/addReward {"gold":5}""", VHApi.GetReward("""{"gold":5}""")),
        ("""Base POST /cheat/getPlayerByUsername/ {"u":"a"}""", VHApi.GetPlayerByUserName("a")),
        ("""Base POST /cheat/GetGodQvzToken/ {"p":"a"}""", VHApi.GetCheatToken("a")),
        ("""Base POST /cheat/message/ {"type":1,"gain":{"gold":5},"qty":2,"idPlayer":"a"}""", VHApi.GetCheatMessage(1, """{"gold":5}""", 2, "a")),
        ("""Base POST /cheat/message/ {"type":1,"qty":2,"idPlayer":"a"}""", VHApi.GetCheatMessageNoReward(1, 2, "a")),
        ("Base POST /player/reset", VHApi.ResetProgression()),
    ];

    /// <summary>
    /// Gives a case its index instead of the request itself, because xUnit can list and run cases
    /// one by one only if it can serialise their arguments, which holds for text and numbers. The
    /// index also keeps rows apart whose text is the same: GET /leaderboard/valor/getTop stands in
    /// the table twice, for two builders.
    /// </summary>
    public static TheoryData<string, int> Rows()
    {
        var rows = new TheoryData<string, int>();
        for (int i = 0; i < Requests.Length; i++)
            rows.Add(Requests[i].Expected, i);
        return rows;
    }

    /// <summary>
    /// The text is checked before anything is sent, so a wrong builder fails with a readable
    /// difference rather than with a status code. Cases of one class do not run side by side in
    /// xUnit, so the rows take turns with the shared Session.
    /// </summary>
    [Theory]
    [MemberData(nameof(Rows))]
    public async Task The_server_takes_what_the_client_builds(string expected, int row)
    {
        var request = Requests[row].Request;
        // Only the first space divides. "Base open POST /player/genName/" becomes "Base" and "open
        // POST /player/genName/", and later spaces stay in the rest, since a body may have some of
        // its own, as the clan name The "X" does.
        var (service, rest) = (expected.Split(' ')[0], expected[(expected.IndexOf(' ') + 1)..]);
        // Writes the request in the form of the table. The word "open" stands for a request that
        // needs no token, so a builder that asks for one by mistake, or forgets to, already fails
        // on the text.
        var built = $"{(request.NeedTocken ? "" : "open ")}{request.method.ToString().ToUpperInvariant()} {request.endPoint} {request.body}";
        // A request without a body leaves a space at the end, as in "GET /player/ ", which TrimEnd
        // takes away so that the table can do without it.
        Assert.Equal(rest, built.TrimEnd());
        // The flags are no part of the text, so a request that is marked as invalid would
        // otherwise pass the comparison.
        Assert.False(request.invalidBody || request.invalidParam);

        // "Tile" gives VHService.Tile. A word that names no service, which is the purpose of
        // "none", falls back to Base, so that such a request still has an address at which the
        // server can turn it down.
        var address = Enum.TryParse<VHService>(service, out var wanted) ? wanted : VHService.Base;
        // Each row is sent twice, the stranger first. A guarded request should get through only
        // the second time, but an open one is handled both times, so a new open row has to bear
        // being repeated.
        int stranger = await session.Send(address, request, withToken: false);
        int player = await session.Send(address, request, withToken: true);
        // A "none" row has to meet 404 with and without a token. A guarded one answers 503 to the
        // stranger and, with the token, anything but 405, 500 or 503; 404 is allowed there, since
        // a row may name a city or clan, such as "a", that does not exist. An open one gives both
        // callers the same code, and not 404, 405 or 500. A refusal such as 400 therefore passes:
        // path, method and token are on trial, not the outcome in the game.
        if (service == "none")
            Assert.Equal((404, 404), (stranger, player));
        else if (request.NeedTocken)
            Assert.True(stranger == 503 && player is not (405 or 500 or 503), $"{stranger} without, {player} with a token");
        else
            Assert.True(stranger == player && player is not (404 or 405 or 500), $"{stranger} without, {player} with a token");
    }

    /// <summary>
    /// Fails with the names of the builders that have no call in this file, so a new method in
    /// VHApi needs a row at once. Only names are compared: GetReward and GetMissingCities have
    /// overloads, and a row for one of them satisfies the check for the other too.
    /// </summary>
    [Fact]
    public void Every_builder_stands_in_the_table()
    {
        // Takes public static methods that VHApi itself declares, so private helpers need no row.
        // Accessors count as methods in reflection: a public static property would appear here as
        // get_ and its name, which no row could match.
        var builders = typeof(VHApi).GetMethods(BindingFlags.Public | BindingFlags.Static | BindingFlags.DeclaredOnly);
        // Group 1 is the bare name, without the class and the parenthesis. The search runs over
        // the whole text of the file, comments too, so a call written out in a comment would count
        // as a row.
        var called = Builder().Matches(Source()).Select(call => call.Groups[1].Value);
        // Except works in one direction: a name that is found in the source but is no builder does
        // no harm.
        Assert.Empty(builders.Select(builder => builder.Name).Except(called));
    }

    /// <summary>
    /// CallerFilePath fills in the path that this file had when it was built, so callers pass
    /// nothing. The source still has to lie there when the test runs; built tests that are carried
    /// to another machine alone fail on the read.
    /// </summary>
    static string Source([CallerFilePath] string here = "") => File.ReadAllText(here);

    /// <summary>
    /// Matches a direct call only: the name must be followed at once by a parenthesis, so a builder
    /// that is passed on as a delegate is not found. The matcher is generated during the build,
    /// which is why this method and the class around it are partial.
    /// </summary>
    [GeneratedRegex(@"VHApi\.(\w+)\(")]
    private static partial Regex Builder();

    /// <summary>A player who is signed in for all rows.</summary>
    public sealed class Session : IDisposable
    {
        /// <summary>
        /// Has to live as long as the fixture, because the server that the requests go to runs with
        /// it.
        /// </summary>
        readonly LiveGame game = new();
        /// <summary>
        /// A plain client beside the game's own service, so that the test sees the bare status code
        /// and nothing repeats a call that failed.
        /// </summary>
        readonly HttpClient client = new();
        readonly VHNetworkSettingsScriptable network;
        readonly string token;

        /// <summary>
        /// xUnit makes the fixture once, before the first test of the class, and disposes it after
        /// the last, so the slow loading is paid for once and not for each row.
        /// </summary>
        public Session()
        {
            // Loading comes first because the player is signed in by it; the token is read only
            // afterwards and then serves for all rows.
            game.Load();
            (network, token) = (game.Hub.NetworkSettings, game.Hub.gameInfo.Token!);
        }

        /// <summary>
        /// Gives back the status code alone. An error status is a normal result here, since
        /// SendAsync does not throw for it, while a broken connection does throw and fails the row.
        /// </summary>
        public async Task<int> Send(VHService service, VHRequestInfo request, bool withToken)
        {
            using var message = new HttpRequestMessage(new(request.method.ToString().ToUpperInvariant()), network.GetUri(service, request.endPoint));
            // Only a POST gets content. One without a body, such as ResetProgression, sends an
            // empty text instead of none. StringContent labels what it sends as text/plain,
            // although the body is JSON.
            if (request.method == HttpVerb.Post)
                message.Content = new StringContent(request.body ?? "");
            // The token is set on the message and not among the default headers of the client,
            // which is shared: there it would also go out with the calls that are meant to come
            // from a stranger.
            if (withToken)
                message.Headers.Authorization = new AuthenticationHeaderValue("Bearer", token);
            using var answer = await client.SendAsync(message);
            return (int)answer.StatusCode;
        }

        public void Dispose()
        {
            // The client goes first, so that its connections are closed before the game ends.
            client.Dispose();
            game.Dispose();
        }
    }
}
