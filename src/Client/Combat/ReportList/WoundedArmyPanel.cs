/*
 * Offers to heal the wounded for sapphires and carries the purchase through. Layout builds the
 * card and attaches this component to it; OnEnable then fills in the amount and price, and
 * OnUpdate keeps the button and notice current. A tap leads through OnClickBuyBtn and its
 * confirmation to GetWoundedArmy, which changes the local player data only once the order is
 * granted.
 */
namespace Vardholm.Client;

/// <summary>The offer to heal all wounded at once, as a row above the reports.</summary>
public sealed class WoundedArmyPanel : Component
{
    readonly Label woundedArmyTMP = new() { Style = Theme.Strong.At(34) },
        notice = new() { Style = Theme.Small };
    readonly PriceButton restoreWoundedBtn = new() { Name = "Heal", Width = 306 };

    public int Price { get; private set; }

    public Widget Layout()
    {
        restoreWoundedBtn.Clicked = OnClickBuyBtn;
        return new Card
        {
            Height = 126,
            Chosen = true,
            Components = [this],
            Children =
            [
                new Row
                {
                    Margin = 22,
                    Gap = 22,
                    Children =
                    [
                        new Icon("heal", 82),
                        new Column
                        {
                            Grow = 1,
                            Align = .5f,
                            Gap = 2,
                            Children = [woundedArmyTMP, notice],
                        },
                        restoreWoundedBtn,
                    ],
                },
            ],
        };
    }

    protected override void OnEnable()
    {
        Initialize();
        hub.leaderboardController.GetLeaderBoard(); // tells the present rank, on which healing depends
    }

    public void Initialize()
    {
        Price = me.sapphiresToRestore;
        woundedArmyTMP.Text = Utils.texts.Format("VH_WOUNDED", NumberFormat.Format(me.woundedArmy));
        restoreWoundedBtn.Text = PriceText(Price);
        RefreshPanel();
    }

    void RefreshPanel()
    {
        // Checked on each update, since the permission and the player's sapphires can change while
        // the card is open. Price is the one that Initialize last read.
        bool isAllowed = hub.seasonController.CanHealWounded;
        restoreWoundedBtn.Active = isAllowed;
        restoreWoundedBtn.Blocked = !Utils.CanIBuy(Price);
        notice.Key = isAllowed ? "VH_HEAL_WHY" : "VH_WOUNDEDRANK";
    }

    protected override void OnUpdate() => RefreshPanel();

    /// <summary>Asks again when a battle has changed the price while the player thought about it.</summary>
    void OnClickBuyBtn()
    {
        // Read afresh instead of taken from Price, and kept for Confirm to compare. If the player
        // was asked about 20 and the price is 25 when he agrees, nothing is ordered and he is
        // asked again with 25.
        int price = me.sapphiresToRestore;
        if (!Utils.CanIBuy(price))
            NoSapphires.Offer();
        else
            hub.popup.Set(
                Utils.texts.Format("VH_HEAL_ASK", NumberFormat.Format(me.woundedArmy)),
                PriceText(price),
                Utils.Text("VH_NO"),
                Confirm,
                null,
                VHPopUpType.MONET
            );

        void Confirm()
        {
            if (price == me.sapphiresToRestore)
                Run(() => GetWoundedArmy(price));
            else
                OnClickBuyBtn();
        }
    }

    static string PriceText(int price) => Utils.texts.Format("VH_HEAL", NumberFormat.Saphirs(price));

    async Task GetWoundedArmy(int price)
    {
        var answer = await Orders.Give(VHApi.GetWoundedArmy(price), Codes.HealingTooDear, Codes.NothingToHeal);
        if (answer is { Granted: false })
        {
            // The card may have gone during the await, so only a living one is refreshed; the
            // popup is shown either way.
            if (Alive)
                Initialize();
            bool isPoor = answer.vhCode.code == Codes.HealingTooDear;
            var reason = Utils.Text(isPoor ? "VH_NEEDSAPPHIRES" : "VH_WOUNDEDRANK");
            hub.popup.Tell(reason, isPoor ? VHPopUpType.MONET : VHPopUpType.ERROR);
        }
        // Also catches a null answer, which passes the block above without a message. Up to here
        // no local data has changed.
        if (answer is not { Granted: true })
            return;
        // Takes the amount before woundedArmy is cleared below; otherwise the reward and the
        // tracking would get 0.
        var healed = new RewardData { army = me.woundedArmy };
        hub.rewardList.SetupReward(healed);
        me.woundedArmy = 0;
        UIEventManager.TriggerEvent(Events.RefreshVisibleCities);
        hub.gameData.AddSapphir(-price);
        hub.vhTracking.RecordSoftTransaction("Wounded", price, VC.Sapphire, healed);
        // Has to follow the clearing of woundedArmy, from which the report panel counts its rows.
        UIEventManager.TriggerEvent(Events.RebuildReport); // this row goes
        hub.reportIntake.ResendGetSelectiveReport(reSendIfNull: true);
    }
}
