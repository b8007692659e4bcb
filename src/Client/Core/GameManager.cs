namespace Vardholm.Client;

/// <summary>The hub: makes the services, finds the scene's components, starts the game. No rule of the game lives here.</summary>
public sealed partial class GameManager : Component
{
    public static GameManager? instance { get; private set; }

    /// <summary>Logs the progress of loading, and the traffic.</summary>
    public bool verbose;

    public readonly GameInfo gameInfo = new();
    public InventoryData inventoryData = new();
    public readonly VHAuthentification authService = new();
    public readonly VHSocialsService socialService = new();
    public readonly VHTrackingManager vhTracking = new();
    public readonly VhPlayfab playfabService = new();
    public readonly VHNotifUI notifUI = new();
    public readonly VHAccount accountService = new();
    public readonly MessagerineInterneService messagerineInterneService = new();

    protected override void OnCreate()
    {
        if (instance != null)
        {
            Node.Destroy();
            return;
        }
        instance = this;
        FindComponents();
    }

    protected override void OnDestroy()
    {
        if (instance == this)
            instance = null;
    }
}
