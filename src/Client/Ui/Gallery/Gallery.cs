namespace Vardholm.Client;

/// <summary>Every screen with sample data, to look at within seconds and to test: no window, no server.</summary>
public static partial class Gallery
{
    /// <summary>Screens by name. Each is built from nothing, so that a screen with a fault spoils no other.</summary>
    public static readonly SortedDictionary<string, Func<Filling, Widget>> Screens = new(StringComparer.Ordinal)
    {
        ["MockHud"] = _ => MockHud.Build(),
        ["MockRing"] = _ => MockRing.Build(),
        ["MockAttack"] = _ => MockAttack.Build(),
        ["MockReports"] = MockReports.Build,
        ["MockReportDetail"] = _ => MockReportDetail.Build(),
        ["MockShop"] = _ => MockShop.Build(),
        ["MockInventory"] = _ => MockInventory.Build(),
        ["MockClan"] = MockClan.Build,
        ["MockIcons1"] = _ => MockIcons.Build(0),
        ["MockIcons2"] = _ => MockIcons.Build(1),
        ["MockSplash"] = _ => MockSplash.Build(),
        ["MockDialog"] = _ => MockDialog.Build(),
        ["MockWidgets"] = _ => MockWidgets.Build(),
    };

    /// <summary>Saves a picture of a screen. Wrong names and faults of the screen are the caller's to catch.</summary>
    public static void Render(string name, string path, int width = 1920, int height = 1080, Filling filling = Filling.Loaded)
    {
        var renderer = new PictureRenderer(width, height);
        Open(name, filling, renderer).Draw();
        renderer.Save(path);
    }

    /// <summary>The screen as it stands once its animations have ended.</summary>
    public static Scene Open(string name, Filling filling, IRenderer renderer)
    {
        if (!Screens.TryGetValue(name, out var build))
            throw new KeyNotFoundException($"No screen \"{name}\". There are: {string.Join(", ", Screens.Keys)}");
        var scene = new Scene(new Clock(new DateTime(2025, 6, 1, 12, 0, 0, DateTimeKind.Utc))) { Renderer = renderer };
        scene.Add(new Canvas { Children = [build(filling)], Components = [new Sharpness()] });
        for (int frame = 0; frame < 60; frame++)
            scene.Step(1 / 30.0);
        return scene;
    }
}
