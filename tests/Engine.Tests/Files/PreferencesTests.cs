/*
 * Checks that Preferences keeps its values in preferences.json of a DataFolder, and that the
 * folder guards its borders and lists finished files. Each test works in a temporary directory of
 * its own, which Dispose deletes. Values count as saved when a second Preferences reads them,
 * since it shares nothing with the first but the folder.
 */
namespace Vardholm.Engine.Tests;

public sealed class PreferencesTests : IDisposable
{
    readonly DataFolder folder = new(Directory.CreateTempSubdirectory().FullName);

    public void Dispose() => Directory.Delete(folder.Path, true);

    [Fact]
    public void What_was_set_is_there_at_the_next_start()
    {
        var first = new Preferences(folder);
        first.Set("FX", 1);
        first.Set("Language", "Français");
        first.Save();
        var second = new Preferences(folder);
        // Language holds a text, so asking for it as a number yields the fallback 7, just as the
        // unknown x yields "none".
        Assert.Equal((1, "Français", 7, "none"), (second.Int("FX"), second.Text("Language"), second.Int("Language", 7), second.Text("x", "none")));
    }

    [Theory]
    [InlineData("")]
    [InlineData("{ \"FX\": 1")]
    [InlineData("null")]
    [InlineData("[1]")]
    public void A_broken_file_is_kept_beside_the_new_one(string content)
    {
        // Empty content counts as broken, and so does valid JSON that is no object, such as null
        // or [1].
        folder.Write("preferences.json", System.Text.Encoding.UTF8.GetBytes(content));
        var preferences = new Preferences(folder);
        preferences.Set("FX", 2);
        preferences.Save();
        Assert.Equal(content, File.ReadAllText(Path.Combine(folder.Path, "preferences.json.broken1")));
        Assert.Equal(2, new Preferences(folder).Int("FX"));
    }

    [Fact]
    public void A_change_that_could_not_be_written_is_not_forgotten()
    {
        var preferences = new Preferences(folder);
        preferences.Set("FX", 2);
        var obstacle = Path.Combine(folder.Path, "preferences.json.new");
        // A directory standing at the .new name makes the write fail, which Refuses then reports.
        Directory.CreateDirectory(obstacle);
        preferences.Save();
        Assert.True(folder.Refuses);
        Directory.Delete(obstacle);
        Assert.True(
            SpinWait.SpinUntil(
                () =>
                {
                    // No Set is repeated here, so the file can appear only if the failed Save left
                    // the change pending; a retry may come too early, hence the loop.
                    preferences.Save();
                    return folder.Has("preferences.json");
                },
                TimeSpan.FromSeconds(10)
            )
        );
        Assert.Equal(2, new Preferences(folder).Int("FX"));
    }

    [Fact]
    public void The_folder_may_be_named_as_a_shell_completes_it()
    {
        var same = new DataFolder(folder.Path + "/");
        Assert.True(same.Write("a", "x"u8));
        Assert.Equal(folder.Path, same.Path);
    }

    /// <summary>
    /// Path.Combine drops the folder when the second part is rooted, so a rooted name needs
    /// refusing as much as one that climbs out.
    /// </summary>
    [Theory]
    [InlineData("../outside")]
    [InlineData("/etc/passwd")]
    public void Nothing_outside_the_folder_is_touched(string name) => Assert.Throws<ArgumentException>(() => folder.Read(name));

    [Fact]
    public void A_folder_lists_finished_files_only()
    {
        folder.Write("files/b", [1]);
        folder.Write("files/a", [1]);
        File.WriteAllText(Path.Combine(folder.Path, "files", "c.new"), "half");
        // Written as b, a but expected as a, b, so the list is sorted; Replace evens out the
        // separator of Windows.
        Assert.Equal(["files/a", "files/b"], folder.List("files").Select(f => f.Replace('\\', '/')));
        Assert.Empty(folder.List("none"));
    }
}
