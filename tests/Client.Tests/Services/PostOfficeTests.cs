/*
 * Checks the letters that the bug report and the tracking send by mail: what they may contain,
 * when they are held back and that each arrives once. The constructor opens the report and fills
 * in address and text but picks no topic, so a test that wants a letter sent must pick one first.
 * Letters shows the mail calls the test server has been asked, and AfterStart puts a new
 * PostOffice into the scene to see what was kept from before.
 */
using Vardholm.Engine;

namespace Vardholm.Client.Tests;

public sealed class PostOfficeTests : IDisposable
{
    const string Post = "/v3/mail.vardholm.example/messages";
    readonly TestStore test = new();

    public PostOfficeTests()
    {
        test.hub.accounts = Task.FromResult("http://accounts.test");
        test.hub.gameInfo.SessionTicket = "the-ticket";
        test.test.Do(test.hub.bugReport.Open);
        Field("ReportMail").Text = "ann@example.org";
        // The text quotes the session ticket on purpose, to see that it is taken out before
        // sending.
        Field("ReportText").Text = "My log says the-ticket. Is that bad?";
    }

    public void Dispose() => test.Dispose();

    Field Field(string name) => (Field)test.hub.Scene.Find(name)!;

    /// <summary>
    /// Evaluated anew at each use, so it follows Asked as calls are added or cleared.
    /// </summary>
    IEnumerable<string> Letters => test.server.Asked.Where(call => call.Contains(Post));

    void Send()
    {
        test.test.Step(2);
        test.test.Do(((Button)test.hub.Scene.Find("SendReport")!).Click);
        test.Settle();
    }

    [Fact]
    public void A_letter_needs_a_topic_and_keeps_no_secret()
    {
        test.server.Answer(Post, "");
        Send();
        // Without a topic nothing goes out, though the server would have accepted it.
        Assert.Empty(Letters);
        test.hub.bugReport.Node.Below().OfType<ChoiceCard>().First().Picked!();
        Send();
        var letter = Assert.Single(Letters);
        Assert.Contains("\"replyTo\":\"ann@example.org\"", letter);
        Assert.DoesNotContain("the-ticket", letter);
        Assert.DoesNotContain(test.hub.Scene.Device.Id, letter); // it opens the account
        Assert.False(test.hub.bugReport.Node.Shown);
    }

    [Fact]
    public void Where_nobody_can_answer_the_letter_stays_with_its_writer()
    {
        test.test.Do(test.hub.bugReport.Open);
        Field("ReportMail").Text = "ann at home";
        test.hub.bugReport.Node.Below().OfType<ChoiceCard>().First().Picked!();
        Send();
        Assert.Empty(Letters);
        // The address is marked as wrong, and the text stays in its field to be sent later.
        Assert.True(Field("ReportMail").Wrong);
        Assert.Contains("Is that bad?", Field("ReportText").Text);
    }

    [Fact]
    public void A_letter_waits_for_the_line_even_over_a_restart()
    {
        test.server.Answer(Post, "", 503);
        test.hub.bugReport.Node.Below().OfType<ChoiceCard>().First().Picked!();
        Send();
        test.server.Answer(Post, "");
        Assert.Single(AfterStart());
        // The first start delivered the letter and so removed it; a second start finds nothing.
        Assert.Empty(AfterStart());
    }

    [Fact]
    public void A_report_written_while_leaving_arrives_once_after_the_next_start()
    {
        test.server.Answer(Post, "");
        var tracking = test.hub.vhTracking;
        tracking.debugTrackList.Add("CLICK_SHOP");
        test.test.Do(tracking.SendEventReport);
        test.Settle();
        // The report is only put aside here, even with a server that answers.
        Assert.Empty(Letters);
        Assert.Single(AfterStart(), letter => letter.Contains("CLICK_SHOP"));
        Assert.Empty(AfterStart());
    }

    /// <summary>What a fresh start of the game sends. Its launcher names the server only once the scene stands.</summary>
    List<string> AfterStart()
    {
        test.server.Asked.Clear();
        var office = new PostOffice();
        test.test.Add(office);
        test.test.Do(() =>
        {
            var accounts = test.hub.accounts;
            // The office starts with an empty server name and gets the real one after Init, so it
            // must not settle on the name it finds first.
            test.hub.accounts = Task.FromResult("");
            office.Init();
            test.hub.accounts = accounts;
        });
        test.Settle();
        // Copied into a list, because the next call clears Asked and would empty the lazy Letters.
        return [.. Letters];
    }
}
