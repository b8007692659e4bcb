namespace Vardholm.Client;

/// <summary>
/// Loads the scene anew. The game then begins as at a fresh start of the program: of the old session nothing but what stands here
/// reaches the new one.
/// </summary>
/// <param name="left">Ends when the old session has had its last word.</param>
public sealed class GameRestart(Task left) : Component
{
    /// <summary>Seconds that the old session has for its last word. The new one would otherwise read what is not written yet.</summary>
    const double Patience = 3;

    double late;

    protected override void OnStart() => late = Scene.Clock.Now + Patience;

    protected override void OnUpdate()
    {
        if (!left.IsCompleted && Scene.Clock.Now < late)
            return;
        var (scene, old) = (Scene, hub);
        scene.Renew(() => Build(scene, old));
    }

    static void Build(Scene scene, GameManager old)
    {
        GameScene.Build(scene, old.files, old.preferences, old.wire, old.NetworkSettings.env);
        (hub.accounts, hub.notices) = (old.accounts, old.notices);
        hub.deepLinkManager.Waiting.AddRange(old.deepLinkManager.Waiting);
        var start = old.startUpService;
        hub.startUpService.mustUnlinkAndRestart = start.mustUnlinkAndRestart;
        hub.startUpService.relinkAnotherAccount = start.relinkAnotherAccount;
        var (next, before) = (hub.gameInfo, old.gameInfo);
        if (!start.mustUnlinkAndRestart && !start.relinkAnotherAccount) // else the player has left his account
            (next.PlayfabId, next.SessionTicket, next.NextToken) = (before.PlayfabId, before.SessionTicket, before.NextToken);
        if (old.endSeasonPopup.Node.Active)
            hub.endSeasonPopup.StayClosed();
    }
}
