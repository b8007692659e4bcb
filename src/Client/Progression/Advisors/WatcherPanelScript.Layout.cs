using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

partial class WatcherPanelScript
{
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
    readonly Column guard,
        choice;

    public WatcherPanelScript()
    {
        dial = new(DrawDial);
        guard = new()
        {
            Grow = 1,
            Gap = 18,
            Children =
            [
                new Stack { Grow = 1 },
                shield,
                state,
                timeLeft,
                explains,
                new Stack { Grow = 1 },
                new Card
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
                },
                disableBtn,
                changeBtn,
            ],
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

    /// <summary>An hour of the server as the player's clock shows it.</summary>
    static string Clock(int hour) => $"{Shown(hour):00}:00";

    static int Shown(int hour) => ((hour + GameSettings.utcOffset) % Day + Day) % Day;

    void Show()
    {
        wasActive = me.IsWatcherActive;
        (guard.Active, choice.Active, owl.Away) = (!isChoosing, isChoosing, !isChoosing && !wasActive);
        window.Back = isChoosing && me.startHourWatcher >= 0 ? CloseChangePanel : null;
        dial.Repaint();
        int end = startHour + GameSettings.watcherProtectTime;
        startWatcherTMP.Text = Clock(startHour);
        endWatcherTMP.Text = Utils.texts.Format("VH_WATCHER_UNTIL", Clock(end));
        rule.Text = Utils.texts.Format("VH_WATCHER_RULE", GameSettings.watcherProtectTime);
        if (isChoosing)
            return;
        (shield.Grey, disableBtn.Active, changeBtn.Active) = (!wasActive, wasActive, !wasActive);
        state.Key = wasActive ? "VH_WATCHER_SAFE" : "VH_WATCHER_OPEN";
        timeLeft.Style = Theme.Figure.At(92).In(wasActive ? Theme.Gain : Theme.Loss);
        explains.Text = Utils.texts.Format(
            wasActive ? "VH_WATCHER_SAFETEXT" : "VH_WATCHER_OPENTEXT",
            Clock(wasActive ? end : me.GetNextActivationDate().Hour)
        );
        hours.Text = $"{Clock(startHour)} – {Clock(end)}";
        ShowTime();
    }

    void ShowTime() => timeLeft.Text = Utils.TimeUtils(wasActive ? me.GetNextDesactivationDate() : me.GetNextActivationDate());

    void DrawDial(SKCanvas c, Vector2 size)
    {
        var now = Utils.dateNow;
        float hour = Shown(now.Hour) + now.Minute / 60f;
        DayDial.Draw(c, new(size.X / 2, size.Y / 2 + 4), 372, Shown(startHour), GameSettings.watcherProtectTime, hour, isChoosing || wasActive);
    }
}
