namespace Vardholm.Client;

/// <summary>What it sits on is there only while its counter is above 0.</summary>
public sealed class chestBtnScript : CounterListener
{
    protected override void Show(int value) => Node.Active = value > 0;
}
