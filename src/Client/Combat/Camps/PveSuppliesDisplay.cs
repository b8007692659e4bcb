namespace Vardholm.Client;

/// <summary>How many supplies the player has for raids, what the next one takes, and the way to more.</summary>
public sealed class PveSuppliesDisplay : Stack
{
    readonly Label suppliesTMP = new() { Name = "Supplies", Style = Theme.Strong };
    readonly ProgressBar suppliesSlider = new() { Height = 26, Width = 380 };
    readonly PlainButton more = new()
    {
        Name = "RefillSupplies",
        Key = "VH_CAMP_REFILL",
        Size = ButtonSize.Small,
    };

    /// <param name="refilled">There are more now.</param>
    public PveSuppliesDisplay(PveSuppliesRefill refill, Action refilled)
    {
        Grow = 1;
        more.Clicked = () => refill.Open(refilled);
        var gauge = new Column
        {
            Grow = 1,
            Gap = 6,
            Align = .5f,
            Children = [suppliesTMP, new Row { Gap = 20, Children = [suppliesSlider, more] }],
        };
        Add(new Row { Gap = 20, Children = [new Icon("supplies", 84), gauge] });
    }

    /// <summary>What a night brings, and a refill.</summary>
    public static int Most => GameSettings.suppliesGainPerLevel * me.level;

    /// <summary>So many supplies, out of those that a night brings.</summary>
    public static string Text(int supplies) => $"{NumberFormat.Supplies(supplies)} / {NumberFormat.Supplies(Most)}";

    /// <param name="cost">Of the raid in question.</param>
    public void Setup(int cost)
    {
        suppliesTMP.Text = $"{Utils.Text("VH_CAMP_SUPPLIES")}  {Text(me.pveSupplies)}   (-{cost})";
        suppliesSlider.Value = Math.Clamp((float)me.pveSupplies / Math.Max(1, Most), 0, 1);
        more.Active = me.pveSupplies < Most && PveSuppliesRefill.IsOffered;
    }
}
