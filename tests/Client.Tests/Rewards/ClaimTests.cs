/*
 * Runs six kinds of claim against three kinds of failure, eighteen cases in all. The constructor
 * makes the rewards due, and the test breaks the first try, checks that nothing changed, and then
 * tries twice against a server that pays only once. Try clears the popup, starts the claim and
 * moves the clock, while Claim picks the manager or panel to call. The outcome is read from the
 * player's sapphires and chests, as the started tasks are not awaited.
 */
namespace Vardholm.Client.Tests;

/// <summary>Whatever is claimed: the line may break, the server may refuse, and the next try must still pay, once.</summary>
public sealed class ClaimTests : IDisposable
{
    /// <summary>
    /// One amount for the different gifts lets a single assertion serve all claims but the box.
    /// </summary>
    const int paid = 15;
    readonly TestStore store = new();
    GameManager hub => store.hub;
    MyPlayerData me => store.me;

    public ClaimTests()
    {
        hub.accounts = Task.FromResult("http://accounts");
        store.server.Answer("/Client/ExecuteCloudScript", """{"code":200,"data":{"FunctionResult":null}}""");
        UIEventManager.TriggerEvent(nameof(FSMEvents.EventsName.LoadComplete));
        GameSettings.adsReward = new() { saphirs = paid };
        // All seven weekdays are listed, so the clan quest runs whatever day the test is started
        // on.
        GameSettings.battleClanActiveDay = [0, 1, 2, 3, 4, 5, 6];
        GameSettings.gamePlayEvents =
        [
            new()
            {
                name = "conquest",
                field = "cqst",
                steps = [new() { goal = 1 }, new() { goal = 2 }],
            },
        ];
        // The window reaches from yesterday to tomorrow, so the only event is running now.
        GameSettings.gamePlayDate =
        [
            [$"{Utils.dateNow.AddDays(-1):O}", $"{Utils.dateNow.AddDays(1):O}"],
        ];
        (me.eventCounter, me.eventLastIndex) = (new() { ["cqst"] = 2 }, 0);
        // Init comes after the settings and the counters, since it works out the running event
        // from them. The counter of 2 meets both goals, so after the first step is paid a second
        // one is still open.
        hub.gamePlayEventLiveOpsManager.Init();
        hub.achievementManager.SetAchievement("CON_NEU", 1);
        hub.dailyQuestManager.AddQuest("q1", 1);
    }

    public void Dispose() => store.Dispose();

    public static TheoryData<string, string> Cuts()
    {
        var all = new TheoryData<string, string>();
        foreach (var claim in (string[])["feat", "quest", "clan", "event", "advert", "box"])
        foreach (var cut in (string[])["refused", "silent", "broken"])
            all.Add(claim, cut);
        return all;
    }

    [Theory, MemberData(nameof(Cuts))]
    public void A_cut_neither_loses_nor_doubles_a_reward(string claim, string cut)
    {
        // Each gift has the shape its own path answers with. The advert's is empty because the
        // amount comes from adsReward.
        var (path, gift) = claim switch
        {
            "feat" => ("/player/achievement/claimAchievement", $$"""[{"k":"CON_NEU","r":{{paid}},"v":1}]"""),
            "quest" => ("/player/achievement/claimDailyQuest", $"{paid}"),
            "clan" => ("/player/achievement/claimClanQuest", $$"""{"saphirs":{{paid}}}"""),
            "event" => ("/player/claimGamePlayEvent", $$"""{"saphirs":{{paid}}}"""),
            "advert" => ("/player/adReward/", ""),
            _ => ("/player/inventory/openLoot/", """{"type":"Chest","items":[0]}"""),
        };
        // The other claims must leave this chest alone, which is why it is checked in every case.
        me.weaponChest = 1;
        if (cut == "silent")
            store.server.Silent.Add(path);
        else
            store.server.Answer(path, cut == "broken" ? "{" : "", cut == "refused" ? 409 : 200);
        if (!(claim == "advert" && cut == "broken")) // the client knows that gift: nothing in its answer can break
        {
            Try(claim);
            Assert.Equal((0, 1), (me.sapphire, me.weaponChest));
        }
        store.server.Silent.Clear();
        int given = 0;
        // Only the first call is paid and later ones are refused with 409. The second Try thus
        // shows that a repeated claim adds nothing.
        store.server.Answer(path, _ => given++ == 0 ? (200, gift) : (409, ""));
        Try(claim);
        Try(claim);
        // The box costs its chest and brings an item, no sapphires; the others bring 15 and leave
        // the chest.
        Assert.Equal(claim == "box" ? (0, 0) : (paid, 1), (me.sapphire, me.weaponChest));
    }

    void Try(string claim)
    {
        // A message left by the try before is closed first, so that it does not stand in the way
        // of the next claim.
        hub.popup.Back();
        store.test.Do(() => Claim(claim));
        store.test.Wait(6);
        if (hub.Scene.First<AdvertCard>() is { } advert)
            store.test.Do(advert.Back);
        // The long wait gives a call that gets no answer time to end before the next try.
        store.test.Wait(60);
    }

    void Claim(string claim)
    {
        switch (claim)
        {
            case "feat":
                // After a success the goal is no longer in this list, so the second try asks for
                // nothing.
                if (hub.achievementManager.GetUnRewardedAchievement().Count > 0)
                    _ = hub.achievementManager.ClaimReward(["CON_NEU"]);
                break;
            case "quest":
                _ = hub.dailyQuestManager.ClaimQuestReward(hub.dailyQuestManager.quests[0]);
                break;
            case "clan":
                hub.questManager.ClaimReward();
                break;
            case "event":
                _ = hub.gamePlayEventLiveOpsManager.Claim();
                break;
            case "advert":
                _ = AdvertGift.Take(AdvertGift.OnMap, "AdsUIG");
                break;
            default:
                // The panel may be inactive, hence the search with true. It has to be active
                // before the chest is selected by event, and the selection has to come before the
                // opening.
                hub.Scene.First<LootBoxPanelV2>(true)!.Node.Active = true;
                UIEventManager.TriggerEvent(Events.SelectChest, "chest");
                hub.Scene.First<LootBoxPanelV2>()!.OpenLootBox();
                break;
        }
    }

    [Fact]
    public void The_advert_s_button_shows_which_money_it_brings()
    {
        Assert.Equal("sapphire", AdvertisementButton.Gain(new() { saphirs = 15 }));
        // If a gift holds both sapphires and an event currency, the currency decides the icon;
        // gold alone has none.
        Assert.Equal(hub.liveOpsContentServices.GetIconCurrency(), AdvertisementButton.Gain(new() { saphirs = 15, curr = { ["crowns"] = 3 } }));
        Assert.Equal("", AdvertisementButton.Gain(new() { gold = 100 }));
    }
}
