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
            eventSplashScriptable = delivered.eventSplashScriptable,
        };
        GameSettings.addressableLiveOpsDate = new() { startDate = "2000-01-01T00:00:00Z", endDate = "2999-01-01T00:00:00Z" };
        services.Init();

        var map = services.GetMapContent();
        Assert.True(Redness(Tree(map.eventBiome)) > 1.3 * Redness(Tree(MapArt.Biomes)));
        Assert.NotEqual(MapArt.Biomes.baseBiome.regionMatValues.grassColor, map.eventBiome.baseBiome.regionMatValues.grassColor);
        Assert.NotEqual(MapArt.Bridge.lodMesh[0].Vertices, map.bridgeMesh.lodMesh[0].Vertices);
        Assert.NotEqual(MapArt.Treasure.lodMesh[0].Vertices, map.currency3DRecolter.lodMesh[0].Vertices);
        Assert.Same(delivered.eventSplashScriptable!.splashScreenScriptable, services.GetSplashScreenScriptable());
        Assert.NotNull(services.GetIconCurrency());
        Assert.Null(services.GetImageShopLiveOps());
        Assert.True(Icons.Has(services.GetCurrencySpriteAsset()));
        Assert.NotEqual(new LiveOpsContentServices().GetCurrencySpriteAsset(), services.GetCurrencySpriteAsset());
        Assert.Equal(10, game.Hub.citySkinDataBase.skins.Length);
    }

    /// <summary>The model that a tile with leafy trees shows.</summary>
    static MeshSO Tree(BiomeDB biomes) => biomes.baseBiome.GetBiomeAssetFromID(PropIds.Leafy)!.tileProp!.tilePreset[0].mesh;

    static double Redness(MeshSO mesh) => mesh.lodMesh[0].Vertices.Average(vertex => vertex.Color.R);
}
