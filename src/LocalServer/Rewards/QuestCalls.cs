/*
 * Pays players for goals they have reached, in answer to four posted claims. Each handler compares
 * progress with a goal, notes the payment and only then gives the reward, so a repeated claim
 * finds the note. Achievements are noted in the account's counters, the other three kinds in the
 * player's `Dailies`.
 */
namespace Vardholm.LocalServer;

/// <summary>Achievements, daily quests, the weekly quest of the clan and the steps of the live event.</summary>
sealed class QuestCalls(Game game) : ICalls
{
    public static readonly string[] Daily = ["q1", "q2"];

    public void Declare(Routes routes)
    {
        routes.Post("/player/achievement/claimAchievement", ClaimAchievements);
        routes.Post("/player/achievement/claimDailyQuest", ClaimDailyQuest);
        routes.Post("/player/achievement/claimClanQuest", ClaimClanQuest);
        routes.Post("/player/claimGamePlayEvent", ClaimEventStep);
    }

    /// <summary>Pays what is reached and unpaid. The counters arrived just before, by the account backend.</summary>
    Answer ClaimAchievements(Call call)
    {
        if (call.Me.AccountId is not { } id)
            return Answer.Refused;
        var counters = game.World.Accounts[id].Achievements;
        var paid = new List<object>();
        // `Distinct` drops repeated ids, and `OfType` drops a null from `Find`.
        foreach (var rule in call.Read<string[]>().Distinct().Select(Achievements.Find).OfType<AchievementRule>())
        {
            // A rule that fails a test is skipped alone; the others in the same request are still
            // paid.
            if (
                !counters.TryGetValue(rule.Id, out var counter)
                || counter.Rewarded
                || counter.Value < rule.Max
                || !game.FeatBook.Vouches(call.Me, rule)
            )
                continue;
            // `with` makes a copy, so it must be stored back, or the next claim would pay again.
            counters[rule.Id] = counter with { Rewarded = true };
            call.Me.Stock.Sapphires += rule.Reward;
            paid.Add(
                new
                {
                    k = rule.Id,
                    r = rule.Reward,
                    v = counter.Value,
                }
            );
        }
        return Answer.Ok(paid);
    }

    Answer ClaimDailyQuest(Call call) => PayDaily(game.Settings, call.Me, call.Read<KeyBody>().K) is { } reward ? Answer.Ok(reward) : Answer.Refused;

    /// <summary>The sapphires of a quest that is done, once a day; else none.</summary>
    public static int? PayDaily(GameSettings settings, Player player, string quest)
    {
        var (reached, reward) = quest switch
        {
            "q1" => (player.Deeds.LevelsToday >= settings.Q1TargetValue, settings.Q1reward),
            "q2" => (player.Deeds.WinsToday >= settings.Q2TargetValue, settings.Q2reward),
            _ => (false, 0),
        };
        // `Add` runs only when the goal is reached, so claiming too early does not use up the
        // quest. A second claim gets false from it and no pay.
        if (!reached || !player.Dailies.QuestsClaimed.Add(quest))
            return null;
        player.Stock.Sapphires += reward;
        return reward;
    }

    Answer ClaimClanQuest(Call call)
    {
        var steps = game.Settings.WeeklyClanQuest;
        // The number of steps paid is also the index of the next one.
        int next = call.Me.Dailies.ClanQuestSteps;
        if (next >= steps.Length)
            return new(Codes.AlreadyTaken);
        // Progress is the clan's, the step count the player's own. With goals 10 and 20 and
        // progress 25, two calls pay one step each and a third gets `AlreadyTaken`.
        if (game.World.ClanOf(call.Me) is not { } clan || clan.QuestProgress < steps[next].Goal)
            return new(Codes.NotReached);
        call.Me.Dailies.ClanQuestSteps++;
        return Answer.Ok(game.Granter.Grant(call.Me, steps[next].Gain));
    }

    /// <summary>The lowest step that is reached and not yet paid.</summary>
    Answer ClaimEventStep(Call call)
    {
        var running = game.Settings.GamePlayEvents[Calendar.Turn(game.Now, game.Settings.GamePlayEvents.Length)];
        int next = Math.Max(0, call.Me.Dailies.EventStep);
        if (next >= running.Steps.Length || call.Me.Deeds.Event.Of(running.Field) < running.Steps[next].Goal)
            return Answer.Refused;
        // Set from `next`, not incremented: a stored -1 counts as 0 and becomes 1, while an
        // increment would give 0 and pay the first step twice.
        call.Me.Dailies.EventStep = next + 1;
        return Answer.Ok(game.Granter.Grant(call.Me, running.Steps[next].Gain));
    }

    record KeyBody(string K);
}
