namespace Vardholm.Client;

/// <summary>A new name for the own clan.</summary>
public sealed class ClanRenamePanel : Component
{
    const int NameTaken = 603;

    readonly Stack screen = new() { Active = false };
    readonly Banner banner = new(Standard.Of([]), 250) { Anchor = Anchor.Centre, Margin = 20 };
    readonly Field newName = new()
    {
        Name = "NewClanName",
        Height = 84,
        Limit = 12,
    };
    readonly Label warning = new() { Style = Theme.Small, Lines = 2 };
    readonly PriceButton buy = new() { Name = "BuyClanName", Size = ButtonSize.Large };

    static GameManager hub => GameManager.instance!;
    static MyPlayerData me => hub.gameData.player;
    static ClanData mine => hub.gameData.MyClan!;
    static bool IsFree => me.clanRenameFree > 0;

    public Widget Layout()
    {
        buy.Clicked = RenameClan;
        newName.Changed = _ => Warn("");
        screen.Add(this);
        screen.Add(new Panel { Look = Looks.Dim, Children = [new Button { Clicked = Close }] });
        screen.Add(
            new Window
            {
                Name = "ClanRename",
                TitleKey = "VH_CLAN_RENAME",
                Width = 1100,
                Height = 580,
                Close = Close,
                Page = new Row
                {
                    Gap = 30,
                    Children =
                    [
                        banner,
                        new Column
                        {
                            Grow = 1,
                            Gap = 18,
                            Align = .5f,
                            Children = [new Label { Key = "VH_CLAN_NEWNAME", Style = Theme.Body.At(32) }, newName, warning, buy],
                        },
                    ],
                },
            }
        );
        return screen;
    }

    public void Open()
    {
        banner.Standard = Standard.Of(mine.etendard);
        newName.Hint = mine.name;
        newName.Text = "";
        buy.Text = SpriteFormat.Price(GameSettings.clanRenameCost, me.clanRenameFree);
        Warn("");
        screen.Opens();
    }

    public void Close() => screen.Active = false;

    void Warn(string fault) => NameRules.Tell(warning, newName, fault);

    void RenameClan()
    {
        var name = newName.Text;
        if (name == "" || name == mine.name)
            newName.Shakes();
        else if (!IsFree && !Utils.CanIBuy(GameSettings.clanRenameCost))
            NoSapphires.Offer();
        else if (Utils.NameFault(name) is { Length: > 0 } fault)
            Refuse(fault);
        else
            Run(() => Rename(name));
    }

    void Refuse(string fault)
    {
        newName.Text = "";
        Warn(fault);
        newName.Shakes();
    }

    async Task Rename(string name)
    {
        if (await Orders.Give(VHApi.RenameClan(mine.id, name), NameTaken) is not { } answer)
            return;
        if (!answer.Granted)
        {
            Refuse("VH_HTTP_ERROR_630");
            return;
        }
        mine.name = me.clanName = name;
        if (IsFree)
            me.clanRenameFree--;
        else
        {
            hub.gameData.AddSapphir(-GameSettings.clanRenameCost);
            hub.vhTracking.SendTrackSaphPurchase("renameClan", GameSettings.clanRenameCost, 0);
        }
        Close();
        foreach (var change in (string[])[Events.RefreshUIG, Events.RefreshVisibleCities, Events.RefreshClanInfoPanel])
            UIEventManager.TriggerEvent(change);
    }
}
