namespace Vardholm.Client;

public sealed class SplashScreen : Component
{
    /// <summary>Loading has failed and the player has been told: nothing more of the game starts.</summary>
    public bool hasThrownError { get; private set; }
    string errorCode = "";

    public void SetLoadingErrorCode(string code) => errorCode = code;

    public void ThrowLoadingError(string code, string errorMsg)
    {
        errorCode = code;
        VHTask.CancelAllTasks();
        hasThrownError = true;
        Log.Error($"Error Thrown ! Code: {errorCode} {errorMsg}");
    }

    public void ThrowLoadingErrorTimeOut() => ThrowLoadingError(errorCode, "The server does not answer.");
}
