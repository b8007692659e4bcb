using SkiaSharp;
using Vardholm.Client;

namespace Vardholm.Days;

/// <summary>Each world has another road for the raiders of the onboarding.</summary>
public sealed class RaidersLessonTests
{
    /// <summary>
    /// Long roads, on which a halt half-way is under the top bar or needs the kingdom's overview, and one on which a halt still nearer would
    /// cover the city's name.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(18)]
    [InlineData(23)]
    public void The_raiders_and_their_target_are_seen_with_their_labels(int seed)
    {
        using var game = new LiveGame(onboarding: true, seed: seed);
        game.Load();
        game.Learn("OnBoarding28");
        game.Pass(game.After(3));

        var (hub, all) = (game.Hub, game.Hub.Node.Parent!);
        Assert.False(hub.mapDrawer.IsInKingdomOverview());
        var conquest = hub.gameData.dataMovements.to.Values.Single().toLoc;
        var target = all.All<CityUI>().Single(city => city._lastCityData?.cubePosition == conquest).Filler.Label;
        var raiders = all.Below().OfType<ArmyMovementInfo>().Single(label => label.Opacity > 0);
        Assert.True(target.Opacity > 0);
        Assert.False(Place(raiders).IntersectsWith(Place(target)));

        static SKRect Place(Widget label) => SKRect.Create(label.Move.X, label.Move.Y, label.Box.Width, label.Box.Height);
    }
}
