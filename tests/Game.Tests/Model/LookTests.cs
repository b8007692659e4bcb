using Vardholm.Client;

namespace Vardholm.Game.Tests;

public class LookTests
{
    /// <summary>The server names parts of which only the client knows what they look like.</summary>
    [Fact]
    public void The_client_knows_every_part_of_the_servers_players()
    {
        var looks = Json.Read<string[][]>(File.ReadAllBytes(Path.Combine(AppContext.BaseDirectory, "ServerData", "Looks.json")));
        Assert.All(looks, look => Assert.Equal(look, AvatarEtendardCreator.GetCustoScriptable(look).Select(part => part._id)));
    }
}
