/*
 * Measures a pause by the server's clock, then either restarts the game or catches up on what was
 * missed. Run stops at the first reason to restart: a long absence, the auth service's word, or
 * another season. When none holds and the onboarding tutorial is over, Refresh renews the player,
 * may have the ledger settled and reopens a closed socket.
 */
namespace Vardholm.Client;

/// <summary>Back from a pause: goes on with the game, or starts it anew when too much may have changed.</summary>
sealed class ResumeCheck(GameManager hub)
{
    const double longPause = 900,
        shortPause = 10;

    public async Task Run()
    {
        // Without a readable server date the pause cannot be measured, so neither a restart nor a
        // refresh follows.
        if (await hub.httpService.ISendRequest(VHApi.SyncDate(), VHService.Base) is not { } date || !long.TryParse(date.dataAsText, out long now))
            return;
        hub.dataService.SyncDate(now);
        double away = (Utils.FromMilliSec(now) - hub.gameInfo.lastConnectionTime).TotalSeconds;
        Log.Info($"timeSinceLastConnection: {away}");
        // Stops at the first yes: after 1000 seconds away, neither the auth service nor the
        // settings are asked.
        bool anew = away >= longPause || await IsTooOld() || await IsAnotherSeason();
        // A restart may have begun during the awaits above; a second one or a refresh must not be
        // laid over it.
        if (hub.gameRestarting)
            return;
        if (anew)
            hub.RestartByItself();
        else if (!hub.gameInfo.IsInOnboardingTutorial)
            Refresh(away);
    }

    async Task<bool> IsTooOld()
    {
        // Makes the callback awaitable. It has to come exactly once, as a second SetResult throws.
        var answer = new TaskCompletionSource<bool>();
        hub.authService.OnResumeGame(answer.SetResult);
        bool needRestart = await answer.Task;
        Log.Info($"needRestart: {needRestart}");
        return needRestart;
    }

    /// <summary>Settings that cannot be had count as another season, since nothing is known of this one.</summary>
    async Task<bool> IsAnotherSeason()
    {
        // Taken before the settings are refreshed, or the new id would be compared with itself.
        var season = GameSettings.idGeneration;
        if (!await hub.settingController.Refresh())
        {
            Log.Info("Error on Getting Settings");
            return true;
        }
        if (GameSettings.idGeneration == season)
            return false;
        Log.Info("New season, force restart game");
        return true;
    }

    void Refresh(double away)
    {
        hub.playfabService.SetUserData(new() { ["push_count"] = """{ "def": 0 }""" });
        hub.synchronizer.RefreshMyPlayer();
        if (away > shortPause)
            hub.ledger.Settle();
        if (!hub.socket.isOpen && !hub.gameRestarting)
        {
            Log.Error("RESTART GAME ON APP FOCUS");
            hub.ReopenSocket();
        }
    }
}
