/*
 * Compares a baked motion with the model it came from. OnCreate bakes the tree into a PNG, reads
 * the corner positions back, packs them into a denser bitmap and unpacks that again. Both results
 * become matrices for each moment, which OnDraw plays side by side next to the living tree. If the
 * two clouds of dots differ, the packing is at fault; if both differ from the tree, look at the
 * baking or at Read.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>Bakes a motion into two pictures and plays both back beside the model itself: a dot for each of its corners.</summary>
public sealed class BakedMotion(Vector3 middle) : Component
{
    const float size = 4,
        dot = .16f,
        apart = 3,
        height = .1f;
    readonly Material paint = Model.Paint(Vector3.One);
    Matrix4x4[][] frames = [];

    protected override void OnCreate() =>
        Run(async () =>
        {
            var baker = WindBaker.Of(SeenTrials.Tree);
            // Without a picture the frames stay empty and OnDraw shows the tree alone.
            if (await baker.LogPos(NextFrame) is not { } png)
                return;
            Scene.Device.Clipboard = $"data:image/png;base64,{Convert.ToBase64String(png)}";
            Log.Info("The clipboard holds the picture of the motion, as an address for a browser");
            var moments = Read(png, baker).ToList();
            using var packed = Pack(moments, baker.texSize);
            // The spread runs the lazy query to its end here, before the packed bitmap is
            // disposed. The tree stands at -3, the first cloud at 3 and the second at 9.
            frames =
            [
                .. moments.Zip(Unpack(packed, baker), (first, second) => first.Select(At(apart)).Concat(second.Select(At(3 * apart))).ToArray()),
            ];
        });

    /// <summary>The places of all corners, moment by moment.</summary>
    public static IEnumerable<Vector3[]> Read(byte[] png, AnimToTexture baker)
    {
        using var codec = SKCodec.Create(new MemoryStream(png));
        using var text = new SKBitmap(Format(baker.texSize));
        codec.GetPixels(text.Info, text.GetPixels());
        // Copied out, because the result is read lazily, after the bitmap is gone.
        var numbers = MemoryMarshal.Cast<byte, float>(text.GetPixelSpan()).ToArray();
        int corners = baker.GetInfos();
        return Enumerable.Range(0, baker.frame).Select(frame => Enumerable.Range(0, corners).Select(v => At(frame, v)).ToArray());

        Vector3 At(int frame, int corner)
        {
            // Each corner has a row, counted from the bottom, and each moment three pixels in it
            // for x, y and z. With texSize 64, corner 2 in frame 5 starts at (64 - 1 - 2) * 64 +
            // 15 = 3919.
            int pixel = (baker.texSize - 1 - corner) * baker.texSize + frame * 3;
            return new(numbers[pixel], numbers[pixel + 1], numbers[pixel + 2]);
        }
    }

    /// <summary>The second picture: one number after the other, so that no pixel between them lies idle.</summary>
    public static SKBitmap Pack(IEnumerable<Vector3[]> moments, int texSize)
    {
        var text = new SKBitmap(Format(texSize));
        // A vector fills three pixels, so moments × corners × 3 must not exceed texSize squared,
        // or the copy throws.
        MemoryMarshal.AsBytes<Vector3>(moments.SelectMany(corners => corners).ToArray()).CopyTo(text.GetPixelSpan());
        return text;
    }

    public static IEnumerable<Vector3[]> Unpack(SKBitmap packed, AnimToTexture baker)
    {
        int corners = baker.GetInfos();
        return MemoryMarshal.Cast<byte, Vector3>(packed.GetPixelSpan())[..(baker.frame * corners)].ToArray().Chunk(corners);
    }

    /// <summary>
    /// Four bytes a pixel hold exactly one float. Unpremultiplied alpha matters: scaling the
    /// colours by alpha would change the numbers.
    /// </summary>
    static SKImageInfo Format(int texSize) => new(texSize, texSize, SKColorType.Rgba8888, SKAlphaType.Unpremul);

    protected override void OnDraw()
    {
        Scene.Renderer.Draw(
            SeenTrials.Tree.lodMesh[0].Mesh,
            SeenTrials.Tree.material,
            [Matrix4x4.CreateScale(size) * Matrix4x4.CreateTranslation(middle - new Vector3(0, 0, apart))]
        );
        // The whole motion takes two units of game time: with 30 frames, time 2.5 gives 37.5 % 30,
        // so frame 7.
        if (frames.Length > 0)
            Scene.Renderer.Draw(MapEffectLook.Mote, paint, frames[(int)(Scene.Clock.Game * frames.Length / 2 % frames.Length)]);
    }

    Func<Vector3, Matrix4x4> At(float aside) =>
        corner => Matrix4x4.CreateScale(dot) * Matrix4x4.CreateTranslation(middle + corner * size + new Vector3(0, height, aside));
}
