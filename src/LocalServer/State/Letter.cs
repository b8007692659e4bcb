namespace Vardholm.LocalServer;

/// <summary>A letter of the in-game mail. Subject and text are keys of the client's texts.</summary>
sealed class Letter
{
    public const int ClanGift = 0,
        MonthlyPass = 1,
        System = 3,
        Troops = 6,
        Rating = 7,
        ClanQuest = 8;

    public required string Id { get; init; }
    public required int Type { get; init; }
    public required DateTime Date { get; init; }
    public required string Subject { get; init; }
    public required string Text { get; init; }
    public string From { get; init; } = "";
    public RewardData? Gift { get; init; }
    public DateTime? Used { get; set; }

    public bool IsClaimable => Gift != null && Used == null;
}
