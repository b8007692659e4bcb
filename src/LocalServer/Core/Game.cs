namespace Vardholm.LocalServer;

/// <summary>The running world: one lock, one clock, one queue of things to come.</summary>
sealed class Game
{
    readonly Lock gate = new();
    readonly WorldTime time;
    bool hasDoubted;

    /// <summary>So much later than planned, a habit counts as slept through.</summary>
    static readonly TimeSpan Slept = TimeSpan.FromMinutes(15);

    public Game(World world, ServerOptions options)
    {
        World = world;
        Options = options;
        Atlas = new(world, options.DataFolder);
        time = new(options.Clock, world.SavedAt, world.DoubtedDate);
        Random = new(world.Seed ^ world.LastId);
        Bonuses = new(this);
        Purse = new(this);
        Granter = new(this);
        FeatBook = new(this);
        Fairs = new(this);
        Garrisons = new(this);
        Realm = new(this);
        Settlement = new(this);
        Orders = new(this);
        Marches = new(this);
        Arrivals = new(this);
        Sieges = new(this);
        Camps = new(this);
        Reports = new(this);
        Names = new(this);
        Recruiter = new(this);
        Watchers = new(this);
        Mail = new(this);
        Occasions = new(this);
        PlayerRecords = new(this);
        Ranking = new(this);
        Heralds = new(this);
        Seasons = new(this);
        Clans = new(this);
        ClanRecords = new(this);
        ComputerClans = new(this);
        Rivals = new(this);
        Chat = new(this);
        SmallTalk = new(this);
        Newcomers = new(this);
        Midnight = new(this);
        Subscriptions = new(this);
    }

    public World World { get; private set; }
    public ServerOptions Options { get; }
    public GameSettings Settings { get; } = GameSettings.Load();
    public Bonuses Bonuses { get; }
    public Purse Purse { get; }
    public Granter Granter { get; }
    public FeatBook FeatBook { get; }
    public Fairs Fairs { get; }
    public Atlas Atlas { get; private set; }
    public Garrisons Garrisons { get; }
    public Realm Realm { get; }
    public Settlement Settlement { get; }
    public Orders Orders { get; }
    public Marches Marches { get; }
    public Arrivals Arrivals { get; }
    public Sieges Sieges { get; }
    public Camps Camps { get; }
    public Reports Reports { get; }
    public Names Names { get; }
    public Recruiter Recruiter { get; }
    public Watchers Watchers { get; }
    public Mailbox Mail { get; }
    public Occasions Occasions { get; }
    public PlayerRecords PlayerRecords { get; }
    public Ranking Ranking { get; }
    public Heralds Heralds { get; }
    public SeasonOffice Seasons { get; }
    public ClanLife Clans { get; }
    public ClanRecords ClanRecords { get; }
    public ComputerClans ComputerClans { get; }
    public Rivals Rivals { get; }
    public ChatRoom Chat { get; }
    public SmallTalk SmallTalk { get; }
    public Newcomers Newcomers { get; }
    public Midnight Midnight { get; }
    public Subscriptions Subscriptions { get; }
    public Timeline Timeline { get; } = new();
    public Connections Connections { get; } = new();
    public Random Random { get; }

    /// <summary>The moment the rules work at: that of the due event or of the request, never ahead of it.</summary>
    public DateTime Now { get; private set; }

    /// <summary>How far the world has to come: later than <see cref="Now"/> while events are caught up.</summary>
    public DateTime Present { get; private set; }

    /// <summary>Addresses of the listeners in the order of <see cref="Service"/>.</summary>
    public string[] Addresses { get; set; } = [];

    /// <summary>Writes the world down now. False when the disk refuses. Not to be called from within <see cref="Run(Action)"/>.</summary>
    public Func<bool> Save { get; set; } = () => true;

    /// <summary>Has each subject plan what the state of the world leaves open. Nothing else is planned any more.</summary>
    public Action Resume { get; set; } = () => { };

    /// <summary>Something ran since the last save.</summary>
    public bool Touched { get; set; }

    /// <summary>The machine has slept for so long. What fell due meanwhile has not happened yet.</summary>
    public event Action<TimeSpan>? Woke;

    /// <summary>Goes on with another state of the world and its ground. Nothing of the one before may be held on to.</summary>
    public void Enter(World world, Atlas atlas) => (World, Atlas) = (world, atlas);

    /// <summary>Brings the world up to now and does the work, alone. Pushes leave after it.</summary>
    public T Run<T>(Func<T> work)
    {
        lock (gate)
        {
            var (before, now) = (Present, time.Read());
            Present = now;
            Doubt(time.Doubted);
            if (before != default && now - before > Slept)
                Woke?.Invoke(now - before);
            while (Timeline.TakeDue(now) is var (due, action) && action != null)
            {
                Now = due;
                Touched = true;
                try
                {
                    action();
                }
                catch (Exception e)
                {
                    Options.Log($"An event due at {due:O} failed: {e}");
                }
            }
            Now = now;
            return work();
        }
    }

    void Doubt(DateTime? date)
    {
        if (date != null && !hasDoubted)
        {
            hasDoubted = Touched = true;
            Options.Log($"The clock of this machine says {date:d MMMM yyyy}. The world waits on {Present:d MMMM yyyy} until it is opened again.");
            Options.Troubled(WorldTrouble.ClockLeapt);
        }
        World.DoubtedDate = date;
    }

    /// <summary>Does something again after a while. What was missed while the machine slept is not made up for: the habit goes on at once.</summary>
    public void Again(TimeSpan pause, Action habit)
    {
        var next = Now + pause;
        Timeline.At(next + Slept < Present ? Present : next, habit);
    }

    public void Run(Action work) =>
        Run(() =>
        {
            work();
            return true;
        });

    /// <summary>Sends an event to a player who is connected. The payload is written down at once: text as it is, all else as JSON.</summary>
    public void Push(string playerId, string name, object? payload = null)
    {
        foreach (var connection in Connections.Of(playerId))
            connection.Send(name, payload as string ?? (payload == null ? null : Json.Text(payload)));
    }
}
