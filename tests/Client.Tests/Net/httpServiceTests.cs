/*
 * Checks how httpService sends, repeats, queues and gives up calls. A test tells the Wire how to
 * answer, sends through the Line and moves the scene's clock with Wait. It then compares what went
 * out (Wire.Sent), what the caller got (Answers) and what the player saw (Game.Seen), mostly with
 * the exact order. SendRequest reports through callbacks and may refuse a call, while SendOrder
 * and ISendRequest return tasks.
 */
using Vardholm.Client;

namespace Vardholm.Client.Tests.Net;

public sealed class httpServiceTests : IDisposable
{
    readonly Line line = new();

    public void Dispose() => line.Dispose();

    [Fact]
    public void A_request_carries_device_token_and_body_and_its_answer_comes_back_with_the_body()
    {
        VHResponseInfo? answer = null;
        // 650 is not a success code of HTTP, but the game counts it as an answer, so code and text
        // must reach the caller.
        line.Wire.Answer = _ => Wire.Say(650, "{\"obj\":7}");
        line.Do(() => line.Http.SendRequest(VHApi.RenameCity("c1", "Say \"hi\""), a => answer = a, VHService.Base));
        line.Wait(0.25);

        var (address, body, headers) = Assert.Single(line.Wire.Sent);
        Assert.Equal("http://base/city/rename", address);
        Assert.Equal("""{"c":"c1","n":"Say \"hi\""}""", body);
        Assert.Equal(("test-device", "Bearer token-1"), (headers["uuid"], headers["Authorization"]));
        Assert.Equal((650, "{\"obj\":7}", body), (answer!.vhCode.code, answer.dataAsText, answer.requestBody));

        // The call that fetches a token carries none, although the session holds one.
        line.Send(VHApi.GetToken("ticket-1"));
        Assert.False(line.Wire.Sent[1].Headers.ContainsKey("Authorization"));
    }

    [Fact]
    public void A_request_tells_how_long_the_player_has_been_idle()
    {
        line.Wait(70);
        line.Send(VHApi.MoveMainCity("a"));
        line.Scene.Input.Pointer = new(5, 5);
        line.Wait(10.5);
        line.Send(VHApi.MoveMainCity("b"));
        // Whole seconds are sent: the pointer moved 10.5 seconds before the second call, which
        // says 10.
        Assert.Equal(["70", "10"], line.Wire.Sent.Select(call => call.Headers["Idle-Seconds"]));
    }

    [Fact]
    public void Only_an_equal_request_within_two_seconds_is_a_repeat()
    {
        Assert.True(line.Send(VHApi.MoveMainCity("a"), VHService.Base));
        Assert.True(line.Send(VHApi.MoveMainCity("b"), VHService.Base));
        line.Wait(1.5);
        // The check gives the same verdict as sending would, without sending.
        Assert.False(line.Http.CanSendThisRequestPremptiveCheck(VHApi.MoveMainCity("a")));
        Assert.False(line.Send(VHApi.MoveMainCity("a"), VHService.Base));
        // The service is part of what makes two requests equal, so the same order to another one
        // passes.
        Assert.True(line.Send(VHApi.MoveMainCity("a"), VHService.Tile));
        line.Wait(1);
        // 2.5 seconds after the first sending this passes, though the refused try was just one
        // second ago: a refusal does not start the two seconds anew.
        Assert.True(line.Send(VHApi.MoveMainCity("a"), VHService.Base));
        line.Wait(1);
        Assert.Equal(["200", "200", "none", "200", "200"], line.Answers);
        Assert.Contains("Request override : /city/moveMainCity", line.Logged);
    }

    [Fact]
    public void A_locked_sender_and_an_incomplete_request_send_nothing_and_say_so()
    {
        Assert.False(line.Send(VHApi.GetMissingCities(Array.Empty<Loc>())));
        Assert.False(line.Send(VHApi.GetToken("")));
        line.Http.Lock = true;
        Assert.False(line.Send(VHApi.GetPlayer()));
        // A locked sender completes the task at once, so nobody awaits it for ever.
        Assert.True(line.Http.ISendRequest(VHApi.GetPlayer(), VHService.Base).IsCompletedSuccessfully);
        Assert.Empty(line.Wire.Sent);
        Assert.Equal(["none", "none", "none"], line.Answers);
        // Two entries for three refusals: the incomplete requests are reported as invalid, the one
        // stopped by the lock is not.
        Assert.Equal(["invalid", "invalid"], line.Game.Seen);
    }

    /// <summary>
    /// These are the faults of the line, not refusals by the game. "page" comes with code 200 but
    /// is a foreign web page, such as a hotel's login, and must not pass for an answer.
    /// </summary>
    [Theory]
    [InlineData("silence")]
    [InlineData("cut")]
    [InlineData("half")]
    [InlineData("flood")]
    [InlineData("503")]
    [InlineData("page")]
    public void A_failed_call_is_sent_again_as_the_same_order_until_it_succeeds(string fault)
    {
        int tries = 0;
        // Tries 1 to 3 fail and the fourth succeeds.
        line.Wire.Answer = _ => ++tries > 3 ? Wire.Say(200, "done") : Fail(fault);
        line.Send(VHApi.MoveMainCity("a"));
        // The token changes after the first sending, and the repeats have to carry the new one.
        line.Session.Token = "token-2";
        line.Wait(40);

        Assert.Equal(["200 done"], line.Answers);
        Assert.Equal(["overlay", "reconnected"], line.Game.Seen);
        // The key stays the same over the repeats, which lets a server recognise them as one
        // order.
        Assert.Single(line.Wire.Sent.Select(s => s.Headers["Idempotency-Key"]).Distinct());
        Assert.Equal("Bearer token-2", line.Wire.Sent[^1].Headers["Authorization"]);
    }

    /// <summary>
    /// The type text/html alone does not make a failure: a plain "done" is accepted. The 404 is
    /// treated as a refusal and not as a lost line, so no overlay appears.
    /// </summary>
    [Theory]
    [InlineData(200, "done", "200 done", "")]
    [InlineData(404, "<html>Cannot POST</html>", "none", "ERR404,404 Close,unlocked")]
    public void A_server_may_send_its_words_and_its_refusals_as_a_page(int code, string body, string answer, string seen)
    {
        line.Wire.Answer = _ => Wire.Page(code, body);
        line.Send(VHApi.MoveMainCity("a"));
        line.Wait(1);
        Assert.Equal((answer, seen), (string.Join(",", line.Answers), string.Join(",", line.Game.Seen)));
    }

    [Theory]
    [InlineData(400, "overlay,ERR400,400 Close,unlocked,reconnected")]
    [InlineData(777, "overlay,overlay gone,season over")]
    public void A_refusal_too_shows_that_the_line_works_again(int code, string seen)
    {
        // The Wire notes a call before it asks for the answer, so the count is 1 during the first
        // one: that fails, and the second gets the code.
        line.Wire.Answer = _ => line.Wire.Sent.Count < 2 ? Wire.Say(500) : Wire.Say(code);
        line.Send(VHApi.MoveMainCity("a"));
        line.Wait(1);
        // After 400 the player is told that the line is back. With 777 the overlay just goes,
        // since the end of the season takes over.
        Assert.Equal(seen, string.Join(",", line.Game.Seen));
    }

    [Fact]
    public void After_seventeen_sendings_the_player_may_restart_and_no_screen_stays_locked()
    {
        line.Session.SetGameIsLoad();
        line.Wire.Answer = _ => Wire.Say(500);
        line.Send(VHApi.GetPlayer());
        line.Wait(100);
        // One sending and sixteen repeats, after which the caller hears "none" once.
        Assert.Equal(17, line.Wire.Sent.Count);
        Assert.Equal(["none"], line.Answers);
        Assert.Equal(["overlay", "given up 500 Restart", "unlocked", "ERR500", "mail 500"], line.Game.Seen);

        line.Wire.Answer = _ => Wire.Say(200);
        line.Send(VHApi.GetPlayer());
        line.Wait(1);
        Assert.Equal("reconnected", line.Game.Seen[^1]);
        // 18 calls have gone out by now, so numbers 19 to 24 fail and the 25th succeeds. Six
        // failures are borne because the earlier seventeen no longer count.
        line.Wire.Answer = _ => line.Wire.Sent.Count < 25 ? Wire.Say(500) : Wire.Say(200);
        line.Send(VHApi.GetPlayer());
        line.Wait(60);
        Assert.Equal(["none", "200", "200"], line.Answers);
    }

    [Fact]
    public void A_server_that_takes_calls_and_answers_none_is_given_up_within_minutes()
    {
        line.Wire.Answer = _ => null;
        line.Do(() => _ = line.Http.ISendRequest(VHApi.GetPlayer(), VHService.Base));
        line.Wait(260);
        // With no answer there is no code from the server, and the sender reports 998 instead.
        Assert.Contains("given up 998 Restart", line.Game.Seen);
    }

    [Fact]
    public void Calls_side_by_side_do_not_use_up_each_others_patience()
    {
        line.Wire.Answer = _ => null;
        // If failures were counted together, eight silent calls would pass the limit of seventeen
        // in their third round, with 24.
        for (int i = 0; i < 8; i++)
            line.Send(VHApi.MoveMainCity($"{i}"));
        line.Wait(60);
        // One overlay serves the eight calls, and none of them has been given up after a minute.
        Assert.Equal(["overlay"], line.Game.Seen);
        line.Wire.Answer = _ => Wire.Say(200);
        line.Wait(30);
        Assert.Equal((8, "reconnected"), (line.Answers.Count(answer => answer == "200"), line.Game.Seen[^1]));
    }

    [Fact]
    public void A_slow_line_is_not_taken_for_a_lost_one_and_an_order_goes_before_waiting_questions()
    {
        double free = 0; // the line carries one answer after the other
        line.Wire.Travel = stop =>
        {
            // Each answer takes two seconds and starts when the one before has arrived: calls sent
            // together at 0 are answered at 2, 4, 6 and so on.
            double there = free = Math.Max(free, line.Scene.Clock.Now) + 2;
            return line.Scene.Until(() => line.Scene.Clock.Now >= there, stop);
        };
        for (int i = 0; i < 5; i++)
            line.Send(VHApi.GetCitiesByBox(new(i, 0), new(i, 9)));
        List<string> renamed = [];
        foreach (var name in (string[])["Ashford", "Elmstead"])
            line.Do(async () => renamed.Add((await line.Http.SendOrder(VHApi.RenameCity("c1", name)))!.requestBody));
        // In the order of sending, the renames would come sixth and seventh, at 12 and 14 seconds.
        // Being done by 8 shows that they overtook waiting questions, and they kept their own
        // order.
        line.Wait(8);
        Assert.Equal(["""{"c":"c1","n":"Ashford"}""", """{"c":"c1","n":"Elmstead"}"""], renamed);
        line.Wait(12);
        Assert.Equal(5, line.Answers.Count);
        // Some questions waited many seconds, but answers kept coming, so no lost connection is
        // shown.
        Assert.Empty(line.Game.Seen);
    }

    [Fact]
    public void A_question_without_an_answer_does_not_hold_up_an_order()
    {
        // Just the rename is answered; the question sent before it stays open for the whole test.
        line.Wire.Answer = path => path == "/city/rename" ? Wire.Say(200) : null;
        line.Do(() => _ = line.Http.ISendRequest(VHApi.GetPlayer(), VHService.Base));
        Task<VHResponseInfo?>? order = null;
        line.Do(() => order = line.Http.SendOrder(VHApi.RenameCity("c1", "Ashford")));
        line.Wait(4);
        Assert.True(order!.IsCompletedSuccessfully);
    }

    [Fact]
    public void A_restart_ends_every_call_and_none_reaches_the_new_session()
    {
        line.Wire.Answer = _ => null;
        line.Send(VHApi.GetPlayer());
        line.Wait(4);
        line.Send(VHApi.MoveMainCity("a"));
        // Taken before the abort, so that a repeat sent afterwards would show as a higher count.
        int sent = line.Wire.Sent.Count;
        line.Http.AbortAllRequest();
        line.Wait(30);
        Assert.Equal(["none", "none"], line.Answers);
        Assert.Equal(sent, line.Wire.Sent.Count);
    }

    [Fact]
    public void An_equal_order_waits_its_turn_unless_a_restart_ends_it()
    {
        Task<VHResponseInfo?>[] orders = [];
        // SendOrder does not refuse an equal order as SendRequest does, but holds it until the two
        // seconds are over.
        line.Do(() => orders = [.. Enumerable.Range(0, 3).Select(_ => line.Http.SendOrder(VHApi.MoveMainCity("a")))]);
        line.Wait(1.5);
        Assert.Single(line.Wire.Sent);
        line.Wait(1);
        Assert.Equal(2, line.Wire.Sent.Count);
        // After 2.5 seconds the first two orders are out and the third is waiting for second 4.
        // The abort ends it with null, and it is not sent later.
        line.Do(line.Http.AbortAllRequest);
        line.Wait(3);
        Assert.Equal(2, line.Wire.Sent.Count);
        Assert.Equal([200, 200, null], orders.Select(order => order.Result?.vhCode.code));
    }

    /// <summary>
    /// For 700 the body decides. Version 2.3.0 leads to the link; 2.1.5 asks a loaded game to
    /// restart and shows maintenance to one still loading, as does a body that cannot be read.
    /// </summary>
    [Theory]
    [InlineData(400, "", false, "ERR400,400 Close,unlocked")]
    [InlineData(401, "", false, "unlink")]
    [InlineData(624, "", false, "new player")]
    [InlineData(700, """{"apiVersion":"2.3.0"}""", false, "700 Link")]
    [InlineData(700, """{"apiVersion":"2.1.5"}""", true, "503 Restart")]
    [InlineData(700, """{"apiVersion":"2.1.5"}""", false, "maintenance")]
    [InlineData(700, "nonsense", false, "maintenance")]
    [InlineData(777, "", false, "season over")]
    [InlineData(418, "", false, "418 Quit,unlocked")]
    public void Some_codes_concern_the_whole_game(int code, string body, bool loaded, string seen)
    {
        if (loaded)
            line.Session.SetGameIsLoad();
        line.Wire.Answer = _ => Wire.Say(code, body);
        line.Send(VHApi.GetPlayer());
        line.Wait(1);
        Assert.Equal(["none"], line.Answers);
        Assert.Equal(seen, string.Join(",", line.Game.Seen));
    }

    [Fact]
    public void Every_code_of_the_table_either_answers_or_says_that_nothing_will()
    {
        line.Session.SetGameIsLoad();
        // Whoever adds a code above 900 to the table has to add it here as well.
        Assert.Equal([998, 999], VHResponseValidator.Rows.Keys.Where(c => c > 900).Order());
        foreach (var row in VHResponseValidator.Rows.Values)
        {
            line.Answers.Clear();
            line.Wire.Answer = _ => Wire.Say(row.code);
            line.Send(VHApi.GetPlayer());
            // The wait covers the repeats up to giving up, and it also keeps the next, equal
            // request from being refused as a repeat.
            line.Wait(100);
            // Single makes sure that the caller hears exactly one thing per request, the answer or
            // "none".
            Assert.Equal(row.type == VHRespType.Ok ? $"{row.code}" : "none", Assert.Single(line.Answers));
        }
    }

    [Fact]
    public void Reports_go_to_the_chat_of_the_environment_and_only_if_it_has_an_address()
    {
        // The main chat has no address yet, so the report is dropped without a call.
        line.Do(() => line.Http.SendSlackError("lost"));
        Assert.Empty(line.Wire.Sent);
        (line.Network.mainChat, line.Network.stageChat, line.Network.loadingIssueChat) = (
            "http://chat/main",
            "http://chat/stage",
            "http://chat/loading"
        );
        line.Do(() => line.Http.SendSlackError("a \"quoted\"\nword"));
        line.Network.env = Environnement.stage;
        line.Do(() => line.Http.SendSlackCritical("lost"));
        // Loading reports have a chat of their own, which is used here although the environment is
        // stage.
        line.Do(() => line.Http.SendSlackLoadingIssueReport("PA_1_01_S", ""));
        Assert.Equal(["http://chat/main", "http://chat/stage", "http://chat/loading"], line.Wire.Sent.Select(s => s.Address));
        // Reading the body back as JSON shows that quotes and line breaks were escaped properly.
        Assert.EndsWith("message: a \"quoted\"\nword", Json.Read<Dictionary<string, string>>(line.Wire.Sent[0].Body)["text"]);
        // An empty error text leaves out its heading too.
        Assert.DoesNotContain("Error:", line.Wire.Sent[2].Body);
    }

    /// <summary>
    /// Turns the name of a fault into what the Wire does: null is silence, "cut" throws before
    /// there is a response, and a number such as "503" becomes the code. Another name needs its own
    /// case, or int.Parse throws.
    /// </summary>
    static HttpResponseMessage? Fail(string fault) =>
        fault switch
        {
            "silence" => null,
            "cut" => throw new HttpRequestException("cut"),
            "half" => Wire.Half(),
            "flood" => Wire.Flood(),
            "page" => Wire.Page(200, "\n<!DOCTYPE html><title>Welcome to our hotel</title>"),
            _ => Wire.Say(int.Parse(fault)),
        };
}
