/*
 * Measures and draws text through the static Fonts and compares widths, line counts, names or
 * pixels. Expected widths come from measuring another text or from a share of the same one, so
 * they do not depend on the figures of a font. The hooks Sprite and Lacks are shared by the
 * process; a test that replaces one gives it up again before asserting, and tests must not run
 * side by side.
 */
using SkiaSharp;

namespace Vardholm.Engine.Tests;

public class FontsTests
{
    static readonly TextStyle body = new(Face.Body, 30, SKColors.Black);
    static readonly SKCanvas nowhere = new SKNoDrawCanvas(1000, 1000);

    static float Width(string text) => Fonts.Width(text, body);

    [Theory]
    [InlineData("<color=#ff0000>red</color> end", "red end")]
    [InlineData("<i>open to the end", "open to the end")]
    public void Tags_take_no_room(string tagged, string same) => Assert.Equal(Width(same), Width(tagged), .01f);

    /// <summary>
    /// Taken for a tag, the text would lose the width of the whole tag; drawn as it stands, it is
    /// wider than the same text without its "&lt;".
    /// </summary>
    [Theory]
    [InlineData("a < b")]
    [InlineData("<unknown>")]
    [InlineData("<color=#12>")]
    [InlineData("</b>")]
    public void What_is_no_tag_is_drawn_as_it_stands(string text) => Assert.True(Width(text) > Width(text.Replace("<", "")));

    [Fact]
    public void Text_of_players_cannot_carry_tags()
    {
        // Unescaped, "<b>" would take no room. The parts are measured singly and added, hence the
        // wider tolerance.
        Assert.Equal(Width("b>x") + Width("<"), Width(Markup.Plain("<b>x")), .5f);
        Assert.Equal("Gold 5", Markup.Strip("<b>Gold</b> <sprite=gold>5"));
    }

    [Fact]
    public void An_icon_is_found_by_name_or_by_the_labels_own_list()
    {
        var drawn = new List<string>();
        var before = Fonts.Sprite;
        Fonts.Sprite = (_, name, _, _, _) => drawn.Add(name);
        // A number counts from zero in the given list, so 1 is "gem"; 7 lies beyond its two
        // entries and is passed on as the name "7".
        Fonts.Draw(nowhere, "<sprite=gold> <sprite=1 tint=1> <sprite=7>", 0, 0, body, sprites: ["army", "gem"]);
        Fonts.Sprite = before;
        Assert.Equal(["gold", "gem", "7"], drawn);
    }

    [Fact]
    public void A_long_line_shrinks_a_little_then_ends_in_dots()
    {
        float full = Width("A rather long text");
        // Draw returns the width it used. At 90 percent the text still fills the room by
        // shrinking; at half it is cut, and the result lies between 35 and 50 percent.
        Assert.Equal(full * .9f, Fonts.Draw(nowhere, "A rather long text", 0, 0, body, 0, full * .9f), full * .04f);
        Assert.InRange(Fonts.Draw(nowhere, "A rather long text", 0, 0, body, 0, full / 2), full * .35f, full / 2);
    }

    [Fact]
    public void What_is_left_out_does_not_join_the_line_before()
    {
        // Both texts differ in the third line alone, which maxLines cuts off, so equal pixels
        // prove that nothing of it slipped into the second.
        Assert.Equal(Ink("Rules:\nNo spies\nWin"), Ink("Rules:\nNo spies\nHave fun"));

        static string Ink(string text)
        {
            using var picture = new SKBitmap(400, 100);
            using var canvas = new SKCanvas(picture);
            Fonts.Block(canvas, text, 0, 0, 400, body, maxLines: 2);
            return Convert.ToHexString(picture.GetPixelSpan());
        }
    }

    [Theory]
    [InlineData("one two three four", 1.5f, 4)]
    [InlineData("150\u00A0000 150\u00A0000", 1.2f, 2)] // a no-break space holds
    [InlineData("Donaudampfschiff", .5f, 2)] // a word that no line can hold is cut
    [InlineData("日本語のテキスト", .5f, 2)]
    [InlineData("<b>150</b>% more", 1.1f, 2)] // a tag is no place to break
    [InlineData("one\ntwo", 10, 2)]
    public void Lines_break_where_the_language_allows(string text, float share, int atLeast)
    {
        float longest = text.Split(' ', '\n').Max(Width);
        float lines = Fonts.Height(text, longest * share, body) / (body.Size * Fonts.Leading);
        // Of the four words "one two" may share a line at 1.5 times the widest word, so three
        // lines will do there; the other rows need their full count.
        Assert.InRange(lines, atLeast == 4 ? 3 : atLeast, atLeast + 1);
        Assert.True(Fonts.Height(text, longest * share, body, maxLines: 2) <= 2 * body.Size * Fonts.Leading);
    }

    /// <summary>
    /// Ten signs with room for five would make two lines. In Japanese 名前が, 必要です and 名前が hold
    /// together, and as 3 + 4 exceeds 5, each takes a line.
    /// </summary>
    [Theory]
    [InlineData("名前が必要です名前が", 3)] // a noun keeps what follows it
    [InlineData("我们的城市很大很美丽", 2)] // any two signs may part
    public void Five_signs_in_a_line_break_as_the_language_asks(string text, int lines) =>
        Assert.Equal(lines, Fonts.Height(text, Width("城") * 5.1f, body) / (body.Size * Fonts.Leading), .01f);

    [Fact]
    public void Letters_of_a_far_script_are_asked_for_once()
    {
        var asked = new List<string>();
        Fonts.Lacks = asked.Add;
        Width("ㄱ");
        Width("ㄴ");
        Fonts.Lacks = _ => { };
        // Two Korean letters lead to a single request; where the machine's fonts already write
        // them, none is made.
        Assert.Equal(Fonts.CanWrite("ㄱㄴ") ? [] : ["KR"], asked);
        Assert.True(Fonts.CanWrite("🙂🔥")); // these come with the game
    }

    [Fact]
    public void A_letter_that_no_font_has_is_a_box()
    {
        // The two private-use signs give one box each, and the combining accent after them adds
        // none.
        Assert.Equal(Width("a□□b"), Width("a\uE123\uE124\u0301b"), .01f);
        Assert.True(Width("\uD800 𓀀 e\u0301") > 0);
    }
}
