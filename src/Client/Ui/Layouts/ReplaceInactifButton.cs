/*
 * Compares the control's Interactable with the last state shown on every update, and tints the
 * image when they differ.
 */
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>Tints a picture by whether the button on the same object answers.</summary>
public sealed class ReplaceInactifButton : Component
{
    public SKColor actifColor = SKColors.White,
        inactifColor = SKColors.Gray;
    public ITinted? image;
    bool lastActif = true;

    /// <summary>
    /// Tints without comparing, as lastActif starts true and a control active from the start would
    /// get no tint.
    /// </summary>
    protected override void OnCreate() => Show(((Control)Node).Interactable);

    protected override void OnUpdate()
    {
        bool actif = ((Control)Node).Interactable;
        if (actif != lastActif)
            Show(actif);
    }

    void Show(bool actif)
    {
        lastActif = actif;
        image?.Tint = actif ? actifColor : inactifColor;
    }
}
