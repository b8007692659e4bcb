using System.Text.Json.Nodes;

namespace Vardholm.Client;

/// <summary>Orders that only a developers' server takes: they change the realm at will.</summary>
public static class Cheats
{
    const int Lowest = 2,
        Highest = 160;

    /// <summary>Gives and reveals. False when the server refused.</summary>
    public static async Task<bool> Give(RewardData reward)
    {
        if ((await Orders.Give(VHApi.GetReward(Text(reward))))?.Read<RewardData>() is not { } granted)
            return false;
        hub.rewardList.SetupReward(granted);
        return true;
    }

    /// <summary>Only what is given: the rest of the record means nothing to the server. Nothing to give is an empty text. A list of zeros gives nothing, unless it names items.</summary>
    public static string Text(RewardData reward)
    {
        var (given, blank) = (Members(reward), Members(new()));
        foreach (var (key, value) in blank)
            if (
                JsonNode.DeepEquals(value, given[key])
                || given[key] is JsonArray list && list.All(entry => key != nameof(RewardData.items) && $"{entry}" == "0")
            )
                given.Remove(key);
        return given.Count == 0 ? "" : given.ToJsonString();

        static JsonObject Members(RewardData reward) => JsonNode.Parse(Json.Write(reward))!.AsObject();
    }

    public static async Task SetArmy(CityData city, int army)
    {
        if (await Orders.Give(VHApi.CheatArmyForCity(Json.Write(army), city._id)) != null)
            hub.gameData.GetCityFromID(city._id)?.armyAmount = army;
    }

    /// <summary>Pays for the levels, then orders them as the player would.</summary>
    public static async Task RaiseCity(CityData city, int target)
    {
        int levels = Math.Clamp(target, Lowest, Highest) - city.level;
        if (levels <= 0 || city.isTemple || await Orders.Give(VHApi.GetReward(Text(new() { gold = LevelUpOrder.Price(city.level, levels) }))) == null)
            return;
        if (await Orders.Give(VHApi.LevelUpCity(new() { idCity = city._id, l = $"{city.level + levels}" })) != null)
            city.level += levels;
    }

    public static Task RaisePlayer(int target) =>
        target is > 0 and < 100 && me.level < target ? Give(new() { xp = ExperienceFor(me.level, target) }) : Task.CompletedTask;

    public static double ExperienceFor(int level, int target) =>
        Enumerable
            .Range(level, target - level)
            .Sum(l => (double)MathF.Ceiling(GameSettings.firstLevelXPNeeded * MathF.Pow(GameSettings.xpMultiplicator, l - 1)));

    /// <summary>Letters to the own player.</summary>
    /// <param name="reward">The text of a reward; empty for none.</param>
    public static async Task<bool> SendLetters(int type, int count, string reward)
    {
        var letter = reward == "" ? VHApi.GetCheatMessageNoReward(type, count, me._id) : VHApi.GetCheatMessage(type, reward, count, me._id);
        if (await Orders.Give(letter) == null)
        {
            Log.Error("Error on send Message");
            return false;
        }
        Log.Info("Message sent");
        hub.messagerineInterneService.RefreshInternalMessage();
        return true;
    }
}
