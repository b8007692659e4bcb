/*
 * Keeps what lists show of a clan, copied once from the server's record. The banner is stored
 * because ClanModel.Banner works it out again at each read, from the clan's id if no parts were
 * chosen.
 */
namespace Vardholm.Client;

/// <summary>Another clan, as lists show it.</summary>
public sealed class SimpleClanData
{
    public string id = "";
    public string name = "";
    public AvatarCustoScriptable[] etendard = [];
    public double clanPower;
    public string[] clanLanguage = [];
    public string description = "";
    public int memberCount;
    public bool isOpen;

    public SimpleClanData() { }

    public SimpleClanData(ClanModel clan)
    {
        (id, name, description, isOpen) = (clan._id, clan.u, clan.d, clan.o);
        (clanPower, clanLanguage, memberCount) = (clan.lB, clan.lg, clan.c);
        etendard = clan.Banner;
    }
}
