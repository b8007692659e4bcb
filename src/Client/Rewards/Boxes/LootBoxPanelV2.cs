namespace Vardholm.Client;

/// <summary>The treasury: the player chooses one of his boxes, and opens it or all of its kind.</summary>
public sealed partial class LootBoxPanelV2 : Component, IBack
{
    const double rattle = .5,
        knocks = 1.2, // longer for a great box
        lid = .25,
        burst = .35;

    HeldBox? lootBoxToOpen;

    /// <summary>From the click on "open" until all has been seen.</summary>
    bool isOpening;

    bool CanQuit => smallChestScript.canQuit && bigBoxScript.canQuit;

    protected override void OnSetUp()
    {
        UIEventManager.StartListening(Events.SelectChest, type => Select(HeldBox.Find(type)), Life);
        smallChestScript.Done = bigBoxScript.Done = ToggleButtons;
    }

    protected override void OnEnable()
    {
        UIEventManager.TriggerEvent(Events.AUDIO_THEME, "Chest");
        ToggleButtons();
    }

    protected override void OnDisable()
    {
        UIEventManager.TriggerEvent(Events.AUDIO_THEME, "Main");
        (lootBoxToOpen, isOpening) = (null, false);
        smallChestScript.Node.Active = bigBoxScript.Node.Active = great.Node.Active = false;
    }

    /// <summary>Back to the boxes. The next one of the kind stands ready.</summary>
    void ToggleButtons()
    {
        isOpening = false;
        vault.Shine();
        Select(lootBoxToOpen);
    }

    void Select(HeldBox? box)
    {
        if (isOpening || !Node.Active)
            return;
        lootBoxToOpen = box is { Count: > 0 } ? box : OnlyKind();
        ShowBoxes();
        if (lootBoxToOpen == null)
            return;
        chest.Show(lootBoxToOpen.Look);
    }

    /// <summary>Where there is nothing to choose, the box stands ready.</summary>
    static HeldBox? OnlyKind() => HeldBox.All.Where(box => box.Count > 0).Take(2).ToArray() is [var only] ? only : null;

    public void OpenLootBox() => Run(() => Open(false));

    public void OpenMultiLootBox() => Run(() => Open(true));

    /// <summary>The box rattles until the server has told what is in it.</summary>
    async Task Open(bool all)
    {
        if (isOpening || lootBoxToOpen is not { } box)
            return;
        isOpening = true;
        ShowBoxes();
        vault.Shine(null, .3f);
        chest.Play(ChestAnim.Rattle, true);
        var reward = await HeldBox.Open(box.Kind.Code, all);
        if (reward == null)
        {
            ToggleButtons();
            return;
        }
        Credit(reward, box, all);
        await Seconds(box.Kind.IsGreat || all ? rattle + knocks : rattle);
        chest.Play(ChestAnim.Burst);
        await Seconds(lid + burst);
        Present(reward, box.Kind.IsGreat || all);
    }

    /// <summary>Whatever is seen of it: the items are the player's now.</summary>
    static void Credit(RewardData reward, HeldBox box, bool all)
    {
        box.Take(all ? box.Count : 1);
        hub.rewardList.SetupRewardWithoutAnimation(reward);
        hub.uiManager.RatingController.HasOpenedChest = true;
    }

    void Present(RewardData reward, bool many)
    {
        chest.Play(ChestAnim.Leave);
        if (many)
            bigBoxScript.Setup(new(reward));
        else
            smallChestScript.Setup(reward.KnownItems());
    }

    public void Back() => OnClickQuit();

    void OnClickQuit() => Leave(Ways.Close);

    void ConfirmGoToShop() =>
        Leave(() =>
        {
            UIEventManager.TriggerEvent(Events.ShopPanelMoveTo, "chest");
            Ways.Open(Screen.Shop);
        });

    void ConfirmGoToInventory() =>
        Leave(() =>
        {
            Ways.Open(Screen.Player);
            hub.uiManager.playerPanelSelector.SelectPanel(PlayerPanelScript.Inventory);
        });

    /// <summary>Cards that still lie face down are asked about first.</summary>
    void Leave(Action leave)
    {
        if (CanQuit)
            leave();
        else
            hub.popup.Ask(Utils.Text("VH_GAME_LB_ASKQUIT"), leave, VHPopUpType.WARNING);
    }
}
