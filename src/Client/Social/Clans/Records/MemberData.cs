namespace Vardholm.Client;

/// <summary>A member of the own clan.</summary>
public sealed class MemberData(PlayerData player, MemberData.Role role, Dictionary<int, int> templar)
{
    public enum Role
    {
        LEADER,
        MEMBER,

        /// <summary>Has not come back since the season began.</summary>
        UNCONNECTED,
    }

    public readonly string id = player._id;
    public readonly string name = player.username;
    public readonly int level = player.level;
    public Role role = role;
    public readonly DateTime lastPlayedDate = player.lastPlayedDate;
    public readonly double power = player.valorPoint;
    public readonly int prestige = player.prestige;
    public readonly AvatarCustoScriptable[] avatar = player.GetAvatar();
    public readonly AvatarCustoScriptable[] etendard = player.etendard;
    public readonly Loc loc = player.mainCityLoc;

    /// <summary>Templars held, by the skill they serve.</summary>
    public Dictionary<int, int> templar = new(templar);

    public int GetTemplarNumber => templar.Values.Sum();
}
