/*
 * Feeds messages into the chat as the server's socket would and reads back the labels that the
 * player sees, in the chat screen and in the small view on the map. The constructor opens the
 * screen, and most tests then let some time pass before they look, because rows are built in later
 * frames. Rows and OnMap are evaluated at each use, so the same expression shows the state before
 * and after a step.
 */
using System.Diagnostics;
using Vardholm.Engine;

namespace Vardholm.Client.Tests;

public sealed class ChatTests : IDisposable
{
    readonly TestStore test = new();
    readonly Widget screen;

    public ChatTests()
    {
        test.hub.accounts = Task.FromResult("http://accounts.test");
        // The rules count as read before the screen opens, so that the tests start with the chat
        // itself.
        test.hub.preferences.Set("ChatRulesRead", 1);
        screen = (Widget)test.hub.Scene.Find("ChatPanel", true)!;
        Open();
    }

    public void Dispose() => test.Dispose();

    ChatPanel Chat => test.hub.uiManager.chatPanel!;
    IEnumerable<string> Rows => Gallery.Labels(screen).Where(label => label.Shown).Select(label => label.Shows);
    IEnumerable<string> OnMap => Gallery.Labels(test.hub.uiManager.chatThumbnail.Node).Where(label => label.Shown).Select(label => label.Shows);

    void Open()
    {
        test.test.Do(() => screen.Active = true);
        test.test.Wait(.5);
    }

    /// <summary>
    /// The offset in seconds gives messages distinct dates and thereby a definite order, as all of
    /// them start from the same test clock.
    /// </summary>
    void Say(string who, string text, int second = 0)
    {
        var date = Utils.DateToString(Utils.dateNow.AddSeconds(second));
        test.hub.socket.Hear(
            "global:chat:message:emit",
            Json.Write(
                new MessageModel
                {
                    t = MessageModel.Chat,
                    p = who,
                    u = who,
                    m = text,
                    d = date,
                }
            )
        );
    }

    [Fact]
    public void A_flood_of_ten_thousand_lines_is_kept_and_costs_no_frame()
    {
        // The lengths vary from 0 to 119 added letters, so the rows differ in height and the list
        // cannot count on one size.
        for (int i = 0; i < 10_000; i++)
            Say("Odo", $"Line {i} " + new string('x', i % 120), i);
        test.test.Wait(.5);
        Assert.Contains(Rows, text => text.StartsWith("Line 9999 "));
        // Widgets exist for the rows in view, not for all ten thousand lines.
        Assert.True(screen.Below().OfType<ChatItem>().Count() < 20);

        var scroll = screen.Below().OfType<Scroll>().First(scroll => scroll.Shown);
        var watch = Stopwatch.StartNew();
        for (int i = 0; i < 100; i++)
        {
            scroll.Position = scroll.End * i / 100;
            test.test.Step();
        }
        // Allows 16 ms a frame, 1600 ms for the hundred positions from the top to 99 percent of
        // the way.
        Assert.True(watch.ElapsedMilliseconds < 100 * 16, $"{watch.ElapsedMilliseconds} ms for 100 frames");
        scroll.Position = 0;
        test.test.Step(3);
        Assert.Contains(Rows, text => text.StartsWith("Line 0"));

        Say("Odo", "Behind your back", 10_001);
        test.test.Step(3);
        Assert.Equal(0, scroll.Position); // who reads what was said before is left in peace
    }

    [Fact]
    public void What_players_write_is_shown_as_it_stands()
    {
        Say("<b>Odo</b>", "<size=90><sprite=gold> look");
        test.test.Wait(.3);
        // Had the tags been taken for markup, Strip would have removed them and the comparison
        // would fail. The invisible word joiners that may stand in the shown text are dropped
        // first, since they are no part of what was written.
        Assert.Contains(Rows, text => Markup.Strip(text).Replace("\u2060", "") == "<size=90><sprite=gold> look");
        Assert.Contains(Rows, text => Markup.Strip(text).Replace("\u2060", "") == "<b>Odo</b>");
    }

    [Fact]
    public void A_muted_player_is_gone_everywhere_until_he_is_heard_again()
    {
        Say("Odo", "First");
        Say("Maren", "Second", 1);
        test.test.Do(() => Chat.Mute("Odo", "Odo"));
        // Arrives while the player is muted. It must stay hidden now and still turn up after
        // Unmute, so muted lines are kept and merely not shown.
        Say("Odo", "Third", 2);
        test.test.Wait(.3);
        Assert.DoesNotContain(Rows.Concat(OnMap), text => text is "First" or "Third");
        Assert.Contains("Second", Rows);
        Assert.Contains("Second", OnMap);

        Chat.panelSelector.SelectPanel("BlockList");
        test.test.Do(() => Chat.Unmute("Odo"));
        test.test.Wait(.3);
        Assert.Equal("Global", Chat.panelSelector.currentPanel); // nobody is left to list
        Assert.Contains("Third", Rows);
    }

    [Fact]
    public void Rude_words_are_hidden_as_the_player_wants_it()
    {
        const string rude = "moron";
        GameSettings.isCensured = true;
        Say("Odo", $"You {rude}!");
        test.test.Wait(.3);
        // Five letters become five stars, and the mark after the word stays.
        Assert.Contains($"You {new string('*', rude.Length)}!", Rows);
        GameSettings.isCensured = false;
        // The setting alone redraws nothing. After the refresh the word is back, which shows that
        // the message itself was kept uncensored.
        test.test.Do(Chat.Refresh);
        test.test.Wait(.3);
        Assert.Contains($"You {rude}!", Rows);
    }

    [Fact]
    public void What_a_new_connection_tells_again_stands_there_once()
    {
        // Sender, text and date are equal both times, as when a channel repeats its last messages
        // after a reconnect.
        for (int i = 0; i < 2; i++)
            test.hub.socket.Hear("global:chat:message:emit", """{"t":6,"p":"Odo","u":"Odo","m":"Once","d":"2024-03-05T11:00:00.000Z"}""");
        test.test.Wait(.3);
        Assert.Single(Rows, "Once");
    }

    [Fact]
    public void The_map_shows_a_line_once_however_often_the_clan_is_loaded()
    {
        var line = new MessageData(
            new()
            {
                t = MessageModel.Chat,
                p = "Odo",
                m = "Once",
                d = Utils.DateToString(Utils.dateNow),
            }
        );
        for (int i = 0; i < 2; i++)
            test.test.Do(() => test.hub.uiManager.chatThumbnail.DisplayMessage(line, ChatType.Clan));
        Assert.Single(OnMap, "Once");
    }

    /// <summary>
    /// The pieces joined together give the text again: a mark stays with its sentence, and the
    /// space after it opens the next piece. A second mark in a row becomes a piece of its own, and
    /// an empty text gives none.
    /// </summary>
    [Theory]
    [InlineData("", new string[0])]
    [InlineData("Hail", new[] { "Hail" })]
    [InlineData("Hail. Who goes there?", new[] { "Hail.", " Who goes there?" })]
    [InlineData("Run!!", new[] { "Run!", "!" })]
    public void Texts_are_translated_sentence_by_sentence(string text, string[] pieces) => Assert.Equal(pieces, ChatPanel.GetSplitedText(text));

    [Fact]
    public void A_translation_is_asked_for_once_and_can_be_switched()
    {
        GameSettings.canTranslate = true;
        test.hub.NetworkSettings.translationUrl = "http://words.test";
        // The answer holds escaped quotes, so a translation cut out at the first quote would not
        // pass.
        test.server.Answer("/translate_a/single", """[[["He said \"hail\"","x",null]]]""");
        Say("Odo", "Il dit salut");
        test.test.Wait(.3);
        // Three clicks switch to the translation, back to the original and to the translation
        // again. The last one must use what is already there, hence the single request below.
        foreach (var shown in new[] { "He said \"hail\"", "Il dit salut", "He said \"hail\"" })
        {
            test.test.Do(screen.Below().OfType<IconButton>().First(button => button.Name == "Translate").Click);
            test.Settle();
            Assert.Contains(shown, Rows);
        }
        Assert.Single(test.server.Asked, call => call.Contains("translate"));
    }

    [Fact]
    public void The_map_goes_on_telling_in_the_hour_that_autumn_repeats()
    {
        using var abroad = new Abroad("Europe/Berlin");
        // The clocks in Berlin go back at 01:00 UTC that day. Early is 02:50 local time and Late,
        // twenty minutes after it, is 02:10, so a comparison by local time would take Late for an
        // older line and leave it out.
        foreach (var (text, date) in new[] { ("Early", "2027-10-31T00:50:00.000Z"), ("Late", "2027-10-31T01:10:00.000Z") })
        {
            var line = new MessageData(
                new()
                {
                    t = MessageModel.Chat,
                    m = text,
                    d = date,
                }
            );
            test.test.Do(() => test.hub.uiManager.chatThumbnail.DisplayMessage(line, ChatType.Clan));
        }
        Assert.Contains("Late", OnMap);
    }
}
