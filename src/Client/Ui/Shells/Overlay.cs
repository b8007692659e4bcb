namespace Vardholm.Client;

/// <summary>A question or a task over the screen that it belongs to. A click beside it closes it.</summary>
public class Overlay : Stack
{
    readonly Window window;

    public Overlay(string titleKey, float width, float height)
    {
        Active = false;
        Add(Shade.With(Close));
        Add(
            window = new Window
            {
                TitleKey = titleKey,
                Width = width,
                Height = height,
                Close = Close,
            }
        );
    }

    /// <summary>Told when the player has closed it.</summary>
    protected Action? Closed { get; init; }

    /// <summary>For a page that stays the same.</summary>
    protected Widget Page
    {
        init => window.Page = value;
    }

    /// <summary>With a new page.</summary>
    protected void Open(Widget page)
    {
        window.Page = page;
        OpenAgain();
    }

    protected void OpenAgain()
    {
        Active = true;
        window.Opens();
    }

    public void Close()
    {
        if (!Active)
            return;
        Active = false;
        Closed?.Invoke();
    }
}
