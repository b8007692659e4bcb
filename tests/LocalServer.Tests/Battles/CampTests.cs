namespace Vardholm.LocalServer.Tests;

public class CampTests
{
    /// <summary>Lords of equal power stand one behind the other there, too.</summary>
    [Fact]
    public async Task Camps_pay_by_the_place_that_the_board_tells()
    {
        await using var server = await TestServer.Start();
        server.Join("Aelis");
        var game = server.Game;
        var rates = game.Run(() => game.Ranking.ByPower().Select(entry => game.Camps.RewardRate(entry.Player)).ToList());
        Assert.Equal([1, 1, .75f, .75f, .75f, .. Enumerable.Repeat(.5f, 11), .. Enumerable.Repeat(.25f, 15)], rates);
    }
}
