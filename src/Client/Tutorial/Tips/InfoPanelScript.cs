/*
 * Shows a single tip card over a dark backdrop. OnOpenInfo swaps in the card for the given tip and
 * makes the node active; the card's button and a tap beside the card both end in Back, which only
 * hides the node.
 */
namespace Vardholm.Client;

/// <summary>One tip, for whoever wants to read it again.</summary>
public sealed class InfoPanelScript : Component, IBack
{
    readonly Stack place = new()
    {
        Width = TipCard.Size.X,
        Height = TipCard.Size.Y,
        Anchor = Anchor.Centre,
    };

    public Widget Layout() =>
        new Stack
        {
            Name = "InfoPanel",
            Active = false,
            Components = [this],
            Children = [new Backdrop { Opacity = .75f }, new Button { Clicked = Back }, place],
        };

    public void OnOpenInfo(infoPanelScriptable infoScriptable)
    {
        // The former card stays in place after Back, so it is cleared here, before the next one.
        place.DestroyChildren();
        place.Add(TipCard.Of(infoScriptable, Back));
        Node.Active = true;
        place.Opens();
    }

    public void Back() => Node.Active = false;
}
