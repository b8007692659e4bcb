/*
 * Turns an environment into one set of switches for backend title, logging, event reporting and
 * support mail. The constructor picks a setter, and each setter goes through Set, which rewrites
 * the title, mail, log level and reporting switches, so a later call replaces the earlier choice.
 * Set leaves globalSettings, eventBuffering, sendInBackground and launchDeferredDeeplink as they
 * were.
 */
namespace Vardholm.Client;

/// <summary>What the server environment of a build decides: which backend title it uses, who hears its events and its errors.</summary>
public sealed class NetworkData
{
    public const int Sandbox = 0,
        Production = 1;
    const int info = 3,
        error = 5;

    public string? playFabId;
    public PlayFabGlobalSettings globalSettings = new();
    public int adjustEnvironment;
    public bool eventBuffering;
    public bool sendInBackground;
    public bool launchDeferredDeeplink = true;
    public int logLevel = info;
    public bool enableGameAnalyticsEvents;
    public bool enableEngineEvents;
    public bool enableAdjustEvents;
    public bool enableFacebookEvents;
    public string? supportMail;
    public bool showAllApiErrorPopup;
    public bool SendApiError;
    public bool SendInvalidParam;

    public NetworkData(Environnement env)
    {
        // A value without a case runs no setter: playFabId stays null, the level stays 3 and the
        // event switches stay false.
        switch (env)
        {
            case Environnement.dev:
                SetDev();
                break;
            case Environnement.stage:
                SetStage();
                break;
            case Environnement.prod:
                SetProd();
                break;
            case Environnement.beta:
                SetBeta();
                break;
        }
    }

    public bool enableIAP => true;

    public void SetDev() => Set(Environnement.dev, ServiceAddresses.All.developerMail, info, live: false);

    public void SetStage() => Set(Environnement.stage, ServiceAddresses.All.developerMail, info);

    public void SetBeta() => Set(Environnement.beta, ServiceAddresses.All.supportMail, error);

    public void SetProd()
    {
        // Must come first: Set puts Sandbox and false into the two fields that the next lines
        // raise for production.
        Set(Environnement.prod, ServiceAddresses.All.supportMail, error);
        adjustEnvironment = Production;
        enableGameAnalyticsEvents = true;
    }

    /// <summary>A version that waits for the store's approval plays on the production title, but is not counted.</summary>
    public void SetVA() => Set(Environnement.prod, ServiceAddresses.All.supportMail, error);

    /// <summary>
    /// The member's name is the key, so dev looks up "dev"; a title missing from the list leaves
    /// playFabId null.
    /// </summary>
    void Set(Environnement title, string mail, int level, bool live = true)
    {
        (playFabId, supportMail, logLevel) = (ServiceAddresses.All.titles.GetValueOrDefault($"{title}"), mail, level);
        adjustEnvironment = Sandbox;
        enableGameAnalyticsEvents = false;
        enableEngineEvents = enableAdjustEvents = enableFacebookEvents = live;
        showAllApiErrorPopup = true;
        SendApiError = SendInvalidParam = live;
    }
}
