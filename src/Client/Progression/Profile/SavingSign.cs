/*
 * Builds the small plate with a turning ring that shows while a change is being saved. It holds no
 * state and starts inactive: VHPanelAnimation listens for the two saving events, fades the plate
 * in on the first and out on the second. SavingPanelScript.Send raises them before and after it
 * waits for the answer.
 */
using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>Tells in passing that what the player changed about himself is being kept. The screen that changed it may be closed by then.</summary>
public static class SavingSign
{
    public static Widget Layout() =>
        new Panel
        {
            Name = "SavingPanel",
            Active = false,
            Anchor = new(.42f, 1), // between the chat and the main screens
            Margin = Theme.Margin,
            Look = Looks.Plate,
            Components =
            [
                new VHPanelAnimation
                {
                    // The names come from the same enum members that Send uses, so both sides have
                    // to change together.
                    openEvent = nameof(FSMEvents.EventsName.OpenSavingPanel),
                    closeEvent = nameof(FSMEvents.EventsName.CloseSavingPanel),
                    OpenAlphaTween = new() { duration = .8f, activateAtStart = true },
                    CloseAlphaTween = new()
                    {
                        duration = .8f,
                        startAlpha = 1,
                        finalAlpha = 0,
                        desactivateAtFinished = true,
                    },
                },
            ],
            Children =
            [
                new Row
                {
                    Margin = 18,
                    Gap = 16,
                    Children = [Ring(), new Label { Key = "VH_SAVING", Style = Theme.LightStrong }],
                },
            ],
        };

    static Picture Ring() =>
        new()
        {
            Width = 44,
            Height = 44,
            Look = DrawRing,
            Components = [new RadialLoadingEffect()],
        };

    static void DrawRing(SKCanvas c, Vector2 size, State _)
    {
        // In a picture 44 wide the radius is 17.6 and the line about 7 thick. Half of that lies
        // outside the radius, which makes some 21 and stays within the 22 available.
        using var ring = Brush.Circle(size.X / 2, size.Y / 2, size.X * .4f);
        Brush.Line(c, ring, size.X * .16f, Theme.Gold.Light, Theme.Gold.Mid);
    }
}
