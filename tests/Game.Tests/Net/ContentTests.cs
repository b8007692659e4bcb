/*
 * Checks that content fetched from the server reaches the places where the client shows it: event
 * art, the loading picture and the bundles. xUnit makes a new instance for each test, so each has
 * a game of its own, which Dispose ends. A test loads the game, steps it until the loader in
 * question reports that it is done, and only then looks at the result.
 */
using Vardholm.Client;
using Vardholm.Rules;

namespace Vardholm.Game.Tests.Net;

public sealed class ContentTests : IDisposable
{
    readonly LiveGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void What_the_server_delivers_is_seen_during_the_event()
    {
        game.Load();
        game.Until(() => game.Scene.First<AddressableManager>()!.Node.Components.OfType<IAddressable>().All(group => group.IsLoaded));
        var delivered = game.Hub.liveOpsContentServices;
        var services = new LiveOpsContentServices
        {
            eventMapScriptable = delivered.eventMapScriptable,
            eventShopLiveOpsScriptable = delivered.eventShopLiveOpsScriptable,
        };
        // A span from 2000 to 2999 makes the event run on whatever day the test is run, and it is
        // set before Init so that the dates are there when the services start.
        GameSettings.addressableLiveOpsDate = new() { startDate = "2000-01-01T00:00:00Z", endDate = "2999-01-01T00:00:00Z" };
        services.Init();

        var map = services.GetMapContent();
        Assert.NotEqual(Redness(Tree(MapArt.Biomes)), Redness(Tree(map.eventBiome)));
        Assert.NotEqual(MapArt.Biomes.baseBiome.regionMatValues.grassColor, map.eventBiome.baseBiome.regionMatValues.grassColor);
        Assert.NotEqual(MapArt.Bridge.lodMesh[0].Vertices, map.bridgeMesh.lodMesh[0].Vertices);
        Assert.NotEqual(MapArt.Treasure.lodMesh[0].Vertices, map.currency3DRecolter.lodMesh[0].Vertices);
        Assert.NotNull(services.GetIconCurrency());
        Assert.Null(services.GetImageShopLiveOps());
        Assert.True(Icons.Has(services.GetCurrencySpriteAsset()));
        // A fresh instance that was given nothing shows the fallback, so a difference proves that
        // the sprite comes from the delivered content.
        Assert.NotEqual(new LiveOpsContentServices().GetCurrencySpriteAsset(), services.GetCurrencySpriteAsset());
        Assert.Equal(10, game.Hub.citySkinDataBase.skins.Length);
    }

    [Fact]
    public void The_next_loading_shows_the_picture_of_the_fair_from_its_first_frame()
    {
        game.Sleep(new DateTime(DateTime.UtcNow.Year + 1, 1, 10) - DateTime.UtcNow);
        game.Load();
        game.Until(() => game.Scene.First<AddressableSplashScreen>()!.IsLoaded);
        game.Do(game.Hub.RestartGame);
        game.UntilRestart();
        // One short step only: after a longer wait the test would also pass if the picture came
        // late.
        game.Step(.01);
        Assert.DoesNotContain(game.Hub.mainScreen.Node.Below().OfType<Panel>(), panel => panel.Look == SplashPicture.Paint);
    }

    [Fact]
    public void Bundles_bring_pictures_for_the_news_and_backgrounds_for_portraits_once()
    {
        game.Load();
        game.Until(() => game.Scene.First<AssetBundles>()!.IsLoaded);
        Assert.Contains("night", game.Hub.inGameAssetBundle.imgNews);
        var background = AvatarEtendardCreator.GetFromID("bg-fair-lanterns")!;
        Assert.NotNull(background.image0);
        Assert.NotEqual(background.custoNameKey, background.custoName);

        game.StopServer();
        game.StartServer();
        // Null means that no answer has come yet, which keeps it apart from the 0 that is hoped
        // for.
        long? left = null;
        game.Do(async () => left = await game.Hub.content.SizeToDownload("AssetBundles"));
        game.Until(() => left != null);
        Assert.Equal(0, left);
    }

    /// <summary>The model that a tile with leafy trees shows.</summary>
    static MeshSO Tree(BiomeDB biomes) => biomes.baseBiome.GetBiomeAssetFromID(PropIds.Leafy)!.tileProp!.tilePreset[0].mesh;

    /// <summary>
    /// The mean red of all vertices, one number that tells two colourings apart. Average throws on
    /// a mesh without vertices, so an empty one fails the test.
    /// </summary>
    static double Redness(MeshSO mesh) => mesh.lodMesh[0].Vertices.Average(vertex => vertex.Color.R);
}
