namespace Vardholm.Client;

/// <summary>Finds the good moments to ask how the player likes the game: never while something is about to happen on the map.</summary>
public sealed class RatingController : Component
{
    const double afterClosing = .4;

    /// <summary>A box has just been opened.</summary>
    public bool HasOpenedChest;

    /// <summary>The first purchase has just been made.</summary>
    public bool HasMadeFirstIAP;
    int ratingDisplayCount;

    static RatingSetting rules => GameSettings.ratingSetting;

    protected override void OnEnable()
    {
        foreach (
            var closing in new[] { FSMEvents.EventsName.CloseLootBoxPanel, FSMEvents.EventsName.CloseBlackPanel, FSMEvents.EventsName.CloseShopPanel }
        )
            UIEventManager.StartListening(closing.ToString(), _ => ShowRatingPrompt(), WhileShown);
        UIEventManager.StartListening(nameof(FSMEvents.EventsName.CloseRatingPanel), _ => ratingDisplayCount = 0, WhileShown);
    }

    void ShowRatingPrompt()
    {
        if (GameManager.Data != null && CanShowRatingPrompt())
            After(afterClosing, DelayOpenRating);
        HasOpenedChest = false;
    }

    void DelayOpenRating()
    {
        hub.fsmController.SetTrigger(Triggers.OpenRatingPanel);
        ratingDisplayCount++;
    }

    public bool CanShowRatingPrompt()
    {
        if (hub.verbose)
            CustomDebugClass.LogMessage(
                $"RatingPrompt | Rating enabled: {hub.networkData.globalSettings.enableRating} | HasAlreadyVoted: {me.rating.alreadyVoted}"
                    + $" | JustOpenedLootbox:{HasOpenedChest} | JustMadeIAP:{HasMadeFirstIAP} | LastLevel: {me.rating.lastLevel}"
                    + $" | LastRating: {me.rating.lastRating} | AttackedByAnEnnemy: {IsAttacked} | HasBoringMovement: {HasBoringMovement}"
                    + $" | minMovementDurationForRating: {rules.minMovementDuration} | ValidPlayerLevel: {IsValidLevel}",
                "Rating"
            );
        if (ratingDisplayCount != 0 || !hub.networkData.globalSettings.enableRating || me.rating.alreadyVoted)
            return false;
        if (!HasMadeFirstIAP)
            return HasOpenedChest && IsValidLevel && !IsAttacked && HasBoringMovement;
        HasMadeFirstIAP = false;
        return true;
    }

    /// <summary>One of the levels was reached since the player last said "later". In a league only the first of them counts.</summary>
    static bool IsValidLevel =>
        rules
            .minLevelsForVote.Take(hub.seasonController.myLeagueId > 0 ? 1 : int.MaxValue)
            .Any(level => me.rating.lastLevel < level && level <= me.level);

    static bool IsAttacked => hub.gameData.dataMovements.to.Values.Any(army => hub.gameData.IsHostile(army) && army.fromArmy > 1);

    /// <summary>Armies are on the march, and none arrives soon.</summary>
    static bool HasBoringMovement
    {
        get
        {
            if (rules.minMovementDuration == 0)
                return true;
            var movements = hub.gameData.dataMovements;
            var arrivals = movements
                .to.Values.Select(movement => movement.toDate)
                .Concat(movements.from.Values.Select(movement => movement.toDate))
                .ToList();
            var soon = Utils.dateNow.AddMinutes(rules.minMovementDuration);
            return arrivals.Count > 0 && arrivals.TrueForAll(date => WireDate.Read(date) >= soon);
        }
    }
}
