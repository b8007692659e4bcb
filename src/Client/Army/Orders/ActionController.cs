namespace Vardholm.Client;

/// <summary>
/// Stands between the map, the interface and the server for everything that the player orders: keeps what is selected, sends the orders
/// and shows what comes of them. Whether an order is allowed, the server decides.
/// </summary>
public sealed partial class ActionController : Component
{
    /// <summary>The acting city: it sends the army and has the ring around it.</summary>
    public CityData? currentCity;

    /// <summary>Against which an order is being given; none for a camp.</summary>
    public CityData? currentTargetCity;

    /// <summary>The city of the last tap on a city.</summary>
    public CityData? clickedCity;

    /// <summary>The own city selected last.</summary>
    public CityData? lastSelectedCity;

    /// <summary>The camp of the last tap on a camp.</summary>
    public MaraudersData? clickedMarauder;

    bool AllowClickOnTile;

    /// <summary>The next tap on a city or camp chooses the target.</summary>
    public bool WaitForTargetCity { get; private set; }

    /// <summary>The armies on the map.</summary>
    public readonly MovementsHandler movementsHandler = new();

    /// <summary>Only so many attacks may be under way at the same time.</summary>
    public bool CanAttack => movementsHandler.MyAttackCount < GameSettings.maxSimultaneousMovements;

    static GameData gameData => GameManager.Data!;

    (FSMEvents.EventsName, Action<string>)[] Handlers =>
        [
            (FSMEvents.EventsName.SaveCityToActiveCity, SaveCityToActiveCity),
            (FSMEvents.EventsName.SaveCityToTargetCity, SaveCityToTargetCity),
            (FSMEvents.EventsName.OpenCityMenu, _ => OpenCityPanel(currentCity)),
            (FSMEvents.EventsName.OpenCityInfoMenu, OpenInfoPanel),
            (FSMEvents.EventsName.OpenMarauderInfoMenu, OpenMaraudersInfoPanel),
            (FSMEvents.EventsName.ReleaseActiveAndTargetCity, ReleaseActiveAndTargetCity),
            (FSMEvents.EventsName.AllowClickOnMap, _ => AllowClickOnTile = true),
            (FSMEvents.EventsName.BlockClickOnMap, _ => AllowClickOnTile = false),
            (FSMEvents.EventsName.WaitForTargetCity, DoWaitForTargetCity),
            (FSMEvents.EventsName.SetFromCityMsg, SetFromCityMsg),
            (FSMEvents.EventsName.DontForTargetCity, _ => WaitForTargetCity = false),
            (FSMEvents.EventsName.SaveLastClickCityToActiveCity, SaveLastClickCityToActiveCity),
            (FSMEvents.EventsName.AFT_SetClickedCityToTargetCity, _ => currentTargetCity = clickedCity),
            (FSMEvents.EventsName.AFT_SetClickedCityToTargetMarauder, _ => currentTargetCity = null),
            (FSMEvents.EventsName.AFT_SetClickedCityToAttackerCity, AFT_SetClickedCityToAttackCity),
            (FSMEvents.EventsName.AFT_SetClickedCityToAttackerMarauder, AFT_SetClickedCityToAttackMarauder),
        ];

    protected override void OnEnable()
    {
        foreach (var (name, handler) in Handlers)
            UIEventManager.StartListening($"{name}", handler, WhileShown);
    }

    protected override void OnUpdate()
    {
        if (lastSelectedCity is { } city && !Utils.isMe(city.player_id))
            lastSelectedCity = gameData.GetCity(gameData.player.mainCityLoc); // it has been lost
    }

    void SaveCityToActiveCity(string _)
    {
        hub.cityGrowth.Send();
        currentTargetCity = null;
        if (clickedCity is not { _id.Length: > 0 })
            clickedCity = gameData.GetCity(gameData.player.mainCityLoc);
        currentCity = clickedCity;
        UIEventManager.TriggerEvent(Events.SetCityNameInTownPanel, currentCity?._id ?? "");
    }

    void SaveLastClickCityToActiveCity(string _)
    {
        clickedCity = lastSelectedCity;
        SaveCityToActiveCity(_);
    }

    void ReleaseActiveAndTargetCity(string _)
    {
        hub.cityGrowth.Send();
        (currentCity, currentTargetCity) = (null, null);
    }

    public void OpenCityPanel(CityData? city)
    {
        if (city != null)
            Scene.First<CityActionPanelScript>(true)?.SetUpPos(city);
    }

    void OpenInfoPanel(string _)
    {
        if (clickedCity != null)
            Scene.First<CityInfosPanel>(true)?.Setup(clickedCity);
    }

    void OpenMaraudersInfoPanel(string _)
    {
        if (clickedMarauder != null)
            Scene.First<PveMaraudersInfoPanel>(true)?.Setup(clickedMarauder);
    }

    /// <summary>Tells the player why something does not happen.</summary>
    static void Explain(VHPopUpType kind, string message, string title = "") =>
        hub.popup.Tell(Utils.Text(message), kind, title == "" ? "" : Utils.Text(title));
}
