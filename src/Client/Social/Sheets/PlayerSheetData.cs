/*
 * Flattens a PlayerSheet into read-only fields when it is constructed, so that
 * PlayerSheetPanelScript need not deal with a missing clan. If cL is null, the clan fields take
 * blank or zero defaults and isInClan is false. The look of the player goes through a PlayerData,
 * which supplies both avatar and banner.
 */
namespace Vardholm.Client;

/// <summary>The public card of a player.</summary>
public sealed class PlayerSheetData(PlayerSheet sheet)
{
    readonly PlayerData look = LookOf(sheet);

    public readonly string playerId = sheet._id;
    public readonly string username = sheet.u;
    public readonly int level = sheet.l;
    public readonly Loc mainCityLoc = sheet.loc;
    public readonly int prestige = sheet.pr;

    /// <summary>0 for a player without a rank.</summary>
    public readonly int rankPrestige = sheet.rPr;
    public readonly double power = sheet.lB;
    public readonly int rankPower = sheet.r;
    public readonly int citiesCount = sheet.c;
    public readonly int templesCount = sheet.tL;

    public readonly string clanId = sheet.cL?._id ?? "";
    public readonly string clanName = sheet.cL?.u ?? "";
    /// <summary>
    /// This ClanModel lives just long enough to turn the parts in e into a banner; without a clan
    /// it gets no parts.
    /// </summary>
    public readonly AvatarCustoScriptable[] clanEtendard = new ClanModel { _id = sheet.cL?._id ?? "", e = sheet.cL?.e ?? [] }.Banner;
    public readonly double clanPower = sheet.cL?.lB ?? 0;
    public readonly int clanRank = sheet.cL?.r ?? 0;

    public bool isInClan => clanId != "";
    public AvatarCustoScriptable[] avatar => look.GetAvatar();
    public AvatarCustoScriptable[] etendard => look.etendard;

    /// <summary>
    /// Passes on the parts held by look, not the finished avatar.
    /// </summary>
    public PlayerInvitData ToInvitation() => new(playerId, username, power, prestige, look.a, []);

    static PlayerData LookOf(PlayerSheet sheet)
    {
        var player = new PlayerData { _id = sheet._id, username = sheet.u };
        player.SetParts(sheet.a);
        return player;
    }
}
