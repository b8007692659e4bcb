namespace Vardholm.Client;

/// <summary>Something that the player is to be told.</summary>
public sealed class LocalNotice
{
    /// <summary>By which it can be taken back; 0 for those that nobody takes back.</summary>
    public int id;

    /// <summary>This and the text by their keys, where the player may change the language before he reads them; else as they stand.</summary>
    public string title = "";
    public string text = "";

    /// <summary>When it is due, in UTC.</summary>
    public DateTime time;

    /// <summary>What a touch shows on the map. Without one it opens the screen that the notice speaks of.</summary>
    public Loc? place;
}
