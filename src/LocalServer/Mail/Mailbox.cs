namespace Vardholm.LocalServer;

/// <summary>Letters to players. Their texts are keys of the client's own texts, so that each reads them in its language.</summary>
sealed class Mailbox(Game game)
{
    const int MostLetters = 200;

    record Kind(string Text, string From);

    static readonly Dictionary<string, string> senders = DataFile.Read<Kind[]>("Letters.json").ToDictionary(kind => kind.Text, kind => kind.From);

    /// <summary>The subject's key is `text` + "_TITLE".</summary>
    public void Send(Player player, int type, string text, RewardData? gift = null) =>
        Send(player, type, text + "_TITLE", text, gift, senders.GetValueOrDefault(text, ""));

    public void Send(Player player, int type, string subject, string text, RewardData? gift, string from)
    {
        // The computer's players read no mail.
        if (player.AccountId == null)
            return;
        player.Mail.Add(
            new()
            {
                Id = game.World.NewId("m"),
                Type = type,
                Date = game.Now,
                Subject = subject,
                Text = text,
                Gift = gift,
                From = from,
            }
        );
        // A gift waits however many letters come, and pushes none of them out.
        if (player.Mail.Count(letter => !letter.IsClaimable) > MostLetters)
            player.Mail.Remove(player.Mail.Find(letter => !letter.IsClaimable)!);
        game.Push(player.Id, "message:add", player.Mail[^1].Id);
    }

    /// <summary>Gives what a letter holds, once.</summary>
    public RewardData Claim(Player player, Letter letter)
    {
        letter.Used = game.Now;
        return game.Granter.Grant(player, letter.Gift!);
    }
}
