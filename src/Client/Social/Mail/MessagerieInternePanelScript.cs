/*
 * Keeps the mail window in step with the letters that the mail service holds, and sends the
 * player's orders. OnSetUp ties the buttons to their tasks; OnEnable starts listening and draws
 * the first state. The tasks that claim or delete ask the server, then tell the service, whose
 * event leads to Refresh. They clear selectedMSG before telling it, so that this Refresh opens the
 * newest letter left.
 */
namespace Vardholm.Client;

/// <summary>The player's letters: the pile on the left, the open one on the right. A letter without a gift counts as read once it is open.</summary>
public sealed partial class MessagerieInternePanelScript : Component
{
    const double secondsBetweenAges = 30;

    /// <summary>For which the button rests: the second half of a double click is not meant for the next letter.</summary>
    const double secondsBetweenBurnings = .5;

    string selectedMSG = "";
    double burntAt = double.NegativeInfinity;

    static MessagerineInterneService mail => hub.messagerineInterneService;

    /// <summary>
    /// Looked up by id each time, as the service may put a new object in place of a known letter;
    /// null once the letter is gone.
    /// </summary>
    MessagerieInterneMsg? activeMsg => mail.GetInternalMessagesList().Find(letter => letter._id == selectedMSG);

    protected override void OnSetUp()
    {
        claimBTN.Clicked = () => Run(Claim);
        claimAllBTN.Clicked = () => Run(ClaimAll);
        deleteBTN.Clicked = () => Run(Delete);
        deleteAllBTN.Clicked = () => Run(() => DeleteAll([]));
        refreshBTN.Clicked = askAgainBTN.Clicked = () => mail.RefreshInternalMessage();
    }

    protected override void OnEnable()
    {
        if (GameManager.Data == null)
            return;
        UIEventManager.StartListening(Events.RefreshMessagerie, _ => Refresh(), WhileShown);
        Refresh();
        Run(KeepAges);
    }

    void Refresh()
    {
        var letters = mail.GetInternalMessagesList();
        (noMsg.Active, messageContent.Active) = (letters.Count == 0, letters.Count > 0);
        if (letters.Count == 0)
            return;
        if (activeMsg == null)
            selectedMSG = letters[0]._id;
        var rows = Rows;
        // Rows are rebuilt only if the ids or their order changed: a letter just read keeps its
        // row, a new one on top replaces them all.
        if (!rows.Select(row => row.msg._id).SequenceEqual(letters.Select(letter => letter._id)))
        {
            rows = letters.ConvertAll(letter => new MessagerieInterneItemScript(letter, SetSelected));
            list.Show(rows);
        }
        for (int i = 0; i < rows.Count; i++)
            rows[i].Setup(letters[i], letters[i]._id == selectedMSG);
        claimAllBTN.Interactable = letters.Exists(letter => letter.HasGift);
        // Has to come last: it may mark the letter read, which runs Refresh again from inside this
        // call.
        FillMessage(activeMsg!);
    }

    List<MessagerieInterneItemScript> Rows => [.. list.Rows.Cast<MessagerieInterneItemScript>()];

    void SetSelected(string id)
    {
        selectedMSG = id;
        Refresh();
        letter.SpreadsOut();
    }

    async Task KeepAges()
    {
        while (true)
        {
            await RealSeconds(secondsBetweenAges);
            foreach (var row in Rows)
                row.ShowAge();
        }
    }

    async Task Claim()
    {
        // The letter is held in open across the wait, so a choice made meanwhile does not change
        // which one is marked. An answer that is not Granted still marks it used, without showing
        // a reward.
        if (activeMsg is not { } open || await Orders.Give(VHApi.ClaimInternalMessage(open._id), Codes.NothingToClaim) is not { } answer)
            return;
        if (answer.Granted && answer.Read<RewardData>() is { } reward)
        {
            hub.rewardList.SetupReward(reward);
            hub.vhTracking.SendTrackingGetInGameMessage("IGM", open.t, reward);
        }
        selectedMSG = "";
        mail.SetUsed(open._id);
    }

    async Task ClaimAll()
    {
        // Listed before the wait, so a letter arriving meanwhile is neither tracked nor marked as
        // taken.
        var gifts = mail.GetInternalMessagesList().FindAll(letter => letter.HasGift);
        if (await Orders.Give(VHApi.ClaimAllInternalMessage(), Codes.NothingToClaim) is not { } answer)
            return;
        if (answer.Granted && answer.Read<RewardData[]>() is { } rewards)
            hub.rewardList.SetupReward(RewardData.AgregateReward(rewards));
        foreach (var letter in gifts)
            hub.vhTracking.SendTrackingGetInGameMessage("IGM_ALL", letter.t, letter.g);
        selectedMSG = "";
        mail.SetUsed(gifts.Select(letter => letter._id));
    }

    async Task Delete()
    {
        var id = selectedMSG;
        // After a burning at 10.0, a press at 10.3 is ignored and one at 10.5 goes through.
        if (Scene.Clock.Now < burntAt + secondsBetweenBurnings || await Orders.Give(VHApi.DeleteInternalMessage(id)) == null)
            return;
        (selectedMSG, burntAt) = ("", Scene.Clock.Now);
        mail.DeleteInternalMessage(id);
    }

    /// <summary>
    /// Open gifts stay. So that nothing goes unread, the newest letters are fetched first, and the player is asked about those he has not
    /// opened: again when others have come while he thought about it.
    /// </summary>
    /// <param name="given">Unread letters that he has given up.</param>
    async Task DeleteAll(string[] given)
    {
        if (await Orders.Give(VHApi.GetInternalMessages(mail.GetLastDateInternalMessage())) is not { } answer)
            return;
        mail.AddInternalMessages(answer.Read<MessagerieInterneMsg[]>() ?? []);
        var old = mail.GetInternalMessagesList().FindAll(letter => !letter.HasGift);
        string[] unread = [.. old.Where(letter => !letter.isUsed).Select(letter => letter._id)];
        // With A and B unread, the first call asks about 2. If C has come by the time the player
        // agrees, it is not in given and the question returns with 3; otherwise the burning goes
        // on.
        if (unread.Except(given).Any())
        {
            hub.popup.Ask(Utils.texts.Format("VH_MAIL_UNREAD", unread.Length), () => Run(() => DeleteAll(unread)), VHPopUpType.WARNING);
            return;
        }
        if (old.Count == 0 || await Orders.Give(VHApi.DeleteAllInternalMessage()) == null)
            return;
        selectedMSG = "";
        mail.DeleteInternalMessage(old.Select(letter => letter._id));
    }
}
