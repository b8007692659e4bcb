/*
 * Supplies the gallery with ranking screens filled with invented players, clans and seasons. Each
 * entry of Screens makes a SampleGame, which gets a screen, a step to run on the hub and, where
 * needed, answers by request path. The helpers below either write those answers as JSON or drive
 * the game to the moment to be shown. Scene time moves only in explicit steps here, so the order
 * of calls and the pauses between them matter.
 */
namespace Vardholm.Client;

/// <summary>Boards, leagues and seasons to look at in the gallery.</summary>
static class SampleSeasons
{
    /// <summary>
    /// Nobody is the empty board: no players, no lines, and the rank of -2 that LeaderBoardUnranked
    /// also stands for.
    /// </summary>
    const string Top = "/leaderboard/valor/getTop",
        Around = "/leaderboard/valor/getAround",
        Prestige = "/leaderboard/prestige/getTop",
        Clans = "/leaderboard/clan/getTop",
        Past = "/getSeason",
        Nobody = """{"c":0,"rank":-2,"lB":[]}""";

    static readonly (string Name, Person Face)[] lords =
    [
        ("Isaura", Sample.Isaura),
        ("Gwendomarian", Sample.Sabeth),
        ("Gruk", Sample.Gruk),
        ("Toren", Sample.Toren),
        ("Maren", Sample.Maren),
        ("Rolf", Sample.Rolf),
        ("Osmund", Sample.Osmund),
    ];

    static readonly string[] clans = ["Tidewatch", "Nine Claws", "Order of Ash", "The Long Ford", "Wolves of Wren", "Lantern Guild", "Stone Oath"];

    /// <summary>
    /// The entries are functions, so a screen and its data are made only when asked for.
    /// ProfilSeasonPanel is the one that heeds the filling.
    /// </summary>
    public static readonly Dictionary<string, Func<Filling, Widget>> Screens = new()
    {
        ["LeaderBoard"] = _ => Board("Season"),
        ["LeaderBoard-Around"] = _ => Board("Season", hub => Tap(hub, "Board1")),
        ["LeaderBoard-Past"] = _ => Board("Season", hub => Tap(hub, "Board2")),
        ["LeaderBoard-Clans"] = _ => Board("Clan"),
        ["LeaderBoard-Prestige"] = _ => Board("Prestige"),
        ["LeaderBoard-Marauders"] = _ =>
        {
            // This changes a shared setting, so it has to happen before the board is built, and it
            // remains set afterwards. The percentiles rise while the rates fall.
            GameSettings.marauders.rewardRatePerRank =
            [
                new() { percentile = 4, rate = 1 },
                new() { percentile = 15, rate = .75f },
                new() { percentile = 50, rate = .5f },
                new() { percentile = 100, rate = .25f },
            ];
            return Board("Marauders");
        },
        ["LeagueMainPanel"] = _ => Board("League"),
        ["ProfilSeasonPanel"] = filling => new SampleGame(
            Screen.Player,
            hub =>
            {
                // The seasons must be in place before the tab is selected, so that the tab finds
                // them when it opens.
                hub.seasonController.playerLastSeasonsInfo = filling == Filling.Empty ? new() : new(Seasons);
                hub.Scene.First<PlayerPanelScript>(true)!.tabs.SelectPanel("Season");
            }
        ),
        ["SeasonInfoPanel"] = _ => new SampleGame(Screen.SeasonInfo),
        ["NextLeague"] = _ => new SampleGame("", hub => hub.Scene.First<LeagueNextLeaguePanel>(true)!.Open()) { League = 2 },
        ["EndSeasonRewardPanel"] = _ => new SampleGame("", hub => After(hub, hub.seasonController.StartNewSeason)) { Said = Winners, League = 2 },
        ["EndSeasonLeaderBoardPanel"] = _ => new SampleGame("", hub => After(hub, () => Podium(hub))) { Said = Winners, League = 5 },
        ["EndSeasonPopup"] = _ => new SampleGame("", hub => Curtain(hub, 4.9)),
        ["EndSeasonPopup-Falling"] = _ => new SampleGame("", hub => Curtain(hub, 1.5)),
        ["LeagueExplanationPanel"] = _ => Board("League", hub => hub.Scene.First<LeagueExplanationPanel>(true)!.Open()),
    };

    static List<PlayerSeason> Seasons =>
        [
            Season(24, 2, 4, 128, 8_420, 27, 10),
            Season(23, 2, 2, 412, 6_015, 24, 3),
            Season(22, 1, 5, 61, 5_230, 21, 20),
            Season(21, 1, 3, 340, 3_870, 18, 5),
            Season(20, 0, 4, 902, 1_940, 15, 10),
            Season(19, 0, 1, 4_051, 620, 9, 2),
        ];

    static PlayerSeason Season(int id, int league, int band, int rank, long power, int level, int prestige) =>
        new()
        {
            id = id,
            li = league,
            b = band,
            r = rank,
            lB = power,
            l = level,
            pr = prestige,
            p = 12.345f,
            start = $"2025-{id - 19:00}-01T00:00:00.000Z",
            end = $"2025-{id - 19:00}-28T00:00:00.000Z",
        };

    /// <summary>
    /// Overrides only the answer for past seasons, with a single finished season and its three
    /// winners.
    /// </summary>
    static Dictionary<string, (string, string)> Winners => new() { [Past] = (LastSeason, "[]") };

    static string LastSeason =>
        Json.Write(
            new SeasonData[]
            {
                new()
                {
                    // The number matches the newest entry of Seasons. The leaders count their
                    // ranks from 1, unlike the board lines made by Lord, which count from 0.
                    // Level, power and prestige fall with the place: 41, 39, 37 for the level and
                    // 48,760, 43,760, 38,760 for the power.
                    num = 24,
                    start = "2025-05-01T00:00:00.000Z",
                    end = "2025-05-28T00:00:00.000Z",
                    leaders =
                    [
                        .. lords
                            .Take(3)
                            .Select(
                                (lord, place) =>
                                    new SeasonLeaderData
                                    {
                                        rank = place + 1,
                                        name = lord.Name,
                                        clan = clans[place],
                                        level = 41 - place * 2,
                                        power = 48_760 - place * 5_000,
                                        pr = 120 - place * 50,
                                        avatar = [.. lord.Face.Parts.Select(part => part._id)],
                                    }
                            ),
                    ],
                },
            }
        );

    /// <summary>As at a start after the season's end.</summary>
    static void After(GameManager hub, Action act)
    {
        hub.seasonController.playerLastSeasonsInfo = new(Seasons);
        hub.seasonController.GetLastSeasonInfo([]);
        // A short pause lets the scene work on the season request before the act relies on its
        // answer; the longer one after the act lets the screen play its opening.
        Pass(hub, .2);
        act();
        Pass(hub, 4);
    }

    static void Podium(GameManager hub)
    {
        // The podium is reached by way of the new season's start: that runs first, gets a moment
        // to open, and is then closed, which leads on to the podium.
        hub.seasonController.StartNewSeason();
        Pass(hub, .2);
        Ways.Close();
    }

    /// <summary>
    /// The seconds choose the moment of the same scene: 1.5 catches it midway and 4.9 much later.
    /// </summary>
    static void Curtain(GameManager hub, double seconds)
    {
        hub.seasonController.EndSeason();
        Pass(hub, seconds);
    }

    /// <summary>
    /// Moves the scene on in steps of a thirtieth of a second instead of one large one, so 4
    /// seconds take about 120 steps. Zero seconds take none.
    /// </summary>
    static void Pass(GameManager hub, double seconds)
    {
        for (double time = 0; time < seconds; time += 1 / 30.0)
            hub.Scene.Step(1 / 30.0);
    }

    /// <summary>
    /// Each path has a filled answer and an empty one. The player's place is 128, so the top list
    /// of 100 lines does not contain them, while the list around them, with ranks 103 to 153, does.
    /// </summary>
    static Dictionary<string, (string, string)> Said =>
        new()
        {
            [Top] = (Players(5000, 0, 100, 128, power => power), Nobody),
            [Around] = (Players(853, 103, 51, 128, power => power), Nobody),
            [Prestige] = (Players(5000, 0, 100, 128, power => power / 200), Nobody),
            [Clans] = (ClanBoard(), Nobody),
            [Past] = (PastBoards(), "[]"),
        };

    /// <summary>
    /// The tab is selected and given one step before the follow-up runs, because that may look for
    /// a button which the tab has only just laid out.
    /// </summary>
    static SampleGame Board(string tab, Action<GameManager>? then = null) =>
        new(
            Screen.LeaderBoard,
            hub =>
            {
                hub.uiManager.leaderBoardPanelSelector.SelectPanel(tab);
                hub.Scene.Step(1 / 30.0);
                then?.Invoke(hub);
            }
        )
        {
            Said = Said,
            League = 2,
        };

    /// <summary>
    /// The button must exist under this name in the scene, or the call throws.
    /// </summary>
    static void Tap(GameManager hub, string button) => ((Button)hub.Scene.Find(button)!).Click();

    /// <summary>
    /// The given own place counts from 1 and the board's ranks from 0, hence the 1 taken off. The
    /// total may be far above the number of lines, as a list shows only part of the board.
    /// </summary>
    static string Players(int all, int from, int count, int own, Func<double, double> value) =>
        Json.Write(
            new LeaderBoardData
            {
                c = all,
                rank = own - 1,
                lB = [.. Enumerable.Range(from, count).Select(place => Lord(place, own, value))],
            }
        );

    /// <summary>
    /// Everything but the player's own entry follows from the place, so a lord looks the same in
    /// each list. Names repeat after seven: place 0 is Isaura and place 7 is Isaura 2. Power starts
    /// at 48,760 and falls ever more slowly, and the function then scales it, so prestige starts at
    /// 244 after division by 200 and rounding. The pr value reaches 0 at place 18.
    /// </summary>
    static LeaderBoardItemData Lord(int place, int own, Func<double, double> value)
    {
        bool me = place == own - 1;
        var (name, face) = me ? ("Aldwin", Sample.Aldwin) : lords[place % lords.Length];
        return new()
        {
            _id = me ? "sample" : $"lord{place}",
            u = place < lords.Length || me ? name : $"{name} {place / lords.Length + 1}",
            r = place,
            lB = Math.Round(value(48_760 / Math.Pow(1 + place, .362))),
            a = [.. face.Parts.Select(part => part._id)],
            m = new(place, -place),
            pr = Math.Max(0, 210 - place * 12),
        };
    }

    /// <summary>
    /// The clans are ranked in the order of their list, with the player in none of them. Points
    /// fall from 302,000 to half of that at place 5.
    /// </summary>
    static string ClanBoard() =>
        Json.Write(
            new LeaderBoardData
            {
                c = clans.Length,
                rank = LeaderBoardUnranked,
                lB =
                [
                    .. clans.Select(
                        (name, place) =>
                            new LeaderBoardItemData
                            {
                                _id = name,
                                u = name,
                                r = place,
                                lB = 302_000 / (1 + place * .2),
                                e = [.. AvatarEtendardCreator.GetRandomEtendardCustoScriptable(name).Select(part => part._id)],
                            }
                    ),
                ],
            }
        );

    const int LeaderBoardUnranked = -2;

    /// <summary>
    /// One board for each league from 0 to 5, all of the same season. The players are JSON text
    /// inside the outer JSON, so they must be read in a second pass. Here the player holds place 28
    /// of 100 and therefore appears in the list.
    /// </summary>
    static string PastBoards() =>
        Json.Write(
            Enumerable
                .Range(0, 6)
                .Select(league => new PassedLeaderboard
                {
                    num = 24,
                    server = "EU",
                    leagueIndex = league,
                    start = "2025-05-01T00:00:00.000Z",
                    end = "2025-05-28T00:00:00.000Z",
                    count = 100,
                    leaderboardPlayer = Players(100, 0, 100, 28, power => power),
                })
                .ToArray()
        );
}
