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
        slider.Changed = Choose;
        Add(
            new Column
            {
                Margin = 18,
                Children =
                [
                    new Row
                    {
                        Gap = 14,
                        Children = [new Label { Key = "VH_ATK_SOLDIERS", Style = Theme.Body }, Source, new Stack { Grow = 1 }, All, chosen, all],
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

    /// <summary>The city that sends them; leads to the others.</summary>
    public PlainButton Source { get; } =
        new()
        {
            Name = "SendingCity",
            Icon = "cities",
            Size = ButtonSize.Small,
        };

    /// <summary>Takes the whole army; the onboarding shows it.</summary>
    public PlainButton All { get; } =
        new()
        {
            Name = "SendAll",
            Key = "VH_ATK_ALL",
            Size = ButtonSize.Small,
            Active = false,
        };

    /// <summary>What is shown now, which may be less than the player wants: some targets allow only a part.</summary>
    public float Share
    {
        get => slider.Value;
        set => slider.Value = value;
    }

    /// <summary>What the player chose last for an army. A scout is a choice for one target only.</summary>
    public float Wanted { get; private set; } = AttackPlan.Most;

    /// <summary>The player chose; <see cref="Share"/> is the caller's to set.</summary>
    public Action<float>? Changed { get; set; }

    public void Show(long soldiers, CityData from)
    {
        chosen.Text = "<sprite=army> " + NumberFormat.Format(soldiers);
        all.Text = "/ " + NumberFormat.Format(Math.Floor(from.armyAmount));
        Source.Text = from.name;
        Source.Active = me.cities.Count > 1;
    }

    void Choose(float share)
    {
        Changed?.Invoke(share);
        if (share > 0 && Share == share) // not where the target allows less
            Wanted = share;
    }

    Medallion Step(string icon, string name, float tenths) =>
        new(icon, 76)
        {
            Name = name,
            Face = Theme.Walnut,
            Clicked = () => Choose(Math.Clamp(Share + tenths, 0, AttackPlan.Most)),
        };
}
