/*
 * Builds the panel of the level tips and moves its cards. Show lays out the deck for the current
 * tip, and ThrowAway sends the top card off, after which CloseNotif brings the next tip or closes
 * the panel.
 */
namespace Vardholm.Client;

partial class HeroTipsPanelScript
{
    const float Lean = 3.2f;

    readonly Stack panel = new() { Name = "HeroTipsPanel", Active = false };
    readonly Stack deck = new()
    {
        Width = TipCard.Size.X,
        Height = TipCard.Size.Y,
        Anchor = Anchor.Centre,
        Move = new(0, 16),
    };

    public Widget Layout()
    {
        panel.Add(new Backdrop { Opacity = .75f });
        panel.Add(deck);
        return new Stack { Components = [this], Children = [panel] };
    }

    void Show(infoPanelScriptable tip)
    {
        deck.DestroyChildren();
        // The current tip is still in infoList, hence the -1. Five tips give two blank cards,
        // turned by 6.4 and 3.2 degrees; a single tip gives none.
        for (int waiting = Math.Min(infoList.Count - 1, 2); waiting > 0; waiting--)
            deck.Add(new TipCard { Turn = waiting * Lean });
        var card = TipCard.Of(tip, ThrowAway);
        deck.Add(card);
        if (!panel.Active)
            panel.Opens();
        else // it lay below the last one
            Mover.Of(card).Play(.18, Ease.OutBack, t => card.Turn = Lean * (1 - t));
    }

    public void ThrowAway()
    {
        // Show adds the readable card last. It stops reacting at once, so that a second tap during
        // the flight does not remove another tip.
        var card = (TipCard)deck.Children[^1];
        card.Interactable = false;
        Mover.Of(card).Play(.22, Ease.InCubic, t => (card.Move, card.Turn) = (new(-1500 * t, 0), -16 * t), then: CloseNotif);
    }
}
