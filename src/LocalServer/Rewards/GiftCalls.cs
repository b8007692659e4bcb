/*
 * Hands out gifts that depend on time or on a single use. Each claim checks its own condition
 * against the player's record, notes the claim there, and then lets Granter book the reward. The
 * rating is the exception: its reward goes out by letter. Refused claims change nothing.
 */
namespace Vardholm.LocalServer;

/// <summary>The daily calendar, adverts, links and the rating prompt.</summary>
sealed class GiftCalls(Game game) : ICalls
{
    static readonly TimeSpan LinkedRewardAge = TimeSpan.FromDays(3);

    public void Declare(Routes routes)
    {
        routes.Post("/player/claimDailyReward", ClaimDay);
        routes.Post("/player/adReward", ClaimAdvert);
        routes.Post("/player/claimReward", ClaimLinked);
        routes.Post("/player/ratingprompt/voted", Rate);
        routes.Post("/player/ratingprompt/later", RateLater);
    }

    /// <summary>The next day of the calendar. After its last day the next calendar begins; the last calendar repeats.</summary>
    Answer ClaimDay(Call call)
    {
        var dailies = call.Me.Dailies;
        // The stored date is the midnight before the last claim, not its hour. With a claim time
        // of 24 hours, someone who claimed at 15:00 can claim again just after the next midnight.
        if (game.Now <= dailies.CalendarDate.AddMilliseconds(game.Settings.DailyRewardClaimTime))
            return new(Codes.TooEarly);
        var calendars = game.Settings.DailyReward;
        var days = calendars[Math.Min(dailies.Calendar, calendars.Length - 1)];
        // CalendarDay is the last day claimed, and -1 means none, so a new calendar starts at
        // index 0. In a calendar of 7 days, claiming index 6 sets it back to -1 and moves to the
        // next calendar. The remainder keeps the index valid if the days have become fewer.
        int day = (dailies.CalendarDay + 1) % days.Length;
        dailies.CalendarDay = day;
        dailies.CalendarDate = game.Now.Date;
        if (day == days.Length - 1)
        {
            dailies.CalendarDay = -1;
            dailies.Calendar++;
        }
        return Answer.Ok(game.Granter.Grant(call.Me, days[day]));
    }

    /// <summary>Clients credit the reward of the settings by themselves.</summary>
    Answer ClaimAdvert(Call call)
    {
        // Without an earlier advert the date is null, the comparison is false, and the claim goes
        // through.
        if (call.Me.Dailies.AdDate?.AddMilliseconds(game.Settings.GainTimeoutForWatchAdInMs) > game.Now)
            return new(Codes.TooEarly);
        call.Me.Dailies.AdDate = game.Now;
        game.Granter.Grant(call.Me, game.Settings.GainForWatchAd);
        return Answer.Done;
    }

    /// <summary>A welcome for those who followed a link, once for each new account.</summary>
    Answer ClaimLinked(Call call)
    {
        var key = call.Read<KeyBody>().K;
        if (Array.Find(game.Settings.Rewards, reward => reward.Key == key) is not { } found)
            return Answer.Bad;
        if (game.Now > call.Me.Created + LinkedRewardAge)
            return Answer.Bad;
        // Add is false for a key already in the set. It comes after the other checks, so a refused
        // claim does not use up the key.
        if (!call.Me.Purchases.Codes.Add(key))
            return new(Codes.AlreadyTaken);
        return Answer.Ok(game.Granter.Grant(call.Me, found.Reward));
    }

    Answer Rate(Call call)
    {
        int rating = call.Read<RatingBody>().Rating;
        // Only the first vote brings the letter, so Voted must be read before it is set. Later
        // votes still replace the rating, held between 0 and 5: a 9 is kept as 5.
        if (!call.Me.Rating.Voted)
            game.Mail.Send(call.Me, Letter.Rating, "VH_MAIL_RATING", game.Settings.RatingPrompt.RatingReward);
        call.Me.Rating.Voted = true;
        call.Me.Rating.LastRating = Math.Clamp(rating, 0, 5);
        return Answer.Done;
    }

    static Answer RateLater(Call call)
    {
        // A level that is no number leaves the old one in place, and the call still succeeds.
        if (int.TryParse(call.Read<LevelBody>().Level, out int level))
            call.Me.Rating.LastLevel = level;
        return Answer.Done;
    }

    record KeyBody(string K);

    record RatingBody(int Rating);

    record LevelBody(string Level);
}
