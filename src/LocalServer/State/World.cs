using System.Text.Json.Serialization;

namespace Vardholm.LocalServer;

/// <summary>Everything the server remembers, saved as one JSON document. Only touched inside <see cref="Game.Run"/>.</summary>
sealed class World
{
    public int Version { get; set; } = 1;

    /// <summary>Name of this world. Clients drop their caches when it changes.</summary>
    public required string Id { get; set; }

    /// <summary>Of the land that is played on. Each season has its own.</summary>
    public required int Seed { get; set; }

    /// <summary>Signs the session tokens.</summary>
    public required byte[] Secret { get; init; }

    /// <summary>Who kept it last. None when it was nobody in particular, and in worlds from before this was noted.</summary>
    public WorldOwner? Owner { get; set; }

    /// <summary>
    /// He is not noted yet, but his realm opens by the id that nobody else knows. In still older worlds it is the one that he shows wherever he
    /// joins.
    /// </summary>
    public bool HasOwnersId { get; set; }

    /// <summary>The last day whose resets are done.</summary>
    public DateTime Day { get; set; }
    public DateTime SavedAt { get; set; }

    /// <summary>What the machine's clock told when it was last seen, if that was months ahead of the world.</summary>
    public DateTime? DoubtedDate { get; set; }

    /// <summary>When its land was made. Worlds from before this was noted began with their season.</summary>
    public DateTime Began
    {
        get => field == default ? Season.Start : field;
        set;
    }
    public int LastId { get; set; }

    public Dictionary<string, Account> Accounts { get; init; } = [];
    public Dictionary<string, Player> Players { get; init; } = [];
    public Dictionary<string, City> Cities { get; init; } = [];
    public Dictionary<string, Movement> Movements { get; init; } = [];
    public Dictionary<string, Clan> Clans { get; init; } = [];
    public List<ChatEntry> Chat { get; init; } = [];
    public Season Season { get; set; } = new();

    /// <summary>Settled seasons, the newest last.</summary>
    public List<Season> PastSeasons { get; init; } = [];

    /// <summary>Centres of the regions in the order in which they were made.</summary>
    public List<Loc> Regions { get; init; } = [];

    [JsonIgnore]
    public IEnumerable<Player> People => Players.Values.Where(player => player.Rival == null);

    [JsonIgnore]
    public IEnumerable<Player> Rivals => Players.Values.Where(player => player.Rival != null);

    public IEnumerable<City> CitiesOf(string playerId) => Cities.Values.Where(city => city.Owner == playerId);

    public City HomeOf(Player player) => Cities[player.MainCity];

    /// <summary>The city that a request names, when it belongs to the player.</summary>
    public City? OwnCity(Player player, string id) => Cities.TryGetValue(id, out var city) && city.Owner == player.Id ? city : null;

    public Clan? ClanOf(Player player) => player.ClanId is { } id ? Clans[id] : null;

    public World Copy() => Json.Read<World>(Json.Bytes(this))!;

    /// <summary>A fresh id of letters and digits, unique in this world.</summary>
    public string NewId(string kind) => $"{kind}{++LastId:x6}";
}
