using SkiaSharp;

namespace Vardholm.Client;

/// <summary>All flat pictures of cities and countries, as the game has them or as bundles have delivered them.</summary>
public sealed class FlatArt : Component, IBack
{
    const float Size = 150;
    static readonly Biomes[] countries = [Biomes.middle, Biomes.south, Biomes.north];
    readonly Column pictures = new() { Gap = 14 };

    public Widget Layout() =>
        new Window
        {
            Title = "Flat art",
            Components = [this],
            Close = Back,
            Page = new Scroll
            {
                Bar = Looks.ScrollBar,
                Grow = 1,
                Children = [pictures],
            },
        };

    protected override void OnEnable()
    {
        if (hub.bundleRef.currentBiomes == null)
            hub.bundleRef.Init();
        Show("");
        UIEventManager.StartListening(BundleRef.EventName, Show, WhileShown);
    }

    public void Back() => Node.Active = false;

    void Show(string _) =>
        Run(async () =>
        {
            // Painting all models takes seconds.
            var groups = await Task.Run(() => Groups().ToList());
            pictures.DestroyChildren();
            foreach (var (name, art) in groups)
                if (art.Length > 0)
                    pictures.Add(Group(name, art));
        });

    static IEnumerable<(string Name, SKImage[] Art)> Groups()
    {
        var (map, cities) = (hub.bundleRef, hub.environmentBundle);
        yield return ("Ground, cities and their land", Known([map.tileSheet, .. Enum.GetValues<ISpriteBundle>().Select(map.GetSprite)]));
        yield return ("Temples", Known(countries.Select(map.GetTempleSprite)));
        yield return ("On grassland", Known(map.GetSpriteList(ISpriteListBundle.PROPS_MIDDLE_SPRITE_LIST)));
        yield return ("In the desert", Known(map.GetSpriteList(ISpriteListBundle.PROPS_SOUTH_SPRITE_LIST)));
        yield return ("In the snow", Known(map.GetSpriteList(ISpriteListBundle.PROPS_NORTH_SPRITE_LISTE)));
        yield return (
            "Delivered with cities",
            Known([cities.hexagonBorder, cities.ilotGraas, cities.ilotDesert, cities.ilotSnow, cities.neutralCity])
        );
        yield return ("Delivered cities", Known(cities.citiesScriptable));
        yield return ("Delivered grassland", Known(cities.grassPropScriptable));
        yield return ("Delivered desert", Known(cities.desertPropScriptable));
        yield return ("Delivered snow", Known(cities.snowPropScriptable));
    }

    static SKImage[] Known(SpriteListScriptableObject? list) => Known(list?.list.Select(entry => entry.sprite) ?? []);

    static SKImage[] Known(IEnumerable<SKImage?> art) => [.. art.OfType<SKImage>()];

    static Card Group(string name, SKImage[] art) =>
        DevPanel.Group(
            name,
            [
                .. art.Chunk(10)
                    .Select(line =>
                        DevPanel.Line([
                            .. line.Select(picture => new Picture
                            {
                                Image = picture,
                                Width = Size,
                                Height = Size,
                            }),
                        ])
                    ),
            ]
        );
}
