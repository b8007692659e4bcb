using System.Numerics;

namespace Vardholm.Client;

/// <summary>
/// Slides out of the ring with each level bought and rolls the city's figures to what they are now. Taps that come while it moves only give
/// it further to go: nothing jumps back.
/// </summary>
public sealed class PopUpCityInfo : Component
{
    const float openDuration = .3f,
        rollDelay = .2f,
        scrollDuration = .6f,
        waitCloseDuration = 1.4f;

    /// <summary>How far it slides.</summary>
    const float way = 70;

    /// <summary>What the player sees grow: the wall, the defence in percent, soldiers and gold an hour.</summary>
    static readonly (string Icon, Func<int, double> At, string Unit)[] figures =
    [
        ("wall", level => CityData.CalcFlatDefenseByCityLevel(level), ""),
        ("defend", level => Math.Floor(CityData.CalcDefenseInPercent(level)), "%"),
        ("army", CityData.CalcArmyProdFromLevel, "VH_PERHOUR"),
        ("gold", CityData.CalcGoldProdFromLevel, "VH_PERHOUR"),
    ];

    readonly Label[] values = [.. figures.Select(_ => new Label { Style = Theme.LightStrong.At(28), Align = .5f })],
        gains = [.. figures.Select(_ => new Label { Style = Theme.LightStrong.At(26).In(Theme.GainLight), Align = .5f })];
    readonly double[] lastValues = new double[figures.Length],
        currentValues = new double[figures.Length],
        newValues = new double[figures.Length];
    Panel BgPopUp = null!;
    int LastbaseLevel,
        currentLeveling;
    float slide;

    /// <summary>When the figures begin to roll; none while it has not come out yet.</summary>
    double? rollStart;
    bool isWanted;

    double Now => Scene.Clock.Now;

    public Widget Layout() =>
        BgPopUp = new Panel
        {
            Name = "PopUpCityInfo",
            Opacity = 0,
            Components = [this],
            Children =
            [
                new Plate
                {
                    Children =
                    [
                        new Row
                        {
                            Margin = 5,
                            Gap = 10,
                            Children = [.. figures.Select((_, i) => Figure(i))],
                        },
                    ],
                },
            ],
        };

    Row Figure(int i) => new() { Gap = 6, Children = [new Icon(figures[i].Icon, 36), new Column { Width = 84, Children = [values[i], gains[i]] }] };

    protected override void OnEnable()
    {
        (isWanted, slide, rollStart) = (false, 0, null);
        (LastbaseLevel, currentLeveling) = (0, 0);
        Place();
    }

    /// <summary>The ring opens on a city.</summary>
    public void SetValue(CityData city)
    {
        for (int i = 0; i < figures.Length; i++)
            lastValues[i] = currentValues[i] = newValues[i] = figures[i].At(city.level);
        Display();
    }

    /// <summary>A level is being bought: the city still has the one before.</summary>
    public void SetPopUp(CityData city)
    {
        if (!Node.Shown)
            return;
        currentLeveling++;
        if (LastbaseLevel == 0)
            LastbaseLevel = city.level;
        for (int i = 0; i < figures.Length; i++)
        {
            lastValues[i] = currentValues[i];
            newValues[i] = figures[i].At(city.level + 1);
            gains[i].Text = "+" + Written(i, figures[i].At(LastbaseLevel + currentLeveling) - figures[i].At(LastbaseLevel));
        }
        isWanted = true;
        rollStart = slide >= 1 ? Now + rollDelay : null;
    }

    static string Written(int i, double value) =>
        figures[i].Unit switch
        {
            "%" => NumberFormat.Percent(NumberFormat.Format(value)),
            "" => NumberFormat.Format(value),
            var perHour => NumberFormat.Format(value) + Utils.Text(perHour),
        };

    void Display()
    {
        for (int i = 0; i < figures.Length; i++)
            values[i].Text = Written(i, currentValues[i]);
    }

    protected override void OnUpdate()
    {
        float step = Scene.Clock.Delta / openDuration,
            before = slide;
        slide = Math.Clamp(slide + (isWanted ? 2 * step : -step), 0, 1);
        if (slide != before)
            Place();
        if (slide >= 1)
            rollStart ??= Now + rollDelay;
        if (rollStart <= Now)
            ScrollNumbers(Now - rollStart.Value);
    }

    void Place() => (BgPopUp.Opacity, BgPopUp.Move) = (slide, new Vector2(0, (Ease.OutCubic(slide) - 1) * way));

    /// <summary>The next tap begins a new count of gains.</summary>
    void ScrollNumbers(double since)
    {
        (LastbaseLevel, currentLeveling) = (0, 0);
        double share = Math.Min(1, since / scrollDuration);
        for (int i = 0; i < figures.Length; i++)
            currentValues[i] = lastValues[i] + (newValues[i] - lastValues[i]) * share;
        Display();
        if (since < scrollDuration + waitCloseDuration)
            return;
        (isWanted, rollStart) = (false, null);
    }
}
