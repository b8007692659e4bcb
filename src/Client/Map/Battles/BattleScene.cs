using System.Numerics;

namespace Vardholm.Client;

/// <summary>
/// The end of a battle, told in two seconds over the place where it was fought: one banner falls, the other one rises, the land takes the new
/// colour, and what was lost and won flies up.
/// </summary>
public sealed partial class BattleScene(BattleOutcome outcome, double begin) : Component
{
    /// <summary>Seconds after which the player knows all, and those after which nothing is left of it.</summary>
    public const double Told = 2.3;

    /// <summary>When the land begins to take the new colour.</summary>
    public const float Conquers = .3f;
    const float length = 2.4f,
        hurry = 4;

    readonly BattleLook look = BattleLook.Of(outcome.End);
    readonly Battlefield field = Battlefield.At(outcome.Place, outcome.City);
    float age = -1,
        speed = 1;
    bool paid;

    protected override void OnCreate()
    {
        Hold(true);
        if (outcome.End != BattleEnd.Scouted)
            Add(new DustCloud(field)); // at once: the city is about to change
        Scene.Find("MapLabels", true)?.Add(sign);
        Run(Tell);
    }

    protected override void OnDestroy()
    {
        sign.Destroy();
        Pay();
    }

    /// <summary>The player turns to something else: the rest passes quickly.</summary>
    public void Hurry() => speed = hurry;

    bool IsAt(Vector3 place) => age >= 0 && outcome.Place == place;

    async Task Tell()
    {
        await Until(() => Scene.Clock.Game >= begin);
        foreach (var before in Node.Parent!.All<BattleScene>().Where(scene => scene != this && scene.IsAt(outcome.Place)).ToList())
            before.Node.Destroy(); // what counts is how the last one ended
        age = 0;
        UIEventManager.TriggerEvent(Events.AUDIO_FX, look.Sound);
        Add(new MapEffect(look.Burst, outcome.Place));
        if (look.Smoke is { } smoke)
            Add(new MapEffect(smoke, outcome.Place));
        if (outcome.End == BattleEnd.CityHeld)
            Add(new ShieldFlash(field, Relation.Own.Color()));
        await Reach(Conquers);
        if (outcome is { ChangesHands: true, City: { } city })
            Add(new RealmWave(city));
        await Reach(.5f);
        ShowLosses();
        await Reach(.85f);
        Pay();
        await Reach(length);
        Node.Destroy();
    }

    Task Reach(float moment) => Until(() => age >= moment);

    protected override void OnUpdate()
    {
        if (age >= 0)
            age += Scene.Clock.Delta * speed;
    }

    void Add(Component effect) => Node.Add(new Node { Components = [effect] });

    void ShowLosses()
    {
        if (outcome.Soldiers > 0 && outcome.End != BattleEnd.Scouted)
            Rise($"-{NumberFormat.Format(outcome.Soldiers)} <sprite=soldier>", 1);
        if (outcome.Levels > 0)
            Rise($"-{outcome.Levels} <sprite=wall>", -1);

        void Rise(string text, float aside) =>
            Add(
                new TxtUpgradeCity(outcome.Place + new Vector3(0, 1, 0), text, look.Losses)
                {
                    Aside = aside,
                    Length = 1.6f,
                    Apart = 110,
                }
            );
    }

    /// <summary>The counters show what was won when it has reached them.</summary>
    void Hold(bool holds)
    {
        if (outcome.Gold >= 1)
            UIEventManager.TriggerEvent(Events.WaitGold, $"{holds}");
        if (outcome.Experience >= 1)
            UIEventManager.TriggerEvent(Events.WaitXp, $"{holds}");
    }

    /// <summary>Once, also when the scene is cut short.</summary>
    void Pay()
    {
        if (paid)
            return;
        paid = true;
        if (!Alive)
        {
            Hold(false);
            return;
        }
        if (outcome.Gold >= 1)
            Counters.Fly(Events.AnimatedGoldLoc, outcome.Gold, outcome.Place);
        if (outcome.Experience >= 1)
            Counters.Fly(Events.AnimatedXpLoc, outcome.Experience, outcome.Place);
    }
}
