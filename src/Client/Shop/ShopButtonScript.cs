namespace Vardholm.Client;

/// <summary>On the way to the shop: each day has a new gem there.</summary>
public sealed class ShopButtonScript : Component
{
    public const string DateForGemRefresh = "DateForGemRefresh";
    const double Pause = 15;
    double nextLook;

    protected override void OnSetUp() => ((Button)Node).Clicked += () => hub.vhTracking.Track(Tracker.All, "CLICK_SHOP");

    protected override void OnUpdate()
    {
        if (Scene.Clock.Now < nextLook || !hub.gameInfo.GameIsLoaded || hub.seasonController.IsBronze)
            return;
        nextLook = Scene.Clock.Now + Pause;
        int today = Utils.dateNow.Year * 1000 + Utils.dateNow.DayOfYear,
            seen = hub.preferences.Int(DateForGemRefresh, today);
        hub.preferences.Set(DateForGemRefresh, today);
        if (seen != today)
            hub.notifUI.AddNotification(Badges.GemsInShop, 1);
    }
}
