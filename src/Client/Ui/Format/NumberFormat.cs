using System.Globalization;

namespace Vardholm.Client;

/// <summary>Amounts as the player's language writes them. Grouped texts can be read back; those with a suffix cannot.</summary>
public static class NumberFormat
{
    /// <summary>Between groups of three digits; never breaks a line.</summary>
    const char Space = '\u00a0';

    /// <summary>By the number of divisions by 1000.</summary>
    public static readonly string[] parsingChar = ["", "k", "M", "G", "T", "P", "E", "Z", "Y"];

    /// <summary>How large an army may be whose size the player must not know, by the number of digits less one.</summary>
    public static readonly string[] ScalerText =
    [
        "1-10",
        "10-100",
        "100-1k",
        "1k-10k",
        "10k-100k",
        "100k-1M",
        "1M-10M",
        "10M-100M",
        "100M-1G",
        "1G-10G",
        "10G-100G",
        "100G-1T",
        "1T-10T",
        "10T-100T",
        "100T-1P",
        "1P-10P",
        "10P-100P",
        "100P-1E",
        "1E-10E",
        "10E-100E",
        "100E-1Z",
        "1Z-10Z",
        "10Z-100Z",
        "100Z-1Y",
        "1Y-10Y",
        "10Y-100Y",
        "over 9000",
    ];

    /// <summary>With the sign of percent on the side where the player's language has it: +50%, +%50.</summary>
    /// <param name="number">As it is to be read, with its plus or minus.</param>
    public static string Percent(string number)
    {
        if (Utils.texts.Culture.NumberFormat.PercentPositivePattern < 2)
            return number + "%";
        int sign = number[0] is '+' or '-' ? 1 : 0;
        return number.Insert(sign, "%");
    }

    /// <summary>Gold, soldiers, valour.</summary>
    public static string Format(double number) => Format3digits(number);

    /// <summary>Three digits and a suffix: what is shown with a suffix is cut, never rounded up to more than there is.</summary>
    public static string Format3digits(double number)
    {
        string sign = number < 0 ? "-" : "";
        // What doubles miss of a round amount is no part of it: 4.1 * 100 is a little less than 410.
        var (rest, thousands) = Divide(Math.Abs(number), 1000 - 1e-9);
        rest = Math.Round(rest, 9);
        string text;
        if (rest >= 100)
            text = General(Math.Floor(rest));
        else if (thousands == 0)
            return sign + General(Math.Round(Math.Floor(rest * 100) / 100, MidpointRounding.AwayFromZero));
        else if (rest >= 10)
            text = Cut(10).ToString("F1", Utils.texts.Culture);
        else
            text = Cut(100).ToString("F2", Utils.texts.Culture);
        return sign + text + parsingChar[thousands];

        double Cut(int parts) => Math.Floor(Math.Round(rest * parts, 9)) / parts;
    }

    /// <summary>All digits in groups; a suffix only from a million on.</summary>
    public static string FormatLong(double number)
    {
        var (rest, thousands) = Divide(number, 1_000_000);
        return AddThousandSpaces(General(rest)) + parsingChar[thousands];
    }

    public static string FormatNoSymbol(long number) => AddThousandSpaces(number.ToString());

    public static string FormatNoSymbol(double number) => FormatNoSymbol((long)number);

    /// <summary>For achievements: nothing is cut.</summary>
    public static string FormatShort(double number)
    {
        var (rest, thousands) = Divide(number, 1000);
        return General(rest) + parsingChar[thousands];
    }

    public static string Saphirs(long number) => FormatNoSymbol(number);

    public static string Saphirs(double number) => FormatNoSymbol(number);

    public static string Skydust(double number) => FormatLong(number);

    public static string Prestige(double number) => FormatLong(number);

    public static string Supplies(long number) => FormatLong(number);

    public static string AddThousandSpaces(string number)
    {
        int end = FindDecimalSeparatorIndex(number);
        return AddThousandSpacesToInt(number[..end]) + number[end..];
    }

    public static int FindDecimalSeparatorIndex(string number)
    {
        int point = number.IndexOf('.'),
            found = point < 0 ? number.IndexOf(',') : point;
        return found < 0 ? number.Length : found;
    }

    public static string AddThousandSpacesToInt(string digits)
    {
        int first = digits.StartsWith('-') ? 1 : 0;
        for (int at = digits.Length - 3; at > first; at -= 3)
            digits = digits.Insert(at, Space.ToString());
        return digits;
    }

    public static string ScalerToString(long number) => ScalerText[Math.Clamp(ScalerToIndex(number), 0, ScalerText.Length - 1)];

    public static string ScalerToString(double number) => ScalerText[Math.Clamp(ScalerToIndex(number), 0, ScalerText.Length - 1)];

    public static int ScalerToIndex(long number) => number < 10 ? 0 : number.ToString(CultureInfo.InvariantCulture).Length - 1;

    public static int ScalerToIndex(double number) => Divide(number, 10, 10, ScalerText.Length - 1).Times;

    public static int ParseInt(string number) => int.Parse(Plain(number));

    public static double ParseDouble(string number) => double.Parse(Plain(number));

    /// <summary>For texts that need not be numbers.</summary>
    public static bool TryParse(string? text, out double number) => double.TryParse(Plain(text ?? ""), out number);

    static string Plain(string number) => number.Replace(Space.ToString(), "");

    /// <summary>As many digits as the value needs, without the noise of the last bits.</summary>
    static string General(double number) => number.ToString("G15", Utils.texts.Culture);

    /// <param name="most">So often at most: there is a suffix, or a label, for each.</param>
    static (double Left, int Times) Divide(double number, double from, double by = 1000, int most = 8)
    {
        int times = 0;
        for (; number >= from && times < most; times++)
            number /= by;
        return (number, times);
    }
}
