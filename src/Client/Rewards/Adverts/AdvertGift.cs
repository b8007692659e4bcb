/*
 * Leads from a click to the gift: Take checks and locks, Watch shows the advert, and Claim asks
 * the server and hands out the reward. A stored mark remembers a gift still owed, and the player's
 * next date holds the pause between gifts.
 */
namespace Vardholm.Client;

/// <summary>The gift for watching an advert, with its pause until the next one. Subscribers take it without watching.</summary>
public static class AdvertGift
{
    public const string OnMap = "Android_Rewarded_UIG",
        InShop = "Rewarded_Android";

    /// <summary>An advert was watched whose gift has not arrived: the next try needs no advert.</summary>
    const string Owed = "AdvertOwed";

    public static bool IsVip => Pass.Monthly.Standing == Pass.State.Subscribed;

    public static TimeSpan UntilNext => me.nextClickedDateAds - Utils.dateNow;

    /// <summary>
    /// The game data is checked first, and the pause and the advert are looked at only when it is
    /// there.
    /// </summary>
    public static bool IsAvailable => GameManager.Data != null && UntilNext <= TimeSpan.Zero && (IsVip || hub.adverts.Ready);

    /// <param name="from">Names the button for the tracking.</param>
    public static async Task Take(string placement, string from)
    {
        if (hub.gameInfo.IsTakingAdvertGift || !IsAvailable)
            return;
        // Set before the first await, so a second click during the advert returns at once. The
        // finally block releases it even when something throws.
        hub.gameInfo.IsTakingAdvertGift = true;
        try
        {
            // The order counts: subscribers and players with an owed gift never reach Watch.
            if (IsVip || hub.preferences.Int(Owed) == 1 || await Watch(placement, from))
                await Claim();
        }
        finally
        {
            hub.gameInfo.IsTakingAdvertGift = false;
        }
    }

    static async Task<bool> Watch(string placement, string from)
    {
        hub.vhTracking.SendDDNAAdClickTracking("advertisingClick", from);
        var end = await hub.adverts.Show(placement);
        if (end == AdvertEnd.Failed)
            hub.popup.Tell(Utils.Text("VH_ADS_CANT"), VHPopUpType.ERROR);
        // A skipped advert gives no gift and no message, as only a failure is reported.
        return end == AdvertEnd.Watched;
    }

    static async Task Claim()
    {
        // Stored before the request, so the claim outlives a missing answer. Any answer clears it
        // and restarts the pause, even one that grants nothing.
        hub.preferences.Set(Owed, 1);
        if (await Orders.Give(VHApi.AddRewardFromAd(), Codes.TooEarly) is not { } answer)
            return;
        hub.preferences.Delete(Owed);
        me.nextClickedDateAds = Utils.dateNow.AddMinutes(GameSettings.minuteBetweenAds);
        hub.notifUI.SetNotification(Badges.AdsCanBeSeen, 0);
        if (!answer.Granted)
        {
            hub.popup.Tell(Utils.Text("VH_ADS_CANT"), VHPopUpType.ERROR);
            return;
        }
        hub.vhTracking.RecordSoftTransaction("advertising", GameSettings.adsReward);
        hub.rewardList.SetupReward(GameSettings.adsReward);
    }
}
