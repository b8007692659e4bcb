/*
 * Puts a strip and its fold button side by side in a row, so that the button remains when the
 * strip is folded. Layout must come before ShowChat, which needs the strip stored there.
 */
namespace Vardholm.Client;

/// <summary>Folds the chat's strip on the map away, and out again.</summary>
public sealed class ChatUIG : Component
{
    readonly Medallion iconBtn = new("arrow-left", 56) { Name = "FoldChat", Anchor = Anchor.Left };
    Widget chatBg = null!;
    /// <summary>
    /// Has to agree with the arrow that the button starts with.
    /// </summary>
    bool isOpen = true;

    public Widget Layout(Widget strip)
    {
        chatBg = strip;
        iconBtn.Clicked = ShowChat;
        return new Row { Components = [this], Children = [strip, iconBtn] };
    }

    public void ShowChat()
    {
        isOpen = !isOpen;
        if (isOpen)
            chatBg.Unfolds();
        else
            chatBg.Closes();
        iconBtn.Icon = isOpen ? "arrow-left" : "chat";
    }
}
