/*
 * Pins down, as tables of input and expected text, how numbers, sapphire amounts and shop prices
 * are written for the player. The counter cases cover suffixes and rounding, the sapphire case
 * goes from number to text and back through the parsers, and the price cases go through ShopUtils.
 * The tests share no state, so they can run in any order.
 */
namespace Vardholm.Client.Tests;

public class FormatTests
{
    /// <summary>
    /// Below 100 the value is rounded, halves upwards (12.5 gives 13); from 100 on, surplus digits
    /// are cut, so 999.99 stays 999 and 4099.99 gives 4.09k. A value only a hair under 100000 must
    /// still count as 100k.
    /// </summary>
    [Theory]
    [InlineData(0, "0")]
    [InlineData(9.99, "10")]
    [InlineData(12.34, "12")]
    [InlineData(12.5, "13")]
    [InlineData(99.5, "100")]
    [InlineData(123.7, "123")]
    [InlineData(999.99, "999")]
    [InlineData(1000, "1.00k")]
    [InlineData(1150, "1.15k")]
    [InlineData(4099.99, "4.09k")]
    [InlineData(1999, "1.99k")]
    [InlineData(9999, "9.99k")]
    [InlineData(10000, "10.0k")]
    [InlineData(99999, "99.9k")]
    [InlineData(99999.99999999999, "100k")] // as it comes in, bit by bit
    [InlineData(999999, "999k")]
    [InlineData(1e6, "1.00M")]
    [InlineData(123456789, "123M")]
    [InlineData(2.5e12, "2.50T")]
    [InlineData(1e24, "1.00Y")]
    [InlineData(-1234, "-1.23k")]
    [InlineData(4e30, "4000000Y")] // beyond the last suffix
    public void A_counter_shows_three_digits(double number, string text) => Assert.Equal(text, NumberFormat.Format(number));

    /// <summary>
    /// Cutting digits is prone to binary rounding: 1.15 * 100 is 114.99999999999999 in a double,
    /// which would show 1150 as 1.14k. Only digits are compared, so 115e1 must give "115" wherever
    /// the point stands.
    /// </summary>
    [Fact]
    public void A_round_amount_is_told_as_it_is()
    {
        for (int digits = 100; digits < 1000; digits++)
        for (int zeros = 1; zeros < 20; zeros++)
            Assert.Equal($"{digits}", string.Concat(NumberFormat.Format(double.Parse($"{digits}e{zeros}")).Where(char.IsDigit)));
    }

    /// <summary>
    /// The suffix starts at a million and stays one step lower than in the short form, leaving up
    /// to four digits before the point. Expected texts use plain spaces, swapped for non-breaking
    /// ones before comparing.
    /// </summary>
    [Theory]
    [InlineData(999, "999")]
    [InlineData(123456, "123 456")]
    [InlineData(999999, "999 999")]
    [InlineData(1e6, "1 000k")]
    [InlineData(1234567, "1 234.567k")]
    [InlineData(1234567890, "1 234.56789M")]
    [InlineData(-123, "-123")]
    [InlineData(-1234, "-1 234")]
    public void A_long_number_is_grouped_by_thousands(double number, string text) =>
        Assert.Equal(text.Replace(' ', '\u00a0'), NumberFormat.FormatLong(number));

    [Fact]
    public void Sapphires_are_written_out_and_can_be_read_back()
    {
        string text = NumberFormat.Saphirs(1234567);
        Assert.Equal("1\u00a0234\u00a0567", text);
        // The parsers must accept the non-breaking spaces that Saphirs writes.
        Assert.Equal(1234567, NumberFormat.ParseDouble(text));
        Assert.Equal(1234567, NumberFormat.ParseInt(text));
        // A fraction is cut here, not rounded.
        Assert.Equal("12", NumberFormat.Saphirs(12.7));
        Assert.Equal("1\u00a0234\u00a0567 <sprite=2>", SpriteFormat.Saphirs(1234567, 2));
        // Grouped digits can be read back, a suffix cannot.
        Assert.Throws<FormatException>(() => NumberFormat.ParseInt("1.23k"));
    }

    [Theory]
    [InlineData(999, "999")]
    [InlineData(1500, "1.5k")]
    [InlineData(12345, "12.345k")]
    [InlineData(1234567, "1.234567M")]
    public void A_short_number_keeps_every_digit(double number, string text) => Assert.Equal(text, NumberFormat.FormatShort(number));

    [Theory]
    [InlineData(-5, "1-10")]
    [InlineData(0, "1-10")]
    [InlineData(9.99, "1-10")]
    [InlineData(42, "10-100")]
    [InlineData(99.9, "10-100")]
    [InlineData(4200, "1k-10k")]
    [InlineData(1e26, "over 9000")]
    public void Order_of_magnitude(double number, string text)
    {
        Assert.Equal(text, NumberFormat.ScalerToString(number));
        // 1e26 does not fit into a long, so that row tests the double only.
        if (number < 1e18)
            Assert.Equal(text, NumberFormat.ScalerToString((long)number));
    }

    /// <summary>
    /// The rows fit a whole price less a small step, with halves going to the even neighbour: 12.5
    /// becomes 12 and then 11.99, 13.5 becomes 14 and then 13.99. The step grows with the price:
    /// 5000 loses 10.
    /// </summary>
    [Theory]
    [InlineData(4.6, "4.99")]
    [InlineData(5, "4.99")]
    [InlineData(12.5, "11.99")]
    [InlineData(13.5, "13.99")]
    [InlineData(10, "9.9")]
    [InlineData(20, "19.8")]
    [InlineData(100, "99")]
    [InlineData(1000, "990")]
    [InlineData(5000, "4990")]
    [InlineData(0, "0")]
    public void Price_below_a_round_one(float price, string text) => Assert.Equal(text, ShopUtils.RoundUpPrice(price, .01f));

    /// <summary>
    /// The rows treat reduc as the share still paid: 19.99 / .7 is about 28.56, which goes up to 29
    /// and is shown as 28.99. Attributes cannot hold a decimal, hence the cast.
    /// </summary>
    [Theory]
    [InlineData(4.99, .5f, "9.9")]
    [InlineData(1.99, .4f, "4.99")]
    [InlineData(9.99, .8f, "12.99")]
    [InlineData(19.99, .7f, "28.99")]
    [InlineData(549, .5f, "1090")]
    public void Price_before_a_discount(double price, float reduc, string text) => Assert.Equal(text, ShopUtils.RoundPrice((decimal)price, reduc));

    /// <summary>
    /// The sign keeps its side of the number, but a space is dropped and only the first letter of
    /// "CA" survives. A store text without a sign gives an empty text.
    /// </summary>
    [Theory]
    [InlineData("$4.99", "$9.9")]
    [InlineData("4,99 €", "9.9€")]
    [InlineData("CA4.99", "C9.9")]
    [InlineData("4.99", "")]
    public void Currency_sign(string store, string text) => Assert.Equal(text, ShopUtils.SetDevise(store, "9.9"));
}
