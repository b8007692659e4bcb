/*
 * Turns one ClanMember into read-only fields while ClanSheetData builds its list, deriving role
 * and avatar on the way.
 */
namespace Vardholm.Client;

/// <summary>A member on the card of a clan.</summary>
public sealed class ClanSheetMemberData(ClanMember member)
{
    public readonly string id = member.p;
    public readonly string username = member.u;
    public readonly int level = member.l;
    public readonly int prestige = member.pr;
    public readonly double power = member.lB;
    /// <summary>
    /// isCo is tested first: a member with isAdmin true but isCo false comes out as UNCONNECTED,
    /// not LEADER.
    /// </summary>
    public readonly MemberData.Role role =
        !member.isCo ? MemberData.Role.UNCONNECTED
        : member.isAdmin ? MemberData.Role.LEADER
        : MemberData.Role.MEMBER;
    public readonly Loc loc = member.loc;
    public readonly AvatarCustoScriptable[] avatar = member.ToPlayerData().GetAvatar();
    public readonly Dictionary<int, int> tP = member.tP;
}
