/*
 * Looks up and formats strings through Texts, on a small folder that the constructor writes before
 * each test. French there lacks ONLY, has a PRICE with an unclosed placeholder and a second file
 * that is not JSON, so fallbacks and faults can be provoked. Sheets given to SetSheet are laid
 * over these files. Dispose also puts Fonts.Language back, because it is static and would reach
 * into the next test.
 */
using SkiaSharp;

namespace Vardholm.Engine.Tests;

public sealed class TextsTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory().FullName;
    readonly Texts texts;

    public TextsTests()
    {
        Write("English/Shop.json", """{ "BUY": "Buy", "PRICE": "{0} gold", "ONLY": "Only here" }""");
        Write("French/Shop.json", """{ "BUY": "Acheter", "PRICE": "{0 or" }""");
        Write("French/Broken.json", "{");
        texts = new(folder);
    }

    public void Dispose()
    {
        Fonts.Language = "English";
        Directory.Delete(folder, true);
    }

    void Write(string name, string text)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.Combine(folder, name))!);
        File.WriteAllText(Path.Combine(folder, name), text);
    }

    [Fact]
    public void A_text_comes_from_the_language_then_from_English_then_from_its_key()
    {
        Assert.Equal("3 gold", texts.Format("PRICE", 3));
        texts.Language = "French";
        // BUY exists in French, ONLY just in English, and NONE nowhere, so the key itself comes
        // back.
        Assert.Equal(["Acheter", "Only here", "NONE"], new[] { "BUY", "ONLY", "NONE" }.Select(k => texts[k]));
        // A text that can't be formatted is returned unchanged instead of throwing.
        Assert.Equal("{0 or", texts.Format("PRICE", 3));
        Assert.Contains("Broken.json", Assert.Single(texts.Faults));
        // A language without texts falls back to English, and the property says so too.
        texts.Language = "Klingon";
        Assert.Equal(("English", "Buy"), (texts.Language, texts["BUY"]));
    }

    [Theory]
    [InlineData("English", "{0} {0|army|armies}", "1 army", "2 armies", "5 armies", "21 armies", "12 armies")]
    [InlineData("French", "{0} {0|armée|armées}", "1 armée", "2 armées", "0 armée", "1.20k armées")]
    [InlineData("Polish", "{0} {0|armia|armie|armii}", "1 armia", "3 armie", "5 armii", "13 armii", "22 armie", "21 armii", "1\u00a0002 armie")]
    [InlineData("Russian", "{0} {0|армия|армии|армий}", "1 армия", "3 армии", "5 армий", "11 армий", "21 армия", "112 армий", "<b>1</b> армия")]
    [InlineData("Turkish", "{0} ordu", "1 ordu", "5 ordu")]
    public void A_word_fits_its_number(string language, string text, params string[] expected)
    {
        // In a string opened with two dollar signs single braces are literal, so the {0} within
        // text reaches the sheet as it is.
        texts.SetSheet(1, $$"""{ "{{language}}": { "ARMIES": "{{text}}" } }""");
        texts.Language = language;
        // Each expected string supplies its own argument, everything before its last plain space:
        // "21 armies" gives "21". Format thus gets a string and must read the number through tags,
        // a no-break space or a form such as 1.20k.
        Assert.All(expected, said => Assert.Equal(said, texts.Format("ARMIES", said[..said.LastIndexOf(' ')])));
    }

    [Fact]
    public void A_later_sheet_wins_and_a_broken_one_changes_nothing()
    {
        Assert.True(texts.SetSheet(1, """{ "English": { "BUY": "Purchase" }, "Korean": { "BUY": "구매" } }"""));
        Assert.False(texts.SetSheet(1, "oops"));
        // This is valid JSON, but a language that is null is refused like the malformed sheet.
        // Both attempts use number 1, so "Purchase" below shows that a refusal leaves the earlier
        // sheet in place.
        Assert.False(texts.SetSheet(1, """{ "English": null }"""));
        Assert.Equal("Purchase", texts["BUY"]);
        Assert.Equal(["English", "French", "Korean"], texts.Languages);
    }

    [Fact]
    public void Texts_stay_English_until_their_letters_are_here()
    {
        texts.SetSheet(1, """{ "Korean": { "BUY": "구매" } }""");
        texts.Language = "Korean";
        // Language reports Korean at once, while the texts depend on the fonts of the machine, so
        // the expectation asks CanWrite.
        Assert.Equal(("Korean", Fonts.CanWrite("구매") ? "구매" : "Buy"), (texts.Language, texts["BUY"]));
    }

    [Fact]
    public void Labels_follow_the_language()
    {
        var label = new Label
        {
            Key = "BUY",
            Style = new(Face.Body, 28, default),
            Anchor = Anchor.Left,
        };
        var scene = new Scene(new Clock()) { Texts = texts };
        scene.Add(new Canvas { Children = [label] });
        scene.Step(.016);
        float before = label.Box.Width;
        texts.Language = "French";
        // The label takes up the new text and is laid out again in this step; the wider box shows
        // that its old measure was not kept.
        scene.Step(.016);
        Assert.Equal("Acheter", label.Shows);
        Assert.True(label.Box.Width > before * 1.5f);
    }

    [Fact]
    public void A_Turkish_i_keeps_its_dot_as_a_capital()
    {
        // Both pictures are taken before the language changes. Title draws capitals, so the i
        // differs in Turkish, while the o is the control that nothing else does.
        var (plain, other) = (Picture("i"), Picture("o"));
        Fonts.Language = "Turkish";
        Assert.NotEqual(plain, Picture("i"));
        Assert.Equal(other, Picture("o"));

        static byte[] Picture(string text)
        {
            using var picture = new SKBitmap(60, 60);
            using var canvas = new SKCanvas(picture);
            Fonts.Draw(canvas, text, 20, 30, new(Face.Title, 40, SKColors.Black));
            return picture.Bytes;
        }
    }
}
