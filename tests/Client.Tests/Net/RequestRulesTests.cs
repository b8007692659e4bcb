/*
 * Checks rules that need neither scene nor server: which requests VHApi marks as invalid, how an
 * address is put together, where a new player is placed and how insults are counted and masked.
 * Each test calls the rule directly and compares its result, and they share no state but two fixed
 * paths.
 */
using Vardholm.Client;

namespace Vardholm.Client.Tests.Net;

/// <summary>Small rules of requests, addresses and places.</summary>
public sealed class RequestRulesTests
{
    /// <summary>
    /// Way joins two different places and is a valid path. Circle ends where it began and makes a
    /// movement invalid.
    /// </summary>
    static readonly Loc[] Way = [new(1, 2), new(1, 5)],
        Circle = [new(1, 2), new(3, 3), new(1, 2)];

    [Fact]
    public void Incomplete_requests_are_marked_and_complete_ones_are_not()
    {
        // Each request breaks a rule: an empty id, one empty id among good ones, a box size of 0,
        // a path of a single place, or text that is no date or no JSON. The last amount would
        // smuggle a second member into the body if it were pasted in as it is.
        VHRequestInfo[] incomplete =
        [
            VHApi.CreatePlayer("Ann", "", new()),
            VHApi.LoadData("", default, default),
            VHApi.GetPlayersByIds([]),
            VHApi.GetPlayersByIds(["a", ""]),
            VHApi.GetCitiesByMultiBox(0, [new(1, 1)]),
            VHApi.SearchClan(new(1, 1), 0),
            VHApi.GetClan(""),
            VHApi.JoinClan("me", ""),
            VHApi.GetMessage("yesterday", "c"),
            VHApi.CreateScoutMovement(new() { fC = "a", mvt = [new() { tC = "b", path = Circle }] }),
            VHApi.CreateScoutMovement(new() { fC = "a", mvt = [new() { tC = "b", path = [new(1, 2)] }] }),
            VHApi.CreateRegroupMovement(new() { tC = "", mvt = [] }),
            VHApi.GetMissingPlayer(new() { playerKeys = [""] }),
            VHApi.LevelUpCity(new() { idCity = "a", l = "" }),
            VHApi.Buy("no JSON", "", "p", "t"),
            VHApi.CheatAddGold("me", "1,\"x\":2"),
        ];
        // The end point serves as the message, so a failure names the request.
        Assert.All(incomplete, request => Assert.True(request.invalidBody, request.endPoint));
        // An empty list is not wrong everywhere: a scouting order with a start and a claim of
        // achievements accept it, while GetPlayersByIds does not.
        Assert.False(VHApi.CreateScoutMovement(new() { fC = "a", mvt = [] }).invalidBody);
        Assert.False(VHApi.CreateRegroupMovement(new() { tC = "b", mvt = [new() { fC = "a", path = Way }] }).invalidBody);
        Assert.False(VHApi.ClaimAchievement([]).invalidBody);
    }

    /// <summary>
    /// Just the global service gets the environment as a suffix, set before a closing slash:
    /// "/getSeason/" becomes "/getSeason-dev/". Production adds none.
    /// </summary>
    [Theory]
    [InlineData(VHService.Global, Environnement.dev, "/getSeason/", "http://global/getSeason-dev/")]
    [InlineData(VHService.Global, Environnement.stage, "/leaderboard/valor/getTop", "http://global/leaderboard/valor/getTop-stage")]
    [InlineData(VHService.Global, Environnement.prod, "/getSeason/", "http://global/getSeason/")]
    [InlineData(VHService.Tile, Environnement.dev, "/player/multi/", "http://base/player/multi/")]
    public void An_address_is_the_base_of_the_service_and_the_path(VHService service, Environnement env, string path, string address)
    {
        var network = new VHNetworkSettingsScriptable { env = env };
        network.SetupUrl(
            new()
            {
                urlApi = "http://base",
                urlTile = "http://tile",
                urlGlobal = "http://global",
            }
        );
        Assert.Equal(address, $"{network.GetUri(service, path)}");
        Assert.Equal("Error", network.Loc);
        // Until this switch is on, tile calls go to the base address, as the last case above
        // shows.
        network.useTilesService = true;
        Assert.Equal("http://tile/x", $"{network.GetUri(VHService.Tile, "/x")}");
    }

    /// <summary>
    /// The country can outweigh its continent: "tur" comes with AS and is still placed in EU.
    /// Without a continent, FRA gives EU.
    /// </summary>
    [Theory]
    [InlineData("tur", "AS", "EU")]
    [InlineData("AUS", "OC", "AS")]
    [InlineData("BRA", "SA", "US")]
    [InlineData("NGA", "AF", "EU")]
    [InlineData("FRA", null, "EU")]
    public void A_new_player_is_placed_near_his_country(string country, string? continent, string place) =>
        Assert.Equal(place, GeoInfo.Place(new() { country_code_iso3 = country, continent_code = continent }));

    [Fact]
    public void Insults_are_found_whatever_their_case_and_accents()
    {
        Assert.Equal(2, BadWords.Count("You IDIOT, abruti!"));
        // Whole words are compared, so a harmless name that contains an insult stays. The masked
        // word gets a star for each of its five letters and keeps its full stop.
        Assert.Equal("Scunthorpe greets you, *****.", BadWords.Mask("Scunthorpe greets you, Mörön."));
        // Neither character is valid Unicode, and string.Normalize throws on such text. Mask has
        // to return it unchanged.
        Assert.Equal("No sign: \uFFFE \uD800", BadWords.Mask("No sign: \uFFFE \uD800"));
    }
}
