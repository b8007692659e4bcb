namespace Vardholm.Client;

/// <summary>The weapon master himself: how long he still serves, and whether soldiers or gold matter more to him.</summary>
public sealed class WeaponMasterProdSelector : Component
{
    /// <summary>Preference, and note of the account.</summary>
    const string PreferedProdItemCategory = "PreferedProdItemCategory",
        Army = "Army",
        Gold = "Gold";

    readonly SpeakingAdvisor master = new(Advisor.WeaponMaster);
    readonly Switch toggleProdPref = new() { Name = "FavourArmy", Anchor = Anchor.Left };
    string startProdPref = Army;

    static string Preference
    {
        get => hub.preferences.Text(PreferedProdItemCategory, Army);
        set => hub.preferences.Set(PreferedProdItemCategory, value);
    }

    public Card Layout()
    {
        toggleProdPref.Changed = on => Preference = on ? Army : Gold;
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
        startProdPref = Preference;
        toggleProdPref.On = startProdPref == Army;
        master.Say("weaponmaster");
        master.ServeUntil(hub.gameData.player.dateWeaponMaster);
    }

    protected override void OnDisable()
    {
        if (Preference == startProdPref)
            return;
        hub.playfabService.SetUserData(new() { [PreferedProdItemCategory] = Preference });
        hub.inventoryData.SetPreferedItems();
    }
}
