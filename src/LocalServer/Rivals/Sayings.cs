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
    public sealed record Answer(string[] Words, string[] Lines)
    {
        /// <summary>Chinese, Japanese and Korean write without spaces, or join endings to their words.</summary>
        public bool Fits(string text, IReadOnlySet<string> words) =>
            Words.Any(word => word[0] >= '\u3000' ? text.Contains(word) : words.Contains(word));
    }

    /// <summary>How a clan's members talk among all others.</summary>
    public sealed record Voice(string[] Idle, string[] Defeats, string[] Victories);

    static readonly Dictionary<string, Sayings> languages = DataFile.ReadLanguages<Sayings>("SmallTalk");

    /// <param name="language">As clients note it with the account.</param>
    public static Sayings In(string? language) => languages.GetValueOrDefault(language ?? "") ?? languages["EN"];

    /// <summary>Lords without a clan have a voice too.</summary>
    public Voice Of(Clan? clan) => Clans.GetValueOrDefault(clan?.Name ?? "") ?? Clans["Alone"];
}
