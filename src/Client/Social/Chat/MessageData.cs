namespace Vardholm.Client;

/// <summary>An entry of a chat or of the clan's feed, as the client keeps it.</summary>
public sealed class MessageData
{
    /// <summary>The ticks of its date, by which it is found again. In UTC: autumn has an hour that local clocks show twice.</summary>
    public long Id => date.ToUniversalTime().Ticks;
    public string username = "";
    public string playerId = "";
    public int level;
    public string text = "";
    public bool isTranslated;
    public string translatedText = "";

    /// <summary>The text with its insults masked.</summary>
    public string censoredText = "";

    /// <summary>See <see cref="MessageModel.t"/>.</summary>
    public int type;
    public int cityType;
    public Loc loc;

    /// <summary>Local time.</summary>
    public DateTime date;

    /// <summary>Each season has a land of its own: what was told before it began lies on one that is gone.</summary>
    public bool IsOfThisLand => date.ToUniversalTime() >= GameSettings.dateDebutSaison;

    public MessageData() { }

    public MessageData(MessageModel message)
    {
        date = WireDate.Read(message.d).ToLocalTime();
        (playerId, username, text, type) = (message.p, message.u, message.m, message.t);
        (level, cityType, loc) = (message.l, message.ty, message.loc);
    }
}
