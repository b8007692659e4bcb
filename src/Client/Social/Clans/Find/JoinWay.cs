namespace Vardholm.Client;

/// <summary>What the player can do about a clan now. Its list entry and its sheet offer the same.</summary>
/// <param name="Key">The word on the button.</param>
/// <param name="Until">The end of the wait after leaving.</param>
public sealed record JoinWay(string Key, bool Invited, Action? Go, DateTime Until = default)
{
    static ClanController clans => hub.clanController;

    public bool IsWait => Until != default;

    public string Left => Utils.FormatDate2Infos(Until - Utils.dateNow);

    public static JoinWay To(SimpleClanData clan)
    {
        bool invited = clans.invitDatas.Exists(invitation => invitation.clanId == clan.id);
        if (WaitFor(clan.id, invited) is { } wait)
            return wait;
        if (clans.requestDatas.Exists(request => request.clanId == clan.id))
            return new("VH_CLAN_ASKED", invited, null);
        if (invited)
            return new("VH_JOIN", true, () => clans.AcceptClanInvit(clan.id));
        if (clan.memberCount >= ClanWords.Room)
            return new("VH_CLAN_FULL", false, null);
        return clan.isOpen ? new("VH_JOIN", false, () => clans.SendJoinClan(clan)) : new("VH_APPLY", false, () => clans.SendJoinRequest(clan));
    }

    /// <summary>None unless the player has just left the clan.</summary>
    public static JoinWay? WaitFor(string clanId, bool invited = true) =>
        me.isClanLeavedRecently(clanId) ? new("", invited, null, me.GetClanLeavedDate(clanId).AddHours(GameSettings.lockJoinClanAfterLeave)) : null;

    /// <summary>Green joins at once, plain asks; what cannot be done is grey and says why.</summary>
    public ActionButton Button(ButtonSize size)
    {
        ActionButton button = Key == "VH_JOIN" ? new YesButton { Name = "JoinClan" } : new PlainButton { Name = "JoinClan" };
        (button.Size, button.Key, button.Clicked, button.Interactable) = (size, Key, Go, Go != null);
        if (Invited && Go != null)
            button.Icon = "mail";
        if (!IsWait)
            return button;
        (button.Icon, button.Text) = ("clock", Left);
        button.Add(new Wait(this));
        return button;
    }

    /// <summary>Counts down, and offers the clan again at the end.</summary>
    sealed class Wait(JoinWay way) : Component
    {
        protected override void OnUpdate()
        {
            if (way.Until <= Utils.dateNow)
                UIEventManager.TriggerEvent(Events.RefreshNoClanInvitPanel);
            else
                ((ActionButton)Node).Text = way.Left;
        }
    }
}
