/*
 * Tests the download of content at the start: AddressableManager reads the index.json of each
 * group, fetches listed files that it does not hold yet, and passes them on once they are checked.
 * The constructor answers with an empty index for the groups in the scene, and Offer replaces one
 * of these with an index of a single matching file. Manager.Init starts the work, Wait lets it
 * run, and launched collects LocalizationLoaded, the sign that the game may go on. Other tests
 * give content straight to the services to check event colours and pictures.
 */
using System.Security.Cryptography;
using System.Text;
using SkiaSharp;

namespace Vardholm.Client.Tests.Startup;

public sealed class ContentTests : IDisposable
{
    const string Sheet = """{"English":{"VH_OK":"Aye"}}""";
    /// <summary>
    /// The size is the largest 64-bit integer, so adding up two of them overflows. The hash has the
    /// proper form of 64 hex digits, which leaves the size as the reason to refuse.
    /// </summary>
    const string Huge =
        """{"name":"x","type":"json","size":9223372036854775807,"hash":"0123456789abcdef0123456789abcdef0123456789abcdef0123456789abcdef"}""";
    readonly TestScene test = TestScene.WithHub();
    readonly List<string> launched;

    public ContentTests()
    {
        test.Step();
        test.hub.accounts = Task.FromResult("http://content");
        launched = test.Hear(Events.LocalizationLoaded);
        // The groups are taken from the scene itself, so a newly added one gets its empty index
        // without a change here.
        foreach (var group in test.scene.First<AddressableManager>()!.Node.Components.OfType<IAddressable>())
            test.server.Answer($"/content/{group.Key}/index.json", """{"assets":[]}""");
    }

    AddressableManager Manager => test.scene.First<AddressableManager>()!;

    public void Dispose() => test.Dispose();

    [Fact]
    public void New_texts_are_downloaded_once_and_the_game_starts_when_they_are_here()
    {
        Offer("LocalizationFiles", "texts.json", Sheet);
        Manager.Init();
        test.Wait(2);
        Assert.Equal("Aye", Utils.Text("VH_OK"));
        Assert.NotEmpty(launched);

        // Cleared so that only the second Init is judged. It may ask for the index again but not
        // for the file, whose hash is unchanged.
        test.server.Asked.Clear();
        Manager.Init();
        test.Wait(2);
        Assert.DoesNotContain("GET /content/LocalizationFiles/texts.json", test.server.Asked);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Only_a_long_download_shows_its_window(bool isLong)
    {
        Offer("LocalizationFiles", "texts.json", Sheet);
        // A request that gets no answer stands for a download that takes long.
        if (isLong)
            test.server.Silent.Add("/content/LocalizationFiles/texts.json");
        // A manager with just the localization group, so that no other group affects the window;
        // launched is cleared because the scene's own start may already have filled it.
        var manager = new AddressableManager();
        test.Add(manager, new AddressableLocalizationFile());
        launched.Clear();
        manager.Init();
        bool seen = false;
        for (int i = 0; i < 20; i++)
        {
            test.Wait(.1f);
            // Looks every tenth of a second for two seconds, since a window that flashes up and
            // closes again would be missed by one look at the end.
            seen |= test.scene.First<DownloadPopup>(true)!.Node.Active;
        }
        Assert.Equal(isLong, seen);
        Assert.Equal(!isLong, launched.Count > 0);
    }

    [Fact]
    public void Without_anything_to_download_the_game_does_not_wait()
    {
        Manager.Init();
        test.Step(2);
        Assert.Single(launched);
    }

    /// <summary>Cut on the way, changed on the way, a list that is none, a name that would leave the folder, and sizes beyond all measure.</summary>
    [Theory]
    [InlineData("""{"English":{"VH_OK":""", null)]
    [InlineData("""{"English":{"VH_OK":"Nay"}}""", null)]
    [InlineData(null, "nonsense")]
    [InlineData(null, """{"assets":[{"name":"x","type":"json","size":3,"hash":"../../secrets"}]}""")]
    [InlineData(null, $$"""{"assets":[{{Huge}},{{Huge}}]}""")]
    public void A_group_that_does_not_arrive_whole_changes_nothing_and_holds_nobody_up(string? arrived, string? index)
    {
        Offer("LocalizationFiles", "texts.json", Sheet);
        // Replaces the file but not the index, which still describes Sheet. "Nay" is as long as
        // "Aye", so only the hash can tell the two apart.
        if (arrived != null)
            test.server.Answer("/content/LocalizationFiles/texts.json", arrived);
        if (index != null)
            test.server.Answer("/content/LocalizationFiles/index.json", index);
        // A second, sound group, which must arrive although the first one fails.
        Offer("MapContent", "map.json", """{"bridge":[1,0,0]}""");
        Manager.Init();
        test.Wait(2);
        Assert.NotEqual("Aye", Utils.Text("VH_OK"));
        Assert.NotNull(test.hub.liveOpsContentServices.eventMapScriptable);
        Assert.NotEmpty(launched);
    }

    [Theory]
    [InlineData("2024-03-01T00:00:00Z", "2024-03-09T00:00:00Z", true)]
    [InlineData("2024-03-06T00:00:00Z", "2024-03-09T00:00:00Z", false)]
    [InlineData("soon", "later", false)]
    public void Event_colours_show_only_during_the_event(string start, string end, bool shown)
    {
        // The first case has begun by the scene's clock, the second begins later, and dates that
        // cannot be read count as no event.
        var usual = MapArt.Biomes.baseBiome;
        var services = test.hub.liveOpsContentServices;
        // Sets only the grass and the snow, so the water checked below must fall back to the usual
        // biome.
        services.eventMapScriptable = new(
            new()
            {
                biomes =
                {
                    [usual.name] = new() { ground = { ["grassColor"] = "#ff0000" }, snowThreshold = .1f },
                },
            },
            new Dictionary<string, SKImage>()
        );
        GameSettings.addressableLiveOpsDate = new() { startDate = start, endDate = end };
        services.Init();
        var biome = services.GetMapContent().eventBiome.baseBiome;
        Assert.Equal(shown, biome.regionMatValues.grassColor == SKColors.Red);
        var props = biome.assetList.SelectMany(asset => asset.tileProp?.tilePreset ?? []).Select(preset => preset.mesh.name).ToList();
        Assert.Equal(shown, props.Contains("hill1 event")); // hills are as green as their meadow
        // The usual hill has to be replaced during the event, not joined by the coloured one.
        Assert.NotEqual(shown, props.Contains("hill1"));
        Assert.Equal(shown ? .1f : usual.regionMatValues.snowThreshold, biome.regionMatValues.snowThreshold);
        Assert.Equal(usual.regionMatValues.waterColor, biome.regionMatValues.waterColor);
        Assert.Equal(shown ? 1 : 0, test.preferences.Int("isEventActive"));
    }

    [Fact]
    public void The_next_event_brings_its_own_colours_into_the_open_game()
    {
        Offer("MapContent", "frost.json", "{}");
        Manager.Init();
        test.Wait(2);
        var services = test.hub.liveOpsContentServices;
        Announce("2024-03-01T00:00:00Z");
        var frost = services.GetMapContent();
        // The same start again must keep the very same object, or the map would be rebuilt without
        // need.
        Announce("2024-03-01T00:00:00Z");
        Assert.Same(frost, services.GetMapContent());
        // Offered without another Manager.Init, so the changed start alone has to bring the new
        // file.
        Offer("MapContent", "thaw.json", "{}");
        Announce("2024-03-02T00:00:00Z");
        Assert.NotSame(frost, services.GetMapContent());

        void Announce(string start)
        {
            GameSettings.addressableLiveOpsDate = new() { startDate = start, endDate = "2024-03-09T00:00:00Z" };
            services.Init();
            // Gives a download set off by Init the time to finish.
            test.Wait(1);
        }
    }

    [Fact]
    public void A_picture_of_an_event_is_laid_around_the_thing_that_it_is_named_after()
    {
        using var stripes = new SKBitmap(1, 2);
        // Red is the upper pixel and white the lower one.
        stripes.Pixels = [SKColors.Red, SKColors.White];
        var bridge = new MapContentScriptable(
            new(),
            new Dictionary<string, SKImage> { [MapArt.Bridge.name] = SKImage.FromBitmap(stripes) }
        ).bridgeMesh;
        var (usual, painted) = (MapArt.Bridge.lodMesh[0].Vertices, bridge.lodMesh[0].Vertices);
        float middle = usual.Max(v => v.Point.Y) / 2;
        // The picture is multiplied into the colours: red removes the green from vertices above
        // the middle, while white leaves those below as they were. Vertices with zero alpha are
        // not compared.
        foreach (var (before, after) in usual.Zip(painted).Where(pair => pair.First.Color.A > 0))
            Assert.Equal(before.Point.Y > middle ? 0 : before.Color.G, after.Color.G);
    }

    [Fact]
    public void A_delivered_picture_stands_in_the_news_before_the_games_own()
    {
        Assert.Null(Assert.IsType<Vista>(NewsPicture.Of("castle")).Photo);
        Offer("AssetBundles", "news.1.zip", BundleTests.Pack(BundleTests.Picture("castle")));
        Manager.Init();
        test.Wait(2);
        Assert.Equal(3, Assert.IsType<Vista>(NewsPicture.Of("castle")).Photo!.Width);
    }

    [Fact]
    public void A_damaged_bundle_is_left_out_and_holds_nobody_up()
    {
        // Offer computes the hash from these very bytes, so the download passes its check and the
        // failure comes only when the archive is opened.
        Offer("AssetBundles", "news.1.zip", "no archive");
        Manager.Init();
        test.Wait(2);
        Assert.Contains(test.log, line => line.Contains("news.1.zip"));
        // The group counts as loaded in spite of the failure; otherwise the start would wait for
        // it.
        Assert.True(test.scene.First<AssetBundles>()!.IsLoaded);
    }

    [Fact]
    public void A_small_file_with_a_picture_that_would_fill_the_memory_holds_none()
    {
        // One even colour packs into a small PNG, but 6000 x 6000 pixels at 4 bytes take 144 MB
        // once decoded.
        using var canvas = SKSurface.Create(new SKImageInfo(6000, 6000));
        using var picture = canvas.Snapshot();
        Assert.Null(new ContentFile("large.png", "png", picture.Encode().ToArray(), "").Image);
    }

    void Offer(string group, string name, string text) => Offer(group, name, Encoding.UTF8.GetBytes(text));

    void Offer(string group, string name, byte[] bytes)
    {
        var hash = Convert.ToHexStringLower(SHA256.HashData(bytes));
        // The whole index is replaced, so a second Offer to the same group takes the earlier file
        // off the list. The name needs an extension, because [1..] cuts the dot from it and throws
        // on an empty one.
        test.server.Answer(
            $"/content/{group}/index.json",
            $$"""{"version":1,"assets":[{"name":"{{name}}","type":"{{Path.GetExtension(name)[1..]}}","size":{{bytes.Length}},"hash":"{{hash}}"}]}"""
        );
        test.server.Answer($"/content/{group}/{name}", _ => (200, bytes));
    }
}
