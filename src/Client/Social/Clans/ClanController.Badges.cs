namespace Vardholm.Client;

/// <summary>The clan's badges: the one on the way to the clans sums up the others.</summary>
partial class ClanController
{
    /// <summary>Preference: clans whose invitation the player has read. The badges begin at 0 in every run.</summary>
    const string readInvitations = "ReadInvitations";

    static VHNotifUI badges => hub.notifUI;

    public void RefreshNotification()
    {
        int news = Count(Badges.ClanInvitations) + Count(Badges.NoClan);
        if (me.IsInClan)
            news += Count(Badges.ClanEvents) + Count(Badges.ClanMessages) + (ImAdmin ? Count(Badges.ClanApplicants) : 0);
        badges.SetNotification(Badges.Clan, news > 0 ? 1 : 0);
        UpdateClanDonNotif();
    }

    /// <summary>A gift to the clan can be sent.</summary>
    public void UpdateClanDonNotif() =>
        badges.SetNotification(Badges.ClanGift, me is { IsInClan: true, donationsClan: true } && !store.IsAloneInClan() ? 1 : 0);

    public void AddAdminClanInvitNotif() => Add(Badges.ClanApplicants, 1);

    public void ClearOneAdminClanInvitNotif() => Add(Badges.ClanApplicants, -1);

    /// <summary>The last who asked has thought better of it, or joined another clan.</summary>
    public void ClearAdminClanInvitNotif() => Set(0, Badges.ClanApplicants);

    /// <summary>Only what the player has not read is news. An invitation that was withdrawn and comes again is a new one.</summary>
    void CountInvitations()
    {
        string[] invited = [.. invitDatas.Select(clan => clan.clanId)],
            read = [.. invited.Intersect(hub.preferences.Text(readInvitations).Split(' '))];
        hub.preferences.Set(readInvitations, string.Join(' ', read));
        Set(read.Length < invited.Length ? 1 : 0, Badges.ClanInvitations);
    }

    /// <summary>The leader has seen who wants to join.</summary>
    public void ClearOpenInClanNotif() => Set(0, Badges.NoClan, Badges.ClanEvents, Badges.ClanApplicants);

    public void ClearOpenMessageClanNotif() => Set(0, Badges.ClanMessages, Badges.ClanEvents);

    public void ClearOpenNoClanNotif() => Set(0, Badges.NoClan);

    public void ClearInvitClanNotif()
    {
        hub.preferences.Set(readInvitations, string.Join(' ', invitDatas.Select(clan => clan.clanId)));
        Set(0, Badges.ClanInvitations);
    }

    static int Count(string badge) => badges.GetNotification(badge);

    void Add(string badge, int count)
    {
        badges.AddNotification(badge, count);
        RefreshNotification();
    }

    void Set(int count, params string[] names)
    {
        foreach (var badge in names)
            badges.SetNotification(badge, count);
        RefreshNotification();
    }
}
