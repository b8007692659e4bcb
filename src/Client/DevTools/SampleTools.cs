using System.Text.Json.Nodes;

namespace Vardholm.Client;

/// <summary>The tools of designers, with something in the making.</summary>
static class SampleTools
{
    public static readonly Dictionary<string, Func<Filling, Widget>> Screens = new()
    {
        ["PackCard"] = _ => SampleMap.Before(new PackCreationScript().Layout()),
        ["TileMaker"] = Composing,
        ["RegionBorder"] = filling =>
        {
            var tool = new RegionBorderMaker();
            var screen = SampleMap.Before(tool.Layout());
            if (filling != Filling.Empty)
                tool.SortAll();
            return screen;
        },
    };

    static Stack Composing(Filling filling)
    {
        var tool = new TileMakerManager();
        var screen = SampleMap.Before(tool.Layout());
        if (filling != Filling.Empty)
            screen.Add(new Start(() => Compose(tool)));
        return screen;
    }

    static void Compose(TileMakerManager tool)
    {
        var tiles = JsonNode.Parse(Assets.Bytes("TileProps"))!["temperate"]!.AsObject();
        tool.Scene.Device.Clipboard = tiles.First().Value!.ToJsonString();
        tool.LoadFromClipBoard();
        tool.Select(0);
    }

    /// <summary>Does something as soon as the screen stands.</summary>
    sealed class Start(Action act) : Component
    {
        protected override void OnStart() => act();
    }
}
