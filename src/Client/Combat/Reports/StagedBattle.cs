/*
 * Makes a battle report in its wire form from a given outcome; no fight is computed. The init
 * properties carry the outcome, and ToReport copies the figures, writes the player and the two
 * places as JSON strings, and derives the arrival from the start and the travel time.
 */
namespace Vardholm.Client;

/// <summary>A battle that the onboarding stages: the outcome is given, and the report is made from it as the server would.</summary>
public sealed class StagedBattle
{
    /// <summary>
    /// Written for both survival skills. Where Utils applies 25 percent, 200 lost soldiers bring 50
    /// back to the main city.
    /// </summary>
    const int SurvivalPercent = 25;

    public required string id { get; init; }
    public required PlayerData player { get; init; }
    public required CityData fromCity { get; init; }
    public required CityData toCity { get; init; }
    public int fromCityType { get; init; }
    public int toCityType { get; init; }
    public DateTime fromDate { get; init; }

    /// <summary>Seconds.</summary>
    public double travelTime { get; init; }
    public long army { get; init; }
    public long lostArmy { get; init; }
    public bool hasWon { get; init; }
    public XpDetail fromXp { get; init; } = new();
    public long toArmyBefore { get; init; }
    public long toArmyAfter { get; init; }
    public long toLostArmy { get; init; }
    public XpDetail toXp { get; init; } = new();

    /// <summary>Nobody attacks the player, instead of the player attacking nobody.</summary>
    public bool neutralAttack { get; init; }

    public PvpBattleReport ToReport()
    {
        // Written once, for whichever side the player is on. The avatar's parts precede those of
        // the etendard in one flat list.
        var side = Json.Write(
            new ReportPlayer
            {
                _id = player._id,
                l = player.level,
                a = [.. player.GetAvatar().Concat(player.GetEtendard()).Select(part => part._id)],
                lB = Math.Round(player.valorPoint),
                u = player.username,
            }
        );
        // Exactly one of fPo and tPo is filled: tPo in a neutral attack, otherwise fPo. A neutral
        // attack also reports the target one level above the city's own, so a city at level 4
        // appears with 5. With a start at 12:00:00 and a travelTime of 90, tD is 12:01:30.
        return new()
        {
            _id = id,
            fA = army,
            fLa = lostArmy,
            fW = hasWon,
            fX = fromXp,
            fD = Utils.DateToString(fromDate),
            tD = Utils.DateToString(fromDate.AddSeconds(travelTime)),
            fPo = neutralAttack ? null : side,
            tPo = neutralAttack ? side : null,
            fCo = Place(fromCity, fromCity.level, fromCityType),
            tCo = Place(toCity, toCity.level + (neutralAttack ? 1 : 0), toCityType),
            m = 1,
            tAb = toArmyBefore,
            tAa = toArmyAfter,
            tLa = toLostArmy,
            tX = toXp,
            d = new()
            {
                from =
                [
                    [Skills.Fearless, SurvivalPercent],
                    [Skills.Brave, SurvivalPercent],
                ],
            },
        };
    }

    /// <summary>
    /// The level is passed apart from the city, as the report may show a different one.
    /// </summary>
    static string Place(CityData city, int level, int type) =>
        Json.Write(
            new ReportTile
            {
                c = new() { l = level, n = city.name },
                l = city.cubePosition,
                t = type,
            }
        );
}
