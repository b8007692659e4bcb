/*
 * Lists the muted players, building all rows anew whenever the panel is enabled with game data
 * present and after each unmuting. Every row gets OnUnmute as its callback.
 */
namespace Vardholm.Client;

/// <summary>Whom the player has muted.</summary>
public sealed class BlockListPanel : Component
{
    readonly ListPage list = new() { Grow = 1 };

    public Widget Layout() =>
        new Column
        {
            Gap = 12,
            Components = [this],
            Children =
            [
                new Label
                {
                    Key = "VH_CHAT_MUTEDTEXT",
                    Style = Theme.Body.In(Theme.InkSoft),
                    Align = .5f,
                    Lines = 2,
                },
                list,
            ],
        };

    protected override void OnEnable()
    {
        if (GameManager.Data != null)
            RefreshPanel();
    }

    void RefreshPanel() => list.Show(hub.gameData.mutedPlayers.Select(muted => new BlockListItem(muted, OnUnmute)));

    /// <summary>
    /// The order matters: the rows are read from mutedPlayers, so the muting has to be lifted
    /// before they are built again.
    /// </summary>
    void OnUnmute(string playerId)
    {
        hub.uiManager.chatPanel.Unmute(playerId);
        RefreshPanel();
    }
}
