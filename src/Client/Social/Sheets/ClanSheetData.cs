/*
 * Copies a ClanModel into read-only fields under plainer names as soon as it is constructed, and
 * wraps each member in a ClanSheetMemberData. ToSimpleClan repacks those fields into the smaller
 * record from which ClanSheetPanelScript works out the way to join.
 */
namespace Vardholm.Client;

/// <summary>The public card of another clan.</summary>
public sealed class ClanSheetData(ClanModel clan)
{
    public readonly string id = clan._id;
    public readonly string clanName = clan.u;
    public readonly AvatarCustoScriptable[] etendard = clan.Banner;
    public readonly string description = clan.d;
    public readonly bool isOpen = clan.o;
    public readonly double power = clan.lB;
    public readonly int rank = clan.r;
    /// <summary>
    /// Spread into a list at once, so roles and avatars are worked out here and not again for each
    /// new card.
    /// </summary>
    public readonly List<ClanSheetMemberData> members = [.. clan.m.Select(member => new ClanSheetMemberData(member))];
    public readonly string[] language = clan.lg;

    public SimpleClanData ToSimpleClan() =>
        new()
        {
            id = id,
            name = clanName,
            etendard = etendard,
            description = description,
            memberCount = members.Count,
            isOpen = isOpen,
            clanPower = power,
            clanLanguage = language,
        };
}
