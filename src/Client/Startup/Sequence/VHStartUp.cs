namespace Vardholm.Client;

/// <summary>Takes the client from the first picture to the playable map.</summary>
public sealed class VHStartUp : Component
{
    StartUpRun? run;

    /// <summary>The next loading makes a new player instead of taking the one of the current account.</summary>
    public bool mustUnlinkAndRestart;

    /// <summary>The device leads to another account from the next loading on, and that one has a player.</summary>
    public bool relinkAnotherAccount;

    public Task StartingUpGame(GameData gameData) => (run = new(this, gameData)).Run();

    /// <summary>Shown on the loading bar.</summary>
    public void SetLoadingStep(string s)
    {
        if (!VHTask.CancellationToken.IsCancellationRequested)
            UIEventManager.TriggerEvent(Events.LoadingStep, s);
    }

    /// <summary>Goes on with loading under the name that the player has chosen.</summary>
    public void CreateNewPlayer(string userName)
    {
        if (run is { } waiting)
            Run(() => waiting.CreatePlayer(userName));
    }
}
