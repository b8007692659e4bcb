/*
 * Builds the requests for map tiles, cities, armies, reports and expeditions. Orders with a class
 * of their own are written whole by Json.Write, and the same object is given to IsValidBody, so
 * the flag judges the object and not its text. Small actions put their values into
 * BodyHelper.Object and are not checked. Everything goes through Get or Post and so needs a
 * session token.
 */
using static Vardholm.Client.VHParamsValidator;

namespace Vardholm.Client;

/// <summary>The map, cities, armies, battles and expeditions.</summary>
partial class VHApi
{
    /// <summary>For the raw download: the answer is a file.</summary>
    public static VHRequestInfo DownloadRegion(Loc centre) => Post("/tile/getRegion/", BodyHelper.GetRegion(centre));

    public static VHRequestInfo GetRegionLocs(Loc first, Loc second) => Post("/tile/getByBox/", BodyHelper.CityByBox(first, second));

    /// <summary>
    /// Has the same body as GetRegionLocs for the same corners; the address alone decides what is
    /// asked.
    /// </summary>
    public static VHRequestInfo GetCitiesByBox(Loc first, Loc second) => Post("/tile/city/by-box/", BodyHelper.CityByBox(first, second));

    public static VHRequestInfo GetCitiesByMultiBox(int halfSize, IReadOnlyCollection<Loc> centres) =>
        Post("/tile/city/by-multibox/", BodyHelper.TilesMultiBox(halfSize, centres), IsValidBody(halfSize, centres));

    /// <summary>
    /// Uses the multi-box address with a fixed half size of 1. An empty collection sets
    /// invalidParam and leaves invalidBody false, so a sender has to look at both flags.
    /// </summary>
    public static VHRequestInfo GetMissingCities(IReadOnlyCollection<Loc> places) =>
        Post("/tile/city/by-multibox/", BodyHelper.TilesMultiBox(1, places)) with
        {
            invalidParam = places.Count == 0,
        };

    /// <summary>
    /// Only the dictionary's keys are sent, not its places. The check receives the whole record,
    /// player keys included.
    /// </summary>
    public static VHRequestInfo GetMissingCities(MissingMovementEntities missing) =>
        Post("/tile/city/multi/", BodyHelper.CitiesByIds(missing.cities.Keys), IsValidBody(missing));

    /// <summary>
    /// Sets no invalid flag, even for null ids, unlike the overload for missing entities.
    /// </summary>
    public static VHRequestInfo GetCitiesByIds(string[]? ids) => Post("/tile/city/multi/", BodyHelper.CitiesByIds(ids));

    public static VHRequestInfo GetOwner(string cityId) => Post("/city/owner", BodyHelper.Object(("idCity", cityId)));

    public static VHRequestInfo RenameCity(string cityId, string newName) => Post("/city/rename", BodyHelper.Object(("c", cityId), ("n", newName)));

    public static VHRequestInfo MoveMainCity(string cityId) => Post("/city/moveMainCity", BodyHelper.Object(("c", cityId)));

    public static VHRequestInfo LevelUpCity(LevelUpData order) => Post("/city/levelUp/", Json.Write(order), IsValidBody(order));

    public static VHRequestInfo BuyTemplarSapphir(int templar) => Post("/player/buyTemplarSa", BodyHelper.Object(("k", templar)));

    public static VHRequestInfo BuyTemplarSkydust(int templar) => Post("/player/buyTemplarSd", BodyHelper.Object(("k", templar)));

    /// <summary>
    /// Shares its address with CreatePveMovement, so the server can tell the two kinds of order
    /// apart by the JSON alone.
    /// </summary>
    public static VHRequestInfo CreateMovement(PreMovementPvp order) => Post("/movement/", Json.Write(order), IsValidBody(order));

    public static VHRequestInfo CreatePveMovement(PreMovementPve order) => Post("/movement/", Json.Write(order), IsValidBody(order));

    /// <summary>
    /// Many sources and one target: the order holds the target and each leg its own source.
    /// CreateScoutMovement turns this round, with the source on the order and a target on each leg.
    /// </summary>
    public static VHRequestInfo CreateRegroupMovement(GroupMovement order) => Post("/movement/regroup/", Json.Write(order), IsValidBody(order));

    public static VHRequestInfo CreateScoutMovement(ScoutMovement order) => Post("/movement/scout/", Json.Write(order), IsValidBody(order));

    public static VHRequestInfo GetAllMovementToMyCitiesByIdPlayer(string body) => Post("/movement/to/", body);

    public static VHRequestInfo GetAllMovementFromMyCitiesByIdPlayer() => Get("/movement/from/");

    public static VHRequestInfo AccelerateMovement(string body) => Post("/movement/accel", body);

    /// <summary>
    /// The date goes to DateToString without ToUniversalTime first, so its time zone is the
    /// caller's concern. The check covers the player id only.
    /// </summary>
    public static VHRequestInfo GetSelectiveReport(string? playerId, DateTime lastReport) =>
        Post("/report/", BodyHelper.SelectiveReport(playerId, Utils.DateToString(lastReport)), IsValidBody(playerId));

    public static VHRequestInfo GetReportByID(string? reportId) =>
        Post("/report/reportById/", BodyHelper.Complete(("r", reportId)), IsValidBody(reportId));

    public static VHRequestInfo GetWoundedArmy(int sapphires) => Post("/player/getWounded", BodyHelper.Object(("s", sapphires)));

    public static VHRequestInfo AddEnergy(string playerId) => Post("/player/supplies", BodyHelper.Object(("id", playerId)));

    public static VHRequestInfo GetRewardRateInfo() => Get("/player/getPveReward");

    /// <summary>
    /// A Post without arguments has a null body and still counts as valid; the same holds for
    /// resume, end and resurrection.
    /// </summary>
    public static VHRequestInfo ChangeAvailableExpedition() => Post("/player/ex/reroll");

    public static VHRequestInfo StartExpedition(int type) => Post("/player/ex/start", BodyHelper.Object(("t", type)));

    public static VHRequestInfo ContinueExpedition() => Post("/player/ex/resume");

    public static VHRequestInfo ReturnExpedition() => Post("/player/ex/end");

    public static VHRequestInfo ReviveExpedition() => Post("/player/ex/resurrection");

    /// <summary>
    /// With true the body holds forceAccel set to true. With false there is no body at all, rather
    /// than a member set to false.
    /// </summary>
    public static VHRequestInfo ClaimExpeditionReward(bool accelerate) =>
        Post("/player/ex/claim", accelerate ? BodyHelper.Object(("forceAccel", true)) : null);
}
