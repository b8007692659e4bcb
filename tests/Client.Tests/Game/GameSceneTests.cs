namespace Vardholm.Client.Tests;

public sealed class GameSceneTests : IDisposable
{
    readonly TestScene test = TestScene.WithHub();

    public void Dispose() => test.Dispose();

    [Fact]
    public void The_hub_finds_every_component()
    {
        test.Step();
        var missing =
            from field in typeof(GameManager).GetFields()
            where typeof(Component).IsAssignableFrom(field.FieldType) && field.GetValue(test.hub) == null
            select field.Name;
        Assert.Empty(missing);
    }
}
