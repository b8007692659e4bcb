namespace Vardholm.Client;

/// <summary>The way to the settings.</summary>
public sealed class ParameterButtonUIG : Component
{
    protected override void OnStart() => ((Button)Node).Clicked = OnClick;

    public void OnClick() => Ways.Open(Screen.Parameter);
}
