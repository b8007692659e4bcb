/*
 * Compares the text sheets of all languages with each other and with the keys that the game uses.
 * Keys come from two sides: regular expressions find whole ones in the source files, and
 * BuiltFromIds puts together those that the code builds from ids. Read merges the files of one
 * language and fails on a blank text or a key found in two files, so each test that reads a
 * language checks this too. English is the reference: used keys are looked up there, and the other
 * languages must have the same keys and slots.
 */
using System.Runtime.CompilerServices;
using System.Text.Json;
using System.Text.RegularExpressions;
using Vardholm.Rules;

namespace Vardholm.Client.Tests;

public partial class TextSheetTests
{
    static readonly string Sheets = Path.Combine(AppContext.BaseDirectory, "Data", "Texts");

    [Fact]
    public void No_key_of_the_client_lacks_its_text()
    {
        var english = Read("English");
        Assert.Empty(NamedInSource().Concat(BuiltFromIds()).Where(key => !english.ContainsKey(key)).Distinct().Order());
    }

    /// <summary>The server names a letter; its subject and its words are the client's.</summary>
    [Fact]
    public void No_letter_of_the_server_lacks_its_text_or_subject()
    {
        var english = Read("English");
        Assert.All(
            FindInSource("LocalServer", Letter()).Select(letter => letter.Groups[1].Value).Distinct(),
            letter => Assert.True(english.ContainsKey(letter) && english.ContainsKey(letter + "_TITLE"), letter)
        );
    }

    public static TheoryData<string> Translations() => [.. Languages().Where(language => language != "English")];

    [Theory, MemberData(nameof(Translations))]
    public void Each_language_says_all_that_English_says(string language)
    {
        var (english, other) = (Read("English"), Read(language));
        Assert.Empty(english.Keys.Except(other.Keys));
        Assert.Empty(other.Keys.Except(english.Keys));
        // Runs only after both key sets have proved equal, since other[text.Key] would throw for a
        // missing key.
        Assert.Empty(english.Where(text => Slots(text.Value) != Slots(other[text.Key])).Select(text => text.Key));
    }

    /// <summary>Words that a number changes have as many forms as their language knows.</summary>
    [Theory]
    [InlineData("Polish", 3), InlineData("Russian", 3)]
    [InlineData("English", 2), InlineData("French", 2), InlineData("German", 2), InlineData("Italian", 2), InlineData("Portuguese", 2)]
    [InlineData("Spanish", 2)]
    [InlineData("Japanese", 0), InlineData("Korean", 0), InlineData("Simplified_Chinese", 0), InlineData("Traditional_Chinese", 0)]
    [InlineData("Turkish", 0)]
    public void Each_number_finds_its_form(string language, int forms) =>
        Assert.DoesNotContain(Read(language), text => Forms().Matches(text.Value).Any(words => words.Value.Count(c => c == '|') != forms));

    [Fact]
    public void Icons_in_texts_exist() =>
        Assert.All(
            Languages().SelectMany(Read).SelectMany(text => Icon().Matches(text.Value)),
            icon => Assert.True(Icons.Has(icon.Groups[1].Value), icon.Value)
        );

    /// <summary>
    /// The folder names are the languages, so a new folder is tested without being listed here,
    /// except for its number forms, which need a line of their own.
    /// </summary>
    static IEnumerable<string> Languages() => Directory.GetDirectories(Sheets).Select(folder => Path.GetFileName(folder)).Order();

    /// <summary>A key stands in one file only: with two, the later file would win by its name.</summary>
    static Dictionary<string, string> Read(string language)
    {
        var all = new Dictionary<string, string>();
        foreach (var file in Directory.GetFiles(Path.Combine(Sheets, language)))
        foreach (var (key, text) in JsonSerializer.Deserialize<Dictionary<string, string>>(File.ReadAllText(file))!)
        {
            Assert.False(string.IsNullOrWhiteSpace(text), $"{key} is empty in {file}");
            Assert.True(all.TryAdd(key, text), $"{key} stands twice, again in {file}");
        }
        return all;
    }

    /// <summary>Whole keys in the code and the data of the client. One that ends in "_" or has a "{" is only the beginning of a family.</summary>
    static IEnumerable<string> NamedInSource() => FindInSource("Client", Key()).Select(key => key.Groups[1].Value);

    /// <summary>
    /// The compiler fills in the path of this source file for "here", so the tests need the sources
    /// where they were compiled. Three steps up from the Data folder lead to the folder that holds
    /// src. The sheets are left out because they would name their own keys.
    /// </summary>
    static IEnumerable<Match> FindInSource(string project, Regex what, [CallerFilePath] string here = "") =>
        Directory
            .EnumerateFiles(Path.Combine(Path.GetDirectoryName(here)!, "..", "..", "..", "src", project), "*", SearchOption.AllDirectories)
            .Where(file =>
                Path.GetExtension(file) is ".cs" or ".json" && !file.Contains("/Texts/") && !file.Contains("/obj/") && !file.Contains("/bin/")
            )
            .SelectMany(file => what.Matches(File.ReadAllText(file)));

    /// <summary>
    /// Keys that never stand whole in the code, so Key cannot find them. The second argument of
    /// Range is a count: the last skill id is Knight + Reclaimer - 1. Scavenger's description has a
    /// key of its own form, and only HTTP codes of type Error need a text.
    /// </summary>
    static IEnumerable<string> BuiltFromIds() =>
        [
            .. Achievements.All.SelectMany(a => new[] { "VH_ACH_NAME_" + a.Tag, "VH_ACH_DESC_" + a.Tag }),
            .. from type in Enumerable.Range(0, Items.Types)
            from rarity in Enumerable.Range(0, Items.Rarities)
            from family in Enumerable.Range(0, Items.Families)
            select $"VH_ITEM_NAME_{Items.Id(type, rarity, family)}",
            .. Enumerable
                .Range(Skills.Knight, Skills.Reclaimer)
                .SelectMany(id =>
                    new[] { $"VH_SKILL_NAME_{id}", $"VH_SKILL_REQUIRE_{id}", id == Skills.Scavenger ? "VH_SKILL_DESC_6-2" : $"VH_SKILL_DESC_{id}" }
                ),
            .. Json.Read<HttpCode[]>(Assets.Bytes("VHHttpError"))
                .Where(code => code.type == VHRespType.Error)
                .Select(code => $"VH_HTTP_ERROR_{code.code}"),
        ];

    /// <summary>
    /// Order and repetition do not count, as a translation may need another word order: "{1} of
    /// {0}, {0}" gives "{0}{1}".
    /// </summary>
    static string Slots(string text) => string.Concat(Slot().Matches(text).Select(m => m.Value).Distinct().Order());

    [GeneratedRegex("\"(VH_[A-Za-z0-9_-]*[A-Za-z0-9])\"")]
    private static partial Regex Key();

    /// <summary>
    /// The closing quote must follow capital letters directly, so a key ending in "_TITLE" is not
    /// taken for a letter, nor is one that begins with "VH_MAIL_FROM_".
    /// </summary>
    [GeneratedRegex("\"(VH_MAIL_(?!FROM_)[A-Z]+)\"")]
    private static partial Regex Letter();

    /// <summary>
    /// Finds plain slots such as "{0}" only; "{0|a|b}" is left to Forms.
    /// </summary>
    [GeneratedRegex(@"\{\d\}")]
    private static partial Regex Slot();

    /// <summary>
    /// The bar after the digit counts too, so bars equal forms: "{0|day|days}" has two. A match has
    /// at least one bar, so a language with 0 forms may not use this notation at all.
    /// </summary>
    [GeneratedRegex(@"\{\d\|[^{}]*\}")]
    private static partial Regex Forms();

    [GeneratedRegex("<sprite=([a-z0-9-]+)>")]
    private static partial Regex Icon();
}
