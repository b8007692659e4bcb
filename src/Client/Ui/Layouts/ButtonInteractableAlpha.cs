/*
 * Sets a picture's tint on creation, then again only when the button's Interactable differs from
 * the value last seen.
 */
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>Tints a picture by whether a button answers.</summary>
public class ButtonInteractableAlpha : Component
{
    public ITinted? imageToDesactivate;
    public SKColor activeColor = SKColors.White,
        inactiveColor = SKColors.White.WithAlpha(120);
    public Control? button;
    bool lastInteractable;

    protected override void OnCreate()
    {
        button ??= Node as Control;
        SetColor();
    }

    protected override void OnUpdate()
    {
        if (button != null && button.Interactable != lastInteractable)
            SetColor();
    }

    /// <summary>
    /// Without a button the active colour holds. Call this after changing a colour, which OnUpdate
    /// does not notice.
    /// </summary>
    public void SetColor()
    {
        lastInteractable = button?.Interactable ?? true;
        imageToDesactivate?.Tint = lastInteractable ? activeColor : inactiveColor;
    }
}
