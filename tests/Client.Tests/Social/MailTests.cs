/*
 * Checks the player's mail: the counts of unread letters, the taking of gifts and the burning of
 * letters. The constructor fetches three letters, so the tests begin with two in the player's own
 * badge and one in the clan's. Fetch replaces the server's list and refreshes, while Open shows
 * the panel, which reads the newest letter at once. Tests that open it must therefore reckon with
 * one unread letter less.
 */
using Vardholm.Engine;

namespace Vardholm.Client.Tests;

public sealed class MailTests : IDisposable
{
    /// <summary>
    /// The hours set the order: Word is the newest, then Gift, then Clan. Type 3 counts in the mail
    /// badge and type 0 in the clan's.
    /// </summary>
    const string Gift = """{"_id":"gift","t":3,"s":"Take this","b":"Text","d":"2024-03-05T10:00:00.000Z","g":{"saphirs":5}}""",
        Word = """{"_id":"word","t":3,"s":"Read this","b":"Text","d":"2024-03-05T11:00:00.000Z"}""",
        Clan = """{"_id":"clan","t":0,"d":"2024-03-05T09:00:00.000Z","g":{"saphirs":1}}""";

    readonly TestStore test = new();

    public MailTests() => Fetch(Gift, Word, Clan);

    public void Dispose() => test.Dispose();

    MessagerineInterneService Mail => test.hub.messagerineInterneService;
    (int, int) Badge => (test.hub.notifUI.GetNotification(Badges.Mail), test.hub.notifUI.GetNotification(Badges.ClanMail));
    IEnumerable<string> Letters => Mail.GetInternalMessagesList().Select(letter => letter._id);

    void Fetch(params string[] letters)
    {
        test.server.Answer("/message/", $"[{string.Join(',', letters)}]");
        test.test.Wait(3); // equal questions are two seconds apart
        test.test.Do(Mail.RefreshInternalMessage);
        test.Settle();
    }

    void Open()
    {
        test.test.Do(() => test.hub.Scene.Find("MailPanel", true)!.Active = true);
        test.test.Wait(.5);
    }

    [Fact]
    public void Counts_stay_right_whatever_comes_in_which_order()
    {
        Assert.Equal((2, 1), Badge);
        test.test.Wait(3);
        // This call asks only for what is newer, so an empty answer removes nothing. After a full
        // refresh, as in Fetch, a letter missing from the answer is dropped, as the clan's gift is
        // below.
        test.server.Answer("/message/", "[]"); // nothing newer
        test.test.Do(Mail.GetInternalMessage);
        test.Settle();
        Assert.Equal((2, 1), Badge);

        // Word is read and later burnt here, while the server goes on sending it as new. What the
        // client knows must win both times: first 1 unread remains, then Word must not come back.
        test.test.Do(() => Mail.SetUsed("word"));
        Fetch(Gift, Word, Clan); // the server does not know what was read
        Assert.Equal((1, 1), Badge);

        test.test.Do(() => Mail.DeleteInternalMessage("word"));
        Fetch(Gift, Word); // an answer from before the letter was burnt, and after the clan's gift had gone
        Assert.Equal((1, 0), Badge);
        Assert.Equal(["gift"], Letters);
    }

    [Fact]
    public void A_gift_is_taken_once_and_a_refused_one_stays()
    {
        Open();
        // The last row is Gift, the older of the two. Word was read on opening, so the 1 that
        // remains after the refusal is the gift.
        test.test.Do(test.hub.Scene.Find("MailPanel")!.Below().OfType<Button>().Last(button => button.Name == "Letter").Click);
        test.server.Answer("/message/claim/gift", "", 500);
        test.Click("TakeGift");
        Assert.Equal((1, 0), (Badge.Item1, test.me.sapphire));
        test.hub.popup.Close();
        test.test.Wait(3);

        test.server.Answer("/message/claim/gift", """{"saphirs":5}""");
        test.Click("TakeGift");
        // The gift is worth 5, so a second payment would show as 10.
        test.test.Do(((Button)test.hub.Scene.Find("TakeGift", true)!).Click); // the second of two quick clicks
        test.Settle();
        Assert.Equal((0, 5), (Badge.Item1, test.me.sapphire));
    }

    [Fact]
    public void What_the_server_gives_for_a_letter_read_is_received()
    {
        // Word carries no gift of its own. The three strikers come from the answer to the claim,
        // which reading the letter sends.
        test.server.Answer("/message/claim/word", """{"tpStr":3}""");
        Open(); // reads the newest letter
        test.Settle();
        Assert.Equal(3, test.me.templar[Skills.Striker]);
    }

    [Fact]
    public void A_double_click_burns_one_letter()
    {
        foreach (var call in (string[])["early", "word", "claim/early", "claim/word"])
            test.server.Answer("/message/" + call, "");
        // Makes a second letter, one hour older than Word, by changing the id and the hour in its
        // JSON.
        Fetch(Word, Word.Replace("word", "early").Replace("T11", "T10"));
        Open();
        // The second click follows at once, when the next letter may already have moved up. It
        // must do nothing; after half a second a click counts again and burns "early".
        test.Click("BurnLetter");
        test.Click("BurnLetter");
        Assert.Equal(["early"], Letters);
        test.test.Wait(.5);
        test.Click("BurnLetter");
        Assert.Empty(Letters);
    }

    [Fact]
    public void Nothing_unread_is_burnt_without_a_question()
    {
        test.server.Answer("/message/claim/word", "");
        Open(); // reads the newest letter
        test.server.Answer("/message/clear", "");
        // "late" reaches the server after the panel was opened, so the player has not seen it.
        // Tidying up must notice it and ask before anything is cleared.
        test.server.Answer("/message/", $"[{Word.Replace("word", "late").Replace("T11", "T12")}]");
        test.test.Wait(3);
        test.Click("TidyUp");
        Assert.True(test.hub.popup.PopupIsActive);
        Assert.DoesNotContain(test.server.Asked, call => call.Contains("clear"));
        // Another letter arrives while the question stands. The first "yes" did not cover it, so
        // it must lead to a new question and not to the clearing. After the second, only the
        // letter with the untaken gift remains.
        test.server.Answer("/message/", $"[{Word.Replace("word", "later").Replace("T11", "T13")}]"); // while the player thinks
        Yes();
        Assert.DoesNotContain(test.server.Asked, call => call.Contains("clear"));
        Yes();
        Assert.Equal(["gift"], Letters);

        void Yes()
        {
            test.test.Do(test.hub.popup.guiPopup.yesBtn.Click);
            test.test.Wait(3);
            test.Settle();
        }
    }
}
