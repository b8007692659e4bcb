using System.Globalization;

namespace Vardholm.Client;

/// <summary>
/// Gives a reward to the own player: the only place where one is applied. The server has granted it already; this brings the client's
/// copy up to date and lists the steps in which the reward is revealed. What each kind does stands in <see cref="RewardKinds"/>.
/// </summary>
public sealed class RewardGrant(RewardData reward, GameManager hub)
{
    readonly List<(string Key, string Value)> steps = [];

    public RewardData Reward => reward;
    public GameManager Hub => hub;
    public GameData Store { get; } = hub.gameData;
    public MyPlayerData Player { get; } = me;

    /// <summary>Key and text of each step, in order.</summary>
    public List<(string Key, string Value)> Apply()
    {
        reward.saphirs = Math.Max(reward.saphir, reward.saphirs);
        foreach (var kind in RewardKinds.ByTurn)
            kind.Give!(this);
        return steps;
    }

    /// <summary>One more step of the reveal. What has no key is given in silence.</summary>
    public void Show(string step, string value = "")
    {
        if (step != "")
            steps.Add((step, value));
    }

    /// <summary>Boxes wait to be opened.</summary>
    public void Announce(string badge, int boxes)
    {
        if (boxes <= 0)
            return;
        hub.notifUI.AddNotification(badge, boxes);
        hub.notifUI.AddNotification(Badges.LootBox, boxes);
    }

    /// <summary>A date that cannot be read must not end a running hire.</summary>
    public bool Hire(string step, string until, ref DateTime end, bool active)
    {
        if (!WireDate.TryRead(until, out var newEnd))
            return false;
        var days = newEnd - (active ? end : Utils.dateNow);
        end = newEnd;
        Show(step, NumberFormat.FormatLong(Math.Round(days.TotalDays)));
        return true;
    }

    public void AddCurrencies()
    {
        foreach (var (name, amount) in reward.curr.Where(currency => currency.Value > 0))
        {
            Player.AddLiveOpsCurrency(name, amount);
            Show(name, NumberFormat.FormatLong(amount));
        }
    }

    public void AddGems()
    {
        if (reward.gems is not { Length: > 0 } gems)
            return;
        foreach (var gem in gems)
        {
            var owned = new GemData(gem.b, gem.r, gem.l);
            hub.inventoryData.AddGemInInventory(owned);
            Show("Gem", Number(owned.id));
        }
        hub.notifUI.SetNotification(Badges.UnusedGem, hub.inventoryData.CountUnusedGems());
    }

    public void AddItems()
    {
        foreach (int id in reward.KnownItems())
        {
            hub.inventoryData.AddItemInInventory(new() { id = id, experience = 1 });
            Show("Item", Number(id));
        }
        hub.inventoryData.SetPreferedItems();
    }

    public void AddSkins()
    {
        if (reward.skin is not { city: { Length: > 0 } skins })
            return;
        Player.AddCitySkin(skins);
        foreach (int id in skins)
            Show("CitySkin", Number(id));
    }

    public void ShowLeague()
    {
        if (reward.leagueIndex >= 0)
            Show("TriggerLeagueReward", NumberFormat.FormatLong(reward.leagueIndex));
    }

    static string Number(int id) => id.ToString(CultureInfo.InvariantCulture);
}
