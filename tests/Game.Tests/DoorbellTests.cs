using Vardholm.Desktop;

namespace Vardholm.Game.Tests;

public class DoorbellTests
{
    [Fact]
    public async Task Later_starts_leave_their_links_with_the_open_game_of_their_folder()
    {
        var folder = Path.Combine(Path.GetTempPath(), Path.GetRandomFileName());
        List<string> links = [];
        Assert.False(await Doorbell.Ring(folder, "early"));
        using (var door = new Doorbell(folder))
        {
            _ = door.Answer(links.Add);
            Assert.True(await Doorbell.Ring(folder, "vardholm://open?wview=events"));
            Assert.True(await Doorbell.Ring(folder, ""));
            Assert.False(await Doorbell.Ring(folder + "2", "for somebody else"));
        }
        Assert.False(await Doorbell.Ring(folder, "late"));
        Assert.Equal(["vardholm://open?wview=events", ""], links);
    }
}
