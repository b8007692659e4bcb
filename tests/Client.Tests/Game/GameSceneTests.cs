/*
 * Steps the scene once, then looks by reflection through the public fields of the hub and its UI
 * manager and names those of a Component type that are still null.
 */
namespace Vardholm.Client.Tests;

public sealed class GameSceneTests : IDisposable
{
    readonly TestScene test = TestScene.WithHub();

    public void Dispose() => test.Dispose();

    [Fact]
    public void The_hubs_find_every_component()
    {
        test.Step();
        var missing =
            from holder in (Component[])[test.hub, test.hub.uiManager]
            from field in holder.GetType().GetFields()
            where typeof(Component).IsAssignableFrom(field.FieldType) && field.GetValue(holder) == null
            select field.Name;
        Assert.Empty(missing);
    }
}
