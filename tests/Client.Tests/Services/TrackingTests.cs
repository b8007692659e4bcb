/*
 * Checks which events leave the game, depending on the player's consent. The class is itself the
 * analytics the tracking manager talks to: the constructor puts it in place, and each event
 * arrives as one line of service, name and values in sent. Everything fires the various kinds of
 * tracking, so the same calls can be compared without and with consent.
 */
namespace Vardholm.Client.Tests;

public sealed class TrackingTests : IDisposable, IAnalytics
{
    readonly TestScene game = TestScene.WithHub();
    readonly List<string> sent = [];
    VHTrackingManager Tracking => game.hub.vhTracking;

    public TrackingTests()
    {
        game.Step(2);
        Tracking.analytics = this;
    }

    public void Dispose() => game.Dispose();

    void IAnalytics.Event(string service, string name, params IReadOnlyList<(string Key, object Value)> values) =>
        sent.Add($"{service} {name}{string.Concat(values.Select(value => $" {value.Key}={value.Value}"))}");

    void Everything()
    {
        Tracking.Track(Tracker.All, "CLICK_SHOP");
        Tracking.Track(Tracker.All, "FIRST_IAP", 1);
        Tracking.TrackTutorial("Step", "TutCityList00");
        Tracking.SendDDNATracking("sendAttack");
        Tracking.SendTrackSaphPurchase("renameCity", 100, 0);
        Tracking.RecordSoftTransaction("calendar", new() { saphirs = 5 });
        Tracking.TrackIAPSapphirEvent(new() { localizePrice = 1, devise = "EUR" }, "t");
    }

    [Theory]
    [InlineData(null)] // not yet asked
    [InlineData(0)]
    public void Without_consent_not_one_event_is_kept_or_sent(int? answer)
    {
        if (answer is { } said)
            game.preferences.Set(VHTrackingManager.Consent, said);
        // Tester mode is on, and still the debug list has to stay empty without consent.
        game.hub._modeTester = true;
        Everything();
        Assert.Empty(sent);
        Assert.Empty(Tracking.debugTrackList);
        // The mark for events that go out once must not be set here, or the first purchase would
        // be lost after a later consent.
        Assert.False(game.preferences.Has("SENT_FIRST_IAP"));
    }

    [Fact]
    public void With_consent_each_service_hears_its_own_name_and_some_events_only_once()
    {
        game.preferences.Set(VHTrackingManager.Consent, 1);
        Everything();
        Assert.Contains("engine click_shop", sent);
        Assert.Contains("GameAnalytics shop:open", sent);
        Assert.Contains(sent, line => line.StartsWith("deltaDNA renameCity type=PURCHASE spent PREMIUM Sapphire=100", StringComparison.Ordinal));
        sent.Clear();
        // Of these three calls one line is left: the first was already sent by Everything, the
        // second has an unknown key, and the third is limited to a single service.
        Tracking.Track(Tracker.All, "FIRST_IAP", 1);
        Tracking.Track(Tracker.All, "NO_SUCH_KEY");
        Tracking.Track(Tracker.Build(false, true, false, false), "CLICK_SHOP");
        Assert.Equal(["GameAnalytics shop:open"], sent);
    }

    [Fact]
    public void Opening_the_portrait_and_the_skills_is_told_but_not_the_way_back()
    {
        game.preferences.Set(VHTrackingManager.Consent, 1);
        var tabs = game.scene.First<PlayerPanelScript>(true)!.tabs;
        // Avatar and SkillTree are told when they are entered from PlayerInfo. The second
        // SkillTree comes from Stats and counts as the way back, so two lines are expected for six
        // changes.
        foreach (var panel in new[] { "PlayerInfo", "Avatar", "PlayerInfo", "SkillTree", "Stats", "SkillTree" })
            tabs.SelectPanel(panel);
        Assert.Equal(["engine open_avatar", "engine open_skilltree"], sent.Where(line => line.StartsWith("engine", StringComparison.Ordinal)));
    }
}
