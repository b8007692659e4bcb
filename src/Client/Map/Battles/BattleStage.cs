using System.Numerics;

namespace Vardholm.Client;

/// <summary>
/// Shows on the map how battles end, where the player can see it. What else wants his attention waits until then: levels, lessons, questions and
/// feats. Whoever turns to something else does not wait.
/// </summary>
public sealed class BattleStage : Component
{
    /// <summary>Seconds: between two ends that come at once, how late the last of many may be, and until nothing waits any more.</summary>
    const double apart = .35,
        latest = 2,
        patience = 6;

    /// <summary>Older news are told by a toast: what they tell has long been.</summary>
    const double fresh = 15;

    /// <summary>So far within the picture there is room for the banners.</summary>
    const float edge = 1.5f;

    readonly Queue<(Action What, double Latest)> waiting = [];
    double begin,
        end,
        bordersMove;

    double Now => Scene.Clock.Game;

    /// <summary>The end of a battle is being shown.</summary>
    public bool IsOn => Now < end;

    /// <summary>A new master's colour is still on its way to the borders of his land: they stay where they are.</summary>
    public bool KeepsBorders => Now < bordersMove;

    protected override void OnSetUp() => UIEventManager.StartListening(Events.CustomMetaDataFSM, GoOn, Life);

    /// <summary>A place that the player sees now.</summary>
    public bool Sees(Vector3 place) =>
        hub.gameInfo.GameIsLoaded
        && !hub.camController.IsLocked
        && !hub.mapDrawer.IsInKingdomOverview()
        && Scene.Renderer.Camera.Sees(place, -edge, Scene.Renderer.Size);

    /// <summary>False when nobody would see it: then it is to be told in another way.</summary>
    public bool Show(BattleOutcome outcome, DateTime when)
    {
        if ((Utils.dateNow - when).TotalSeconds > fresh || !Sees(outcome.Place))
            return false;
        begin = Math.Clamp(begin + apart, Now, Now + latest);
        end = begin + BattleScene.Told;
        Node.Add(new Node { Components = [new BattleScene(outcome, begin)] });
        if (outcome.ChangesHands && !KeepsBorders)
            KeepBorders();
        return true;
    }

    /// <summary>Not again before they have moved, however many cities fall.</summary>
    void KeepBorders()
    {
        double wait = begin - Now + BattleScene.Conquers + RealmWave.Spreads;
        bordersMove = Now + wait;
        After(wait, () => UIEventManager.TriggerEvent(Events.RefreshTerritories));
    }

    /// <summary>At once, or when the end of the battle has been seen.</summary>
    public void Then(Action what)
    {
        if (IsOn)
            waiting.Enqueue((what, Now + patience));
        else
            what();
    }

    protected override void OnUpdate()
    {
        while (waiting.TryPeek(out var next) && (!IsOn || Now >= next.Latest))
            waiting.Dequeue().What();
    }

    /// <summary>The player opens something.</summary>
    void GoOn(string state)
    {
        if (state == UIStateMachine.PlainMap)
            return;
        end = Now;
        foreach (var scene in Node.All<BattleScene>())
            scene.Hurry();
    }
}
