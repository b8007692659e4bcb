/*
 * Couples a counter of free renames on the own player with a price in sapphires: a screen shows
 * Text, asks CanPay and then calls Pay, which uses up a free rename before it touches the
 * sapphires.
 */
namespace Vardholm.Client;

/// <summary>A few new names are free, the others cost sapphires.</summary>
public sealed class RenamePrice(string purchase, Func<int> sapphires, RenamePrice.Count free)
{
    /// <summary>
    /// Returns a reference, so that Pay can lower the counter in the player's record itself.
    /// </summary>
    public delegate ref int Count(MyPlayerData of);

    /// <summary>
    /// The costs are functions, read again at each use, so a changed setting counts at once.
    /// </summary>
    public static readonly RenamePrice Player = new("renamePlayer", () => GameSettings.playerRenameCost, of => ref of.playerRenameFree),
        City = new("renameCity", () => GameSettings.cityRenameCost, of => ref of.cityRenameFree),
        Clan = new("renameClan", () => GameSettings.clanRenameCost, of => ref of.clanRenameFree);

    public string Text => SpriteFormat.Price(sapphires(), free(me));

    public bool CanPay => free(me) > 0 || Utils.CanIBuy(sapphires());

    public void Pay()
    {
        if (free(me) > 0)
        {
            free(me)--;
            return;
        }
        hub.gameData.AddSapphir(-sapphires());
        hub.vhTracking.SendTrackSaphPurchase(purchase, sapphires(), 0);
    }
}
