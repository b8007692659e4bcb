/*
 * Builds ready-made scenes of chat, bookmarks and mail. Screens maps a name to a function that
 * makes a new SampleGame, whose callback puts sample data into the hub and, where needed, goes on
 * to a tab, a panel or a letter. Chat and Mail put the data in before they open their screen, then
 * step the scene before they act on it. With Filling.Empty the sample entries are left out, so the
 * same screens can be seen bare.
 */
namespace Vardholm.Client;

/// <summary>Talk, letters and bookmarks to look at in the gallery.</summary>
static class SampleChats
{
    public static readonly Dictionary<string, Func<Filling, Widget>> Screens = new()
    {
        ["ChatPanel"] = filling => Chat(filling, "Global"),
        ["ChatPanel-Clan"] = filling => Chat(filling, "Clan"),
        ["ChatPanel-Rules"] = filling => new SampleGame(Screen.Chat, hub => Fill(hub, filling)),
        ["BlockListPanel"] = filling => Chat(filling, "BlockList"),
        ["BookmarkPanel"] = filling => new SampleGame(
            "",
            hub =>
            {
                Pin(hub, filling, 2);
                hub.fsmController.SetTrigger(Screen.Bookmark);
            }
        ),
        ["BookmarkSavePanel"] = filling => new SampleGame(
            "",
            hub =>
            {
                Pin(hub, filling, 2);
                hub.Scene.First<BookmarkPanel>(true)!.Save(hub.gameData.GetCity(new(-3, 5)) ?? hub.gameData.GetCity(new(0, 0)));
            }
        ),
        ["ShareBookmarkPanel"] = filling =>
            Chat(
                filling,
                "Clan",
                hub =>
                {
                    Pin(hub, filling, 3);
                    // Runs as the last step of Chat, when the Clan tab is already chosen. The
                    // panel is sought among the children of the chat panel's parent, so the two
                    // must stay siblings.
                    hub.Scene.Find("ChatPanel")!.Parent!.Children.OfType<ShareBookmarkPanel>().First().Open();
                }
            ),
        ["MessagerieInternePanel"] = filling => Mail(filling, false),
        ["MessagerieInternePanel-Read"] = filling => Mail(filling, true),
    };

    static SampleGame Chat(Filling filling, string tab, Action<GameManager>? then = null) =>
        new(
            "",
            hub =>
            {
                // Marks the chat rules as read. The entry ChatPanel-Rules does not come through
                // this method, and so does without it.
                hub.preferences.Set("ChatRulesRead", 1);
                (GameSettings.canTranslate, hub.NetworkSettings.translationUrl) = (true, "sample");
                if (filling != Filling.Empty)
                {
                    me.UpdateClanInfo("ours", "Order of Ash");
                    hub.gameData.mutedPlayers =
                    [
                        .. new[] { "Grimbald", "xX Doom Xx", "Odo the Loud" }.Select(name => new MutedPlayers { id = name, u = name }),
                    ];
                }
                Fill(hub, filling);
                hub.fsmController.SetTrigger(Screen.Chat);
                hub.Scene.Step(.1);
                hub.uiManager.chatPanelSelector.SelectPanel(tab);
                then?.Invoke(hub);
            }
        );

    static void Fill(GameManager hub, Filling filling)
    {
        if (filling == Filling.Empty)
            return;
        (string Who, string Says)[] hall =
        [
            ("Hamond", "Anyone know when the season ends?"),
            ("sample", "In twelve days. The legends of last season got a golden hall for it!"),
            ("Katja of Elm", "Which troops are best against walls?"),
            ("Brannoc", "Beware of the marauders east of the river, they came back <b>stronger</b> tonight."),
        ];
        (string Who, string Says)[] clan =
        [
            ("Isaura", "Regroup at the ford tonight. Bring everything that can walk."),
            ("Rolf", ""),
            ("sample", "On my way, nine thousand spears."),
            ("Maren", "I hold the bridge until you are there."),
        ];
        // Gives faces to three writers of the clan chat; the names in the hall get no player entry
        // here.
        foreach (var (name, face) in new[] { ("Isaura", Sample.Isaura), ("Rolf", Sample.Rolf), ("Maren", Sample.Maren) })
            hub.gameData.players[name] = new()
            {
                _id = name,
                username = name,
                avatar = [.. face.Parts],
            };
        // Both handlers are called as if messages had arrived, but in opposite order: the hall
        // newest first, the clan oldest first. Select numbers the lines before Reverse, so each
        // keeps its own time.
        hub.socket.OnReceiveGlobalMessage!([.. hall.Select(Line).Reverse()]);
        hub.clanController.OnMessages!([.. clan.Select(Line).Select(line => new MessageData(line))]);

        // An empty text makes the line a shared city, as for Rolf. Lines are three minutes apart:
        // index 0 is 20 minutes old, index 3 is 11.
        static MessageModel Line((string Who, string Says) line, int index) =>
            new()
            {
                t = line.Says == "" ? MessageModel.SharedCity : MessageModel.Chat,
                p = line.Who,
                u = line.Who,
                m = line.Says == "" ? "Ravenmoor" : line.Says,
                l = 38,
                ty = TileTypes.OwnedCity,
                loc = new(4, 2),
                d = Utils.DateToString(Utils.dateNow.AddMinutes(index * 3 - 20)),
            };
    }

    static void Pin(GameManager hub, Filling filling, int count)
    {
        if (filling == Filling.Empty)
            return;
        // Gives the second bookmark below a temple to point at, so both must keep the position (9,
        // 9).
        hub.gameData.citiesData[new(9, 9)] = new()
        {
            cubePosition = new(9, 9),
            cityType = TileTypes.AttackTemple,
            name = "Temple",
        };
        Bookmark[] places =
        [
            new() { bmName = "Ravenmoor", pos = new(4, 2) },
            new() { bmName = "Temple of the Ford", pos = new(9, 9) },
            new() { bmName = "Old mill", pos = new(20, 20) },
        ];
        hub.gameData.bookmarks.LoadData(Json.Write(places.Take(count)));
    }

    static SampleGame Mail(Filling filling, bool read) =>
        new(
            "",
            hub =>
            {
                // Emptied for Filling.Empty too, so the panel then finds no letters and shows its
                // picture instead.
                hub.gameData.internalMessages.Clear();
                if (filling != Filling.Empty)
                    hub.messagerineInterneService.AddInternalMessages([
                        Letter(
                            "SEASONSTART",
                            "COURT",
                            2,
                            new()
                            {
                                saphirs = 150,
                                gold = 20_000,
                                bigChest = 1,
                            }
                        ),
                        Letter("WELCOME", "WULFRIC", 26, null, true),
                        Letter("EVENTSTEP", "COURT", 74, new() { saphirs = 25 }),
                        Letter("LEAGUEUP", "COURT", 121, null, true),
                        Letter("EXPEDITION", "WULFRIC", 219, null),
                    ]);
                hub.fsmController.SetTrigger(Screen.InternalMessage);
                hub.Scene.Step(.1);
                // The pile is sorted by date, so the second button is that of WELCOME, 26 hours
                // old. It has no gift and is already read, so opening it sends nothing to the
                // server. A letter added with an age between 2 and 26 hours would be clicked in
                // its place.
                if (read && filling != Filling.Empty)
                    hub.Scene.First<MessagerieInternePanelScript>()!
                        .Node.Below()
                        .OfType<Button>()
                        .Where(b => b.Name == "Letter")
                        .ElementAt(1)
                        .Click();
            }
        );

    /// <summary>
    /// Type 3 is not a clan type, so the letter lands in the player's own list. The text is also
    /// the id and must differ between letters, or the later one replaces the earlier. The date of
    /// use lies an hour back for a read letter, else 1000 hours ahead, which isUsed takes as
    /// unread.
    /// </summary>
    static MessagerieInterneMsg Letter(string text, string from, int hoursAgo, RewardData? gift, bool read = false) =>
        new()
        {
            _id = text,
            t = 3,
            s = $"VH_MAIL_{text}_TITLE",
            b = $"VH_MAIL_{text}",
            fr = $"VH_MAIL_FROM_{from}",
            d = Utils.DateToString(Utils.dateNow.AddHours(-hoursAgo)),
            uD = Utils.DateToString(Utils.dateNow.AddHours(read ? -1 : 1000)),
            g = gift,
        };
}
