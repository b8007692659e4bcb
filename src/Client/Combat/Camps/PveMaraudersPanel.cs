/*
 * Shows one camp in a window and starts a raid from there. Layout assembles the view, and Setup
 * fills it for a camp, opens it and asks the server for the reward rate, after which the loot text
 * is written again. The supplies cost found in Setup is shared by the gauge, the attack button and
 * the refusal message. AttackButtonSetup applies it anew when the player's data is refreshed or
 * the refill calls back.
 */
namespace Vardholm.Client;

/// <summary>A marauder camp in full, over its card: who lives there, what a raid costs and what it brings.</summary>
public sealed class PveMaraudersPanel : Component
{
    readonly Stack view = new() { Active = false };
    readonly CityView marauderArt = new(MapArt.Camps[0]);
    readonly LevelShield level = new(0, 92)
    {
        Face = Theme.Rarity[2],
        Anchor = Anchor.TopLeft,
        Margin = 10,
    };
    readonly Avatar face = new(Person.Of(), 132) { Anchor = Anchor.BottomRight, Margin = 18 };
    readonly Fact power = new("marauder", "VH_CAMP_ARMY") { Grow = 0, Width = 290 };
    readonly Label loot = new()
    {
        Style = Theme.Body,
        Strong = Theme.Gain,
        Lines = 0,
        Grow = 1,
    };
    readonly AutoRewardGenerator rewards = new() { TileSize = 96 };
    readonly CampLoot prospect = new();
    readonly PveSuppliesRefill refill = new();
    readonly PveSuppliesDisplay playerSupplies;
    readonly GoldButton attackBtn = new()
    {
        Name = "RaidCamp",
        Key = "VH_ATK_ATTACK",
        Icon = "attack",
        Size = ButtonSize.Large,
        Width = 300,
    };
    int suppliesCost;

    /// <summary>
    /// Built here because a field initialiser cannot refer to the instance's refill and
    /// AttackButtonSetup. The refill itself already exists, as initialisers run before the
    /// constructor body.
    /// </summary>
    public PveMaraudersPanel() => playerSupplies = new(refill, AttackButtonSetup);

    public Widget Layout()
    {
        attackBtn.Clicked = OnLaunchAttack;
        view.Add(this);
        view.Add(Shade.With(Close));
        view.Add(
            new Window
            {
                Name = "PveMaraudersPanel",
                Width = 1160,
                Height = 0,
                TitleKey = "VH_MARAUDER",
                Close = Close,
                Page = new Column
                {
                    Gap = 18,
                    Children =
                    [
                        new Stack { Height = 320, Children = [marauderArt, level, face] },
                        new Row
                        {
                            Gap = 20,
                            Height = 120,
                            Children = [power, rewards, loot],
                        },
                        new Row
                        {
                            Gap = 20,
                            Height = 110,
                            Children = [playerSupplies, attackBtn],
                        },
                    ],
                },
            }
        );
        view.Add(refill.Layout());
        return view;
    }

    public void Setup(MaraudersData camp)
    {
        // Has to come before AttackButtonSetup below, which reads the cost.
        suppliesCost = Utils.GetSuppliesConsoForPve(camp.level);
        (marauderArt.City, level.Level) = (camp.meshSO, camp.level);
        PveItemCustoScriptable.Of(camp.level).Show(face);
        power.Show(NumberFormat.Format(camp.power));
        rewards.Setup(new() { army = 1, gold = 1 });
        // Fills the text at once: with a dash for an unknown rate, or with the rate kept from an
        // earlier answer.
        ShowLoot();
        AttackButtonSetup();
        view.Opens();
        // Runs beside the open window. If the request fails or its answer is no number, the text
        // above stays as it is.
        Run(() => prospect.Ask(this, ShowLoot));

        void ShowLoot() => loot.Text = prospect.Prisoners(camp);
    }

    public void Close()
    {
        // The refill dialog has its own active flag inside the view; left on, it would show again
        // with the next camp.
        refill.Close();
        view.Active = false;
    }

    protected override void OnEnable() => UIEventManager.StartListening(Events.RefreshInfoPlayer, _ => AttackButtonSetup(), WhileShown);

    void AttackButtonSetup()
    {
        playerSupplies.Setup(suppliesCost);
        attackBtn.Active = !me.IsWatcherActive;
        // Supplies equal to the cost are enough: at a cost of 30, 29 blocks the button and 30 does
        // not.
        attackBtn.Blocked = me.pveSupplies < suppliesCost;
    }

    void OnLaunchAttack()
    {
        // A blocked button still comes here on a tap, so the player is told what the raid needs
        // and the window stays open.
        if (attackBtn.Blocked)
        {
            hub.popup.Tell(Utils.texts.Format("VH_CAMP_HUNGRY", suppliesCost), VHPopUpType.PLAYER);
            return;
        }
        Close();
        hub.fsmController.SetTrigger(Triggers.AttackFromTarget);
    }
}
