namespace Vardholm.Client;

/// <summary>On the way to the shop: each day has a new gem there.</summary>
public sealed class ShopButtonScript : Component
{
    public const string DateForGemRefresh = "DateForGemRefresh";
    const double Pause = 15;
    double nextLook;

    static int Today => Utils.dateNow.Year * 1000 + Utils.dateNow.DayOfYear;

    protected override void OnSetUp() => ((Button)Node).Clicked += () => hub.vhTracking.Track(Tracker.All, "CLICK_SHOP");

    protected override void OnUpdate()
    {
        if (Scene.Clock.Now < nextLook || !hub.gameInfo.GameIsLoaded || hub.seasonController.IsBronze)
            return;
        nextLook = Scene.Clock.Now + Pause;
        if (!hub.preferences.Has(DateForGemRefresh))
            SeeGem(); // whoever is new here has missed none
        hub.notifUI.SetNotification(Badges.GemsInShop, hub.preferences.Int(DateForGemRefresh) == Today ? 0 : 1);
    }

    /// <summary>The player has looked at today's.</summary>
    public static void SeeGem()
    {
        hub.preferences.Set(DateForGemRefresh, Today);
        hub.notifUI.SetNotification(Badges.GemsInShop, 0);
    }
}
