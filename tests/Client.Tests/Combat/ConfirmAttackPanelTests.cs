namespace Vardholm.Client.Tests;

public sealed class ConfirmAttackPanelTests : IDisposable
{
    static readonly Loc there = new(14, 20);
    readonly TestStore store = new();

    public ConfirmAttackPanelTests()
    {
        store.store.UpdateCity(TestStore.City(there, type: TileTypes.NeutralCity, id: "there"), false);
        store.store.GetCity(TestStore.Home)!.armyAmount = 200;
        store.hub.fsmController.SetTrigger(Triggers.LoadComplete);
        store.test.Step(3);
    }

    public void Dispose() => store.Dispose();

    void Open()
    {
        store.hub.actionController.attack = new(store.store.GetCity(TestStore.Home)!, store.store.GetCity(there)!, [there, TestStore.Home]);
        UIEventManager.TriggerEvent(nameof(FSMEvents.EventsName.OpenConfirmAttackPanel));
        store.Settle();
    }

    Button? Find(string name) => store.test.scene.Find(name) as Button;

    [Fact]
    public void Enter_sends_the_army_once()
    {
        store.server.Answer("/city/owner", "null");
        Open();
        var button = Find("ConfirmAttack")!;
        Assert.True(button.Answers);
        store.test.scene.Input.Keys.Add(Key.Enter);
        store.test.Step(2);
        Assert.False(button.Answers);
    }

    [Fact]
    public void An_unknown_owner_closes_the_screen_and_says_so()
    {
        store.server.Answer("/city/owner", "", 409);
        Open();
        Assert.Null(Find("ConfirmAttack"));
        Assert.True(store.hub.popup.guiPopup.Node.Shown);
    }

    [Fact]
    public void Who_owns_too_much_is_told_why_he_cannot_attack()
    {
        store.server.Answer("/city/owner", "null");
        store.me.conquestCounter = GameSettings.conquestLimit;
        Open();
        Assert.Null(Find("ConfirmAttack"));
        Assert.Equal("VH_ATKCONF_GREYLIMITATION", ((Label)store.test.scene.Find("WhyNoAttack")!).Key);
    }

    [Fact]
    public void Against_a_city_that_nobody_rules_the_odds_are_shown()
    {
        store.server.Answer("/city/owner", "null");
        store.store.SetLastKnowArmiesByCityPosition(there, 1000, Utils.dateNow);
        Open();
        var shown = Gallery.Labels(store.test.scene.Find("ConfirmAttackPanel")!).Where(label => label.Shown).Select(label => label.Key).ToList();
        Assert.Contains("VH_ATK_POWER", shown);
        Assert.Contains("VH_ATK_DEFENCE", shown);
        Assert.Contains("VH_ATK_BEATEN", shown);
    }

    [Fact]
    public void Whose_city_falls_meanwhile_sees_that_he_would_attack()
    {
        var city = store.store.GetCity(there)!;
        city.player_id = store.me._id;
        store.server.Answer("/city/owner", $$"""{"_id":"{{store.me._id}}"}""");
        Open();
        Assert.Equal("VH_ATK_MOVE", ((GoldButton)Find("ConfirmAttack")!).Key);
        store.server.Answer("/city/owner", """{"_id":"foe"}""");
        city.player_id = "foe";
        UIEventManager.TriggerEvent(Events.RefreshVisibleCities);
        store.Settle();
        Assert.Equal("VH_ATK_ATTACK", ((GoldButton)Find("ConfirmAttack")!).Key);
    }

    [Fact]
    public void A_scout_is_no_choice_for_the_next_army()
    {
        store.server.Answer("/city/owner", "null");
        Open();
        for (int i = 0; i < 10; i++)
            Find("Fewer")!.Click();
        Assert.Equal("VH_ATK_SCOUT", ((GoldButton)Find("ConfirmAttack")!).Key);
        store.hub.fsmController.SetTrigger(Triggers.ExitClick);
        UIEventManager.TriggerEvent(nameof(FSMEvents.EventsName.CloseConfirmAttackPanel));
        store.Settle();
        Open();
        Assert.Equal("VH_ATK_ATTACK", ((GoldButton)Find("ConfirmAttack")!).Key);
    }

    [Fact]
    public void What_a_lord_is_worth_is_told_before_any_scout()
    {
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
        GameSettings.demotivation = new() { wallMult = .5f };
        store.store.GetCity(TestStore.Home)!.armyAmount = 1e6;
        store.store.GetCity(there)!.level = 20;
        store.me.valorPoint = 1e6;
        store.store.UpdatePlayer(new() { _id = "foe", u = "Gruk" });
        var foe = store.store.GetPlayer("foe")!;
        (foe.valorPoint, foe.lastPlayedDate) = (10, Utils.dateNow);
        store.server.Answer("/city/owner", """{"_id":"foe"}""");
        store.store.SetLastKnowArmiesByCityPosition(there, 1000, Utils.dateNow);
        Open();
        var shown = Gallery.Labels(store.test.scene.Find("ConfirmAttackPanel")!).Where(label => label.Shown).ToList();
        Assert.Contains(shown, label => label.Key == "VH_ATK_BEATEN");
        Assert.Contains(shown, label => label.Text == Utils.Text("VH_ATK_UNWILLING"));
        Assert.DoesNotContain(shown, label => label.Text.Contains("0% XP"));
    }
}
