namespace Vardholm.Client;

/// <summary>A button that is on or off and shows one thing for each.</summary>
public sealed class VHToggle : Component
{
    public Button? buttonToggle;
    public Node? onGO,
        offGO;
    public Action<bool>? callback;
    bool _isOn;

    /// <summary>Setting it shows the state and calls nobody.</summary>
    public bool isOn
    {
        get => _isOn;
        set
        {
            _isOn = value;
            Setter();
        }
    }

    protected override void OnCreate()
    {
        buttonToggle?.Clicked = ChangeToggle;
        Setter();
    }

    public void Setter()
    {
        onGO?.Active = _isOn;
        offGO?.Active = !_isOn;
    }

    public void ChangeToggle()
    {
        _isOn = !_isOn;
        callback?.Invoke(_isOn);
        Setter();
    }

    /// <summary>The switch of the settings.</summary>
    public Button Layout() =>
        buttonToggle = new Button
        {
            Width = Switch.Size.X,
            Height = Switch.Size.Y,
            Components = [this],
            Children =
            [
                (Drawing)(onGO = new Drawing((c, size) => Switch.Paint(c, size, 1, buttonToggle!.State))),
                (Drawing)(offGO = new Drawing((c, size) => Switch.Paint(c, size, 0, buttonToggle!.State))),
            ],
        };
}
