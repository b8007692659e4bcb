using System.Text.Json.Serialization;

namespace Vardholm.LocalServer;

/// <summary>What a player holds in currencies and vouchers. Saved and sent in the same form.</summary>
sealed record Stock : Vouchers
{
    /// <summary>Gold at <see cref="Player.GoldDate"/>; ask <see cref="Purse"/> for the gold of now.</summary>
    [JsonPropertyName("g")]
    public double Gold { get; set; }

    [JsonPropertyName("sa")]
    public int Sapphires { get; set; }

    [JsonPropertyName("sd")]
    public int Skydust { get; set; }

    [JsonPropertyName("pr")]
    public int Prestige { get; set; }

    [JsonPropertyName("supplies")]
    public int Supplies { get; set; }

    [JsonPropertyName("wA")]
    public double Wounded { get; set; }

    [JsonPropertyName("iA")]
    public double RecruiterPot { get; set; }

    /// <summary>Unopened boxes.</summary>
    [JsonPropertyName("nP")]
    public Boxes Boxes { get; init; } = new();

    /// <summary>Gems that sit in no item.</summary>
    [JsonPropertyName("ge")]
    public List<Gem> Gems { get; init; } = [];

    [JsonPropertyName("skin")]
    public OwnedSkins Skins { get; init; } = new();

    [JsonPropertyName("curr")]
    public Dictionary<string, int> EventCurrency { get; init; } = [];
}
