namespace Vardholm.LocalServer;

/// <summary>What the computer's players say in one language. "{player}" is whom they speak to, "{city}" their own home.</summary>
sealed record Sayings(
    string[] Idle,
    string[] Greetings,
    string[] Advice,
    string[] Replies,
    string[] Defeats,
    string[] Victories,
    Sayings.Answer[] Answers,
    Dictionary<string, Sayings.Voice> Clans
)
{
    /// <summary>To whoever uses one of the words.</summary>
    public sealed record Answer(string[] Words, string[] Lines);

    /// <summary>How a clan's members talk among all others.</summary>
    public sealed record Voice(string[] Idle, string[] Defeats, string[] Victories);

    static readonly Sayings english = DataFile.Read<Sayings>("SmallTalk.json"),
        french = DataFile.Read<Sayings>("SmallTalk.French.json");

    /// <param name="language">As clients note it with the account.</param>
    public static Sayings In(string? language) => language == "FR" ? french : english;

    /// <summary>Lords without a clan have a voice too.</summary>
    public Voice Of(Clan? clan) => Clans.GetValueOrDefault(clan?.Name ?? "") ?? Clans["Alone"];
}
