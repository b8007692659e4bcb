/*
 * Checks helpers in Utils that need no game data: file sizes, reading of record arrays, unattended
 * tasks and pictures. Only the task test needs a scene, because its faults are reported through
 * the scene's frames. The picture test uses one red and one blue pixel, so that a wrong turn shows
 * at once.
 */
using SkiaSharp;

namespace Vardholm.Client.Tests;

public class UtilsTests
{
    /// <summary>
    /// Units grow by 1024, but the switch comes earlier: 1023 / 1024 = 0.999 is written as 1.0 KB,
    /// while 999 stays in bytes. The sign is kept.
    /// </summary>
    [Theory]
    [InlineData(0, 1, "0.0 bytes")]
    [InlineData(999, 0, "999 bytes")]
    [InlineData(1023, 1, "1.0 KB")]
    [InlineData(1536, 1, "1.5 KB")]
    [InlineData(-2048, 0, "-2 KB")]
    [InlineData(long.MaxValue, 1, "8.0 EB")]
    public void Writes_file_sizes(long bytes, int decimals, string expected) => Assert.Equal(expected, Utils.ByteSizeToReadableSize(bytes, decimals));

    [Fact]
    public void Reads_arrays_of_records()
    {
        // The comma and the brace inside the first name must not be taken for the end of a record.
        var read = Utils.DeserializeArray<Setting>("""[ {"name":"a, {b","value":"1"}, {"name":"c"} ]""");
        Assert.Equal(["a, {b", "c"], read.Select(s => s.name));
        Assert.Empty(Utils.DeserializeArray<Setting>("[]"));
        Assert.Empty(Utils.DeserializeArray<Setting>(""));
        // The separator follows the last element too.
        Assert.Equal("[1, 2, ]", Utils.ListToString([1, 2]));
    }

    [Fact]
    public void The_fault_of_a_task_that_nobody_waits_for_reaches_the_frame()
    {
        using var test = new TestScene();
        List<string> faults = [];
        test.scene.Failed = (_, fault) => faults.Add(fault.Message);
        // A cancelled task counts as ended, not as failed, so only "lost" may reach Failed.
        test.Do(() => Fail(new OperationCanceledException()).Alone());
        test.Do(() => Fail(new InvalidOperationException("lost")).Alone());
        test.Step(3);
        Assert.Equal(["lost"], faults);

        async Task Fail(Exception fault)
        {
            await test.scene.Until(() => true);
            throw fault;
        }
    }

    [Fact]
    public void Turns_and_crops_pictures()
    {
        using var bitmap = new SKBitmap(2, 1);
        bitmap.SetPixel(0, 0, SKColors.Red);
        bitmap.SetPixel(1, 0, SKColors.Blue);
        using var picture = SKImage.FromBitmap(bitmap);
        // Turning clockwise brings the left pixel to the top, and turning the other way brings the
        // right one there.
        Assert.Equal((SKColors.Red, SKColors.Blue), Column(Utils.RotateTexture(picture, clockwise: true)));
        Assert.Equal((SKColors.Blue, SKColors.Red), Column(Utils.RotateTexture(picture, clockwise: false)));
        using var part = SKBitmap.FromImage(Utils.CropTexture(picture, 1, 0, 1, 1));
        Assert.Equal(SKColors.Blue, part.GetPixel(0, 0));

        static (SKColor Top, SKColor Bottom) Column(SKImage turned)
        {
            using var pixels = SKBitmap.FromImage(turned);
            Assert.Equal((1, 2), (pixels.Width, pixels.Height));
            return (pixels.GetPixel(0, 0), pixels.GetPixel(0, 1));
        }
    }
}
