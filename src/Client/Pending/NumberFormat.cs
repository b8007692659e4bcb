using System.Globalization;

namespace Vardholm.Client;

// What the rest of the client needs of formatted amounts until src/Client/Ui has them.

public static class NumberFormat
{
    static readonly NumberFormatInfo groups = new() { NumberGroupSeparator = "\u00a0" };

    public static string Format(double value) => FormatLong(value);

    public static string FormatLong(double value) => Math.Truncate(value).ToString("#,0", groups);

    public static string Saphirs(double value) => FormatLong(value);

    public static string Supplies(double value) => FormatLong(value);

    public static string Skydust(double value) => FormatLong(value);

    public static string Prestige(double value) => FormatLong(value);
}
