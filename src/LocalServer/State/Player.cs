namespace Vardholm.LocalServer;

/// <summary>A player, human or not.</summary>
sealed class Player
{
    public required string Id { get; init; }
    public required string Name { get; set; }

    /// <summary>Null for a player led by the computer.</summary>
    public string? AccountId { get; set; }
    public Rival? Rival { get; init; }

    public Attention Attention { get; set; } = new();
    public required DateTime Created { get; init; }
    public DateTime LastSeen { get; set; }
    public InstallInfo Install { get; set; } = new();

    /// <summary>Part ids of avatar and banner, mixed.</summary>
    public List<string> Look { get; set; } = [];
    public int CitySkin { get; set; }
    public string MainCity { get; set; } = "";
    public string? ClanId { get; set; }

    /// <summary>0 opens features by level; higher leagues have them all.</summary>
    public int League { get; set; }
    public int Level { get; set; } = 1;

    /// <summary>Experience since the start of the level.</summary>
    public double Experience { get; set; }
    public int SkillPoints { get; set; }
    public Dictionary<int, int> SkillTree { get; init; } = Enumerable.Range(Skills.Knight, Skills.Brave).ToDictionary(skill => skill, _ => 0);
    public int SkillResets { get; set; }

    public Stock Stock { get; init; } = new();
    public DateTime GoldDate { get; set; }
    public List<OwnedItem> Items { get; init; } = [];

    /// <summary>Until when each advisor is hired.</summary>
    public Dictionary<Advisor, DateTime> Advisors { get; init; } = [];

    /// <summary>Templars bought, by the skill they serve.</summary>
    public Dictionary<int, int> Templars { get; init; } = [];

    public Deeds Deeds { get; init; } = new();
    public Dailies Dailies { get; init; } = new();
    public Purchases Purchases { get; init; } = new();
    public ExpeditionState Expedition { get; init; } = new();
    public WatcherPlan Watcher { get; init; } = new();
    public RatingState Rating { get; init; } = new();
    public int MainCityMoves { get; set; }

    /// <summary>When the idle recruiter's pot last changed, and when it was last emptied.</summary>
    public DateTime RecruiterDate { get; set; }
    public DateTime RecruiterClaimed { get; set; }

    public List<ClanLeft> ClansLeft { get; init; } = [];
    public List<PlayerSeason> Seasons { get; init; } = [];

    /// <summary>The newest last.</summary>
    public List<Report> Reports { get; init; } = [];
    public List<Letter> Mail { get; init; } = [];

    /// <summary>The last answers to orders, the newest at the end.</summary>
    public Queue<GivenAnswer> Answers { get; init; } = [];

    /// <summary>What has come and comes only once, mostly letters by their text.</summary>
    public HashSet<string> Occasions { get; init; } = [];

    /// <summary>Whether a feature with this gate is open. After the first season all are.</summary>
    public bool Opens(int gate) => League > 0 || Level >= gate;

    public bool Has(Advisor advisor, DateTime now) => Advisors.TryGetValue(advisor, out var end) && now <= end;
}
