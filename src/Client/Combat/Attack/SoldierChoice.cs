namespace Vardholm.Client;

/// <summary>How many soldiers of an army go: a slider in tenths, and a step to either side.</summary>
public sealed class SoldierChoice : Card
{
    readonly AmountSlider slider = new()
    {
        Name = "Soldiers",
        Max = AttackPlan.Most,
        Value = AttackPlan.Most,
        Grow = 1,
    };
    readonly Label chosen = new() { Name = "SoldiersToSend", Style = Theme.Figure.At(50) },
        all = new() { Style = Theme.Body.In(Theme.InkSoft) };

    public SoldierChoice()
    {
        Height = 184;
        slider.Changed = share => Changed?.Invoke(share);
        Add(
            new Column
            {
                Margin = 18,
                Children =
                [
                    new Row
                    {
                        Gap = 14,
                        Children =
                        [
                            new Label
                            {
                                Key = "VH_ATK_SOLDIERS",
                                Style = Theme.Body,
                                Grow = 1,
                            },
                            All,
                            chosen,
                            all,
                        ],
                    },
                    new Row
                    {
                        Grow = 1,
                        Gap = 48,
                        Children = [Step("minus", "Fewer", -1), slider, Step("plus", "More", 1)],
                    },
                ],
            }
        );
    }

    /// <summary>Takes the whole army; the onboarding shows it.</summary>
    public PlainButton All { get; } =
        new()
        {
            Name = "SendAll",
            Key = "VH_ATK_ALL",
            Size = ButtonSize.Small,
            Active = false,
        };

    public float Share
    {
        get => slider.Value;
        set => slider.Value = value;
    }

    /// <summary>The player chose; <see cref="Share"/> is the caller's to set.</summary>
    public Action<float>? Changed { get; set; }

    public void Show(long soldiers, double army)
    {
        chosen.Text = "<sprite=army> " + NumberFormat.Format(soldiers);
        all.Text = "/ " + NumberFormat.Format(Math.Floor(army));
    }

    Medallion Step(string icon, string name, float tenths) =>
        new(icon, 76)
        {
            Name = name,
            Face = Theme.Walnut,
            Clicked = () => Changed?.Invoke(Math.Clamp(Share + tenths, 0, AttackPlan.Most)),
        };
}
