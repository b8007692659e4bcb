using System.Numerics;

namespace Vardholm.Client;

/// <summary>The items of one plain box: dealt face down, then turned by the player.</summary>
public sealed partial class SmallChestPanel(Vault vault, BigItemReveal great) : Component
{
    /// <summary>How far the hall steps back behind the cards.</summary>
    const float dim = .6f;
    const double timeBetweenOpen = .12,
        flight = .35,
        breath = .025,
        toMiddle = .4,
        glance = .5;

    readonly List<ItemRewardFx> cards = [];

    /// <summary>When the latest card was turned.</summary>
    double turned;

    /// <summary>All cards are open.</summary>
    public bool canQuit => cards.TrueForAll(card => card.IsOpen);

    /// <summary>The player has seen them all and clicks on.</summary>
    public Action? Done { get; set; }

    public void Setup(IReadOnlyList<int> items)
    {
        Clear();
        foreach (int item in items)
        {
            var card = new ItemRewardFx(item, 290) { Opacity = 0 };
            card.Clicked = () => Choose(card);
            cards.Add(card);
            itemContent.Add(card);
        }
        Node.Active = true;
        vault.Shine(null, dim);
        Tell();
        Run(Deal);
    }

    /// <summary>In any order; the rarer a card, the longer it lets itself be waited for.</summary>
    async Task Deal()
    {
        await NextFrame(); // they have their places now
        foreach (var card in cards.OrderBy(_ => Random.Shared.Next()).ToList())
        {
            await Seconds(card.Rarity * card.Rarity * breath);
            var away = vault.Dais - new Vector2(0, 200) - card.Centre / card.Canvas!.Density;
            UIEventManager.TriggerEvent(Events.AUDIO_FX, Sounds.EachTapButton);
            Mover
                .Of(card)
                .Play(
                    flight,
                    Ease.OutCubic,
                    t => (card.Opacity, card.Move, card.Scale, card.Turn) = (1, away * (1 - t), .3f + .7f * t, 40 * (1 - t))
                );
            await Seconds(timeBetweenOpen);
        }
    }

    void Choose(ItemRewardFx card)
    {
        if (canQuit)
            Next();
        else
            Reveal(card);
    }

    void Reveal(ItemRewardFx card)
    {
        if (card.IsOpen || card.Opacity == 0 || front.Children.Count > 0)
            return;
        turned = Scene.Clock.Now;
        if (card.IsBig)
            Run(() => ToMiddle(card));
        else
            card.Open();
        Tell();
    }

    /// <summary>The best ones come to the front before they open. The card itself waits in its row.</summary>
    async Task ToMiddle(ItemRewardFx card)
    {
        var copy = new ItemRewardFx(card.Item, card.Width) { Anchor = Anchor.Centre };
        front.Add(copy);
        card.Opacity = 0;
        var way = card.Centre / card.Canvas!.Density - new Vector2(front.Box.Width, front.Box.Height) / 2;
        vault.Shine(Theme.Rarity[card.Rarity].Mid, .8f);
        await Animate(toMiddle, Ease.InOutSine, t => (copy.Move, copy.Scale) = (way * (1 - t), 1 + .3f * t));
        great.Show(card.Item, Back);

        void Back()
        {
            front.DestroyChildren();
            vault.Shine(null, dim);
            card.Skip();
            card.Opacity = 1;
            Tell();
        }
    }

    /// <summary>A click beside the cards turns the next one, or goes on when none is left. One click too many does not hide the last card.</summary>
    void Next()
    {
        if (canQuit)
        {
            if (Scene.Clock.Now < turned + glance)
                return;
            Node.Active = false;
            Clear();
            Done?.Invoke();
        }
        else if (cards.Find(card => !card.IsOpen) is { } next)
            Reveal(next);
    }

    protected override void OnDisable() => Clear();

    void Clear()
    {
        cards.Clear();
        itemContent.DestroyChildren();
        front.DestroyChildren();
    }
}
