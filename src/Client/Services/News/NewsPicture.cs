/*
 * Turns the image name of a news item into a widget, for the card and the article alike. A
 * delivered picture comes first, then a painted scene from the table, and last a sprite in a plain
 * frame.
 */
namespace Vardholm.Client;

/// <summary>The picture of a news item: a painted scene, or one that the servers have delivered.</summary>
static class NewsPicture
{
    /// <summary>
    /// The keys are names that an item's JSON may give as its image. The props are passed on to
    /// Vista unchanged.
    /// </summary>
    static readonly Dictionary<string, (Vista.Mood Mood, (string, float, float, float)[] Props)> scenes = new()
    {
        ["castle"] = (Vista.Mood.Day, [("place-city", .5f, .5f, .94f)]),
        ["marauders"] = (Vista.Mood.Dusk, [("place-camp", .36f, .48f, .94f), ("marauder", .76f, .6f, .62f)]),
        ["wall"] = (Vista.Mood.Day, [("wall", .3f, .58f, .7f), ("tower", .56f, .5f, .8f), ("wall", .82f, .58f, .7f)]),
        ["night"] = (Vista.Mood.Night, [("watcher", .7f, .36f, .46f), ("place-town", .34f, .6f, .7f)]),
        ["newyear"] = (Vista.Mood.Snow, [("place-city", .38f, .5f, .88f), ("gift", .76f, .68f, .46f)]),
        ["banners"] = (Vista.Mood.Day, [("clan", .28f, .52f, .72f), ("clan", .72f, .52f, .72f), ("army", .5f, .66f, .56f)]),
        ["expedition"] = (Vista.Mood.Dusk, [("place-temple", .68f, .46f, .8f), ("expedition", .28f, .62f, .54f)]),
        ["forge"] = (Vista.Mood.Night, [("craft", .36f, .56f, .72f), ("weapon-master", .72f, .56f, .66f)]),
        ["season"] = (Vista.Mood.Dusk, [("season", .78f, .3f, .5f), ("place-city", .36f, .52f, .92f), ("cavalry", .7f, .7f, .48f)]),
        ["letters"] = (Vista.Mood.Day, [("place-town", .72f, .52f, .72f), ("mail", .32f, .56f, .6f)]),
        ["temple"] = (Vista.Mood.Snow, [("place-temple", .5f, .48f, .96f)]),
        ["raid"] = (Vista.Mood.Dusk, [("place-city-red", .66f, .5f, .92f), ("cavalry", .26f, .66f, .56f)]),
    };

    /// <summary>
    /// A delivered picture replaces a scene of the same name. An unknown name ends at
    /// GetSpriteFromName, which falls back to the usual news icon, so an item is not left without a
    /// picture.
    /// </summary>
    public static Widget Of(string name) =>
        hub.inGameAssetBundle.imgNews.TryGetValue(name, out var delivered) ? new Vista(default) { Photo = delivered }
        : scenes.TryGetValue(name, out var scene) ? new Vista(scene.Mood, scene.Props)
        : new Place("") { Children = [new Picture { Image = hub.inGameAssetBundle.GetSpriteFromName(name), Margin = 40 }] };
}
