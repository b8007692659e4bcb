/*
 * Holds the settings of one fade for VHPanelAnimation; by default it goes from 0 to 1.
 */
namespace Vardholm.Client;

/// <summary>How a panel fades.</summary>
public sealed record VHTweenAlphaSO
{
    public Curve curve = Curve.EaseInOut;
    public float duration = .2f,
        startAlpha,
        finalAlpha = 1;
    public bool activateAtStart,
        desactivateAtFinished;
}
