namespace Vardholm.Client;

/// <summary>A clan that invited the player, or that the player asked to join.</summary>
public sealed record ClanInvitData(string clanId, string clanName, int memberCount, double clanPower, string[] clanLanguage)
{
    public ClanInvitData(ClanModel clan)
        : this(clan._id, clan.u, clan.c, clan.lB, clan.lg) { }
}
