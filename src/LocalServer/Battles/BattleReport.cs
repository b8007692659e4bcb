using System.Text.Json.Serialization;

namespace Vardholm.LocalServer;

/// <summary>A report as clients read it, on battles at cities and at camps alike.</summary>
sealed record BattleReport
{
    public const int Fought = -1,
        Protected = 1,
        TooManyCities = 2,
        Friendly = 3,
        Healed = 4,
        Arrived = 5;

    [JsonPropertyName("_id")]
    public required string Id { get; init; }

    [JsonPropertyName("t")]
    public int Kind { get; init; } = Fought;

    [JsonPropertyName("fD")]
    public required DateTime Start { get; init; }

    [JsonPropertyName("tD")]
    public required DateTime End { get; init; }

    // Players and cities travel as JSON inside a text: clients keep it as it is.
    [JsonPropertyName("fPo")]
    public string? Attacker { get; init; }

    [JsonPropertyName("tPo")]
    public string? Defender { get; init; }

    [JsonPropertyName("fCo")]
    public string? From { get; init; }

    [JsonPropertyName("tCo")]
    public string? Target { get; init; }

    [JsonPropertyName("fW")]
    public bool AttackerWon { get; init; }

    [JsonPropertyName("fA")]
    public double Sent { get; init; }

    [JsonPropertyName("fLa")]
    public double AttackerLoss { get; init; }

    [JsonPropertyName("tAb")]
    public double Garrison { get; init; }

    [JsonPropertyName("tLa")]
    public double DefenderLoss { get; init; }

    /// <summary>The army in the city afterwards, whoever holds it.</summary>
    [JsonPropertyName("tAa")]
    public double Remaining { get; init; }

    [JsonPropertyName("fX")]
    public Experience AttackerExperience { get; init; } = new();

    [JsonPropertyName("tX")]
    public Experience DefenderExperience { get; init; } = new();

    [JsonPropertyName("fG")]
    public Loot AttackerLoot { get; init; } = new();

    [JsonPropertyName("tG")]
    public Savings DefenderSavings { get; init; } = new();

    [JsonPropertyName("d")]
    public SkillLists SkillLists { get; init; } = new([], []);

    [JsonPropertyName("m")]
    public int Factor { get; } = 1;

    [JsonPropertyName("fIt")]
    public int[] AttackerItems { get; init; } = [];

    [JsonPropertyName("tIt")]
    public int[] DefenderItems { get; init; } = [];

    [JsonPropertyName("fWa")]
    public long AttackerWounded { get; init; }

    [JsonPropertyName("tWa")]
    public long DefenderWounded { get; init; }

    /// <summary>Level of a camp; -1 for a city.</summary>
    [JsonPropertyName("mrd")]
    public int Camp { get; init; } = -1;

    /// <summary>Each pile has a limit of its own: however many scouts come and armies arrive, they push no battle out.</summary>
    [JsonIgnore]
    public (bool Arrivals, bool Scouts) Pile => (Kind == Arrived, Sent == 1);
}

/// <summary>For enemies killed, own losses and the wall, times a factor.</summary>
sealed record Experience(
    [property: JsonPropertyName("k")] long Killed = 0,
    [property: JsonPropertyName("l")] long Lost = 0,
    [property: JsonPropertyName("w")] long Wall = 0,
    [property: JsonPropertyName("m")] float Factor = 1
)
{
    [JsonIgnore]
    public double Sum => Factor * (Killed + Lost + Wall);
}

/// <summary>Gold from own losses; from a camp its gold and the soldiers freed there.</summary>
sealed record Loot(
    [property: JsonPropertyName("sc")] long Scavenged = 0,
    [property: JsonPropertyName("re")] double Camp = 0,
    [property: JsonPropertyName("sa")] double Recruits = 0
)
{
    [JsonPropertyName("w")]
    public long Wall { get; }
}

/// <summary>Gold that a defender saves: from its losses and from a lost city.</summary>
sealed record Savings([property: JsonPropertyName("sa")] long Salvaged = 0, [property: JsonPropertyName("c")] long Kept = 0);

/// <summary>Pairs of skill and percent that took part.</summary>
sealed record SkillLists([property: JsonPropertyName("from")] int[][] From, [property: JsonPropertyName("to")] int[][] To);
