namespace Vardholm.Client;

/// <summary>The own player, as every screen asks for him.</summary>
public static partial class Utils
{
    /// <summary>False for everybody until the own player is loaded.</summary>
    public static bool isMe(string? id) => id != null && GameManager.Data?.player._id == id;

    public static bool CanIBuy(int numberOfSapphire) => me.sapphire >= numberOfSapphire;
}
