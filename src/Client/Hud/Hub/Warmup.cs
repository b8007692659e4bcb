namespace Vardholm.Client;

/// <summary>
/// While the game loads, goes once through the paintings of the screens that will open later: their frames, icons and letters are made then,
/// and the first opening is as smooth as the next. It works between pictures, so that the loading bar keeps moving.
/// </summary>
public sealed class Warmup : Component
{
    const int every = 3;
    Queue<Panel>? waiting;
    int pictures;

    protected override void OnDraw()
    {
        if (GameManager.instance is not { } hub || ++pictures % every != 0)
            return;
        waiting ??= new(Screens(Node));
        if (hub.gameInfo.GameIsLoaded || !waiting.TryDequeue(out var screen))
            Enabled = false;
        else if (!screen.Shown && screen.Scene != null)
            screen.Prepare();
    }

    /// <summary>The outermost hidden panels.</summary>
    static IEnumerable<Panel> Screens(Node around) =>
        around.Children.SelectMany(child => child is Panel { Active: false } screen ? [screen] : Screens(child));
}
