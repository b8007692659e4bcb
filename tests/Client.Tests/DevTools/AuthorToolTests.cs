/*
 * Checks the tools for authors and developers: baked motions, the list of event keys, the purchase
 * log, version records and the trials. For baking, AnimToTexture samples a motion given as a
 * function of time, LogPos returns a PNG whose pixels hold the bytes of floats, and BakedMotion
 * turns these back into frames. Tests that need a running game open it with "using", so it is
 * disposed even when an assertion fails.
 */
using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client.Tests;

public sealed class AuthorToolTests
{
    [Fact]
    public async Task A_motion_is_baked_byte_by_byte()
    {
        var asked = new List<float>();
        var baker = new AnimToTexture(time =>
        {
            asked.Add(time);
            return [new(1, time, -2.5f)];
        })
        {
            frame = 4,
            texSize = 16,
        };
        var png = await baker.LogPos(() => Task.CompletedTask);
        // Four frames are sampled at i / 4, so the last is at .75 and not at 1. Distinct allows
        // the same time to be asked for more than once.
        Assert.Equal([0, .25f, .5f, .75f], asked.Distinct());
        using var codec = SKCodec.Create(new MemoryStream(png!));
        // The pixels are raw bytes of floats, not colours. Premultiplied alpha would scale three
        // bytes of each pixel by the fourth and spoil the numbers.
        using var picture = new SKBitmap(new SKImageInfo(16, 16, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        codec.GetPixels(picture.Info, picture.GetPixels());
        // The motion starts in the bottom row: 15 rows of 16 pixels with 4 bytes each are skipped.
        var row = picture.GetPixelSpan()[(15 * 16 * 4)..];
        Assert.Equal<byte>([0, 0, 0x80, 0x3F], row[..4].ToArray());
        // One pixel holds one float and one point takes three, so the fourth frame begins at
        // column 3 * 3 = 9.
        Assert.Equal(new Vector3(1, .75f, -2.5f), new(Number(row, 9), Number(row, 10), Number(row, 11)));
        Assert.Null(await new AnimToTexture(_ => new Vector3[17]) { frame = 1, texSize = 16 }.LogPos(() => Task.CompletedTask));

        static float Number(ReadOnlySpan<byte> row, int column) => BitConverter.ToSingle(row[(column * 4)..]);
    }

    [Fact]
    public void Events_are_listed_once_for_each_key()
    {
        // The fourth column is the key. "aa" stands twice and keeps its first name, A; D has an
        // empty key and E too few columns, so both drop out. The result is sorted by key, not by
        // line.
        var keys = DebugTool_AdjustEvents.Keys("Key,GAKey,UAKey,AdjustKey,FBKey,OnceKey\r\nB,,,zz,,\nA,,,aa,,\nC,,,aa,,\nD,,,,,\nE,,\n");
        Assert.Equal([("aa", "A"), ("zz", "B")], keys.Select(key => (key.Key, key.Value)));
    }

    [Fact]
    public void Purchases_are_kept_only_when_wanted_and_without_their_receipts()
    {
        using var game = TestScene.WithHub();
        var product = new Product(new("Bag", "shop.bag", false), 5, "5", "EUR");
        var purchase = new Purchase("Bag", "T-1", "{\"signed\":1}");
        DebugTool_PurchasesToSlack.Track("Paid", purchase, product);
        Assert.DoesNotContain("Paid", DebugTool_PurchasesToSlack.log);

        GameManager.instance!.preferences.Set(DebugTool_PurchasesToSlack.DT_PURCHASE_ANALYSE, 1);
        game.scene.Find("DevTools", true)!.Add(new DebugTool_PurchasesToSlack().Layout());
        DebugTool_PurchasesToSlack.Track("Paid", purchase, product);
        DebugTool_PurchasesToSlack.Track("Handed in", VHApi.Buy(purchase.Receipt, "", "Bag", purchase.Id));
        var log = DebugTool_PurchasesToSlack.log;
        Assert.Contains("-> transactionID = T-1\n      -> definition.id = Bag\n", log);
        Assert.Contains("-> endPoint = /iap/buy/\n", log);
        Assert.DoesNotContain("signed", log);
    }

    [Fact]
    public void Versions_become_a_record_that_the_game_reads()
    {
        var record = Json.Read<Dictionary<string, PFVersion>>(VersionTester.Record(["1.2", "1.10.3"], true)!)["editor"];
        Assert.Equal([new(1, 2), new(1, 10, 3)], record.versions);
        Assert.True(record.suggestUpdate);
        // One unreadable version makes the whole record null, although "1.2" is valid.
        Assert.Null(VersionTester.Record(["1.2", "soon"], false));
    }

    [Fact]
    public void Every_trial_runs_and_is_cleared_away()
    {
        using var game = new TestStore();
        game.hub.Scene.Find("DevTools", true)!.Active = true;
        var said = new Dictionary<string, List<string>>();
        foreach (var trial in Trials.All)
        {
            // The spread runs the trial to its end here, before the frames are stepped and Clear
            // is called; a lazy sequence would run only when read.
            said[trial.Name] = [.. trial.Run()];
            game.test.Step(3);
            Trials.Clear();
        }
        Assert.EndsWith("the same", said["Paths cut to their turns"][^1]);
        Assert.Equal("seasonData deserialized 2", said["Season history"][0]);
        Assert.Equal((110, 100), ToldTrials.Formula(100, 100));
        Assert.Equal(300, ChunkGrid.CreateGridOfChunks(default).SelectMany(chunk => chunk.Tiles).Distinct().Count());
    }

    [Fact]
    public async Task A_baked_motion_is_read_back()
    {
        Vector3[] corners = [new(1, 2, 3), new(-1, 0, 5)];
        var baker = new AnimToTexture(time => [.. corners.Select(corner => corner * time)]) { frame = 3, texSize = 16 };
        var frames = BakedMotion.Read((await baker.LogPos(() => Task.CompletedTask))!, baker).ToList();
        // Three frames are sampled at 0, 1/3 and 2/3. The comparison has no tolerance, so baking
        // and reading must keep each float exactly.
        Assert.Equal(corners.Select(corner => corner * (2 / 3f)), frames[2]);
        using var packed = BakedMotion.Pack(frames, baker.texSize);
        Assert.Equal(frames, BakedMotion.Unpack(packed, baker));
    }
}
