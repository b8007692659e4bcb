/*
 * Reads a layout from the first JSON file and builds the event's splash screen from it and the
 * pictures it names. Without a JSON file or the main image it returns early and the splash set
 * before stays; without the logo the screen is still made, only with nothing to draw there.
 */
using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>The first screen of an event: "splash.json" tells the place of its logo, the pictures carry the names given there.</summary>
public sealed class AddressableSplashScreen() : ContentGroup("SplashScreen", 3)
{
    static readonly SKSamplingOptions smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    protected override void Apply(IReadOnlyList<ContentFile> files)
    {
        if (files.FirstOrDefault(file => file.IsText) is not { } sheet)
            return;
        var layout = Json.Read<SplashLayout>(sheet.Data);
        if (Picture(layout.image) is not { } image)
            return;
        hub.liveOpsContentServices.eventSplashScriptable = new()
        {
            splashScreenScriptable = new()
            {
                SplashImag = (c, size, _) => Brush.Cover(c, size, image),
                SplashLogo = Picture(layout.logo) is { } logo ? (c, size, _) => c.DrawImage(logo, SKRect.Create(size.X, size.Y), smooth) : null,
                positionLogo = new(layout.positionLogo[0], layout.positionLogo[1]),
                ancrageLogo = layout.ancrageLogo,
                tailleLogo = new(layout.tailleLogo),
                yOffsetAspect = layout.yOffsetAspect,
            },
        };

        // Compares the full file name, so the layout has to write the extension too: "logo.png",
        // not "logo".
        SKImage? Picture(string name) => files.FirstOrDefault(file => file.Name == name)?.Image;
    }

    public sealed class SplashLayout
    {
        public string image = "";
        public string logo = "";
        /// <summary>
        /// Stands when the sheet gives no position; Apply reads the first two numbers.
        /// </summary>
        public float[] positionLogo = [250, -90];
        public int ancrageLogo;
        public float tailleLogo = 1;
        public float yOffsetAspect;
    }
}
