/*
 * Sells the clan a new name. Open resets the page to the current clan, typing clears the last
 * warning, and the buy button runs RenameClan. That checks the input step by step and calls the
 * controller only when nothing stands against it. Close is passed along as a callback, so the
 * overlay is still open when a refusal comes back.
 */
namespace Vardholm.Client;

/// <summary>A new name for the own clan.</summary>
public sealed class ClanRenamePanel : Overlay
{
    readonly Banner banner = new(Standard.Of([]), 250) { Anchor = Anchor.Centre, Margin = 20 };
    readonly Field newName = new()
    {
        Name = "NewClanName",
        Height = 84,
        Limit = 12,
    };
    readonly Label warning = new() { Style = Theme.Small, Lines = 2 };
    readonly PriceButton buy = new() { Name = "BuyClanName", Size = ButtonSize.Large };

    static ClanData mine => hub.gameData.MyClan!;

    public ClanRenamePanel()
        : base("VH_CLAN_RENAME", 1100, 580)
    {
        buy.Clicked = RenameClan;
        newName.Changed = _ => Warn("");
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
        };
    }

    public void Open()
    {
        banner.Standard = Standard.Of(mine.etendard);
        newName.Hint = mine.name;
        newName.Text = "";
        buy.Text = RenamePrice.Clan.Text;
        Warn("");
        OpenAgain();
    }

    void Warn(string fault) => NameRules.Tell(warning, newName, fault);

    void RenameClan()
    {
        // The first failing check decides: an empty or unchanged name, then the price, then
        // NameFault. In a clan named Wolf, the input Wolf with spaces around it is trimmed and
        // refused, while wolf goes on to the price, as case counts.
        var name = newName.Text.Trim();
        if (name == "" || name == mine.name)
            newName.Refuses();
        else if (!RenamePrice.Clan.CanPay)
            NoSapphires.Offer();
        else if (Utils.NameFault(name) is { Length: > 0 } fault)
            Refuse(fault);
        else
            hub.clanController.Rename(name, Close, () => Refuse("VH_HTTP_ERROR_630"));
    }

    void Refuse(string fault) => NameRules.Refuse(warning, newName, fault);
}
