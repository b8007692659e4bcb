/*
 * Shows the weapon master with a switch between gold and army, where on means army. Turning the
 * switch passes the choice to Favour at once, while SavePref runs only when the card is disabled.
 * OnEnable reads the current preference into the switch and remembers it, so that OnDisable can
 * tell whether there is anything to save.
 */
namespace Vardholm.Client;

/// <summary>The weapon master himself: how long he still serves, and whether soldiers or gold matter more to him.</summary>
public sealed class WeaponMasterProdSelector : Component
{
    readonly SpeakingAdvisor master = new(Advisor.WeaponMaster);
    readonly Switch toggleProdPref = new() { Name = "FavourArmy", Anchor = Anchor.Left };
    /// <summary>
    /// The preference when the card was last enabled, the mark that OnDisable compares with.
    /// </summary>
    bool startProdPref;

    public Card Layout()
    {
        toggleProdPref.Changed = on => hub.inventoryData.Favour(on);
        return new Card
        {
            Width = 430,
            Components = [this],
            Children =
            [
                new Column
                {
                    Margin = 24,
                    Gap = 14,
                    Children =
                    [
                        new Stack { Height = 54 },
                        master,
                        new Rule(),
                        new Label
                        {
                            Key = "VH_WM_FAVOURS",
                            Style = Theme.Strong,
                            Align = .5f,
                        },
                        new Row
                        {
                            Gap = 14,
                            Align = .5f,
                            Height = 72,
                            Children = [new Icon("gold", 58), toggleProdPref, new Icon("army", 62)],
                        },
                    ],
                },
            ],
        };
    }

    protected override void OnEnable()
    {
        toggleProdPref.On = startProdPref = InventoryData.FavoursArmy;
        master.Say("weaponmaster");
    }

    protected override void OnDisable()
    {
        // Compares the two ends, not the clicks: from gold to army and back to gold saves nothing.
        if (InventoryData.FavoursArmy != startProdPref)
            InventoryData.SavePref();
    }
}
