/*
 * Hands the player's standard to the banner whenever OwnLook refreshes.
 */
namespace Vardholm.Client;

/// <summary>On a <see cref="Banner"/>.</summary>
public sealed class MyEtendardInit : OwnLook
{
    protected override void Show(MyPlayerData player) => ((Banner)Node).Standard = player.GetStandard();
}
