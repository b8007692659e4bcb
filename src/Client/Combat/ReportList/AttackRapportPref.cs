using SkiaSharp;

namespace Vardholm.Client;

/// <summary>Says how something ended, in the colour of the outcome.</summary>
sealed class AttackRapportPref : Label
{
    public SKColor MoveColor { get; init; } = Theme.Ink;
    public SKColor VictoryColor { get; init; } = Theme.Gain;
    public SKColor DefeatColor { get; init; } = Theme.Loss;

    /// <param name="resolution">1 won, -1 lost, 0 neither.</param>
    public void SetText(string text, int resolution)
    {
        Text = text;
        Style = Style.In(
            resolution switch
            {
                > 0 => VictoryColor,
                < 0 => DefeatColor,
                _ => MoveColor,
            }
        );
    }
}
