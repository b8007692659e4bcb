/*
 * Lets players read, claim and clear their letters. One mailbox holds two kinds, clan gifts and
 * all the rest, and IsSystem decides which routes handle a letter together with others of its
 * kind. Gifts are paid out through the game's Mailbox, which also marks the letter as used.
 */
namespace Vardholm.LocalServer;

sealed class MailCalls(Game game) : ICalls
{
    /// <summary>Far enough ahead that unused letters never count as used by their date.</summary>
    static readonly DateTime Never = new(2099, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    public void Declare(Routes routes)
    {
        routes.Read("/message", call => Answer.Ok(After(call.Me, call.Read<SinceBody>().D)));
        routes.GetOrder("/message/claim/{id}", Claim);
        routes.GetOrder("/message/claim", call => ClaimAll(call, IsSystem));
        // Letters whose gift still waits survive the clearing.
        routes.GetOrder("/message/clear", call => Clear(call.Me, letter => IsSystem(letter) && !letter.IsClaimable));
        routes.Delete("/message/{id}", call => Clear(call.Me, letter => letter.Id == call.Id));
        routes.Get("/clan/giftMembers", call => Answer.Ok(call.Me.Mail.Where(letter => letter.Type == Letter.ClanGift).Select(Record)));
        routes.GetOrder("/clan/giftMembers/claim", call => ClaimAll(call, letter => !IsSystem(letter)));
    }

    /// <summary>
    /// The comparison is strict, so a client that sends the date of its newest letter gets only
    /// later ones.
    /// </summary>
    public static IEnumerable<object> After(Player player, DateTime date) => player.Mail.Where(letter => letter.Date > date).Select(Record);

    static bool IsSystem(Letter letter) => letter.Type != Letter.ClanGift;

    /// <summary>A letter without a gift is marked as read.</summary>
    Answer Claim(Call call)
    {
        var letter = call.Me.Mail.Find(letter => letter.Id == call.Id);
        if (letter is { IsClaimable: true })
            return Answer.Ok(game.Mail.Claim(call.Me, letter));
        // The first date of reading stays when the letter is opened again, and an unknown id
        // changes nothing. Both end in the same answer.
        letter?.Used ??= game.Now;
        return new(Codes.NothingToClaim);
    }

    Answer ClaimAll(Call call, Func<Letter, bool> which)
    {
        var letters = call.Me.Mail.Where(letter => letter.IsClaimable && which(letter)).ToList();
        // ConvertAll runs at once, so the gifts are granted here and not when the answer is
        // written out.
        return letters.Count == 0 ? new(Codes.NothingToClaim) : Answer.Ok(letters.ConvertAll(letter => game.Mail.Claim(call.Me, letter)));
    }

    static Answer Clear(Player player, Predicate<Letter> which)
    {
        player.Mail.RemoveAll(which);
        return Answer.Done;
    }

    /// <summary>
    /// Dates are never sent as null: an unused letter carries Never in uD.
    /// </summary>
    static object Record(Letter letter) =>
        new
        {
            _id = letter.Id,
            t = letter.Type,
            s = letter.Subject,
            b = letter.Text,
            fr = letter.From,
            d = letter.Date,
            e = Never,
            uD = letter.Used ?? Never,
            g = letter.Gift,
        };

    record SinceBody(DateTime D);
}
