/*
 * Checks that a later start can hand its link to the game already open on the same folder. Ring
 * returns whether somebody took the link, and Doorbell.Answer passes each one to a callback. Ring
 * must return false before the bell exists, after it is disposed and for another folder.
 */
using System.Net.Sockets;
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
            // Not awaited, since it has to be listening while the rings below are sent.
            _ = door.Answer(links.Add);
            Assert.True(await Doorbell.Ring(folder, "vardholm://open?wview=events"));
            // A start without a link is delivered too, as an empty text, and counts as answered.
            Assert.True(await Doorbell.Ring(folder, ""));
            Assert.False(await Doorbell.Ring(folder + "2", "for somebody else"));
        }
        Assert.False(await Doorbell.Ring(folder, "late"));
        Assert.Equal(["vardholm://open?wview=events", ""], links);
    }

    /// <summary>Anybody on the machine can make one there.</summary>
    [Fact]
    public async Task A_bell_whose_place_is_taken_keeps_nobody_from_playing()
    {
        if (OperatingSystem.IsWindows())
            return;
        var folder = Path.Combine(Path.GetTempPath(), Path.GetRandomFileName());
        // On Unix .NET keeps a named pipe as a socket file with this prefix in the temporary
        // folder, so binding here takes the bell's place.
        var place = Path.Combine(Path.GetTempPath(), "CoreFxPipe_" + Doorbell.NameOf(folder));
        // A datagram socket occupies the path but cannot accept the stream connection of a pipe
        // client, so Ring must return false instead of throwing.
        using var other = new Socket(AddressFamily.Unix, SocketType.Dgram, ProtocolType.Unspecified);
        other.Bind(new UnixDomainSocketEndPoint(place));
        Assert.False(await Doorbell.Ring(folder, ""));
        File.Delete(place);
    }
}
