/*
 * Opens the screen that confirms an attack and checks what it shows, what it sends and when it
 * closes. The constructor puts a neutral city on the map, gives the home city 200 soldiers and
 * leaves the loading state. A test first sets the server's answers, above all the one about the
 * city's owner, and then calls Open, because opening sends those questions at once. After that it
 * reads labels and buttons from the scene, and changes to the store reach an open screen through
 * events or refreshed skills.
 */
namespace Vardholm.Client.Tests;

public sealed class ConfirmAttackPanelTests : IDisposable
{
    /// <summary>
    /// The request by which the client learns the present state of cities on the map.
    /// </summary>
    const string City = "/tile/city/by-multibox/";
    static readonly Loc there = new(14, 20);
    readonly TestStore store = new();

    public ConfirmAttackPanelTests()
    {
        store.store.UpdateCity(TestStore.City(there, type: TileTypes.NeutralCity, id: "there"), false);
        store.store.GetCity(TestStore.Home)!.armyAmount = 200;
        // An empty list leaves the cities as the store has them; tests that need fresher data
        // replace this answer.
        store.server.Answer(City, "[]");
        store.hub.fsmController.SetTrigger(Triggers.LoadComplete);
        store.test.Step(3);
    }

    public void Dispose() => store.Dispose();

    /// <summary>
    /// The plan has to be in place before the event, since the panel is built from it. Settle then
    /// lets the server's answers arrive, so the screen is complete or closed again when this
    /// returns.
    /// </summary>
    void Open()
    {
        store.hub.actionController.attack = new(store.store.GetCity(TestStore.Home)!, store.store.GetCity(there)!, [there, TestStore.Home]);
        UIEventManager.TriggerEvent(nameof(FSMEvents.EventsName.OpenConfirmAttackPanel));
        store.Settle();
    }

    /// <summary>
    /// Gives null when nothing has that name and also when it is no button, which the tests use to
    /// see that the army cannot be sent.
    /// </summary>
    Button? Find(string name) => store.test.scene.Find(name) as Button;

    [Fact]
    public void Enter_sends_the_army_once()
    {
        // A body of null means that nobody owns the city, which is an answer and no failure.
        store.server.Answer("/city/owner", "null");
        Open();
        var button = Find("ConfirmAttack")!;
        Assert.True(button.Answers);
        store.test.scene.Input.Keys.Add(Key.Enter);
        // Enter stays pressed over both frames; the button has stopped answering after the first
        // order, so a held key does not send a second army.
        store.test.Step(2);
        Assert.False(button.Answers);
    }

    [Fact]
    public void City_and_lord_are_shown_as_they_are_now_however_old_the_map_is()
    {
        var city = store.store.GetCity(there)!;
        city._id = ""; // only the map knows of it
        store.store.UpdatePlayer(new() { _id = "foe", lB = 10 });
        store.server.Answer(City, """[{"l":[14,20],"t":8,"c":{"_id":"there","l":13,"p":"foe"}}]""");
        // The owner can be asked for only with the id "there", which the city gets from the answer
        // before. If the screen asked first with the empty id, it would get 409. The old value 10
        // of the lord must give way to 777.
        store.server.Answer("/city/owner", asked => asked.Contains("there") ? (200, """{"_id":"foe","lB":777}""") : (409, ""));
        Open();
        var shown = Gallery.Labels(store.test.scene.Find("ConfirmAttackPanel")!).Select(label => label.Shows).ToList();
        Assert.Equal(13, city.level);
        Assert.Contains(shown, text => text.Contains(NumberFormat.Format(city.Wall)));
        Assert.Contains(shown, text => text.Contains("777"));
    }

    [Fact]
    public void The_card_of_a_city_shows_its_level_and_lord_of_now()
    {
        // The server names "mate" as the owner, and the clan set below contains him, so the card
        // has to call the city an ally's.
        store.server.Answer(City, """[{"l":[14,20],"t":8,"c":{"_id":"there","l":13,"p":"mate"}}]""");
        store.store.UpdatePlayer(new() { _id = "mate" });
        store.store.MyClan = new MyClanModel { m = [new() { p = "mate", isCo = true }] }.ToClanData();
        store.test.Do(() => store.hub.actionController.ClicOnTile(there));
        store.Settle();
        var shown = Gallery.Labels(store.test.scene.First<CityInfosPanel>()!.Node).Select(label => label.Shows);
        Assert.Contains(Utils.Text("VH_CARD_ALLY"), shown);
        Assert.Equal(13, store.store.GetCity(there)!.level);
    }

    [Fact]
    public void An_unknown_owner_closes_the_screen_and_says_so()
    {
        // A refusal differs from the body null: who owns the city stays unknown, so there is
        // nothing to confirm and a popup tells so.
        store.server.Answer("/city/owner", "", 409);
        Open();
        Assert.Null(Find("ConfirmAttack"));
        Assert.True(store.hub.popup.guiPopup.Node.Shown);
    }

    [Fact]
    public void Who_owns_too_much_is_told_why_he_cannot_attack()
    {
        store.server.Answer("/city/owner", "null");
        // The limit itself already forbids the attack; the screen stays open but has a reason in
        // place of the button.
        store.me.conquestCounter = GameSettings.conquestLimit;
        Open();
        Assert.Null(Find("ConfirmAttack"));
        Assert.Contains("Come back in 11h", ((Label)store.test.scene.Find("WhyNoAttack")!).Text); // up to midnight in UTC
    }

    [Fact]
    public void Against_a_city_that_nobody_rules_the_odds_are_shown()
    {
        store.server.Answer("/city/owner", "null");
        // An army seen just now gives the panel a defence to compare with; 200 soldiers against
        // 1000 are beaten. The button still works, but a popup asks for confirmation first.
        store.store.SetLastKnowArmiesByCityPosition(there, 1000, Utils.dateNow);
        Open();
        var shown = Gallery.Labels(store.test.scene.Find("ConfirmAttackPanel")!).Where(label => label.Shown).Select(label => label.Key).ToList();
        Assert.Contains("VH_ATK_POWER", shown);
        Assert.Contains("VH_ATK_DEFENCE", shown);
        Assert.Contains("VH_ATK_BEATEN", shown);
        store.Click("ConfirmAttack");
        var asked = Gallery.Labels(store.hub.popup.guiPopup.Node).Select(label => label.Text);
        Assert.Contains(Utils.Text("VH_CONFIRMATTACKARMY"), asked); // the wall alone would not stop it
    }

    /// <summary>An attack, a scout, a move, and an army that stays at home.</summary>
    [Theory]
    [InlineData("foe", 200, 200, "VH_NOTIF_ARRIVE_DESC")]
    [InlineData("foe", 1, 200, "Brackenford")]
    [InlineData("me", 200, 200, "Brackenford")]
    [InlineData("foe", 200, 409, null)]
    public void An_army_that_has_left_is_announced_and_a_battle_only_where_there_is_one(string owner, long army, int code, string? told)
    {
        store.me.level = 60;
        store.store.UpdateCity(TestStore.City(there, owner, id: "there"), false);
        store.store.GetCity(there)!.name = "Brackenford";
        // A single soldier is a scout and not an attack, which changes the text of the notice.
        store.store.GetCity(TestStore.Home)!.armyAmount = army;
        store.server.Answer("/city/owner", $$"""{"_id":"{{owner}}"}""");
        // With code 409 the army does not leave, so no notice may be kept.
        store.server.Answer("/movement/", $$"""{"_id":"m","fC":["home"],"fA":[{{army}}],"tC":["there"],"path":[[[14,20],[10,20]]]}""", code);
        Open();
        ((Switch)store.test.scene.Find("NotifyArrival")!).Changed!(true);
        store.Click("ConfirmAttack");
        // The click alone does not have to launch anything, as a question may come between; the
        // event stands for the consent.
        UIEventManager.TriggerEvent(nameof(FSMEvents.EventsName.LaunchAttack));
        store.Settle();
        // Notices wait in the preferences as a JSON array, and an empty text means there are none.
        // Assert.Single also catches an army that is announced twice.
        var kept = store.hub.preferences.Text("ScheduledNotices");
        Assert.Equal(told, kept == "" ? null : Assert.Single(Json.Read<LocalNotice[]>(kept)).text);
    }

    [Fact]
    public void Whose_city_falls_meanwhile_sees_that_he_would_attack()
    {
        var city = store.store.GetCity(there)!;
        // Store and server agree that the city is the player's own, so the army would only move
        // there.
        city.player_id = store.me._id;
        store.server.Answer("/city/owner", $$"""{"_id":"{{store.me._id}}"}""");
        Open();
        Assert.Equal("VH_ATK_MOVE", ((GoldButton)Find("ConfirmAttack")!).Key);
        store.server.Answer("/city/owner", """{"_id":"foe"}""");
        city.player_id = "foe";
        // The event makes the open screen look at the owner again. Without it the button could
        // still offer a move into a city that now belongs to a foe.
        UIEventManager.TriggerEvent(Events.RefreshVisibleCities);
        store.Settle();
        Assert.Equal("VH_ATK_ATTACK", ((GoldButton)Find("ConfirmAttack")!).Key);
    }

    [Fact]
    public void A_temple_that_is_won_meanwhile_quickens_the_army()
    {
        store.server.Answer("/city/owner", "null");
        store.store.GetCity(TestStore.Home)!.armyAmount = 1e6; // large armies are slow
        Open();
        var before = Time();
        // The value of the skill has to be set before the skills are counted from the temples, and
        // the temple has to be in the store by then.
        GameSettings.skills = new() { [Skills.Rusher] = new() { value = 3 } };
        store.store.UpdateCity(TestStore.City(new(1, 1), "me", TileTypes.OuterTravelTemple), true);
        store.hub.skillsManager.InitSkillsFromTemples();
        Assert.NotEqual(before, Time());

        // Reads the last label of the first Fact on the panel, so it depends on the travel time
        // standing there first.
        string Time() => store.test.scene.Find("ConfirmAttackPanel")!.Below().OfType<Fact>().First().Below().OfType<Label>().Last().Text;
    }

    [Fact]
    public void A_scout_is_no_choice_for_the_next_army()
    {
        store.server.Answer("/city/owner", "null");
        Open();
        // Ten clicks are enough to bring 200 soldiers down to the single one that makes a scout.
        for (int i = 0; i < 10; i++)
            Find("Fewer")!.Click();
        Assert.Equal("VH_ATK_SCOUT", ((GoldButton)Find("ConfirmAttack")!).Key);
        store.hub.fsmController.SetTrigger(Triggers.ExitClick);
        // Leaves the state and closes the panel, so that the next Open builds a new choice instead
        // of finding the old one.
        UIEventManager.TriggerEvent(nameof(FSMEvents.EventsName.CloseConfirmAttackPanel));
        store.Settle();
        Open();
        Assert.Equal("VH_ATK_ATTACK", ((GoldButton)Find("ConfirmAttack")!).Key);
    }

    [Fact]
    public void What_a_lord_is_worth_is_told_before_any_scout()
    {
        // The foe's 160 against the own 100 is a ratio of 1.6, which falls in the step that brings
        // 150%. No army has been seen there, so the label for an unseen defence must stand beside
        // it.
        store.me.valorPoint = 100;
        store.store.UpdatePlayer(new() { _id = "foe", lB = 160 });
        store.server.Answer("/city/owner", """{"_id":"foe","lB":160}""");
        Open();
        var shown = Gallery.Labels(store.test.scene.Find("ConfirmAttackPanel")!).Where(label => label.Shown).ToList();
        Assert.Contains(shown, label => label.Text.Contains("150% XP"));
        Assert.Contains(shown, label => label.Key == "VH_ATK_UNSEEN");
    }

    [Fact]
    public void Against_somebody_far_too_weak_the_screen_says_that_the_few_who_go_cannot_win()
    {
        // Half the wall caps the army that is willing to go, so the million at home does not help
        // and the attack counts as beaten.
        GameSettings.demotivation = new() { wallMult = .5f };
        store.store.GetCity(TestStore.Home)!.armyAmount = 1e6;
        store.store.GetCity(there)!.level = 20;
        store.me.valorPoint = 1e6;
        store.server.Answer("/city/owner", $$"""{"_id":"foe","u":"Gruk","lB":10,"pD":"{{Utils.DateToString(Utils.dateNow)}}"}""");
        store.store.SetLastKnowArmiesByCityPosition(there, 1000, Utils.dateNow);
        Open();
        var shown = Gallery.Labels(store.test.scene.Find("ConfirmAttackPanel")!).Where(label => label.Shown).ToList();
        Assert.Contains(shown, label => label.Key == "VH_ATK_BEATEN");
        Assert.Contains(shown, label => label.Text == Utils.Text("VH_ATK_UNWILLING"));
        // A reward of nothing is told by the sentence about the unwilling army and not as a
        // percentage.
        Assert.DoesNotContain(shown, label => label.Text.Contains("0% XP"));
    }
}
