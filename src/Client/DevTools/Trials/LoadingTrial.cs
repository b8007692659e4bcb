/*
 * Fills the bar of a loading screen by the scene clock, counted from OnStart, and then takes
 * itself off the stage through Trials.Clear.
 */
namespace Vardholm.Client;

/// <summary>The plain loading screen, for a few seconds.</summary>
public sealed class LoadingTrial : Component
{
    const double seconds = 5,
        rest = 1;
    readonly LoadingScreen screen = new();
    double start;

    public Widget Layout() => new Stack { Components = [this], Children = [screen.Layout()] };

    protected override void OnStart()
    {
        start = Scene.Clock.Now;
        screen.Setup();
        screen.SetVersionText("");
    }

    protected override void OnUpdate()
    {
        double past = Scene.Clock.Now - start;
        // Full at 5 seconds; Min holds it at 1 during the second of rest.
        screen.RefreshLoadingBar((float)Math.Min(1, past / seconds));
        if (past > seconds + rest)
            Trials.Clear();
    }
}
