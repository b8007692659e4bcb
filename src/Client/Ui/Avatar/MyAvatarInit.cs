namespace Vardholm.Client;

/// <summary>On an <see cref="Avatar"/>.</summary>
public sealed class MyAvatarInit : OwnLook
{
    protected override void Show(MyPlayerData player) => ((Avatar)Node).Who = player.GetAvatar();
}
