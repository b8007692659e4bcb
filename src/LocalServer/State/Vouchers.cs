/*
 * Counts free uses by kind, as a base that Stock extends, so that holdings and grants share the
 * same fields and JSON names.
 */
using System.Text.Json.Serialization;

namespace Vardholm.LocalServer;

/// <summary>What is done once without its price. Held, given, saved and sent in the same form.</summary>
abstract record Vouchers
{
    [JsonPropertyName("fCR")]
    public int CityRenames { get; set; }

    [JsonPropertyName("fClR")]
    public int ClanRenames { get; set; }

    [JsonPropertyName("fPR")]
    public int PlayerRenames { get; set; }

    [JsonPropertyName("pfr")]
    public int FreshStarts { get; set; }

    /// <summary>
    /// Held apart from Player.SkillResets, which is a counter of its own.
    /// </summary>
    [JsonPropertyName("sTfr")]
    public int SkillResets { get; set; }

    [JsonPropertyName("fMmC")]
    public int MainCityMoves { get; set; }

    [JsonPropertyName("fAcc")]
    public int SpeedUps { get; set; }

    [JsonPropertyName("fExStart")]
    public int ExpeditionStarts { get; set; }

    [JsonPropertyName("fExAcc")]
    public int ExpeditionReturns { get; set; }

    [JsonPropertyName("fExReroll")]
    public int ExpeditionRerolls { get; set; }

    [JsonPropertyName("fExRes")]
    public int ExpeditionRevivals { get; set; }

    /// <summary>
    /// Adds the other record's counts to this one in place: 2 city renames and 1 more give 3. A new
    /// kind of voucher needs its own line here, or grants of it are dropped without an error. Given
    /// a Stock, it takes over only the vouchers, not gold or sapphires.
    /// </summary>
    public void Add(Vouchers more)
    {
        CityRenames += more.CityRenames;
        ClanRenames += more.ClanRenames;
        PlayerRenames += more.PlayerRenames;
        FreshStarts += more.FreshStarts;
        SkillResets += more.SkillResets;
        MainCityMoves += more.MainCityMoves;
        SpeedUps += more.SpeedUps;
        ExpeditionStarts += more.ExpeditionStarts;
        ExpeditionReturns += more.ExpeditionReturns;
        ExpeditionRerolls += more.ExpeditionRerolls;
        ExpeditionRevivals += more.ExpeditionRevivals;
    }
}
