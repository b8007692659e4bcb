namespace Vardholm.Client;

/// <summary>
/// Loads the scene anew. The game then begins as at a fresh start of the program: of the old session nothing but what stands here
/// reaches the new one.
/// </summary>
public sealed class GameRestart : Component
{
    protected override void OnStart()
    {
        var (scene, old) = (Scene, hub);
        scene.Renew(() => Build(scene, old));
    }

    static void Build(Scene scene, GameManager old)
    {
        GameScene.Build(scene, old.files, old.preferences, old.wire, old.NetworkSettings.env);
        (hub.accounts, hub.notices) = (old.accounts, old.notices);
        hub.gameInfo.BorrowedToken = old.gameInfo.BorrowedToken;
        hub.deepLinkManager.LaunchAddress = old.deepLinkManager.LaunchAddress;
        hub.startUpService.mustUnlinkAndRestart = old.startUpService.mustUnlinkAndRestart;
        hub.startUpService.relinkAnotherAccount = old.startUpService.relinkAnotherAccount;
        if (old.endSeasonPopup.Node.Active)
            hub.endSeasonPopup.StayClosed();
    }
}
