namespace Vardholm.LocalServer;

/// <summary>A player, human or not. Gold is an amount at a date: see <see cref="GoldDate"/>.</summary>
sealed class Player
{
    public required string Id { get; init; }
    public required string Name { get; set; }

    /// <summary>Null for a player led by the computer.</summary>
    public string? AccountId { get; set; }
    public DateTime Created { get; set; }
    public DateTime LastSeen { get; set; }

    public int Level { get; set; } = 1;
    public double Xp { get; set; }
    public double Gold { get; set; }
    public DateTime GoldDate { get; set; }
    public int Sapphires { get; set; }
    public int Skydust { get; set; }
    public string MainCity { get; set; } = "";
    public string? ClanId { get; set; }
    public List<int> Avatar { get; set; } = [];

    /// <summary>The newest last.</summary>
    public List<Report> Reports { get; init; } = [];
    public List<Letter> Mail { get; init; } = [];
}
