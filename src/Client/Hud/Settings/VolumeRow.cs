namespace Vardholm.Client;

/// <summary>How loud something is: a switch, and a slider in ten steps. Both always say the same.</summary>
public sealed class VolumeRow : Stack
{
    const int Loudest = 10;
    readonly Switch heard;
    readonly AmountSlider volume;

    /// <summary>Strikes the icon out when nothing is to be heard.</summary>
    readonly Icon strike = new("cross", 34) { Anchor = Anchor.BottomRight };

    public VolumeRow(string name, string icon, string key, Action<bool> mute, Action<float> change)
    {
        heard = new() { Name = name + "Switch", Changed = mute };
        volume = new()
        {
            Name = name + "Volume",
            Max = Loudest,
            Whole = true,
            Grow = 1,
            Changed = change,
        };
        Add(
            new Row
            {
                Gap = 20,
                Children =
                [
                    new Stack { Children = [new Icon(icon, 60), strike] },
                    new Label
                    {
                        Key = key,
                        Style = Theme.Strong,
                        Width = 150,
                    },
                    volume,
                    new Stack { Width = 12 },
                    heard,
                ],
            }
        );
    }

    public void Show(float value, bool on)
    {
        (heard.On, volume.Value) = (on, on ? value : 0);
        strike.Active = volume.Value == 0;
    }
}
