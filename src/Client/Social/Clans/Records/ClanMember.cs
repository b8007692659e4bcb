namespace Vardholm.Client;

/// <summary>A member as the server describes it.</summary>
public sealed class ClanMember
{
    /// <summary>The parts of avatar and banner, mixed.</summary>
    public string[] a = [];
    public int l;

    /// <summary>Power.</summary>
    public double lB;
    public Loc loc;
    public string p = "";
    public string u = "";
    public int pr;
    public bool isAdmin;

    /// <summary>False for a member who has not come back since the season began: only the name is known.</summary>
    public bool isCo;
    public Dictionary<int, int> tP = [];

    /// <summary>A player made of this record alone, for members of whom nothing else is known.</summary>
    public PlayerData ToPlayerData()
    {
        var player = new PlayerData { _id = p, username = u };
        if (isCo)
            Tell(player);
        return player;
    }

    /// <summary>Brings what is known of the player up to date.</summary>
    public void Tell(PlayerData player)
    {
        player.SetParts(a);
        (player.username, player.level, player.valorPoint, player.mainCityLoc, player.prestige) = (u, l, lB, loc, pr);
    }
}
