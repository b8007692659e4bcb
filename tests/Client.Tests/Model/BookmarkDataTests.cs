/*
 * Checks that bookmarks are read, limited, removed and saved, and that cities at their places are
 * fetched into the store.
 */
namespace Vardholm.Client.Tests;

public sealed class BookmarkDataTests : IDisposable
{
    readonly TestStore test = new();

    public void Dispose() => test.Dispose();

    [Fact]
    public void Bookmarks_fill_their_slots()
    {
        GameSettings.baseBookmarkNumber = 3;
        test.hub.accounts = Task.FromResult("http://accounts");
        var marks = new BookmarkData();
        // Four marks meet three slots, and the last one has no place. After loading, there is no
        // room for another.
        marks.LoadData("""[{"bmName":"A","pos":[10,20]},{"bmName":"B","pos":[10,20]},{"bmName":"C","pos":[10,20]},{"bmName":"D"}]""");
        Assert.DoesNotContain(test.server.Asked, call => call.Contains("multibox"));
        Assert.False(marks.AddBookMark(new()));
        marks.RemoveBookmark(0);
        // No mark has this index, so nothing is removed.
        marks.RemoveBookmark(7);
        Assert.Equal(["B", "C"], marks.GetBookmarks().Select(mark => mark.bmName));
        Assert.Equal("""[{"bmName":"B","pos":[10,20]},{"bmName":"C","pos":[10,20]}]""", test.test.Saved("bookmark"));
        // A is free again after its removal, B is in use, and an empty name is refused.
        Assert.Equal((true, false, false), (marks.IsNameValid("A"), marks.IsNameValid("B"), marks.IsNameValid("")));
        marks.LoadData("nonsense");
        test.Settle();
        Assert.Equal(0, marks.activBookmark);
    }

    [Fact]
    public void Cities_under_bookmarks_are_fetched()
    {
        test.server.Answer("/tile/city/by-multibox/", """[{"l":[1,2],"r":[0,0],"t":4,"c":{"_id":"far"}}]""");
        test.store.bookmarks.LoadData("""[{"bmName":"A","pos":[1,2]}]""");
        test.Settle();
        Assert.Equal("far", test.store.GetCity(new(1, 2))?._id);
    }
}
