namespace Vardholm.Client;

partial class HeroTipsPanelScript
{
    const float Lean = 3.2f;

    readonly Stack panel = new() { Name = "HeroTipsPanel", Active = false };
    readonly Stack deck = new()
    {
        Width = 700,
        Height = 930,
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
        for (int waiting = Math.Min(infoList.Count - 1, 2); waiting > 0; waiting--)
            deck.Add(new TipCard { Turn = waiting * Lean });
        var card = new TipCard { Page = Page(tip) };
        deck.Add(card);
        if (!panel.Active)
            panel.Opens();
        else // it lay below the last one
            Mover.Of(card).Play(.18, Ease.OutBack, t => card.Turn = Lean * (1 - t));
    }

    Column Page(infoPanelScriptable tip)
    {
        var picture = tip.infoImage.Paint();
        picture.Grow = 1;
        picture.Add(new LevelShield(tip.level, 120) { Anchor = Anchor.TopLeft, Move = new(14, 14) });
        return new()
        {
            Gap = 18,
            Margin = 46,
            Children =
            [
                picture,
                new Label
                {
                    Key = tip.infoTitleKey,
                    Style = Theme.Heading.At(40),
                    Align = .5f,
                    Lines = 2,
                },
                new Rule(),
                new Label
                {
                    Key = tip.infoTextKey,
                    Style = Theme.Body.At(32),
                    Align = .5f,
                    Lines = 0,
                },
                new YesButton
                {
                    Name = "CloseTip",
                    Key = "VH_TIPCARD_CLOSE",
                    Icon = "check",
                    Size = ButtonSize.Large,
                    Clicked = ThrowAway,
                },
            ],
        };
    }

    public void ThrowAway()
    {
        var card = (TipCard)deck.Children[^1];
        card.Interactable = false;
        Mover.Of(card).Play(.22, Ease.InCubic, t => (card.Move, card.Turn) = (new(-1500 * t, 0), -16 * t), then: CloseNotif);
    }
}
