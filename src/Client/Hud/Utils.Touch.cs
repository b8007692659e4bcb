using System.Numerics;

namespace Vardholm.Client;

/// <summary>What a touch meets first.</summary>
public static partial class Utils
{
    /// <summary>What of the interface lies under a pixel of the window.</summary>
    public static Widget? WidgetAt(Vector2 position) => Interface?.Hit(position);

    /// <summary>The last press was the rest of a double click on a button that has closed what lay over the map.</summary>
    public static bool IsPressSpared => Interface?.HasSparedPress == true;

    static Canvas? Interface => GameManager.instance?.uiManager.Node.Parent as Canvas;

    /// <summary>Whether the interface takes a touch. What is tagged "BlockUI" lets it through to the map, and the cities' labels belong to the map.</summary>
    public static bool IsScreenPositionOverUI(Vector2 position) => WidgetAt(position) is { Tag: not ("BlockUI" or "City") };
}
