/*
 * Crops a window out of a screenshot, saves it under a name made from the date and time, and then
 * offers in a popup to open it. The window must already belong to a scene and a canvas.
 */
using System.Numerics;

namespace Vardholm.Client;

/// <summary>What stands in a window, as a picture among the player's own.</summary>
static class Snapshot
{
    public static void Save(Widget window)
    {
        var device = window.Scene!.Device;
        // Half the size in pixels: 400 units at density 2 give 400.
        var half = new Vector2(window.Box.Width, window.Box.Height) * window.Canvas!.Density / 2;
        var corner = window.Centre - half;
        using var screen = device.Screenshot();
        int x = Math.Max(0, (int)corner.X),
            y = Math.Max(0, (int)corner.Y);
        // A window that reaches past the screen is cut at its right and lower edges.
        using var picture = Utils.CropTexture(
            screen,
            x,
            y,
            Math.Min((int)half.X * 2, screen.Width - x),
            Math.Min((int)half.Y * 2, screen.Height - y)
        );
        var now = Utils.dateNow;
        var path = device.SavePicture(picture, $"screenshot{now.Year}{now.Month}{now.Day}_{now.Hour}{now.Minute}{now.Second}.png");
        hub.popup.Ask(Utils.Text("VH_REPORT_SAVED_PICTURE"), () => device.Open(path), VHPopUpType.PLAYER);
    }
}
