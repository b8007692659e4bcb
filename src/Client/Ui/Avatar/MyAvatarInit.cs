/*
 * Copies the player's look and prestige to the avatar whenever OwnLook calls Show.
 */
namespace Vardholm.Client;

/// <summary>On an <see cref="Avatar"/>.</summary>
public sealed class MyAvatarInit : OwnLook
{
    protected override void Show(MyPlayerData player)
    {
        var face = (Avatar)Node;
        (face.Who, face.Prestige) = (player.GetAvatar(), player.prestige);
    }
}
