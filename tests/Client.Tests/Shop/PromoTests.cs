/*
 * Plays a game that has finished loading and checks which promo, offer, gift or code result the
 * player gets to see. The constructor brings the state machine and the loaded flag to that point,
 * and the tests then call ShowPopUp themselves, as often as they need a new start. Time passes
 * through the test store's waits, so a missing promo is judged after a fixed span. What has been
 * told before is remembered in the preferences, which a test sets by hand to choose its starting
 * point.
 */
using Vardholm.Engine;

namespace Vardholm.Client.Tests;

public sealed class PromoTests : IDisposable
{
    readonly TestStore store = new();
    GameManager hub => store.hub;
    PopUpPromo Promo => hub.uiManager.popUpPromo!;

    public PromoTests()
    {
        // The trigger comes before the loaded flag, and the wait lets the state machine settle
        // before a test opens a screen or asks for a promo.
        store.test.Do(() => hub.fsmController.SetTrigger(Triggers.LoadComplete));
        hub.gameInfo.SetGameIsLoad();
        store.test.Wait(.3);
    }

    public void Dispose() => store.Dispose();

    /// <summary>The most important one, once on each device, and nothing before a finished season has been looked at.</summary>
    [Fact]
    public void At_most_one_thing_is_told_after_loading()
    {
        store.me.level = 50;
        Assert.Equal("VH_POPUP_ADVISORS_TITLE", Load());
        Assert.NotEqual("VH_POPUP_ADVISORS_TITLE", Load());
        // Clearing the stored mark makes the advisors' promo due again. Without this the next
        // check would pass because of the mark and prove nothing about the dates.
        hub.preferences.Set("PromoAdv", 0);
        store.me.dateWeaponMaster = store.me.dateCommander = store.me.dateWatcher = store.me.dateRecolter = Utils.dateNow.AddDays(1);
        store.me.startHourWatcher = 1;
        Assert.NotEqual("VH_POPUP_ADVISORS_TITLE", Load()); // they serve already
        // One advisor is missing again, so the null below comes from the movement against a foe
        // and not from a full staff.
        store.me.dateCommander = default;
        store.store.dataMovements.to["foe"] = new PvpMovementData();
        Assert.Null(Load());
        store.store.dataMovements.to.Clear();
        store.me.newSeason = true;
        Assert.Null(Load());
    }

    /// <summary>Such as that of new recruits.</summary>
    [Fact]
    public void What_is_told_waits_until_the_screen_that_opened_first_is_closed()
    {
        store.me.level = 50;
        store.test.Do(() => Ways.Open(Screen.IdleRecruiter));
        store.test.Do(Promo.ShowPopUp);
        // Load finds a promo within .7 seconds, so after 3 seconds an inactive node means that it
        // is held back and not merely late.
        store.test.Wait(3);
        Assert.False(Promo.Node.Active);
        store.test.Do(Ways.Close);
        store.test.Wait(.5);
        Assert.True(Promo.Node.Active);
    }

    /// <summary>The winners of a season close, and the letter of the next one opens.</summary>
    [Fact]
    public void What_is_told_does_not_cover_the_letter_of_a_new_season()
    {
        store.me.level = 50;
        hub.seasonController.playerLastSeasonsInfo = new([new() { id = 23 }]);
        store.test.Do(() => hub.fsmController.SetTrigger(Triggers.OpenEndSeasonPanel));
        store.test.Do(Promo.ShowPopUp);
        store.test.Wait(2);
        store.test.Do(Ways.Close); // the result; nobody is known to have won
        store.test.Wait(3);
        Assert.Equal(("OpenSeasonInfo", false), (hub.fsmController.State, Promo.Node.Active));
    }

    /// <summary>
    /// A promo is left waiting behind the open screen when the game restarts. The wait has to end
    /// quietly: the game counts as not loaded, and no exception reaches the handler that collects
    /// them in the second after the restart.
    /// </summary>
    [Fact]
    public void What_still_waits_ends_with_the_game()
    {
        store.test.Do(() => Ways.Open(Screen.IdleRecruiter));
        store.test.Do(Promo.ShowPopUp);
        store.test.Wait(1);
        var faults = new List<Exception>();
        store.test.scene.Failed = (_, fault) => faults.Add(fault);
        hub.RestartGame();
        store.test.Wait(1);
        Assert.Equal((false, 0), (hub.gameInfo.GameIsLoaded, faults.Count));
    }

    /// <summary>An offer shows itself once, whether or not its button is ever to be seen.</summary>
    [Fact]
    public void An_offer_does_not_come_again_at_every_start()
    {
        (store.me.level, store.me.createDate, store.me.progressiveBundleDate) = (50, Utils.dateNow.AddDays(-9), Utils.dateNow);
        // The advisors' promo counts as told, or it would take the first of the five turns from
        // the offers.
        hub.preferences.Set("PromoAdv", 1);
        GameSettings.customPacks =
        [
            new()
            {
                Content =
                [
                    [new() { saphirs = 5 }],
                ],
            },
        ];
        hub.bundlesManager.SetupProgressiveBundles("""[{"type":"pb01","index":1}]""");
        hub.bundlesManager.SetupPromoBundle("""{"startDate":"2024-03-04","endDate":"2024-03-18","reward":{"sd":5}}""");
        store.test.Do(hub.shopController.Init);
        store.Settle();
        // Three offers are set up: a custom pack, a progressive bundle and a promo bundle. They
        // take one start apiece, so starts one to three show the panel and starts four and five
        // find nothing left.
        Assert.Equal([true, true, true, false, false], Enumerable.Range(0, 5).Select(_ => Shows()).ToList());

        // Stands for one start of the game: the bundles are initialized anew, then the promo is
        // asked for. The result is read before Ways.Close, which hides the panel and leaves the
        // next turn a clean screen.
        bool Shows()
        {
            store.test.Do(hub.bundlesManager.Initialize);
            store.test.Do(Promo.ShowPopUp);
            store.test.Wait(1.2);
            bool shown = hub.uiManager.bundlesPanel.Node.Active;
            store.test.Do(Ways.Close);
            store.test.Wait(.5);
            return shown;
        }
    }

    /// <summary>A gift that is gone is no fault of the player's link.</summary>
    [Theory]
    [InlineData(200, 100, "")]
    [InlineData(733, 0, "VH_GIFT_TAKEN")]
    public void A_gift_link_says_when_it_was_used(int answer, int sapphires, string says)
    {
        store.server.Answer("/player/claimReward", """{"saphirs":100}""", answer);
        store.me.createDate = Utils.dateNow;
        store.test.Do(() => hub.fsmController.SetTrigger(Triggers.LoadComplete));
        store.test.Do(() => hub.deepLinkManager.OnDeepLinkActivated("vardholm://x?redeem_your_reward"));
        store.test.Wait(4);
        store.Settle();
        var labels = Gallery.Labels(hub.popup.Node).Where(label => label.Shown).Select(label => label.Shows);
        // With an empty text both second values are false, so that row checks the sapphires alone
        // and looks up no text. For 733 the words must stand among the shown labels.
        Assert.Equal((sapphires, says != ""), (store.me.sapphire, says != "" && labels.Contains(Utils.Text(says))));
    }

    /// <summary>What was shown; it closes on a click beside it.</summary>
    string? Load()
    {
        // Returns the text key of the title, which does not depend on the language, or null if no
        // promo came up in time.
        store.test.Do(Promo.ShowPopUp);
        store.test.Wait(.7);
        if (!Promo.Node.Active)
            return null;
        var title = Gallery.Labels(Promo.Node).First(label => label.Name == "Title").Key;
        store.test.Do(((Button)Promo.Node.Children[0].Children[0]).Click);
        // The promo must be gone before the next call, which would otherwise take the old one for
        // a new one.
        Assert.False(Promo.Node.Active);
        return title;
    }

    /// <summary>
    /// The server's answer is prepared in all three rows, but the short code must be stopped before
    /// it is asked. That row therefore expects no gift although the answer would be 200.
    /// </summary>
    [Theory]
    [InlineData("ABC", 200, false, 0, true)] // too short to be sent
    [InlineData("WELCOME", 732, true, 0, true)]
    [InlineData("WELCOME", 200, true, 100, false)]
    public void A_code_brings_its_gift_or_says_why_not(string code, int answer, bool sent, int sapphires, bool staysOpen)
    {
        store.server.Answer("/player/claimPromoCode", """{"saphirs":100}""", answer);
        var panel = hub.Scene.First<RedeemPanelScript>(true)!;
        store.test.Do(panel.Open);
        var field = (Field)hub.Scene.Find("CodeField")!;
        store.test.Do(() =>
        {
            field.Text = code;
            // The change is reported by hand after the text is set, so that the panel learns of
            // the code before the button is clicked.
            field.Changed!(code);
            ((Button)hub.Scene.Find("ClaimCode")!).Click();
        });
        store.Settle();
        Assert.Equal(sent, store.server.Asked.Any(call => call.Contains("claimPromoCode")));
        // The field is marked wrong for 732 alone. The short code leaves the panel open too, but
        // its field stays unmarked, since its row carries the answer 200.
        Assert.Equal((sapphires, staysOpen, answer == 732), (store.me.sapphire, panel.Node.Active, field.Wrong));
    }
}
