using System.Text;
using SkiaSharp;

namespace Vardholm.Client.Tests.Startup;

public sealed class BundleTests : IDisposable
{
    readonly TestScene test = TestScene.WithHub();

    public void Dispose() => test.Dispose();

    [Fact]
    public void News_show_the_delivered_picture_else_the_games_own_else_the_usual_one()
    {
        var news = test.hub.inGameAssetBundle;
        news.Init();
        var usual = news.GetSpriteFromName("nobody knows this");
        Assert.Same(Assets.Image("Icons/shield"), news.GetSpriteFromName("shield"));
        news.LoadFromAssetBundle([Picture("shield")]);
        Assert.Equal(3, news.GetSpriteFromName("shield").Width);
        Assert.Same(usual, news.GetSpriteFromName("../services"));
    }

    [Fact]
    public void Soldiers_dress_as_delivered_and_lose_all_without_pictures()
    {
        const string looks = """
            [{"skillType":4,"level":0,"sprite":"plain-sword","target":"sword"},{"skillType":0,"level":5,"sprite":"fine-sword","target":"sword"}]
            """;
        var sheet = new ContentFile("looks.json", "json", Encoding.UTF8.GetBytes(looks), "");
        var soldiers = test.hub.skillsSoldierRef;
        soldiers.LoadFromAssetBundle([sheet, Picture("plain-sword"), Picture("fine-sword")]);
        Assert.Equal("fine-sword", Assert.Single(soldiers.list).sprite);
        Assert.Equal("plain-sword", soldiers.defaultDict["sword"]);
        Assert.True(Icons.Has("fine-sword"));
        soldiers.LoadFromAssetBundle([sheet]);
        Assert.Empty(soldiers.list);
        Assert.Empty(soldiers.defaultDict);
    }

    [Fact]
    public void Flat_art_of_the_map_is_the_games_own_until_a_bundle_brings_other()
    {
        var art = test.hub.bundleRef;
        Assert.Null(art.GetSprite(BundleRef.CITY_HEXAGON));
        art.Init();
        Assert.NotEmpty(art.GetSpriteList(BundleRef.PROPS_SOUTH_SPRITE_LIST)!.list);
        Assert.NotNull(art.GetTempleSprite(Biomes.north));
        Assert.Null(art.GetTempleSprite(Biomes.none));
        Assert.Equal(new SKColor(255, 255, 255, 0), art.GetBiomeNoiseColor(Biomes.none));
        using var sheet = SKBitmap.FromImage(art.tileSheet);
        Assert.Equal(
            [art.currentBiomes!.middleBiome.tileColor, art.currentBiomes.northBiome.tileColor, art.currentBiomes.southBiome.tileColor],
            [sheet.GetPixel(9, 9), sheet.GetPixel(300, 9), sheet.GetPixel(300, 300)]
        );

        ContentFile list = new("SouthSpriteList.json", "json", """{"palm":7}"""u8.ToArray(), ""),
            palm = Picture("PropsAtlas/palm"),
            city = Picture("Buildings/City_Hexagon");
        art.LoadEnvironment([list, palm, city], 2); // its sheet has another name since the second version
        Assert.NotEqual(7, art.GetSpriteList(BundleRef.PROPS_SOUTH_SPRITE_LIST)!.list[0].value);
        art.LoadEnvironment([list, palm, city], 1);
        Assert.Equal(3, art.GetSpriteList(BundleRef.PROPS_SOUTH_SPRITE_LIST)!.GetSprite(7)!.Width);
        Assert.Equal(3, art.GetSprite(BundleRef.CITY_HEXAGON)!.Width);
    }

    [Fact]
    public void Delivered_sounds_are_known_by_key_and_other_music_is_passed_over()
    {
        var sounds = new AudioBundle();
        sounds.LoadFromAssetBundle([
            new("tap.json", "json", """{"key":"EachTap","clip":"tap"}"""u8.ToArray(), ""),
            new("mainTheme.ogg", "ogg", [], ""),
            new("another.ogg", "ogg", [], ""),
        ]);
        Assert.Equal(1, sounds.fx["EachTap"].volume);
        Assert.NotNull(sounds.mainTheme);
        Assert.Null(sounds.sdcTheme);
    }

    [Theory]
    [InlineData("art.3.ab", 3)]
    [InlineData("art", 0)]
    public void A_bundles_name_tells_its_version(string name, uint version) => Assert.Equal(version, new ABPresetScriptable.BundleInfo(name).Version);

    static ContentFile Picture(string title)
    {
        using var bitmap = new SKBitmap(3, 3);
        return new(title + ".png", "png", bitmap.Encode(SKEncodedImageFormat.Png, 100).ToArray(), "");
    }
}
