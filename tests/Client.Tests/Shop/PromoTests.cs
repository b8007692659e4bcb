using Vardholm.Engine;

namespace Vardholm.Client.Tests;

public sealed class PromoTests : IDisposable
{
    readonly TestStore store = new();
    GameManager hub => store.hub;
    PopUpPromo Promo => hub.uiManager.popUpPromo!;

    public void Dispose() => store.Dispose();

    /// <summary>The most important one, once on each device, and nothing before a finished season has been looked at.</summary>
    [Fact]
    public void At_most_one_thing_is_told_after_loading()
    {
        store.me.level = 50;
        Assert.Equal("VH_POPUP_ADVISORS_TITLE", Load());
        Assert.NotEqual("VH_POPUP_ADVISORS_TITLE", Load());
        hub.preferences.Set("PromoAdv", 0);
        store.me.newSeason = true;
        Assert.Null(Load());
    }

    /// <summary>What was shown; it closes on a click beside it.</summary>
    string? Load()
    {
        store.test.Do(Promo.ShowPopUp);
        if (!Promo.Node.Active)
            return null;
        var title = Gallery.Labels(Promo.Node).First(label => label.Name == "Title").Key;
        store.test.Do(((Button)Promo.Node.Children[0].Children[0]).Click);
        Assert.False(Promo.Node.Active);
        return title;
    }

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
            field.Changed!(code);
            ((Button)hub.Scene.Find("ClaimCode")!).Click();
        });
        store.Settle();
        Assert.Equal(sent, store.server.Asked.Any(call => call.Contains("claimPromoCode")));
        Assert.Equal((sapphires, staysOpen, answer == 732), (store.me.sapphire, panel.Node.Active, field.Wrong));
    }
}
