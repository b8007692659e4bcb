namespace Vardholm.Client;

/// <summary>Many items: page by page from common to legendary, then all at a glance.</summary>
public sealed partial class BigLootBoxPanel(Vault vault, BigItemReveal great) : Component
{
    /// <summary>Different items on a page; the best ones stand alone.</summary>
    const int PerPage = 6;
    const double slow = 1.5;

    readonly List<ItemRewardFx> itemArray = [];
    List<(int Rarity, int Page)> pages = [];
    LegendaryChestData lData = new(new());
    int pageIndex;

    /// <summary>All has been seen, or is in the summary.</summary>
    public bool canQuit { get; private set; } = true;

    /// <summary>The player has seen the summary.</summary>
    public Action? Done { get; set; }

    static bool IsBig(int rarity) => rarity >= (int)IRarity.Mythical;

    static int OnPage(int rarity) => IsBig(rarity) ? 1 : PerPage;

    public void Setup(LegendaryChestData data)
    {
        (lData, pageIndex, canQuit) = (data, -1, false);
        pages =
        [
            .. Enumerable
                .Range(0, Items.Rarities)
                .SelectMany(rarity => Enumerable.Range(0, data.GetNumberOfPagesForRarity(rarity, OnPage(rarity))).Select(page => (rarity, page))),
        ];
        Node.Active = true;
        ShowSteps();
        NextPage();
    }

    /// <summary>A click while cards still turn turns them all; the best ones want one of their own.</summary>
    public void NextPage()
    {
        if (itemArray.Find(card => !card.IsOpen) is { } closed)
        {
            itemArray.ForEach(card => card.Skip());
            if (closed.IsBig)
                great.Show(closed.Item, NextPage);
            return;
        }
        if (++pageIndex < pages.Count)
            DrawPage();
        else
            DrawSummary();
    }

    void DrawPage()
    {
        var (rarity, page) = pages[pageIndex];
        ClearPage();
        foreach (var (item, number) in lData.GetItemRarityPage(rarity, page, OnPage(rarity)))
        {
            var card = new ItemRewardFx(item, IsBig(rarity) ? 360 : 290, number) { isBigChest = true, Clicked = NextPage };
            itemArray.Add(card);
            itemContent.Add(card);
        }
        vault.Shine(Theme.Rarity[rarity].Mid, IsBig(rarity) ? .75f : .5f);
        ShowPage(rarity);
        Run(() => IsBig(rarity) ? HoldBreath(itemArray[0]) : TurnAll(rarity));
    }

    /// <summary>One after the other, the rarer the slower.</summary>
    async Task TurnAll(int rarity)
    {
        foreach (var card in itemArray.ToList())
        {
            card.Open();
            await Seconds((rarity == 0 ? 1 : rarity * slow) / PerPage);
        }
    }

    /// <summary>It sways to and fro until it is turned.</summary>
    async Task HoldBreath(ItemRewardFx card)
    {
        while (!card.IsOpen)
            await Animate(2, Ease.Linear, t => card.Turn = 4 * MathF.Sin(MathF.Tau * t));
    }

    public void SkipToSummary() => DrawSummary();

    /// <summary>Straight to the end.</summary>
    public void Back()
    {
        if (canQuit)
            Leave();
        else
            SkipToSummary();
    }

    void ClearPage()
    {
        StopRoutines();
        great.Node.Active = false;
        itemArray.Clear();
        itemContent.DestroyChildren();
    }

    void Leave()
    {
        Node.Active = false;
        Done?.Invoke();
    }

    protected override void OnDisable()
    {
        ClearPage();
        canQuit = true;
    }
}
