/*
 * Checks which services NetworkData switches on for each environment, and what SetVA takes back in
 * production.
 */
namespace Vardholm.Client.Tests;

public class NetworkDataTests
{
    [Theory]
    //                           title      sandbox  analytics trackers  reports
    [InlineData(Environnement.dev, "VHDEV", 0, false, false)]
    [InlineData(Environnement.stage, "VHSTAGE", 0, false, true)]
    [InlineData(Environnement.beta, "VHBETA", 0, false, true)]
    [InlineData(Environnement.prod, "VHPROD", 1, true, true)]
    [InlineData((Environnement)9, null, 0, false, false)]
    public void An_environment_decides_who_hears_of_the_game(Environnement env, string? title, int attribution, bool analytics, bool live)
    {
        // A number outside the enumeration, such as 9, gets no title and leaves the trackers off.
        var data = new NetworkData(env);
        Assert.Equal((title, attribution, analytics), (data.playFabId, data.adjustEnvironment, data.enableGameAnalyticsEvents));
        // These four go together, so one expected value serves them all.
        Assert.All([data.enableEngineEvents, data.enableAdjustEvents, data.enableFacebookEvents, data.SendApiError], on => Assert.Equal(live, on));
        Assert.True(data.launchDeferredDeeplink && data.enableIAP);
    }

    [Fact]
    public void A_version_under_review_plays_in_production_without_being_counted()
    {
        var data = new NetworkData(Environnement.prod);
        data.SetVA();
        // The title stays that of production, while attribution falls from 1 to 0 and analytics go
        // off.
        Assert.Equal(("VHPROD", 0, false), (data.playFabId, data.adjustEnvironment, data.enableGameAnalyticsEvents));
    }
}
