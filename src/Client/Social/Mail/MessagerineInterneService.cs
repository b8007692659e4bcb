namespace Vardholm.Client;

/// <summary>
/// The player's letters and the gifts of the clan. Answers may cross each other and the player's own deeds on their way, so what is known
/// here to be read, taken or burnt stays so, and the badges are always counted anew.
/// </summary>
public sealed class MessagerineInterneService
{
    static readonly DateTime earliest = new(1999, 1, 1, 0, 0, 0, DateTimeKind.Utc);
    readonly HashSet<string> burnt = [];

    static GameData store => hub.gameData;

    public DateTime GetLastDateInternalMessage() =>
        store.lastDateInternalMessage > earliest ? store.lastDateInternalMessage : store.lastDateInternalMessage = earliest;

    /// <summary>Asks for newer letters. The server takes equal questions only every other second, so one that comes too early waits.</summary>
    public void GetInternalMessage()
    {
        var request = VHApi.GetInternalMessages(GetLastDateInternalMessage());
        if (hub.httpService.CanSendThisRequestPremptiveCheck(request))
            hub.httpService.SendRequest(request, Take, VHService.Base);
        else
            VHScheduler.GetInstance()?.ScheduleIn(GetInternalMessage, Utils.dateNow.AddSeconds(2));

        void Take(VHResponseInfo answer)
        {
            if (answer.Granted && answer.Read<MessagerieInterneMsg[]>() is { } letters)
                AddInternalMessages(letters);
        }
    }

    /// <summary>Asks for all letters: those that the server no longer has go here too.</summary>
    public void RefreshInternalMessage()
    {
        var all = VHApi.GetInternalMessages(earliest);
        if (!hub.httpService.CanSendThisRequestPremptiveCheck(all)) // the answer to the last one is fresh enough
            return;
        string[] before = [.. store.internalMessages.Concat(store.clanInternalMessages).Select(letter => letter._id)];
        hub.httpService.SendRequest(all, Take, VHService.Base);

        void Take(VHResponseInfo answer)
        {
            if (!answer.Granted || answer.Read<MessagerieInterneMsg[]>() is not { } letters)
                return;
            var gone = before.Except(letters.Select(letter => letter._id)).ToHashSet();
            store.internalMessages.RemoveAll(letter => gone.Contains(letter._id));
            store.clanInternalMessages.RemoveAll(letter => gone.Contains(letter._id));
            AddInternalMessages(letters);
            UIEventManager.TriggerEvent(Events.RefreshClanInfoPanel);
        }
    }

    public void AddInternalMessages(MessagerieInterneMsg[] letters)
    {
        foreach (var letter in letters.Where(letter => !burnt.Contains(letter._id)))
        {
            if (letter.GetDate() > GetLastDateInternalMessage())
                store.lastDateInternalMessage = letter.GetDate();
            Put(letter.isClan ? store.clanInternalMessages : store.internalMessages, letter);
        }
        Tell();
    }

    static void Put(List<MessagerieInterneMsg> list, MessagerieInterneMsg letter)
    {
        int at = list.FindIndex(known => known._id == letter._id);
        if (at < 0)
            list.Add(letter);
        else
        {
            if (list[at].isUsed)
                letter.uD = list[at].uD;
            list[at] = letter;
        }
    }

    /// <summary>The newest first.</summary>
    public List<MessagerieInterneMsg> GetInternalMessagesList() => Sorted(store.internalMessages);

    public List<MessagerieInterneMsg> GetClanInternalMessagesList() => Sorted(store.clanInternalMessages);

    static List<MessagerieInterneMsg> Sorted(List<MessagerieInterneMsg> letters) => [.. letters.OrderByDescending(letter => letter.GetDate())];

    /// <summary>One without a gift. The server is told, as this device may forget its letters.</summary>
    public void Read(string id)
    {
        SetUsed(id);
        hub.httpService.SendRequest(VHApi.ClaimInternalMessage(id), Take, VHService.Base);

        static void Take(VHResponseInfo answer)
        {
            if (answer.Granted && answer.Read<RewardData>() is { } reward)
                hub.rewardList.SetupReward(reward); // templars alone do not make a letter look like a gift
        }
    }

    public void SetUsed(params IEnumerable<string> ids) => SetUsed(store.internalMessages, ids);

    public void SetUsedClan(IEnumerable<string> ids) => SetUsed(store.clanInternalMessages, ids);

    static void SetUsed(List<MessagerieInterneMsg> list, IEnumerable<string> ids)
    {
        var used = ids.ToHashSet();
        foreach (var letter in list.Where(letter => !letter.isUsed && used.Contains(letter._id)))
            letter.uD = Utils.DateToString(Utils.dateNow);
        Tell();
    }

    public void DeleteInternalMessage(params IEnumerable<string> ids)
    {
        burnt.UnionWith(ids);
        store.internalMessages.RemoveAll(letter => burnt.Contains(letter._id));
        Tell();
    }

    static void Tell()
    {
        hub.notifUI.SetNotification(Badges.Mail, store.internalMessages.Count(letter => !letter.isUsed));
        hub.notifUI.SetNotification(Badges.ClanMail, store.clanInternalMessages.Count(letter => letter.HasGift));
        UIEventManager.TriggerEvent(Events.RefreshMessagerie);
    }
}
