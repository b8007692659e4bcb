/*
 * Shows a player as one line of a board, with an avatar and a click that opens the player's sheet.
 * The constructor hands the base the icon and whether the line is the player's own, then lets Fill
 * lay out the row with the optional badges and home button.
 */
namespace Vardholm.Client;

public sealed class TopPlayerLeaderBoardItem : TopLeaderBoardItem
{
    /// <param name="haveBadges">The own league and band, for the own line.</param>
    public TopPlayerLeaderBoardItem(LeaderBoardItemData entry, string sprite = "valour", bool haveBadges = false)
        : base(entry, sprite, IsMine(entry))
    {
        Clicked = () => Ways.OpenPlayer(entry._id ?? "");
        // An entry without m gets no button; boards of past seasons clear it for that reason.
        Fill(haveBadges ? Badges() : [], entry.m is { } home ? [Way(home)] : []);
    }

    public static bool IsMine(LeaderBoardItemData entry) => Utils.isMe(entry._id);

    public override Widget Picture(float size) => new Avatar(Face(), size) { Prestige = entry.pr, Width = size + 18 };

    /// <summary>
    /// Parts in the entry win, then the avatar known to the game data, then the neutral one.
    /// </summary>
    Person Face()
    {
        AvatarCustoScriptable[] parts = [.. entry.GetAvatarCustoScriptable()];
        return parts.Length > 0 ? parts : hub.gameData.GetPlayer(entry._id)?.GetAvatar() ?? AvatarEtendardCreator.neutralAvatar;
    }

    static Widget[] Badges()
    {
        var (band, face) = hub.seasonController.GetMyBadge();
        return [new Icon(hub.seasonController.myLeagueSO.leagueIconSprite, 62), new BandBadge(band, face, 62)];
    }

    static Medallion Way(Loc home) =>
        new("focus", 68)
        {
            Name = "FocusPlayer",
            Face = Theme.Walnut,
            Clicked = () => Ways.GoTo(home),
            Components = [new Hint { Key = "VH_CITIES_GOTO" }],
        };
}
