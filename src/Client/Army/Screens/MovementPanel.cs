namespace Vardholm.Client;

/// <summary>The armies on the move: the player's own, and those that come for his cities. Closes itself once there are none.</summary>
public sealed partial class MovementPanel : Component
{
    public enum RapportType
    {
        ATTAQUE,
        DEFENSE,
    }

    public enum RapportOrder
    {
        DATE,
        ARMY,
    }

    public const string AdUnit = "Android_Rewarded_speedup";

    readonly AccelMovementConfPanel speedUpConfPanel = new();
    RapportType rapportType;
    RapportOrder rapportOrder;
    bool reBuild;

    /// <summary>The list shows so many armies, and the first of them arrives then.</summary>
    int known;
    DateTime nextArrival;

    static GameData gameData => GameManager.Data!;

    SerializableDictionary<string, MovementData> Source =>
        rapportType == RapportType.ATTAQUE ? gameData.dataMovements.from : gameData.dataMovements.to;

    public void Init()
    {
        UIEventManager.StartListening(Events.RebuildReport, Rebuild, Life);
        UIEventManager.StartListening(Events.RefreshMovementMono, Rebuild, Life); // an army arrives at another time
    }

    void Rebuild(string _) => reBuild = true;

    protected override void OnEnable()
    {
        if (GameManager.Data == null)
            return;
        speedUpConfPanel.OnCloseConfPanel();
        CountArmies();
        ShowOrder(RapportOrder.DATE);
        Show(gameData.dataMovements.to.Count > 0 ? RapportType.DEFENSE : RapportType.ATTAQUE);
    }

    void Show(RapportType type)
    {
        rapportType = type;
        scroll.Position = 0; // the next to arrive
        tabs.Chosen = (int)type;
        UIEventManager.TriggerEvent(type == RapportType.ATTAQUE ? Events.OpenCurrentAttack : Events.OpenCurrentDefense);
        window.TitleKey = type == RapportType.ATTAQUE ? "VH_MOVEMENTS" : "VH_DEFENSES";
        BuildPanel();
    }

    void ChangeOrder(RapportOrder order)
    {
        ShowOrder(order);
        scroll.Position = 0;
        BuildPanel();
    }

    void ShowOrder(RapportOrder order)
    {
        rapportOrder = order;
        dateBtn.Show(order == RapportOrder.DATE, true);
        armyBtn.Show(order == RapportOrder.ARMY, false);
    }

    /// <summary>A tab without armies cannot be chosen.</summary>
    void CountArmies()
    {
        for (int tab = 0; tab < 2; tab++)
        {
            int count = (tab == 0 ? gameData.dataMovements.from : gameData.dataMovements.to).Count;
            (tabs.All[tab].Badge.Count, tabs.All[tab].Interactable) = (count, count > 0);
        }
    }

    void BuildPanel()
    {
        reBuild = false;
        known = Source.Count;
        var shown = Source.Values.Where(m => hub.gameInfo.IsInOnboardingTutorial || WireDate.Read(m.toDate) > Utils.dateNow).ToList();
        nextArrival = shown.Select(m => WireDate.Read(m.toDate)).Where(date => date > Utils.dateNow).DefaultIfEmpty(DateTime.MaxValue).Min();
        var ordered =
            rapportOrder == RapportOrder.DATE ? shown.OrderBy(m => m.toDate, StringComparer.Ordinal) : shown.OrderByDescending(m => m.fromArmy);
        ShowRows(SpeedUps(), ordered);
        Run(speedUpConfPanel.LoadAdvert);
    }

    /// <summary>The offer to speed up everything at once is for players who have bought something.</summary>
    Dictionary<string, PvpMovementData> SpeedUps() =>
        rapportType == RapportType.ATTAQUE && gameData.player.iap ? SelectInternalMvtsForAccel(gameData.dataMovements.from.Values) : [];

    /// <summary>The own marches that can be sped up, each regroup once, by the id that the server knows.</summary>
    public static Dictionary<string, PvpMovementData> SelectInternalMvtsForAccel(IEnumerable<MovementData> mvts)
    {
        var eligible = new Dictionary<string, PvpMovementData>();
        foreach (var march in mvts.OfType<PvpMovementData>().Where(SpeedUp.IsPossible))
            eligible.TryAdd(SpeedUp.IdOf(march), march);
        return eligible;
    }

    protected override void OnUpdate()
    {
        if (GameManager.Data == null)
            return;
        CountArmies();
        if (reBuild || Source.Count != known || Utils.dateNow >= nextArrival)
            BuildPanel();
        foreach (var row in Rows)
            row.Refresh();
        // While it fades, another screen may be open already.
        if (!Rows.Any() && hub.fsmController.IsInState("OpenMovements"))
            Ways.Close();
    }
}
