namespace Vardholm.Client;

/// <summary>
/// Lets gold and soldiers grow between two words of the server, which stays the authority, and keeps the player's totals.
/// </summary>
public sealed class GameController : Component
{
    /// <summary>Seconds between two ticks. A tick credits the time that has passed on the server's clock.</summary>
    public float goldUpdateFrequency = .5f;
    double _nextUpdate;
    bool _canUpdate;

    /// <summary>What temples and templars added to the gold of the last tick, in percent.</summary>
    float? templeGold;

    /// <summary>Gold of the last tick.</summary>
    public static double goldGain;

    /// <summary>Soldiers in all own cities and on their way.</summary>
    public static double totalArmy;

    /// <summary>Per hour, with all bonuses.</summary>
    public static double totalArmyProd;
    public static double totalGoldProd;
    public static List<CityData> cityDatasList = [];

    /// <summary>The largest army first.</summary>
    public static IEnumerable<CityData> cityDatasEnumerable => cityDatasList.OrderByDescending(c => c.armyAmount);

    protected override void OnEnable() =>
        UIEventManager.StartListening(nameof(FSMEvents.EventsName.LoadComplete), StartUpdateGoldAndArmy, WhileShown);

    void StartUpdateGoldAndArmy(string _)
    {
        _canUpdate = true;
        Tick();
    }

    protected override void OnUpdate()
    {
        if (_canUpdate && Scene.Clock.Now >= _nextUpdate)
            Tick();
    }

    void Tick()
    {
        _nextUpdate = Scene.Clock.Now + goldUpdateFrequency;
        if (GameManager.instance is { skillsManager: { } skills } && GameManager.Data is { } data)
            LocalUpdateGoldAndArmy(data, skills);
    }

    void LocalUpdateGoldAndArmy(GameData data, SkillsManager skills)
    {
        bool isStaged = GameManager.instance is { gameInfo.IsInOnboardingTutorial: true }; // its end sets what the player has
        double seconds = isStaged ? 0 : Math.Max(0, (Utils.dateNow - data.player.creditedUntil).TotalSeconds);
        data.player.creditedUntil = Utils.dateNow;
        goldGain = totalArmy = totalArmyProd = totalGoldProd = 0;
        cityDatasList = [];
        float goldFactor = 1 + Bonus(skills, Skills.Prosperous);
        foreach (var position in data.player.cities)
        {
            if (data.GetCity(position) is not { } city)
            {
                Log.Info("Missing city from local player list");
                continue;
            }
            if (!city.isTemple)
            {
                goldGain += city.IncomeGoldSecond * seconds * goldFactor;
                city.armyAmount += city.IncomeArmySecond * seconds;
                totalArmyProd += city.ArmyProdPerHour;
                totalGoldProd += city.GoldProdPerHour;
            }
            totalArmy += city.armyAmount;
            cityDatasList.Add(city);
        }
        totalArmyProd += totalArmyProd * Bonus(skills, Skills.Recruiter);
        totalGoldProd += totalGoldProd * Bonus(skills, Skills.Prosperous);
        totalArmy += data.dataMovements.from.Values.Sum(m => m.fromArmy);
        data.player.gold += goldGain;
        FollowTemples(skills.GetSkillByTempleId(Skills.Prosperous, true));

        UIEventManager.TriggerEvent(Events.UpdateXpUI);
        UIEventManager.TriggerEvent(Events.Gold, $"{data.player.gold}");
        if (GameManager.instance is not { reportIntake.IsBattleOn: true }) // else the total would drop until the report is there
            UIEventManager.TriggerEvent(Events.TotalArmy, NumberFormat.Format(Math.Truncate(totalArmy)));
    }

    /// <summary>Of what clan-mates win, lose or buy the player hears a little late. The server knows since when the new rate holds.</summary>
    void FollowTemples(float bonus)
    {
        if (templeGold is { } before && before != bonus)
            hub.ledger.Settle();
        templeGold = bonus;
    }

    static float Bonus(SkillsManager skills, int skill) => (skills.GetSkill(skill) + skills.GetSkillByTempleId(skill, true)) / 100;
}
