/*
 * Shows a clan as one line of a board, with its banner as the picture and a click that opens the
 * clan if the entry has an id.
 */
namespace Vardholm.Client;

public sealed class TopClanLeaderBoardItem : TopLeaderBoardItem
{
    public TopClanLeaderBoardItem(LeaderBoardItemData entry)
        : base(entry, "valour", IsMine(entry))
    {
        if (entry._id is { } clan)
            Clicked = () => Ways.OpenClan(clan);
        Fill([], new Stack { Width = 8 });
    }

    /// <summary>For a player without a clan.</summary>
    public static TopClanLeaderBoardItem LoneCat => new(new() { u = Utils.Text("VH_LONECAT"), r = -1 });

    /// <summary>
    /// The line for a player without a clan has r = -1 and so shows no value.
    /// </summary>
    public override string Value => entry.r < 0 ? "" : base.Value;

    public static bool IsMine(LeaderBoardItemData entry) => me.IsInClan && entry._id == me.clan_id;

    public override Widget Picture(float size) => new Banner(Standard.Of(entry.GetEtendardCustoScriptable()), size) { Width = size + 18 };
}
