using System.Globalization;

namespace Vardholm.Client;

/// <summary>Players without a clan near the own main city, for a leader who looks for members.</summary>
public sealed class PlayerSuggestionPanel : Overlay
{
    const int RowLength = 5;

    readonly Field search = new()
    {
        Name = "SearchPlayer",
        HintKey = "VH_CLAN_FINDNAME",
        Width = 460,
    };
    readonly ListPage list = new() { Grow = 1, EmptyIcon = "search" };

    /// <summary>They stay away also when the server still names them.</summary>
    readonly HashSet<string> invitedPlayer = [];
    PlayerSuggestion[] playerSuggestions = [];

    static ClanController clans => hub.clanController;

    public PlayerSuggestionPanel()
        : base("VH_CLAN_INVITELORDS", Window.Full.X, Window.Full.Y)
    {
        search.Changed = _ => Search();
        Page = new Column
        {
            Gap = 20,
            Children =
            [
                new Row
                {
                    Gap = 20,
                    Children =
                    [
                        new Label
                        {
                            Key = "VH_CLAN_INVITETEXT",
                            Style = Theme.Body.At(30).In(Theme.InkSoft),
                            Grow = 1,
                        },
                        search,
                    ],
                },
                list,
            ],
        };
    }

    public void Open()
    {
        OpenAgain();
        search.Text = "";
        CheckPlayer();
    }

    void CheckPlayer()
    {
        list.Wait();
        clans.FindPlayers(OnGetAvailablePlayer);
    }

    /// <param name="found">None when the server could not be asked.</param>
    void OnGetAvailablePlayer(PlayerSuggestion[]? found)
    {
        playerSuggestions = found ?? [];
        if (found == null)
            list.Fail(CheckPlayer);
        else
            Refresh();
    }

    void Search()
    {
        list.Rewind();
        Refresh();
    }

    void Refresh()
    {
        var free = playerSuggestions.Where(player => !invitedPlayer.Contains(player._id)).ToList();
        list.EmptyKey = free.Count == 0 ? "VH_CLAN_NOLORDS" : "VH_CLAN_NOSUCHLORD";
        list.Show(
            CardRows.Of(
                free.Where(IsFound).Select(player => new PlayerClanSuggestionItem(player, () => Invite(player))),
                RowLength,
                PlayerClanSuggestionItem.CardHeight
            )
        );
    }

    /// <summary>Names have plain letters only, but whoever looks for a friend writes him as he is used to: Işık is called Isik here.</summary>
    bool IsFound(PlayerSuggestion player)
    {
        const CompareOptions anySpelling = CompareOptions.IgnoreCase | CompareOptions.IgnoreNonSpace;
        var wanted = search.Text.Trim().Replace('ı', 'i');
        return CultureInfo.InvariantCulture.CompareInfo.IndexOf(player.u, wanted, anySpelling) >= 0;
    }

    void Invite(PlayerSuggestion player) =>
        clans.Invite(
            player.ToInvitation(),
            () =>
            {
                invitedPlayer.Add(player._id);
                Refresh();
            }
        );
}
