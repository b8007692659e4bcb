/*
 * Checks what the game asks of the machine it runs on: the name of its language, opening an
 * address, desktop notices, the device id and the files of host and guest. Each test that touches
 * the disk works in a new temporary folder and deletes it. Two tests replace PATH to decide which
 * programs can be found, and put it back in a finally block because it belongs to the whole
 * process.
 */
using System.Globalization;
using Vardholm.Desktop;

namespace Vardholm.Game;

public class DeviceTests
{
    [Theory]
    [InlineData("fr-CA", "French")]
    [InlineData("pt-BR", "Portuguese")]
    [InlineData("zh-SG", "Simplified_Chinese")]
    [InlineData("zh-TW", "Traditional_Chinese")]
    public void The_language_of_the_machine_has_the_games_name(string culture, string language) =>
        Assert.Equal(language, Device.LanguageOf(new CultureInfo(culture)));

    [Fact]
    public void An_address_that_nothing_opens_is_copied_and_told()
    {
        var (path, told) = (Environment.GetEnvironmentVariable("PATH"), 0);
        var folder = new DataFolder(Directory.CreateTempSubdirectory().FullName);
        var device = new Device("", () => null!, false) { NotOpened = () => told++ };
        // The folder is empty, so no program that could open the address is found by its name.
        Environment.SetEnvironmentVariable("PATH", folder.Path);
        try
        {
            device.Open("https://example.org/a");
        }
        finally
        {
            Environment.SetEnvironmentVariable("PATH", path);
            Directory.Delete(folder.Path, true);
        }
        Assert.Equal(("https://example.org/a", 1), (device.Clipboard, told));
    }

    [Fact]
    public void A_notice_reaches_the_desktop_word_for_word()
    {
        if (!OperatingSystem.IsLinux())
            return;
        var (path, folder) = (Environment.GetEnvironmentVariable("PATH"), new DataFolder(Directory.CreateTempSubdirectory().FullName));
        var (program, told) = (Path.Combine(folder.Path, "notify-send"), Path.Combine(folder.Path, "told"));
        // The script writes each argument followed by a bar, so the borders between arguments stay
        // visible. It fills a second file and then renames it, so that the awaited file is
        // complete once it exists. mv needs its full path because PATH holds only this folder.
        File.WriteAllText(program, $"#!/bin/sh\nprintf '%s|' \"$@\" > {told}.new\n/bin/mv {told}.new {told}\n");
        File.SetUnixFileMode(program, UnixFileMode.UserRead | UnixFileMode.UserExecute);
        Environment.SetEnvironmentVariable("PATH", folder.Path);
        try
        {
            new Device("", () => null!, true).Notify("--help", "<b>$(id)</b>");
        }
        finally
        {
            Environment.SetEnvironmentVariable("PATH", path);
        }
        // Notify does not hand back the started program, so the test waits up to 20 seconds for
        // its file.
        Assert.True(SpinWait.SpinUntil(() => File.Exists(told), TimeSpan.FromSeconds(20)));
        // The bare -- ends the options, so the title --help arrives as text. The angle brackets of
        // the body are escaped, and $(id) comes through unchanged because no shell evaluates it.
        Assert.Equal("--app-name=Vardholm|--|--help|&lt;b&gt;$(id)&lt;/b&gt;|", File.ReadAllText(told));
        Directory.Delete(folder.Path, true);
    }

    /// <summary>The realm hangs on the id.</summary>
    [Fact]
    public void The_id_outlives_a_lost_or_damaged_file_and_overwrites_none()
    {
        var folder = new DataFolder(Directory.CreateTempSubdirectory().FullName);
        var id = DeviceId.Of(folder, DeviceId.Guest);
        // The id is kept in two files. Losing or spoiling either one leaves the other to restore
        // it from, and the spoiled content is kept under the ending .broken1.
        foreach (var file in new[] { "device-id", "device-id.copy" })
        {
            folder.Delete(file);
            Assert.Equal(id, DeviceId.Of(folder, DeviceId.Guest));
            folder.Write(file, "half"u8);
            Assert.Equal(id, DeviceId.Of(folder, DeviceId.Guest));
            Assert.Equal("half"u8.ToArray(), folder.Read(file + ".broken1"));
        }
        // With both files spoiled nothing is left to restore from, so a new id is made. The copy
        // already has a .broken1 from the loop, so this content goes to .broken2.
        folder.Write("device-id", "x"u8);
        folder.Write("device-id.copy", "y"u8);
        Assert.NotEqual(id, DeviceId.Of(folder, DeviceId.Guest));
        Assert.Equal("y"u8.ToArray(), folder.Read("device-id.copy.broken2"));
        Directory.Delete(folder.Path, true);
    }

    /// <summary>A host reads his guests' ids. Before, one opened all.</summary>
    [Fact]
    public void Other_worlds_know_the_player_by_the_old_id_and_see_nothing_of_his_own()
    {
        var home = new DataFolder(Directory.CreateTempSubdirectory().FullName);
        var known = DeviceId.Of(home, DeviceId.Guest);
        // Choices saved in the folder beforehand must be found by the guest's files as well.
        home.Write(Preferences.Name, """{"Language":"Polish"}"""u8);
        var (own, guest) = (PlayerFiles.Of(home, isGuest: false), PlayerFiles.Of(home, isGuest: true));
        Assert.Equal((known, own.Id), (guest.Id, PlayerFiles.Of(home, isGuest: false).Id));
        Assert.NotEqual(known, own.Id);
        Assert.Equal("Polish", guest.Choices.Text("Language"));
        guest.Choices.Set("Language", "Korean");
        guest.Choices.Save();
        // Both are read from the disk again, which shows that the guest's saved choice did not
        // reach the player's own.
        Assert.Equal(
            ("Polish", "Korean"),
            (PlayerFiles.Of(home, isGuest: false).Choices.Text("Language"), PlayerFiles.Of(home, isGuest: true).Choices.Text("Language"))
        );
        Directory.Delete(home.Path, true);
    }
}
