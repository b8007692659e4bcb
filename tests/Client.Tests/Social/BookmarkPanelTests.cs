/*
 * Saves cities as bookmarks through the panel and checks the names it proposes, the limit of the
 * board and the refusal of a taken name.
 */
using Vardholm.Engine;

namespace Vardholm.Client.Tests;

public sealed class BookmarkPanelTests : IDisposable
{
    readonly TestStore test = new();
    readonly BookmarkPanel panel;

    public BookmarkPanelTests()
    {
        test.hub.accounts = Task.FromResult("http://accounts.test");
        panel = test.hub.Scene.First<BookmarkPanel>(true)!;
        test.hub.HideSplashScreen();
        test.test.Wait(.5);
    }

    public void Dispose() => test.Dispose();

    /// <summary>
    /// Looked up at each use, because the panel offers a name field just for a place that can be
    /// saved. Null means that it offers none.
    /// </summary>
    Field? Name => (Field?)test.hub.Scene.Find("BookmarkName");

    void Open(Loc at)
    {
        var city = TestStore.City(at, "you");
        city.name = "Ashford";
        test.store.UpdateCity(city, true);
        test.test.Do(() => panel.Save(city));
        test.test.Wait(.5);
    }

    void Tap(string name)
    {
        test.test.Do(((Button)test.hub.Scene.Find(name)!).Click);
        test.test.Wait(.5);
    }

    [Fact]
    public void Each_new_place_gets_a_free_name_until_the_board_is_full()
    {
        var names = new List<string>();
        // Three bookmarks fill the board. A taken name gets a number in front, so Ashford is
        // followed by 1Ashford and 2Ashford.
        for (int i = 0; i < 3; i++)
        {
            Open(new(i, 1));
            names.Add(Name!.Text);
            Tap("SaveBookmark");
            Assert.False(panel.Node.Shown);
        }
        Assert.Equal(["Ashford", "1Ashford", "2Ashford"], names);
        Open(new(0, 1)); // known
        Assert.Null(Name);
        Tap("ExitClick");
        Open(new(9, 1));
        Assert.Null(Name);
        // Removing one makes room, and the panel goes on to ask for the name of the new place.
        Tap("RemoveBookmark");
        Assert.NotNull(Name);
    }

    [Fact]
    public void A_name_that_is_taken_is_not_saved()
    {
        test.store.bookmarks.AddBookMark(new() { bmName = "Home", pos = TestStore.Home });
        Open(new(1, 1));
        Name!.Text = "Home";
        Tap("SaveBookmark");
        Assert.True(panel.Node.Shown && Name.Wrong);
        // Home is still the one bookmark.
        Assert.Equal(1, test.store.bookmarks.activBookmark);
    }
}
