namespace Vardholm.LocalServer;

/// <summary>What a player takes from day to day and week to week.</summary>
sealed class Dailies
{
    public HashSet<string> QuestsClaimed { get; init; } = [];

    /// <summary>Daily calendar: which one, the last day claimed in it (-1: none), and when.</summary>
    public int Calendar { get; set; }
    public int CalendarDay { get; set; } = -1;
    public DateTime CalendarDate { get; set; }

    public int ClanQuestSteps { get; set; }

    /// <summary>Number of the last event step claimed, from 1; -1 for none.</summary>
    public int EventStep { get; set; } = -1;

    public int Treasures { get; set; }
    public DateTime TreasureDate { get; set; }
    public DateTime? AdDate { get; set; }
    public DateTime? SuppliesDate { get; set; }
    public bool ClanGiftSent { get; set; }
    public int FreeSpeedUps { get; set; }
}
