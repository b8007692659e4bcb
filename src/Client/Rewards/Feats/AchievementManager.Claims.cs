/*
 * Sends unsaved counters to the account and claims rewards for finished achievements. Reports fill
 * achievementToSend, Save empties it into one server call, and ClaimReward saves first, orders the
 * payment and hands the answer to Take, which marks what was paid and shows the sum. canClaim lets
 * one claim run at a time.
 */
using System.Text;

namespace Vardholm.Client;

/// <summary>Keeping the counters with the account, and taking what they earn.</summary>
partial class AchievementManager
{
    /// <summary>Counters that the account does not know yet.</summary>
    Dictionary<string, long> achievementToSend = [];

    /// <summary>False while a claim is under way.</summary>
    public bool canClaim { get; private set; } = true;

    public async void SaveLocalAchievementOnPlayfab(Action? callback = null)
    {
        await Save();
        callback?.Invoke();
    }

    async Task Save()
    {
        if (!checkAchievements || achievementToSend.Count == 0)
            return;
        // Swapped before the await, so reports that come in during the call land in the new
        // dictionary and wait for the next save.
        var sent = achievementToSend;
        achievementToSend = [];
        Log.Info($"EventManager : Sending {sent.Count} events");
        var answer = await hub.playfabService.ExecutePCS(GameInfo.PCS_SAVE_ACHIEVEMENT, ToText(sent));
        if (!answer.Failed)
            return;
        // The failed counters go back for the next save, but TryAdd lets a newer report win: if 5
        // was sent and 7 came in meanwhile, 7 stays.
        Log.Error(answer.Error);
        foreach (var (id, value) in sent)
            achievementToSend.TryAdd(id, value);
    }

    static string ToText(Dictionary<string, long> counters)
    {
        var text = new StringBuilder("[");
        // At length 1 only the bracket is there, so the first entry gets no comma.
        foreach (var (id, value) in counters)
            text.Append(text.Length > 1 ? "," : "").Append($"{{ \"k\":\"{id}\",\"v\":{value}}}");
        return text.Append(']').ToString();
    }

    /// <summary>The account must know the counters before the server can pay.</summary>
    public async Task ClaimReward(IReadOnlyCollection<string> ids)
    {
        if (!canClaim)
            return;
        canClaim = false;
        try
        {
            await Save();
            if (await Orders.Give(VHApi.ClaimAchievement(ids)) is { } answer)
                Take(answer.Read<AchievementData[]>() ?? []);
        }
        finally
        {
            // Runs on failure, too; otherwise canClaim would stay false and later claims would
            // return at once.
            canClaim = true;
            UIEventManager.TriggerEvent(Events.RefreshAchievementPanel);
        }
    }

    void Take(AchievementData[] paid)
    {
        foreach (var one in paid)
            achievements.Find(achievement => achievement.id == one.k)?.rewarded = true;
        ShowBadge();
        if (paid.Length == 0)
        {
            hub.popup.Tell(Utils.Text("VH_ACH_NOTYET"), VHPopUpType.WARNING);
            return;
        }
        var reward = new RewardData { saphirs = paid.Sum(one => one.r) };
        hub.vhTracking.RecordSoftTransaction("achievements", reward);
        hub.rewardList.SetupReward(reward);
    }

    public sealed class AchievementData
    {
        public string k = "";
        public int r;
        public long v;
    }
}
