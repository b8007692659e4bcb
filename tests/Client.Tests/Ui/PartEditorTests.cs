/*
 * Drives the face and banner editors the way a player does, by clicking buttons found by name, and
 * checks what they save. The constructor gives the player rolf's parts and puts a canvas into the
 * scene, where Open then places an editor's page. Destroying the page is what makes an editor
 * save, so tests listen for the save event first and destroy the page before looking at the
 * result. What is saved is a JSON array of part ids whose order matters.
 */
namespace Vardholm.Client.Tests;

public sealed class PartEditorTests : IDisposable
{
    /// <summary>
    /// The order of these parts is also the order in which the saved ids are expected.
    /// </summary>
    static readonly Person rolf = Person.Of(
        "bg-mountains",
        "arm-fur",
        "head-human",
        "skin-freckles",
        "mouth-grin-human",
        "eyes-blue",
        "hair-braids-red",
        "beard-moustache"
    );
    readonly TestStore store = new();
    readonly Canvas canvas = new();

    public PartEditorTests()
    {
        store.me.avatar = [.. rolf.Parts];
        store.test.scene.Add(canvas);
    }

    public void Dispose() => store.Dispose();

    Widget Open(PartEditor editor)
    {
        var page = editor.Layout();
        canvas.Add(page);
        return page;
    }

    /// <summary>
    /// Throws when no such button is in the scene, so a missing part fails the test at the click.
    /// </summary>
    void Click(string name) => ((Button)store.test.scene.Find(name)!).Click();

    bool Has(string name) => store.test.scene.Find(name) != null;

    /// <summary>
    /// Picks a race, then names the part controls that are present, in the fixed order of this
    /// list.
    /// </summary>
    string Race(string race)
    {
        Click(race);
        return string.Join(' ', new[] { "Shape", "Skin", "Fur", "Hair", "Beard" }.Where(Has));
    }

    [Fact]
    public void Only_a_change_is_saved()
    {
        var saved = store.test.Hear(Events.SaveCustoAvatar);
        Open(new AvatarCustomizator()).Destroy();

        var page = Open(new AvatarCustomizator());
        int skins = AvatarEtendardCreator.GetCustoList(AvatarLayer.Skin, RaceMask.Human).Length;
        // One click for each human skin leads round the whole list and back to the first choice,
        // so closing finds nothing to save.
        for (int i = 0; i < skins; i++)
            Click("NextSkin");
        page.Destroy();
        Assert.Empty(saved);

        page = Open(new AvatarCustomizator());
        // Previous and next cancel out for the background, and the direct choice of the patch
        // overrides the step through the eyes. Four clicks must end in one save with one changed
        // part.
        Click("PreviousBackGround");
        Click("NextBackGround");
        Click("PreviousEyes");
        Click("eyes-patch");
        page.Destroy();
        var ids = Json.Read<string[]>(Assert.Single(saved));
        Assert.Equal(
            ["bg-mountains", "arm-fur", "head-human", "skin-freckles", "mouth-grin-human", "eyes-patch", "hair-braids-red", "beard-moustache"],
            ids[..8]
        );
        // The banner's ids follow the eight of the face.
        Assert.Equal(store.me.GetEtendard().Select(part => part._id), ids[8..]);
    }

    [Fact]
    public void Each_race_is_offered_what_it_has()
    {
        Open(new AvatarCustomizator());
        Assert.Equal("Skin Hair Beard", Race("Human"));
        Assert.Equal("Skin Hair", Race("FemaleHuman"));
        Assert.Equal("Shape", Race("Lion"));
        foreach (var race in new[] { "FemaleLion", "Tiger", "FemaleTiger", "Panther", "FemalePanther" })
            Assert.Equal("Shape Fur", Race(race));
    }

    [Fact]
    public void A_banner_is_saved_with_the_face_behind_it()
    {
        var saved = store.test.Hear(Events.SaveCustoEtendard);
        var page = Open(new EtendardCustomizator());
        Click("IconImage");
        Click("icon-tower");
        page.Destroy();
        var ids = Json.Read<string[]>(Assert.Single(saved));
        // Here the banner comes first: five ids with the icon last, then the eight of the face
        // beginning with its background, 13 in all.
        Assert.Equal((13, "icon-tower", "bg-mountains"), (ids.Length, ids[4], ids[5]));
    }

    [Fact]
    public void Sample_faces_are_painted_without_changing_the_own_one()
    {
        var saved = store.test.Hear(Events.SaveCustoAvatar);
        var editor = new AvatarCustomizator();
        var page = Open(editor);
        // Generate paints its samples to files. Closing the page afterwards must not take a sample
        // for a change by the player.
        store.test.Do(editor.Generate);
        store.test.Step(3);
        Assert.True(store.test.files.Has("avatar0.png"));
        page.Destroy();
        Assert.Empty(saved);
    }

    [Fact]
    public void The_own_face_follows_its_player()
    {
        // The face starts without parts and hidden, so the refresh event has to reach inactive
        // widgets too.
        var face = new Avatar(Person.Of()) { Components = [new MyAvatarInit()], Active = false };
        canvas.Add(face);
        UIEventManager.TriggerEvent(Events.RefreshMyAvatar);
        Assert.Equal(rolf, face.Who);
    }
}
