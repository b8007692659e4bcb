namespace Vardholm.Client;

/// <summary>The button it sits on answers only while there is something to do.</summary>
public sealed class AutoInteractableButton : CounterListener
{
    protected override void Show(int value) => ((Widget)Node).Interactable = value > 0;
}
