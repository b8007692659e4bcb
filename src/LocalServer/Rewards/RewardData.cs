using System.Reflection;
using System.Text.Json.Serialization;

namespace Vardholm.LocalServer;

/// <summary>
/// Anything a player is given. As a description it may hold draws and hours; as an answer it holds only what was granted,
/// because clients add it to their own copy. Zeros are left out.
/// </summary>
sealed record RewardData : Vouchers
{
    public string? Type { get; set; }
    public int Saphirs { get; set; }

    [JsonPropertyName("sd")]
    public int Skydust { get; set; }
    public int Supplies { get; set; }
    public double Gold { get; set; }
    public double Army { get; set; }
    public double Xp { get; set; }
    public int SkillPoint { get; set; }

    [JsonPropertyName("curr")]
    public Dictionary<string, int>? EventCurrency { get; set; }

    public int Chest { get; set; }
    public int BigChest { get; set; }
    public int Box { get; set; }
    public int BigBox { get; set; }
    public int LootCase { get; set; }
    public int BigLootCase { get; set; }

    [JsonPropertyName("tpRec")]
    public int RecruiterTemplars { get; set; }

    [JsonPropertyName("tpStr")]
    public int StrikerTemplars { get; set; }

    [JsonPropertyName("tpGua")]
    public int GuardianTemplars { get; set; }

    [JsonPropertyName("tpRus")]
    public int RusherTemplars { get; set; }

    [JsonPropertyName("tpPro")]
    public int ProsperousTemplars { get; set; }

    /// <summary>Always sent: clients read a missing list as something to claim.</summary>
    public List<int> Items { get; set; } = [];
    public List<Gem> Gems { get; set; } = [];
    public SkinReward? Skin { get; set; }
    public int NoAds { get; set; }

    /// <summary>Of a pass, while it lasts.</summary>
    public int SapphirEachDay { get; set; }

    /// <summary>New ends of the advisors' hires; in descriptions the days below stand for them.</summary>
    public DateTime? WmD { get; set; }
    public DateTime? CoD { get; set; }
    public DateTime? WaD { get; set; }
    public DateTime? ReD { get; set; }
    public int WmDay { get; set; }
    public int CoDay { get; set; }
    public int WaDay { get; set; }
    public int ReDay { get; set; }

    /// <summary>Hours of the player's production.</summary>
    public double GoldHour { get; set; }
    public double ArmyHour { get; set; }
    public List<ItemDraw>? ItemRand { get; set; }

    /// <summary>All amounts, items and draws together. Gems, skins and currencies of events are never summed.</summary>
    public static RewardData Sum(IEnumerable<RewardData> gifts)
    {
        var sum = new RewardData();
        foreach (var gift in gifts)
        {
            foreach (var property in Amounts)
                property.SetValue(sum, Add(property.GetValue(sum), property.GetValue(gift)));
            sum.Items.AddRange(gift.Items);
            sum.ItemRand = [.. sum.ItemRand ?? [], .. gift.ItemRand ?? []];
        }
        return sum;
    }

    static readonly PropertyInfo[] Amounts =
    [
        .. typeof(RewardData).GetProperties().Where(property => property.PropertyType == typeof(int) || property.PropertyType == typeof(double)),
    ];

    static object Add(object? a, object? b) => a is int n ? (object)(n + (int)b!) : (double)a! + (double)b!;
}

sealed record SkinReward(List<int> City);

/// <summary>`N` random items of the rarities `R`, where given of the types `S` and the families `T`.</summary>
sealed record ItemDraw(int N, int[]? R = null, int[]? S = null, int[]? T = null);
