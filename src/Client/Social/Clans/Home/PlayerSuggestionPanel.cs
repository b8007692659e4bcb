namespace Vardholm.Client;

/// <summary>Players without a clan near the own main city, for a leader who looks for members.</summary>
public sealed class PlayerSuggestionPanel : Component
{
    const int RowLength = 5;

    readonly Stack screen = new() { Active = false };
    readonly Field search = new()
    {
        Name = "SearchPlayer",
        HintKey = "VH_CLAN_FINDNAME",
        Width = 460,
    };
    readonly ListPage list = new()
    {
        Grow = 1,
        EmptyIcon = "search",
        EmptyKey = "VH_CLAN_NOLORDS",
    };

    /// <summary>They stay away also when the server still names them.</summary>
    readonly HashSet<string> invitedPlayer = [];
    PlayerSuggestion[] playerSuggestions = [];

    static GameManager hub => GameManager.instance!;

    public Widget Layout()
    {
        search.Changed = _ => Refresh();
        screen.Add(this);
        screen.Add(new Panel { Look = Looks.Dim, Children = [new Button { Clicked = Close }] });
        screen.Add(
            new Window
            {
                Name = "InvitePlayers",
                TitleKey = "VH_CLAN_INVITELORDS",
                Close = Close,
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
                },
            }
        );
        return screen;
    }

    public void Open()
    {
        screen.Opens();
        search.Text = "";
        Run(CheckPlayer);
    }

    public void Close() => screen.Active = false;

    async Task CheckPlayer()
    {
        list.Wait();
        var answer = await hub.httpService.ISendRequest(VHApi.SearchPlayers(hub.gameData.player.mainCityLoc), VHService.Tile);
        if (answer is not { Granted: true })
        {
            list.Fail(() => Run(CheckPlayer));
            return;
        }
        playerSuggestions = answer.Read<PlayerSuggestion[]>() ?? [];
        Refresh();
    }

    void Refresh() =>
        list.Show(
            CardRows.Of(
                playerSuggestions
                    .Where(player => player.u.Contains(search.Text) && !invitedPlayer.Contains(player._id))
                    .Select(player => new PlayerClanSuggestionItem(player, () => Run(() => Invite(player)))),
                RowLength,
                PlayerClanSuggestionItem.CardHeight
            )
        );

    async Task Invite(PlayerSuggestion player)
    {
        if (!await hub.gameData.InvitePlayer(player.ToInvitation()))
            return;
        invitedPlayer.Add(player._id);
        Refresh();
    }
}
