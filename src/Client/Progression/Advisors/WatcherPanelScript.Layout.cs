/*
 * Builds the watcher's window and keeps it in step with the state held by the other half of the
 * class: startHour, isChoosing and wasActive. The page has a dial with the owl on the left and
 * beside it one of two columns, guard for the present state or choice for picking the hours. Show
 * refreshes everything and must follow each change of that state; ShowTime only renews the
 * countdown and is what OnUpdate calls while nothing else has changed. Hours are kept on the
 * server's clock and turned into local time just for display.
 */
using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

partial class WatcherPanelScript
{
    /// <summary>
    /// Kept as a field because its ways out change later: LetLeave sets Close, and Show sets Back.
    /// </summary>
    readonly Window window = new()
    {
        Name = "WatcherPanel",
        Width = 1500,
        Height = 930,
        Active = false,
        TitleKey = "VH_WATCHER",
    };
    readonly Drawing dial;
    readonly AdvisorPortrait owl = new(Advisor.Watcher, 270) { Anchor = Anchor.Centre, Move = new(0, 14) };
    readonly Icon shield = new("defend", 120) { Anchor = Anchor.Top };
    readonly Label state = Middle(Theme.Heading.At(42)),
        timeLeft = Middle(Theme.Figure.At(92)),
        explains = Middle(Theme.Body.At(30), 0),
        hours = new() { Name = "WatcherHours", Style = Theme.Figure.At(36) },
        startWatcherTMP = Middle(Theme.Figure.At(68)),
        endWatcherTMP = Middle(Theme.Body),
        rule = Middle(Theme.Body.At(30), 0);
    readonly DangerButton disableBtn = new() { Name = "DisableWatcher", Key = "VH_WATCHER_REST" };
    readonly PlainButton changeBtn = new() { Name = "ChangeWatcher", Key = "VH_WATCHER_CHANGE" };
    readonly GoldButton confirmChangeBtn = new()
    {
        Name = "ConfirmWatcher",
        Key = "VH_WATCHER_CONFIRM",
        Size = ButtonSize.Large,
    };
    readonly Medallion addHourBtn = new("plus") { Name = "AddHour", Face = Theme.Plain },
        substractHourBtn = new("minus") { Name = "SubHour", Face = Theme.Plain };
    readonly Card daily;
    /// <summary>
    /// Both columns are in the page at once; Show makes exactly one of them active.
    /// </summary>
    readonly Column guard,
        choice;

    public WatcherPanelScript()
    {
        // DrawDial is an instance method, so the dial cannot be made in its field initializer.
        dial = new(DrawDial);
        daily = new()
        {
            Height = 100,
            Children =
            [
                new Row
                {
                    Margin = 20,
                    Gap = 16,
                    Children =
                    [
                        new Icon("clock", 54),
                        new Label
                        {
                            Key = "VH_WATCHER_DAILY",
                            Style = Theme.Body,
                            Grow = 1,
                        },
                        hours,
                    ],
                },
            ],
        };
        guard = new()
        {
            Grow = 1,
            Gap = 18,
            Children = [new Stack { Grow = 1 }, shield, state, timeLeft, explains, new Stack { Grow = 1 }, daily, disableBtn, changeBtn],
        };
        choice = new()
        {
            Grow = 1,
            Gap = 18,
            Children =
            [
                new Stack { Grow = 1 },
                Middle(Theme.Heading.At(42), 1, "VH_WATCHER_WHEN"),
                rule,
                new Stack { Grow = 1 },
                new Well
                {
                    Height = 170,
                    Children =
                    [
                        new Row
                        {
                            Margin = 24,
                            Gap = 12,
                            Children =
                            [
                                substractHourBtn,
                                new Column
                                {
                                    Grow = 1,
                                    Align = .5f,
                                    Children = [startWatcherTMP, endWatcherTMP],
                                },
                                addHourBtn,
                            ],
                        },
                    ],
                },
                new Stack { Grow = 1 },
                confirmChangeBtn,
                new Stack { Height = 20 },
            ],
        };
    }

    public Widget Layout()
    {
        (disableBtn.Clicked, changeBtn.Clicked) = (OpenDisablePopUp, OpenChangePanel);
        (addHourBtn.Clicked, substractHourBtn.Clicked) = (() => AddHour(1), () => AddHour(-1));
        // The order to the server is asynchronous, so it is started through Run, whereas the other
        // buttons call their methods directly.
        confirmChangeBtn.Clicked = () => Run(SetProtectionPeriod);
        window.Page = new Row { Gap = 50, Children = [new Stack { Width = 780, Children = [dial, owl] }, guard, choice] };
        window.Add(this);
        window.Add(new Door(Screen.Watcher));
        return window;
    }

    static Label Middle(TextStyle style, int lines = 1, string key = "") =>
        new()
        {
            Key = key,
            Style = style,
            Align = .5f,
            Lines = lines,
        };

    /// <summary>
    /// The watch that is under way or comes next, on the player's own clock: zones differ by half hours too, and summer time moves the hours.
    /// </summary>
    (DateTime Start, DateTime End) Watch
    {
        // Built from startHour and not from the saved hour, so labels and dial follow each press
        // of plus or minus before anything is confirmed. Both ends are converted as full dates,
        // which lets the offset of each day apply.
        get
        {
            var (start, end) = PlayerData.Watch(startHour);
            return (start.ToLocalTime(), end.ToLocalTime());
        }
    }

    /// <summary>Nothing comes once his hire ends first, unless the pass that he came with renews itself.</summary>
    static DateTime? NextStart => me.GetNextActivationDate() is var next && (next < me.dateWatcher || Pass.Monthly.Renews) ? next : null;

    static string Clock(DateTime local) => local.ToString("HH:mm", Utils.texts.Culture);

    /// <summary>
    /// Fills the shared parts first and leaves early while the hours are being chosen, since the
    /// rest belongs to the hidden guard column. There the change button is offered only while the
    /// watcher rests and his hire has not ended; during a watch the disable button takes its place.
    /// </summary>
    void Show()
    {
        // Has to be renewed before anything below reads it. OnUpdate compares it with the player's
        // data and calls Show when they differ, so a stale value would bring a full refresh at
        // every update.
        wasActive = me.IsWatcherActive;
        (guard.Active, choice.Active, owl.Away) = (!isChoosing, isChoosing, !isChoosing && !wasActive);
        // The way back exists only for a player who already has hours; with startHourWatcher at -1
        // there is nothing to return to.
        window.Back = isChoosing && me.startHourWatcher >= 0 ? CloseChangePanel : null;
        dial.Repaint();
        var (start, end) = (Clock(Watch.Start), Clock(Watch.End));
        startWatcherTMP.Text = start;
        endWatcherTMP.Text = Utils.texts.Format("VH_WATCHER_UNTIL", end);
        rule.Text = Utils.texts.Format("VH_WATCHER_RULE", GameSettings.watcherProtectTime);
        if (isChoosing)
            return;
        (shield.Grey, disableBtn.Active, changeBtn.Active) = (!wasActive, wasActive, !wasActive && Utils.dateNow <= me.dateWatcher);
        state.Key = wasActive ? "VH_WATCHER_SAFE" : "VH_WATCHER_OPEN";
        timeLeft.Style = Theme.Figure.At(92).In(wasActive ? Theme.Gain : Theme.Loss);
        // Three cases: on watch, the text names the local end; at rest with another watch to come,
        // it names that start; with no further watch, it says that he leaves.
        explains.Text =
            wasActive ? Utils.texts.Format("VH_WATCHER_SAFETEXT", end)
            : NextStart is { } next ? Utils.texts.Format("VH_WATCHER_OPENTEXT", Clock(next.ToLocalTime()))
            : Utils.Text("VH_WATCHER_LEAVES");
        hours.Text = $"{start} – {end}";
        ShowTime();
    }

    void ShowTime()
    {
        // Counts down to the end of a running watch, otherwise to the next start. With neither,
        // both the countdown and the card of daily hours are hidden.
        var until = wasActive ? me.GetNextDesactivationDate() : NextStart;
        timeLeft.Active = daily.Active = until != null;
        if (until is { } date)
            timeLeft.Text = Utils.TimeUtils(date);
    }

    void DrawDial(SKCanvas c, Vector2 size)
    {
        var (start, end) = Watch;
        // Hours are fractions of the local day, so 20:30 becomes 20.5.
        float now = Hour(Utils.dateNow.ToLocalTime()),
            from = Hour(start),
            length = (Hour(end) - from + Day) % Day;
        DayDial.Draw(c, new(size.X / 2, size.Y / 2 + 4), 372, from, length, now, isChoosing || wasActive);

        static float Hour(DateTime time) => (float)time.TimeOfDay.TotalHours;
    }
}
