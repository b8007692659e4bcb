using System.Numerics;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>Plays the picture of a baked motion: a dot for each corner of the model, beside the model itself.</summary>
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
            if (await baker.LogPos(NextFrame) is { } png)
                frames = [.. Read(png, baker).Select(dots => dots.Select(Place).ToArray())];
        });

    /// <summary>The places of all corners, moment by moment.</summary>
    public static IEnumerable<Vector3[]> Read(byte[] png, AnimToTexture baker)
    {
        using var codec = SKCodec.Create(new MemoryStream(png));
        using var text = new SKBitmap(new SKImageInfo(baker.texSize, baker.texSize, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        codec.GetPixels(text.Info, text.GetPixels());
        var numbers = MemoryMarshal.Cast<byte, float>(text.GetPixelSpan()).ToArray();
        int corners = baker.GetInfos();
        return Enumerable.Range(0, baker.frame).Select(frame => Enumerable.Range(0, corners).Select(v => At(frame, v)).ToArray());

        Vector3 At(int frame, int corner)
        {
            int pixel = (baker.texSize - 1 - corner) * baker.texSize + frame * 3;
            return new(numbers[pixel], numbers[pixel + 1], numbers[pixel + 2]);
        }
    }

    protected override void OnDraw()
    {
        Scene.Renderer.Draw(
            SeenTrials.Tree.lodMesh[0].Mesh,
            SeenTrials.Tree.material,
            [Matrix4x4.CreateScale(size) * Matrix4x4.CreateTranslation(middle - new Vector3(0, 0, apart))]
        );
        if (frames.Length > 0)
            Scene.Renderer.Draw(MapEffectLook.Mote, paint, frames[(int)(Scene.Clock.Game * frames.Length / 2 % frames.Length)]);
    }

    Matrix4x4 Place(Vector3 corner) =>
        Matrix4x4.CreateScale(dot) * Matrix4x4.CreateTranslation(middle + corner * size + new Vector3(0, height, apart));
}
