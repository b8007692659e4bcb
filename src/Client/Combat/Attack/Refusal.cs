namespace Vardholm.Client;

/// <summary>Why no army can go, with the way to the watcher where he is the reason.</summary>
public sealed class Refusal : Card
{
    readonly Label why = new()
    {
        Name = "WhyNoAttack",
        Style = Theme.Strong.At(34),
        Lines = 0,
        Align = .5f,
    };
    readonly PlainButton watcher = new()
    {
        Name = "SeeWatcher",
        Key = "VH_ATK_WATCHER",
        Icon = "watcher",
        Clicked = OpenWatcherPanel,
    };

    public Refusal() =>
        Add(
            new Column
            {
                Margin = 60,
                Gap = 32,
                Align = .5f,
                Children = [new Icon("lock", 110), why, new Row { Align = .5f, Children = [watcher] }],
            }
        );

    /// <param name="reason">The key of a text, which may tell how long it is until the next day; none hides the card.</param>
    public void Show(string? reason)
    {
        Active = reason != null;
        why.Text = reason == null ? "" : Utils.texts.Format(reason, Utils.TimeUtils(Utils.dateNow.Date.AddDays(1)));
        watcher.Active = reason is "VH_CARD_GUARDING" or "VH_CARD_GUARDED" && (me.IsWatcherOn || AdvisorOffer.AreSold);
    }

    static void OpenWatcherPanel()
    {
        bool isHired = me.IsWatcherOn;
        Ways.Open(isHired ? Screen.Watcher : Screen.Shop);
        if (!isHired)
            hub.uiManager.shopPanel.SetPositionTo("watcher");
    }
}
