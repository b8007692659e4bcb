/*
 * Finds the picture, name, unit and details for a key from a reward or a reveal step.
 * GetRewardScriptableFromID tries a fixed card first, then a numbered item or gem, a random or
 * neutral gem, an item still to be drawn and last a currency with a text of its own. OfStep starts
 * from the step table and adds the amount, or a special name or picture. Both can return null for
 * an unknown key, and callers must expect that.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace Vardholm.Client;

/// <summary>The looks of everything in a reward, by the key that <see cref="RewardData.GetRewardDict"/> or the reveal gives.</summary>
public static partial class RewardScriptableDataBase
{
    const string GemOfAnyKind = "gem",
        NeutralGem = "GemNeutral",
        RandomGem = "RandomGem";

    /// <summary>
    /// ToDictionary throws on a repeated key, so no two kinds may share a Card, nor two a Step;
    /// empty ones are left out.
    /// </summary>
    static readonly Dictionary<string, RewardKind> cards = RewardKinds.All.Where(kind => kind.Card != "").ToDictionary(kind => kind.Card),
        steps = RewardKinds.All.Where(kind => kind.Step != "").ToDictionary(kind => kind.Step);

    /// <summary>
    /// Indexed by the league number from the reveal: 0 is bronze, 5 legend; any other number keeps
    /// the kind's own picture.
    /// </summary>
    static readonly string[] leagues = ["league-bronze", "league-silver", "league-gold", "league-platinum", "league-diamond", "league-legend"];

    /// <summary>Won by the heap: "Sapphires 220". All else is counted: "Chest x6".</summary>
    static readonly string[] heaps = ["Gold", "Sapphir", "SmallSapphir", "Army", "supplies", "Prestige"];

    /// <summary>
    /// Must have an entry for each word of the second group in Draw, and Item for when that group
    /// is empty.
    /// </summary>
    static readonly Dictionary<string, string> drawn = new()
    {
        ["Item"] = "gift",
        ["Basic"] = "weapon",
        ["Jewel"] = "ring",
        ["Gear"] = "boots",
    };

    public static RewardScriptable? GetRewardScriptableFromID(string id)
    {
        if (cards.TryGetValue(id, out var kind))
            return Look(id, kind);
        // The pattern allows six digits at most, so int.Parse cannot overflow: item42 becomes item
        // and 42.
        if (Numbered().Match(id) is { Success: true } numbered)
            return OfNumber(id, numbered.Groups[1].Value, int.Parse(numbered.Groups[2].Value, CultureInfo.InvariantCulture));
        if (id.EndsWith(RandomGem, StringComparison.Ordinal) || id.StartsWith(NeutralGem, StringComparison.Ordinal))
            return new(id, "gem", Utils.Text("VH_GOODS_gem"));
        return Draw().Match(id) is { Success: true } draw ? OfDraw(id, draw.Groups) : Currency(id);
    }

    /// <summary>The look of a step of the reveal, such as "Sapphir"; items and gems are revealed by widgets of their own.</summary>
    public static RewardScriptable? OfStep(string key, string value)
    {
        // SmallSapphir borrows the look of Sapphir but keeps its own key as id.
        var look = steps.TryGetValue(key == "SmallSapphir" ? "Sapphir" : key, out var kind) ? Look(key, kind) : Currency(key);
        // The first two cases need a look and a whole number as value, or they throw. In the last,
        // a value of 8 with a unit of h would read 8h, without an x.
        return key switch
        {
            "CitySkin" => look! with
            {
                name = hub.citySkinDataBase.skins.ElementAtOrDefault(int.Parse(value, CultureInfo.InvariantCulture))?.skinName ?? look.name,
            },
            "TriggerLeagueReward" => look! with { image = leagues.ElementAtOrDefault(int.Parse(value, CultureInfo.InvariantCulture)) ?? look.image },
            _ => look == null
                ? null
                : look with
                {
                    amount = value == "" ? "" : (look.unit == "" && !heaps.Contains(key) ? "x" : "") + value + look.unit,
                },
        };
    }

    static RewardScriptable Look(string id, RewardKind kind) =>
        new(id, kind.Icon, Utils.Text(kind.NameKey)) { unit = kind.UnitKey == "" ? "" : Utils.Text(kind.UnitKey) };

    static RewardScriptable? OfNumber(string id, string kind, int number) => kind == GemOfAnyKind ? OfGem(id, number) : OfItem(id, number);

    static RewardScriptable? OfItem(string id, int item) =>
        InventoryItemDabaBase.GetItem(item) is { } known
            ? new(id, known._sprite, known.Name) { rarity = (int)known._rarity, details = known.Kind }
            : null;

    static RewardScriptable? OfGem(string id, int gem) =>
        SkillDatabase.GetGemSOFromID(gem) is { } known
            ? new(id, Goods.Gem(known.image, (int)known.rarity), Utils.Text(known.keyName)) { details = SkillDatabase.GetName(known.skill) }
            : null;

    /// <summary>Items that are still to be drawn, such as "rareJewelAttack".</summary>
    static RewardScriptable OfDraw(string id, GroupCollection words)
    {
        // For rareJewelAttack the words are rare, Jewel and Attack: the picture is ring, the text
        // VH_GOODS_rareJewel, and the last word changes nothing.
        var kind = words[2].Value == "" ? "Item" : words[2].Value;
        // IndexOf gives -1 for a missing rarity, which Math.Max below turns into 0.
        int rarity = Array.IndexOf(RewardData.rarities, words[1].Value);
        return new(id, drawn[kind], Utils.Text($"VH_GOODS_{words[1].Value}{kind}")) { rarity = Math.Max(0, rarity) };
    }

    /// <summary>
    /// A currency is known by its text alone: without VH_GOODS_ and the name among the texts, the
    /// result is null.
    /// </summary>
    static RewardScriptable? Currency(string name) =>
        Utils.texts.Has("VH_GOODS_" + name) ? new(name, "event-token", Utils.Text("VH_GOODS_" + name)) : null;

    [GeneratedRegex("^(item|gem)([0-9]{1,6})$")]
    private static partial Regex Numbered();

    [GeneratedRegex("^(common|rare|epic|mythical|legendary)?(Item|Basic|Jewel|Gear)?(Attack|Defense|Army|Gold)?$")]
    private static partial Regex Draw();
}
