/*
 * Holds what the client knows of the player's clan: identity, members, banner, temples and
 * standing. The constructor and UpdateMyClan both go through Take, which copies the server's
 * record into the fields and then merges the members into the players already known.
 */
namespace Vardholm.Client;

/// <summary>The player's own clan.</summary>
public sealed partial class ClanData
{
    public string id = "";
    public string name = "";

    /// <summary>The leader.</summary>
    public string admin_id = "";
    public List<MemberData> members = [];

    /// <summary>As the server counts them.</summary>
    public int countMembers;
    public string[] language = [];
    public string description = "";
    public AvatarCustoScriptable[] etendard = [];
    public bool isOpen;

    /// <summary>Templars, by the skill they serve.</summary>
    public Dictionary<int, int> tP = [];

    /// <summary>Progress of the weekly quest.</summary>
    public long quest;

    /// <summary>As the server counts it.</summary>
    public double lastRefreshPower;
    public int ranking;
    public TempleItemData[] temples = [];

    public ClanData() { }

    public ClanData(MyClanModel clan)
    {
        tP = clan.tP;
        Take(clan);
    }

    /// <summary>
    /// Summed at each read from the members held here, so it can differ from lastRefreshPower,
    /// which is the server's figure.
    /// </summary>
    public double Power => members.Sum(member => member.power);
    public bool IsAloneInClan => members.Count == 1;
    public bool ImAdmin => Utils.isMe(admin_id);

    public bool IsInMyClan(string playerId) => members.Exists(member => member.id == playerId);

    public void UpdateMyClan(MyClanModel clan) => Take(clan);

    public void SetEtendart(IEnumerable<string> parts) => etendard = [.. AvatarEtendardCreator.GetCustoScriptable(parts)];

    void Take(MyClanModel clan)
    {
        (id, name, description, admin_id) = (clan._id, clan.u, clan.d, clan.a);
        (lastRefreshPower, ranking, countMembers) = (clan.lB, clan.r, clan.c);
        (isOpen, language, quest, temples) = (clan.o, clan.lg, clan.wQ, clan.tL);
        // Needs id, name and admin_id set above: renewed players take the clan's id and name from
        // the fields, and roles are told by admin_id. UpdateMemberTemplar pairs members with
        // records by position, so it must follow with the same array.
        SetMembers(clan.m);
        etendard = clan.Banner;
        UpdateMemberTemplar(clan.m);
    }
}
