/*
 * Shows the unused gifts among the clan's internal messages and claims them with one order.
 * Showing the page listens for the message event, asks the service for news at most once a minute,
 * and draws at once from what is already held; the event then draws again. Claiming records the
 * reward, marks the messages as used and moves on to the clan's info page.
 */
namespace Vardholm.Client;

/// <summary>The gifts of clan-mates, taken all at once.</summary>
public sealed partial class DonsDalliesPanel : Component
{
    const double secondsBetweenRefreshes = 60;

    /// <summary>
    /// Scene time before which showing the page again sends no request. It is set before the
    /// request goes out, so quick reopening does not repeat it.
    /// </summary>
    double nextCheck;

    static IEnumerable<MessagerieInterneMsg> Gifts =>
        hub.messagerineInterneService.GetClanInternalMessagesList().Where(letter => !letter.isUsed && letter.g != null);

    protected override void OnSetUp() => claimBtn.Clicked = () => Run(Claim);

    protected override void OnEnable()
    {
        if (GameManager.Data == null)
            return;
        UIEventManager.StartListening(Events.RefreshMessagerie, _ => Refresh(), WhileShown);
        if (Scene.Clock.Now >= nextCheck)
        {
            nextCheck = Scene.Clock.Now + secondsBetweenRefreshes;
            hub.messagerineInterneService.RefreshInternalMessage();
        }
        list.Rewind();
        Refresh();
    }

    void Refresh()
    {
        var gifts = Gifts.ToList();
        list.Show(CardRows.Of(gifts.Select(letter => new DonsItemScript(letter)), rowLength, DonsItemScript.CardHeight));
        totalCard.Active = gifts.Count > 0;
        total.Setup(RewardData.AgregateReward(gifts.Select(letter => letter.g!)));
    }

    async Task Claim()
    {
        // Listed before the await: a gift that arrives while the order is under way is not in this
        // list and stays unmarked.
        var taken = Gifts.ToList();
        if (await Orders.Give(VHApi.ClaimAllGiftClan(), Codes.NothingToClaim) is not { } answer)
            return;
        // An answer without Granted pays nothing, yet the messages are still marked as used below
        // and so leave the list.
        if (answer.Granted)
        {
            var sum = RewardData.AgregateReward(answer.Read<RewardData[]>() ?? []);
            hub.rewardList.SetupReward(sum);
            hub.vhTracking.RecordSoftTransaction("receivedonsclan", sum);
        }
        hub.messagerineInterneService.SetUsedClan(taken.Select(letter => letter._id));
        ClanController.Show("ClanInfo");
    }
}
