namespace Vardholm.Client;

/// <summary>Sends letters to the makers of the game. They wait in a file until they have arrived, also over restarts.</summary>
public sealed class PostOffice : Component
{
    const string File = "letters.json";
    const double secondsBetweenTries = 60;

    /// <summary>A fault that repeats must not fill the disk; what the player wrote stays.</summary>
    const int mostReports = 20;

    List<OutgoingLetter> letters = [];
    bool isSending;

    public void Init()
    {
        try
        {
            if (hub.files.Read(File) is { Length: > 0 } kept)
                letters = Json.Read<List<OutgoingLetter>>(kept);
        }
        catch (System.Text.Json.JsonException e)
        {
            Log.Warning("Waiting letters cannot be read: " + e.Message);
        }
        Run(async () =>
        {
            await NextFrame(); // the launcher names the server once the scene stands
            await SendAll();
        });
    }

    /// <summary>What a player writes.</summary>
    public void Send(OutgoingLetter letter)
    {
        Keep(letter);
        Run(SendAll);
    }

    /// <summary>Leaves the letter for the next start: whoever is just leaving would not hear that it arrived, and send it again.</summary>
    public void Keep(OutgoingLetter letter)
    {
        letter.text = Secrets.HideKeys(letter.text, hub.gameInfo);
        letters.Add(letter);
        Save();
    }

    /// <summary>A technical fault that the game reports by itself.</summary>
    public void Report(string subject, string text)
    {
        if (letters.Count < mostReports && hub.networkData.supportMail is { Length: > 0 } support)
            Send(
                new()
                {
                    to = support,
                    subject = $"{hub.NetworkSettings.env} : {subject}",
                    text =
                        $"PlayFabId: {hub.gameInfo.PlayfabId}\nuserName: {GameManager.Data?.player.username}\n\n{Secrets.Hide(text, hub.gameInfo)}",
                }
            );
    }

    async Task SendAll()
    {
        if (isSending)
            return;
        isSending = true;
        var server = await hub.accounts;
        while (letters.Count > 0 && server != "")
        {
            var letter = letters[0];
            var answer = await hub.transport.Send(
                new()
                {
                    Method = HttpVerb.Post,
                    Address = new($"{server}/v3/{letter.domain}/messages"),
                    Headers = { ["Content-Type"] = "application/json" },
                    Body = Json.Write(letter),
                }
            );
            if (answer.Status is 0 or >= 500)
                await RealSeconds(secondsBetweenTries);
            else
            {
                letters.Remove(letter);
                Save();
            }
        }
        isSending = false;
    }

    void Save() => hub.files.Write(File, Json.WriteUtf8(letters));
}
