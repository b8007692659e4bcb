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

    static ContentFile Picture(string title)
    {
        using var bitmap = new SKBitmap(3, 3);
        return new(title + ".png", "png", bitmap.Encode(SKEncodedImageFormat.Png, 100).ToArray(), "");
    }
}
