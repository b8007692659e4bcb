/*
 * Checks what the client takes from delivered bundles: soldiers' looks, map art, sounds, and parts
 * of avatars and banners. Most tests build an AssetBundle directly from ContentFile objects made
 * by Text and Picture and hand it to a loader of the hub. The archive tests go through Pack
 * instead, which writes real zip bytes for AssetBundle.Open to read. ContentTests uses Pack and
 * Picture too, to offer a bundle for download.
 */
using System.IO.Compression;
using System.Text;
using SkiaSharp;

namespace Vardholm.Client.Tests.Startup;

public sealed class BundleTests : IDisposable
{
    readonly TestScene test = TestScene.WithHub();

    public void Dispose() => test.Dispose();

    [Fact]
    public void Soldiers_dress_as_delivered_and_lose_all_without_pictures()
    {
        var sheet = Text(
            "looks.json",
            """
            [{"skillType":4,"sprite":"plain","target":"sword"},{"skillType":0,"level":5,"sprite":"fine","target":"sword"},
             {"skillType":9,"level":5,"sprite":"unknown","target":"sword"}]
            """
        );
        var soldiers = test.hub.skillsSoldierRef;
        // The picture without bytes cannot be decoded and must not stop the others from loading.
        soldiers.LoadFromAssetBundle(new([sheet, Picture("Soldat/plain"), Picture("Soldat/fine"), new("Soldat/empty.png", "png", [], "")]));
        // The 9 in the first place is above the level 5 that "fine" asks for, so it wins over
        // "plain"; the entry of skillType 9 must not get in the way.
        Assert.Equal("fine", SoldierCustomization.Build(9, 0, 0, 0)["sword"]);
        Assert.True(Icons.Has("plain"));
        // The same sheet without its pictures has to empty the looks, not keep those of the bundle
        // before.
        soldiers.LoadFromAssetBundle(new([sheet]));
        Assert.Empty(soldiers.list);
        Assert.Empty(soldiers.defaultDict);
    }

    [Fact]
    public void Flat_art_of_the_map_is_the_games_own_until_a_bundle_brings_other()
    {
        var art = test.hub.bundleRef;
        Assert.Null(art.GetSprite(ISpriteBundle.CITY_HEXAGON));
        art.Init();
        Assert.NotEmpty(art.GetSpriteList(ISpriteListBundle.PROPS_SOUTH_SPRITE_LIST)!.list);
        Assert.NotNull(art.GetTempleSprite(Biomes.north));
        Assert.Null(art.GetTempleSprite(Biomes.none));
        Assert.Equal(new SKColor(255, 255, 255, 0), art.GetBiomeNoiseColor(Biomes.none));
        // Reads one point inside the tile of each biome. A change to the size or order of the
        // tiles in the sheet moves these points.
        using var sheet = SKBitmap.FromImage(art.tileSheet);
        Assert.Equal(
            [art.currentBiomes!.middleBiome.tileColor, art.currentBiomes.northBiome.tileColor, art.currentBiomes.southBiome.tileColor],
            [sheet.GetPixel(9, 9), sheet.GetPixel(300, 9), sheet.GetPixel(300, 300)]
        );

        // The value 7 and the width of 3 pixels are the marks by which delivered art is told from
        // the game's own.
        var bundle = new AssetBundle([Text("SouthSpriteList.json", """{"palm":7}"""), Picture("PropsAtlas/palm"), Picture("Buildings/City_Hexagon")]);
        // Version 2 has to come first: after the load as version 1 the list holds the 7, and this
        // check could no longer tell whether the old name was passed over.
        art.LoadEnvironment(bundle, 2); // its sheet has another name since the second version
        Assert.NotEqual(7, art.GetSpriteList(BundleRef.PROPS_SOUTH_SPRITE_LIST)!.list[0].value);
        art.LoadEnvironment(bundle, 1);
        Assert.Equal(3, art.GetSpriteList(BundleRef.PROPS_SOUTH_SPRITE_LIST)!.GetSprite(7)!.Width);
        Assert.Equal(3, art.GetSprite(BundleRef.CITY_HEXAGON)!.Width);
    }

    [Fact]
    public void Delivered_sounds_are_heard_and_other_music_is_passed_over()
    {
        var device = (SilentAudio)test.scene.Audio;
        // "tap" is bound to a key by its sheet and "mainTheme" is taken by its own name; "another"
        // has neither and is left out.
        test.hub.audioBundle.LoadFromAssetBundle(
            new([
                Text("tap.json", """{"key":"Tap","clip":"tap"}"""),
                new("tap.ogg", "ogg", [], ""),
                new("mainTheme.ogg", "ogg", [], ""),
                new("another.ogg", "ogg", [], ""),
            ])
        );
        UIEventManager.TriggerEvent(Events.AUDIO_FX, "Tap");
        Assert.Equal("tap", device.Played[^1]);
        Assert.Equal(["mainTheme", "tap"], device.Delivered.Order());
    }

    [Fact]
    public void Delivered_parts_are_offered_behind_the_games_own_and_change_nobody_elses_face()
    {
        var catalogue = test.hub.avatarEtendardCreator;
        test.hub.playerLoad = new();
        test.hub.playerLoad.SetParts(["bg-hall", "head-round"]); // known before the bundle has come
        // The face is derived from the name, so the same name must give the same face after the
        // catalogue has grown.
        var before = AvatarEtendardCreator.GetRandomAvatarCustoScriptable("Aelis");
        // The entries differ in where they must go: a background, a banner icon marked by
        // isEtendard, a part sent without a picture, and one that the name Neutral puts among the
        // neutral avatars.
        var parts = Text(
            "parts.json",
            """
            [{"_id":"bg-hall","custoNameKey":"VH_OK","image0":"hall"},
             {"_id":"icon-owl","custoNameKey":"VH_OK","type":0,"targetLayerImage0":2,"image0":"owl","isEtendard":true},
             {"_id":"bg-sea","custoNameKey":"VH_OK"},
             {"name":"Neutral","_id":"bg-shadow","custoNameKey":"VH_OK"}]
            """
        );
        catalogue.LoadFromAssetBundle(new([parts, Picture("CommonAvatar/hall"), Picture("Etendart/owl")]));
        Assert.Equal("bg-hall", test.hub.playerLoad.GetAvatar()[0]._id);
        // bg-sea follows bg-hall in the sheet, yet bg-hall stays last, so the entry without a
        // picture is not added behind it.
        Assert.Equal("bg-hall", AvatarEtendardCreator.GetCustoList(AvatarLayer.Background, RaceMask.Tiger)[^1]._id);
        Assert.Equal("icon-owl", AvatarEtendardCreator.GetEtendardCustoList(BannerParts.Icon, CustoType.IMAGE)[^1]._id);
        Assert.True(Icons.Has("owl"));
        Assert.NotNull(AvatarEtendardCreator.GetFromID("bg-sea")!.image0);
        Assert.Equal("bg-shadow", AvatarEtendardCreator.neutralAvatar[0]._id);
        Assert.Equal(before, AvatarEtendardCreator.GetRandomAvatarCustoScriptable("Aelis"));

        // Init drops the delivered parts again. The catalogue is read through static methods, so
        // leaving them in could disturb other tests.
        catalogue.Init();
        Assert.Null(AvatarEtendardCreator.GetFromID("bg-hall"));
    }

    /// <summary>
    /// Covers a climb to the parent folder, an absolute path, backslashes and a hidden file. One
    /// such name closes the whole archive, although a good file stands before it.
    /// </summary>
    [Theory]
    [InlineData("../../.bashrc")]
    [InlineData("/etc/motd")]
    [InlineData("art\\..\\x.png")]
    [InlineData("art/.hidden")]
    public void An_archive_with_a_name_that_leads_out_of_it_stays_closed(string name) =>
        Assert.Throws<InvalidDataException>(() => AssetBundle.Open(Pack(Text("fine.json", "{}"), Text(name, "{}"))));

    [Fact]
    public void An_archive_that_unpacks_to_too_much_stays_closed_whatever_it_says_of_its_size()
    {
        // Two halves just reach the limit and are accepted, even under one name; a single byte
        // more throws. Zeros pack down to almost nothing, so the size of the archive gives no
        // warning.
        var half = new ContentFile("half.ogg", "ogg", new byte[AssetBundle.Most / 2], "");
        Assert.Equal(2, AssetBundle.Open(Pack(half, half)).Files.Count);
        Assert.Throws<InvalidDataException>(() => AssetBundle.Open(Pack(half, half, Text("one.json", "1"))));

        var lying = Pack(half);
        var size = BitConverter.GetBytes((int)half.Data.Length);
        // Zip keeps the unpacked size as four little-endian bytes in more than one place. Each
        // pass overwrites one match with 9, so the search finds fewer until none is left.
        for (int at; (at = lying.AsSpan().IndexOf(size)) >= 0; )
            BitConverter.GetBytes(9).CopyTo(lying, at);
        // Reading ends at the 9 bytes declared, however much the entry would unpack to.
        Assert.Equal(9, AssetBundle.Open(lying).Files[0].Data.Length);
    }

    [Theory]
    [InlineData("art.3.ab", 3)]
    [InlineData("art", 0)]
    public void A_bundles_name_tells_its_version(string name, uint version) => Assert.Equal(version, new ABPresetScriptable.BundleInfo(name).Version);

    /// <summary>An archive as the servers deliver it.</summary>
    public static byte[] Pack(params ContentFile[] files)
    {
        var bytes = new MemoryStream();
        // The archive must be disposed before ToArray, since ZipArchive writes its directory only
        // then; a MemoryStream can still be copied after it is closed.
        using (var archive = new ZipArchive(bytes, ZipArchiveMode.Create))
            foreach (var file in files)
            {
                // In Create mode one entry can be open at a time, so each is closed before the
                // next begins.
                using var entry = archive.CreateEntry(file.Name).Open();
                entry.Write(file.Data);
            }
        return bytes.ToArray();
    }

    /// <summary>
    /// The title may hold a folder but no extension, as ".png" is added here.
    /// </summary>
    public static ContentFile Picture(string title)
    {
        using var bitmap = new SKBitmap(3, 3);
        return new(title + ".png", "png", bitmap.Encode(SKEncodedImageFormat.Png, 100).ToArray(), "");
    }

    static ContentFile Text(string name, string text) => new(name, "json", Encoding.UTF8.GetBytes(text), "");
}
