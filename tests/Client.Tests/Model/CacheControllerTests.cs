/*
 * Checks when CacheController trusts the files of an earlier start and when it sees another realm.
 * Start plays one start of the game: it makes new Preferences on the same temporary folder, so
 * what one call leaves on disk reaches the next. The calls in a test build on each other and must
 * keep their order. Dispose removes the folder and restores the settings, as Start changes the
 * static idGeneration.
 */
namespace Vardholm.Client.Tests;

public sealed class CacheControllerTests : IDisposable
{
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("vardholm");

    public void Dispose()
    {
        folder.Delete(recursive: true);
        GameSettings.Restore();
    }

    /// <summary>The second start trusts the files of the first only if nothing has changed; the third one does again.</summary>
    [Theory]
    [InlineData("2.1.0", "1", Environnement.prod, "2.1.0", true, true)]
    [InlineData("2.2.0", "1", Environnement.prod, "2.2.0", false, true)]
    [InlineData("2.1.0", "2", Environnement.prod, "2.1.0", false, true)]
    [InlineData("2.1.0", "1", Environnement.stage, "2.1.0", false, true)]
    [InlineData("2.1.0", "1", Environnement.prod, "2.0.0", false, false)]
    [InlineData("two", "1", Environnement.prod, "2.1.0", false, false)]
    public void Files_are_trusted_only_when_nothing_has_changed(
        string version,
        string generation,
        Environnement env,
        string accepted,
        bool second,
        bool third
    )
    {
        // The folder is still empty, so there is nothing to trust yet.
        Assert.False(Start("2.1.0", "1", Environnement.prod, "2.1.0"));
        Assert.Equal(second, Start(version, generation, env, accepted));
        // The start before has noted the new state, so the same values are trusted now. A version
        // that is not accepted or cannot be read gets no trust here either.
        Assert.Equal(third, Start(version, generation, env, accepted));
    }

    [Fact]
    public void A_clean_start_asked_for_holds_for_one_run()
    {
        Start("2.1.0", "1", Environnement.prod, "2.1.0");
        Assert.False(Start("2.1.0", "1", Environnement.prod, "2.1.0", clean: true));
        // The wish for a clean start is gone, and the clean run has left notes that fit this one.
        Assert.True(Start("2.1.0", "1", Environnement.prod, "2.1.0"));
    }

    /// <summary>Worlds give their players the same ids. Older versions noted those alone.</summary>
    [Theory]
    [InlineData("", "a/p1", false)]
    [InlineData("a/p1", "a/p1", false)]
    [InlineData("p1", "a/p1", false)]
    [InlineData("a/p1", "b/p1", true)]
    [InlineData("p2", "a/p1", true)]
    public void A_realm_in_another_world_is_another(string last, string now, bool isOther)
    {
        var preferences = new Preferences(new(folder.FullName));
        preferences.Set(CacheController.LAST_PLAYER, last);
        Assert.Equal(isOther, new CacheController(preferences, new() { versionNumber = "2.1.0" }, [], now).IsOtherRealm);
        // The first controller has noted the player, so a second one with the same id sees no
        // change.
        Assert.False(new CacheController(preferences, new() { versionNumber = "2.1.0" }, [], now).IsOtherRealm);
    }

    bool Start(string version, string generation, Environnement env, string accepted, bool clean = false)
    {
        GameSettings.idGeneration = generation;
        var preferences = new Preferences(new(folder.FullName));
        var versions = new Dictionary<string, PFVersion> { ["editor"] = new() { versions = [Version.Parse(accepted)] } };
        var validity = new CacheController(preferences, new() { versionNumber = version, env = env }, versions, "me");
        // Must come before LoadCache, whose answer depends on it.
        validity.SetForceCleanCache(clean);
        preferences.Save();
        return validity.LoadCache();
    }
}
