/*
 * Reads what a client holds of its player into a dictionary and compares two such readings line by
 * line. Of collects the fields of the player and then the bag, the cities, the marches, the
 * letters and the badges, each under a name that is the same in every reading. Values become text,
 * or stay numbers where they can be compared as such. Compare takes the names of both readings, so
 * a thing that only one of them has is a difference too.
 */
using System.Globalization;
using System.Reflection;
using Vardholm.Client;

namespace Vardholm.Days;

/// <summary>What a game holds of its player, as lines by name.</summary>
static class Books
{
    /// <summary>Dates of reading, and what is worked out here or grows from moment to moment.</summary>
    static readonly string[] own =
    [
        "creditedUntil",
        "goldTold",
        "xpTold",
        "lastRefresh",
        "lastPlayedDate",
        "idleArmyPot",
        "_idleLastPotValueChanged",
        "pex",
        "regions",
        "cities",
        "_avatar",
        "_etendard",
    ];

    public static Dictionary<string, object> Of(GameManager hub)
    {
        var (store, bag, player) = (hub.gameData, hub.inventoryData, hub.gameData.player);
        var books = new Dictionary<string, object>();
        // Climbs from the player's class to its bases, because reflection does not give the
        // private fields of a base when asked for those of the derived class. Where two classes
        // use the same field name, the value of the base stays.
        for (var type = player.GetType(); type != typeof(object); type = type!.BaseType)
            foreach (var field in type!.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
                if (!own.Contains(field.Name))
                    books[field.Name] = Plain(field.GetValue(player));
        foreach (var item in bag.inventory)
            books[$"item {item.id}"] =
                $"{item.level} {item.experience} {bag.equippedItems.Contains(item)} {Sorted(bag.GetGemFor(item.id).Select(gem => $"{gem.id}/{gem.level}"))}";
        // Only free stacks are counted here; the gems of an item are told in the line of that
        // item.
        foreach (var (gem, count) in bag.gemInventory.Where(stack => stack.Key.item == GemData.Free))
            books[$"gem {gem.id}/{gem.level}"] = count;
        // The army has a line of its own, so that it can be compared as a number while name,
        // level, type and owner must match exactly. Places that the store does not know are left
        // out.
        foreach (var place in player.cities)
            if (store.GetCity(place) is { } city)
                (books[$"city {place}"], books[$"army {place}"]) = ($"{city.name} {Level(city)} {city.cityType} {city.player_id}", city.armyAmount);
        foreach (var (id, way) in store.dataMovements.from.Concat(store.dataMovements.to))
            books[$"march {id}"] = $"{way.fromArmy} {way.toLoc}";
        // Lists such as this one are sorted into a single line, so the order in which things
        // arrived makes no difference.
        books["reports"] = Sorted(store.pvpBattleReport.Concat<BattleReportData>(store.pveBattleReport).Where(IsRead).Select(report => report._id));
        foreach (int skill in GameSettings.templars.Keys)
            books[$"temples of skill {skill}"] = hub.skillsManager.GetSkillByTempleId(skill, true);
        // Asks how each city on the map is shown, apart from the player's own list above, so the
        // two are checked independently.
        books["cities shown as own"] = Sorted(store.citiesData.Values.Where(city => Relations.To(city) == Relation.Own).Select(city => city._id));
        books["allies"] = Sorted(store.MyClan?.members.Select(member => member.id) ?? []);
        books["clan chat"] = Sorted(hub.clanController.Messages.Select(message => message.Id));
        foreach (var letter in store.internalMessages)
            books[$"letter {letter._id} {letter.d}"] = $"{letter.isUsed} {letter.t} {letter.s} {letter.b}";
        foreach (var feat in hub.achievementManager.All)
            books[$"feat {feat.id}"] = $"{feat.value} {feat.rewarded}";
        // Finds the badges by reflection, so a new public constant in the class is compared
        // without a change here.
        foreach (var badge in typeof(Badges).GetFields().Where(field => field.IsLiteral).Select(field => (string)field.GetRawConstantValue()!))
            books[$"badge {badge}"] = hub.notifUI.GetNotification(badge);
        return books;
    }

    /// <summary>That of a temple is shown nowhere, and only the map tells it.</summary>
    static int Level(CityData city) => city.isTemple ? 0 : city.level;

    /// <summary>Arrivals last for the run only.</summary>
    static bool IsRead(BattleReportData report) => report.reportType != ReportType.INTERNAL;

    /// <param name="growth">So much may have come to a sum between the two readings.</param>
    public static IEnumerable<string> Compare(Dictionary<string, object> open, Dictionary<string, object> fresh, double growth) =>
        open
            .Keys.Union(fresh.Keys)
            .Select(name => (name, open: open.GetValueOrDefault(name), fresh: fresh.GetValueOrDefault(name)))
            .Where(line => line is (_, double a, double b) ? Math.Abs(a - b) > growth : !Equals(line.open, line.fresh))
            .Select(line => $"{line.name}: {line.open} | {line.fresh}");

    /// <summary>
    /// Doubles stay doubles, as Compare grants its growth only to them. Dates are cut to the
    /// minute, so 12:00:10 and 12:00:50 are equal. Within a rack the order does not count, but the
    /// order of the racks does: [[3, 1], [2]] becomes "1 3 / 2". Null falls to the last case.
    /// </summary>
    static object Plain(object? value) =>
        value switch
        {
            double number => number,
            DateTime date => date.ToString("yyyy-MM-dd HH:mm", CultureInfo.InvariantCulture),
            List<List<int>> racks => string.Join(" / ", racks.Select(rack => Sorted(rack))),
            _ => Json.Write(value),
        };

    static string Sorted<T>(IEnumerable<T> values) => string.Join(' ', values.Order());
}
