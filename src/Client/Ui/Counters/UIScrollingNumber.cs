namespace Vardholm.Client;

/// <summary>
/// A currency counter: it rolls to each new value that its bus event brings, and shows the difference beside it. While a reward is on
/// its way to it, it holds the new value back.
/// </summary>
public sealed class UIScrollingNumber : Component
{
    /// <summary>Rises up to the income of a moment and this much more do not roll. Nor does a fall by that income, when the server corrects it.</summary>
    const double Trickle = 5;

    public string Event = "",
        WaitEvent = "";
    public float duration = 1;
    public bool format = true,
        mergePopUpNum;
    public Curve scaleCurve = new(new Curve.Key(0, 1), new Curve.Key(.3f, 1.15f), new Curve.Key(1, 1));
    public UINumberPopUp? popUp;

    /// <summary>How much of the value the player is yet to be shown in another way.</summary>
    public Func<double>? Unseen;
    public Label? TextComponent;

    double startValue,
        currentValue,
        desiredValue,
        popUpValue;
    bool wait;
    string? storedEvent;

    public bool isScrolling { get; private set; }

    protected override void OnCreate() => TextComponent ??= (Label)Node;

    protected override void OnEnable()
    {
        UIEventManager.StartListening(Event, OnEvent, WhileShown);
        UIEventManager.StartListening(WaitEvent, OnWaitEvent, WhileShown);
    }

    /// <summary>A hidden counter would miss its release.</summary>
    protected override void OnDisable() => wait = false;

    public void OnEvent(string payload)
    {
        storedEvent = payload;
        if (wait)
            return;
        double value = Math.Max(0, NumberFormat.ParseDouble(payload) - (Unseen?.Invoke() ?? 0));
        if (currentValue == 0)
        {
            Take(value, shows: true);
            return;
        }
        if (value == desiredValue)
        {
            Take(value, shows: false);
            return;
        }
        bool isFall = value < desiredValue - (Event == Events.Gold ? GameController.goldGain + 1 : 0);
        if (popUp != null && (Event == Events.Power3Digit || isFall))
            SetPopUp(value);
        else if (Event == Events.Gold && value < desiredValue + GameController.goldGain + Trickle)
        {
            Take(value, shows: true);
            return;
        }
        if (format && Whole(value) == Whole(desiredValue))
            Take(value, shows: false);
        else
            ScrollNumber(value);
    }

    /// <summary>Holds the counter, or releases it with the last value that came meanwhile.</summary>
    public void OnWaitEvent(string payload)
    {
        bool waited = wait;
        wait = bool.Parse(payload);
        if (waited && storedEvent != null)
            OnEvent(storedEvent);
    }

    public void SetPopUp(double value)
    {
        double difference = value - currentValue;
        if (mergePopUpNum && popUp!.popUpActive)
            difference += popUpValue;
        popUpValue = difference;
        string text = Text(difference);
        popUp!.SetPopUp(difference > 0 ? "+ " + text : text);
    }

    public void ScrollNumber(double value)
    {
        (startValue, desiredValue) = (currentValue, value);
        isScrolling = true;
        Mover.Of(TextComponent!).Play(duration, Ease.InOut, UpdateScrolling, then: FinishScrolling);
    }

    public void UpdateScrolling(float t)
    {
        currentValue = DoubleLerp(startValue, desiredValue, t);
        TextComponent!.Scale = scaleCurve[t];
        DisplayValue(currentValue);
    }

    public void FinishScrolling() => isScrolling = false;

    public void DisplayValue(double value) =>
        TextComponent!.Text = format && Event == Events.Power3Digit ? Text(Math.Floor(value)) + "<sprite=0>" : Text(format ? Whole(value) : value);

    public static double DoubleLerp(double a, double b, double t) => a + (b - a) * Math.Clamp(t, 0, 1);

    string Text(double value) =>
        !format ? value.ToString()
        : Event == Events.Sapphire ? NumberFormat.Saphirs(value)
        : NumberFormat.Format(value);

    /// <summary>What the text shows of a value: sapphires are cut, the others rounded down.</summary>
    double Whole(double value) => Event == Events.Sapphire ? Math.Truncate(value) : Math.Floor(value);

    /// <summary>Without a roll. One that is on its way goes on, to the new value.</summary>
    void Take(double value, bool shows)
    {
        desiredValue = value;
        if (isScrolling)
            return;
        currentValue = value;
        if (shows)
            DisplayValue(value);
    }
}
