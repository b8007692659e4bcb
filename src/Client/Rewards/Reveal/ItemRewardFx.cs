using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>An item on a card that lies face down until it is opened. The rarer it is, the more there is to it.</summary>
public sealed class ItemRewardFx : Panel
{
    const double narrow = .09,
        widen = .11;

    static readonly string[] sounds =
        ["ItemAppearingCommon", "ItemAppearingRare", "ItemAppearingEpic", "ItemAppearingMythical", "ItemAppearingLegendary"],
        soft = ["SmallChestOpenCommon", "SmallChestOpenRare", "SmallChestOpenEpic"];

    readonly FateCard card;
    readonly Opening opening = new();
    readonly Hint info = new();

    public ItemRewardFx(int item, float width, int count = 1)
    {
        var kind = InventoryItemDabaBase.GetItem(item)!;
        (Item, Rarity) = (item, (int)kind._rarity);
        card = new(kind._sprite, Rarity, width)
        {
            Title = kind.Name,
            Kind = kind.Kind,
            Family = kind.Family,
            Count = count,
            Turned = false,
            TakesDoubleClicks = true,
            Clicked = () => Clicked?.Invoke(),
        };
        (Width, Height) = (card.Width, card.Height);
        card.Add(info);
        Add(card);
        Add(opening);
    }

    public int Item { get; }

    public int Rarity { get; }

    /// <summary>Mythical and legendary items take the middle of the screen before they open.</summary>
    public bool IsBig => Rarity >= (int)IRarity.Mythical;

    public bool IsOpen
    {
        get;
        private set
        {
            field = value;
            info.Text = IsExplained ? "" : Bonuses("\n");
        }
    }

    /// <summary>A great box: plain items ring out as well.</summary>
    public bool isBigChest { get; init; }

    public Action? Clicked { get; set; }

    /// <summary>What it gives stands beside the card: no need to say it once more under the pointer.</summary>
    public bool IsExplained { get; init; }

    /// <summary>What the player's own one gives him, in its present level.</summary>
    public string Bonuses(string between)
    {
        var own = hub.inventoryData.GetItemData(Item) ?? new() { id = Item };
        return string.Join(
            between,
            InventoryItemDabaBase
                .GetCalculatedBonus(own, false)
                .Select(bonus =>
                    $"<sprite={SkillDatabase.skillIcone[bonus.Key]}> {SkillDatabase.GetName(bonus.Key)} {SkillDatabase.Percent(bonus.Value)}"
                )
        );
    }

    /// <summary>Seconds that the opening takes.</summary>
    public double revealTime => narrow + widen + .06 * Rarity;

    /// <summary>Of its breadth: a card that turns is first narrow, then wide again.</summary>
    float Breadth
    {
        get;
        set
        {
            field = value;
            Scene?.Stale = true;
        }
    } = 1;

    public override Matrix3x2 Pose => Matrix3x2.CreateScale(Breadth, 1, new(Box.Width / 2, 0)) * base.Pose;

    public void Open()
    {
        if (IsOpen)
            return;
        IsOpen = true;
        PlayAppearingSound();
        opening.Begin();
    }

    /// <summary>Open at once and without a sound.</summary>
    public void Skip()
    {
        IsOpen = card.Turned = true;
        opening.End();
        Breadth = 1;
    }

    void PlayAppearingSound()
    {
        var book = !isBigChest && Rarity < soft.Length ? soft : sounds;
        UIEventManager.TriggerEvent(Events.AUDIO_FX, book[Rarity]);
    }

    sealed class Opening : Component
    {
        ItemRewardFx Fx => (ItemRewardFx)Node;

        public void Begin() => Run(Turn);

        public void End() => StopRoutines();

        async Task Turn()
        {
            await Animate(narrow, Ease.InSine, t => Fx.Breadth = 1 - t);
            Fx.card.Turned = true;
            await Animate(widen, Ease.OutSine, t => Fx.Breadth = t);
            if (Fx.Rarity > 0)
                Fx.Shakes(3 * Fx.Rarity);
        }

        protected override void OnDisable() => (Fx.Breadth, Fx.card.Turned) = (1, Fx.IsOpen);
    }
}
