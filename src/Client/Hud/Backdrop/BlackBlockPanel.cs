namespace Vardholm.Client;

/// <summary>Keeps everything below it from being touched: what is open must be answered. Lies above the backdrop and below the screens.</summary>
public sealed class BlackBlockPanel : Component
{
    Widget image = null!;

    public Widget Layout() =>
        new Stack
        {
            Name = "BlackBlockPanel",
            Components = [this],
            Children = [image = new Backdrop()],
        };

    protected override void OnCreate()
    {
        image.Active = false;
        UIEventManager.StartListening(nameof(FSMEvents.EventsName.OpenBlackBlockPanel), Open, Life);
        UIEventManager.StartListening(nameof(FSMEvents.EventsName.CloseBlackBlockPanel), Close, Life);
    }

    void Open(string _) => image.Active = true;

    void Close(string _) => image.Active = false;
}
