/*
 * Opens each usable button of the map and of a city's ring, then each screen that a trigger can
 * open, and goes back with Escape each time. Visit notes the state that was reached and GoHome
 * presses the key until the map's state returns. The states seen from buttons must include the
 * whole list in reached. At the end no error may have been logged.
 */
using System.Numerics;
using Vardholm.Client;
using Vardholm.Rules;

namespace Vardholm.Game.Tests;

/// <summary>Through every screen that the map leads to, and back each time with the back key alone.</summary>
public sealed class WalkTests : IDisposable
{
    const string Map = "NeutralState";
    /// <summary>
    /// A screen that needs more presses than this to get back to the map fails the test.
    /// </summary>
    const int MostSteps = 4;

    /// <summary>They need somebody to show, or end the run.</summary>
    static readonly string[] notAlone = [Screen.PlayerSheet, Screen.ClanSheet, Triggers.OpenEndSeasonPanel];

    /// <summary>What the buttons of the map and of a city must lead to, whatever else they do.</summary>
    static readonly SortedSet<string> reached =
    [
        "ChooseTarget",
        "CityInfoPanelOpen",
        "ConfirmAttack",
        "OpenAchievement",
        "OpenChat",
        "OpenCityList",
        "OpenClan",
        "OpenExpedition",
        "OpenGameGuide",
        "OpenGamePlayEvent",
        "OpenInternalMessage",
        "OpenLeaderBoard",
        "OpenLootBox",
        "OpenNews",
        "OpenParameter",
        "OpenPlayer",
        "OpenShop",
    ];

    readonly LiveGame game = new();
    readonly Desktop.Player player;
    readonly SortedSet<string> seen = [];

    public WalkTests() => player = new(game.Scene, TimeSpan.FromSeconds(20));

    public void Dispose() => game.Dispose();

    string State => game.Hub.fsmController.State;

    [Fact]
    public void Every_way_from_the_map_leads_back_to_it()
    {
        game.Load();
        game.Until(() => State == Map);
        // Buttons counts only what is shown and interactable, so the level is raised before they
        // are listed.
        Grow(60);
        Wait(1);
        foreach (var button in Buttons("MainPanel"))
            Visit(button.Name, button.Click);
        VisitCity(own: true, "CityActionPanel");
        VisitCity(own: false, "CityInfosPanel");
        // Checked before the triggers are opened directly, so that only states reached by buttons
        // count. Further states in seen do no harm.
        Assert.Superset(reached, seen);
        foreach (var way in Ways())
            Visit(way, () => Client.Ways.Open(way));
        Assert.DoesNotContain(game.Logged, line => line.StartsWith($"{LogType1.error}", StringComparison.Ordinal));
    }

    /// <summary>
    /// Each visit ends on the map with the ring closed, so the city is chosen anew for every
    /// button. The first round only counts them; the buttons are then read again and taken by their
    /// place, which relies on the ring offering them in the same order.
    /// </summary>
    void VisitCity(bool own, string ring)
    {
        Choose();
        int count = Buttons(ring).Count;
        GoHome(ring);
        for (int i = 0; i < count; i++)
        {
            Choose();
            var button = Buttons(ring)[i];
            Visit(button.Name, button.Click);
        }

        void Choose()
        {
            // The own city needs no search, but a neutral one must first be brought into view to
            // be tapped.
            if (!own)
                game.Do(() => game.Hub.camController.GoToPosition(Free()));
            Wait(1.5); // the map may be about to glide back
            Do(() => player.TapCity(city => own ? Relations.To(city) == Relation.Own : city.isNeutral));
            game.Until(() => State == (own ? "CityRing" : "EnemyCityCard"));
            Wait(.4);
        }
    }

    /// <summary>The nearest town without a lord.</summary>
    Loc Free()
    {
        var data = game.Hub.gameData;
        var home = Hex.World(data.player.mainCityLoc);
        return data
            .citiesData.Where(city => city.Value is { isNeutral: true, isTemple: false })
            .Select(city => city.Key)
            .MinBy(place => Vector3.Distance(Hex.World(place), home));
    }

    /// <summary>
    /// Joins the constants of Triggers with the triggers of all screens and keeps those that start
    /// with Open. GetRawConstantValue works on constants only, so each public field of Triggers
    /// must be one.
    /// </summary>
    static IEnumerable<string> Ways() =>
        typeof(Triggers)
            .GetFields()
            .Select(field => (string)field.GetRawConstantValue()!)
            .Concat(Screen.All.Select(screen => screen.Trigger))
            .Where(trigger => trigger.StartsWith("Open", StringComparison.Ordinal) && !notAlone.Contains(trigger));

    void Visit(string way, Action go)
    {
        game.Do(go);
        Wait(.25);
        // Taken after a quarter of a second, so a state that is entered later is missed.
        seen.Add(State);
        GoHome(way);
    }

    void GoHome(string from)
    {
        var way = new List<string> { State };
        for (int i = 0; i < MostSteps && State != Map; i++)
        {
            string state = State;
            Do(() => player.Press("Escape"));
            // Goes on as soon as the state changes. If the key does nothing, the same state is
            // noted twice and the failure message shows where the way got stuck.
            Wait(.4, () => State != state);
            way.Add(State);
        }
        Assert.True(State == Map, $"{from}: {string.Join(" > ", way)}");
    }

    List<Button> Buttons(string around) =>
        [.. game.Scene.Find(around)!.Below().OfType<Button>().Where(button => button is { Shown: true, Interactable: true })];

    /// <summary>
    /// Changes the client's store only; the event tells the listeners, as setting the field is not
    /// shown to do so.
    /// </summary>
    void Grow(int level) =>
        game.Do(() =>
        {
            game.Hub.gameData.player.level = level;
            UIEventManager.TriggerEvent(Events.SetLevel, $"{level}");
        });

    void Do(Func<Task> what)
    {
        Task act = Task.CompletedTask;
        game.Do(() => act = what());
        game.Until(() => act.IsCompleted);
        // A failed task is completed as well; this throws its exception instead of passing over
        // it.
        act.GetAwaiter().GetResult();
    }

    /// <summary>At the most so long.</summary>
    void Wait(double seconds, Func<bool>? done = null)
    {
        var late = game.After(seconds);
        // Small steps of a thirtieth of a second let the condition be checked often.
        game.Pass(() => done?.Invoke() == true || late(), 1 / 30.0);
    }
}
