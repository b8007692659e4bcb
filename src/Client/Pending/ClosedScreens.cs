namespace Vardholm.Client;

/// <summary>For what opens from within a screen and is not built yet: says what will be there.</summary>
public sealed class ClosedScreens : Component
{
    readonly Dialog window = new()
    {
        Name = "NotOpenYet",
        Active = false,
        Text = { Key = "VH_NOT_OPEN_YET" },
    };
    readonly PlainButton back = new() { Name = "BackToMap", Key = "VH_BACK" };

    public Widget Layout()
    {
        window.Buttons = [back];
        back.Clicked = () => window.Closes();
        return new Stack { Components = [this], Children = [window] };
    }

    public static void Tell(Scene scene, string key, string icon)
    {
        var closed = scene.First<ClosedScreens>(true)!;
        (closed.window.Heading.Key, closed.window.Kind.Icon) = (key, icon);
        closed.window.Opens();
    }
}
