/*
 * Copies what a record tells of any player into a PlayerData. For the own player, MyPlayer.Fill
 * calls this Fill first and then adds the owner's fields.
 */
namespace Vardholm.Client;

public partial class Player
{
    public PlayerData ToPlayerData()
    {
        var data = new PlayerData();
        Fill(data);
        return data;
    }

    /// <summary>What is known of every player.</summary>
    public void Fill(PlayerData data)
    {
        data.lastPlayedDate = WireDate.Read(pD);
        // Taken from the local clock and not from the record, so it tells when the data was filled
        // in.
        data.lastRefresh = Utils.clock.Now;
        data._id = _id ?? "";
        data.templar = new(tP);
        data.clan_id = cL;
        data.clanName = cLn ?? "";
        data.valorPoint = lB;
        data.username = u ?? "";
        data.prestige = iv?.pr ?? 0;
        data.level = l;
        data.SetParts(a ?? []);
        data.citySkinFamily = skin?.c ?? 0;
        data.mainCityLoc = loc ?? default;
        data.dateWatcher = WireDate.Read(adv.waD);
        data.watcherCooldown = WireDate.Read(wA.cooldown);
        data.startHourWatcher = wA.hour;
    }
}
