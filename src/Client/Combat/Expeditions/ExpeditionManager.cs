using System.Text.Json;

namespace Vardholm.Client;

/// <summary>
/// The expedition: what is on offer, the trip under way, and the diary of it. The server has thrown all dice beforehand; here the steps are
/// told one by one when their time has come, and all that were missed at once.
/// </summary>
public sealed partial class ExpeditionManager(ExpeditionUpdater updater)
{
    /// <summary>Steps that every trip has and that never change again.</summary>
    const int Surely = 8;

    ExpeditionPhrases phrases = new();
    DateTime _expeditionStartDate;
    int currentStep,
        _endStep,
        _adventurerLife;

    /// <summary>The state is another one.</summary>
    public event Action? refreshState;

    /// <summary>Something has happened on the way.</summary>
    public event Action? refreshExpEvent;

    public ExpeditionState expeditionState { get; private set; }
    public List<ExpeditionTypeScriptable> availableExpeditions { get; private set; } = [];
    public ExpeditionData currentExpedition { get; private set; } = new();
    public DateTime claimDate { get; private set; }

    /// <summary>The diary, and what is in the backpack so far.</summary>
    public List<string> Diary { get; } = [];
    public List<RewardData> expeditionRewardList { get; } = [];

    /// <summary>The same in one bag: finds of a kind are counted together.</summary>
    public static RewardData InOneBag(List<RewardData> finds)
    {
        var bag = RewardData.AgregateReward(finds);
        bag.itemRand =
        [
            .. (bag.itemRand ?? [])
                .GroupBy(draw => draw.r?.FirstOrDefault() ?? 0)
                .Select(draws => new ItemRand { n = draws.Sum(d => d.n), r = [draws.Key] }),
        ];
        return bag;
    }

    /// <summary>Paid ones of today.</summary>
    public int reroll { get; private set; }
    public int expeditionLaunchToday { get; private set; }

    /// <summary>How many times the price the next revival costs.</summary>
    public int resurection { get; private set; } = 1;

    static ExpeditionSettings Rules => GameSettings.expeditionSettings;

    /// <summary>From 0 to 1.</summary>
    public float Life => Math.Max(0, (float)_adventurerLife / Math.Max(1, Rules.lifeOfHero));

    /// <summary>How much better the finds have become on the way.</summary>
    public float DropRate => MathF.Pow(Rules.rewardMultiplicator, Math.Max(0, currentStep - 1));

    /// <summary>Time on the way: it stands still while the hero rests.</summary>
    public TimeSpan Travelled =>
        (expeditionState == ExpeditionState.RUN ? Utils.dateNow : GetLastStepDate()) - _expeditionStartDate is var time && time > TimeSpan.Zero
            ? time
            : TimeSpan.Zero;

    /// <summary>There is no way back before the first step.</summary>
    public bool CanReturn => currentStep > 0;

    bool HasTurnedBack => expeditionState is ExpeditionState.BACK or ExpeditionState.WAITCLAIM;

    public int RerollPrice() => Rules.rerollPrice * (reroll + 1);

    public int LaunchExpPrice() => Rules.startPrice * expeditionLaunchToday;

    public int ResurectionPrice() => Rules.resPrice * resurection;

    public static int TeleportPrice() => Rules.accelPrice;

    /// <summary>Sapphires spent today.</summary>
    public int RerollCost() => Rules.rerollPrice * reroll * (reroll + 1) / 2;

    public int LaunchCost() => Rules.startPrice * expeditionLaunchToday * (expeditionLaunchToday - 1) / 2;

    public List<RewardData> GetClaimReward() => currentExpedition.GetRewardDatas(_endStep);

    public DateTime GetLastStepDate() => _expeditionStartDate.AddMinutes(Rules.minutesPerStep * Math.Max(0, currentExpedition.steps.Length - 1));

    /// <summary>What the server knows of expeditions, at the start and whenever the record is read anew.</summary>
    public void InitFromLoadPlayer(MyPlayer.PlayerExpedition? expData)
    {
        if (expData?.t is not { } offer)
            return;
        var (trip, told) = (currentExpedition.start, Diary.ToArray());
        SetAvailableExpedition(offer);
        (reroll, expeditionLaunchToday, _endStep) = (expData.reroll, expData.start, expData.endStep);
        currentExpedition = Read(expData.s);
        resurection = currentExpedition.res;
        var state = currentExpedition.steps.Length > 0 ? ExpeditionState.RUN : ExpeditionState.NONE;
        if (WireDate.TryRead(expData.d, out var back))
        {
            claimDate = back;
            state = Utils.dateNow > back ? ExpeditionState.WAITCLAIM : ExpeditionState.BACK;
            if (state == ExpeditionState.BACK)
                updater.RefreshStateIn(back - Utils.dateNow);
        }
        expeditionState = state;
        SetInitDefaultValue();
        if (state != ExpeditionState.NONE)
        {
            TellSteps();
            if (trip == currentExpedition.start && told.Length > Diary.Count)
                Keep(told);
            refreshExpEvent?.Invoke();
        }
        refreshState?.Invoke();
    }

    /// <summary>The record knows nothing of rests and falls that are over. Whoever has read of them finds them still in the diary.</summary>
    void Keep(string[] told)
    {
        Diary.Clear();
        Diary.AddRange(told);
    }

    static ExpeditionData Read(string? text)
    {
        try
        {
            return string.IsNullOrEmpty(text) ? new() : Json.Read<ExpeditionData>(text);
        }
        catch (JsonException e)
        {
            Log.Error($"The expedition cannot be read: {e.Message}");
            return new();
        }
    }

    void SetAvailableExpedition(int[] expeditionTypes) =>
        availableExpeditions = [.. expeditionTypes.Select(ExpeditionTypeScriptable.Of).OfType<ExpeditionTypeScriptable>()];

    public void SetExpeditionState(ExpeditionState state)
    {
        expeditionState = state;
        refreshState?.Invoke();
    }

    /// <summary>A trip begins, or is told again from its beginning.</summary>
    void SetInitDefaultValue()
    {
        (currentStep, _adventurerLife) = (0, Rules.lifeOfHero);
        _expeditionStartDate = WireDate.Read(currentExpedition.start);
        expeditionRewardList.Clear();
        Diary.Clear();
        if (currentExpedition.steps.Length == 0)
            return;
        int seed = currentExpedition.steps.Take(Surely).Aggregate(currentExpedition.type, (sum, step) => sum * 31 + step.damage);
        phrases = ExpeditionPhrases.For(currentExpedition.type, seed);
        Diary.Add(phrases.StartExpe(0, TimeSpan.Zero));
    }

    /// <summary>When a step is due; false when it will never come.</summary>
    public bool TryGetStepDate(int stepIndex, out DateTime stepDate)
    {
        var trip = currentExpedition;
        stepDate = _expeditionStartDate;
        if (stepIndex >= trip.steps.Length || HasTurnedBack && stepIndex > _endStep)
            return false;
        bool isRevived = trip.resurrectStep >= 1 && stepIndex >= trip.resurrectStep;
        stepDate =
            isRevived && WireDate.TryRead(trip.resurrect, out var revival)
                ? revival.AddMinutes(Rules.minutesPerStep * (stepIndex - trip.resurrectStep + 1))
                : _expeditionStartDate.AddMinutes(Rules.minutesPerStep * (trip.resume ? stepIndex : stepIndex + 1));
        return true;
    }

    /// <summary>Plays every step that is due, and waits for the next.</summary>
    public void IncrementStep()
    {
        var before = expeditionState;
        TellSteps();
        if (expeditionState != before)
            refreshState?.Invoke();
        refreshExpEvent?.Invoke();
    }

    void TellSteps()
    {
        while (TryGetStepDate(currentStep, out var date))
        {
            if (Utils.dateNow < date)
            {
                updater.SetNextStepDate(date - Utils.dateNow);
                break;
            }
            var time = date - _expeditionStartDate;
            ProcessStep(currentStep, currentExpedition.steps[currentStep], time);
            currentStep++;
            ReviveWhereHeFell();
            if (currentStep == currentExpedition.steps.Length && !HasTurnedBack)
                EndTrip(time);
        }
    }

    void EndTrip(TimeSpan time)
    {
        bool isDead = currentExpedition.life <= 0;
        Diary.Add(isDead ? phrases.Death(currentStep, time) : phrases.Pause(currentStep, time));
        expeditionState = isDead ? ExpeditionState.DEAD : ExpeditionState.PAUSE;
    }

    void ProcessStep(int stepIndex, ExpeditionStep step, TimeSpan ts)
    {
        if (step.damage > 0)
        {
            _adventurerLife -= step.damage;
            Diary.Add(phrases.Damage(stepIndex, ts, step.damage));
        }
        if (step.gain is { } gain)
        {
            Diary.Add(phrases.Loot(stepIndex, ts, Name(gain)));
            expeditionRewardList.Add(gain);
        }
        else if (step.damage <= 0)
            Diary.Add(phrases.Classic(stepIndex, ts));
    }

    void ReviveWhereHeFell()
    {
        if (currentStep == 0 || currentStep != currentExpedition.resurrectStep)
            return;
        _adventurerLife = Rules.lifeOfHero;
        Diary.Add(phrases.Resurection(currentStep, WireDate.Read(currentExpedition.resurrect) - _expeditionStartDate));
    }

    static string Name(RewardData gain) =>
        gain.GetRewardDict().Select(thing => RewardScriptableDataBase.GetRewardScriptableFromID(thing.Key)?.name).FirstOrDefault() ?? "";
}
