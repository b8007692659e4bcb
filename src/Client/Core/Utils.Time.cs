using System.Globalization;

namespace Vardholm.Client;

/// <summary>The server's clock, its dates and the labels of countdowns.</summary>
public static partial class Utils
{
    public delegate void ScheduleAction(DateTime precEndDate);

    static readonly string[] monthKeys =
    [
        "VH_JANUARY",
        "VH_FEBRUARY",
        "VH_MARCH",
        "VH_APRIL",
        "VH_MAY",
        "VH_JUNE",
        "VH_JULY",
        "VH_AUGUST",
        "VH_SEPTEMBER",
        "VH_OCTOBER",
        "VH_NOVEMBER",
        "VH_DECEMBER",
    ];

    /// <summary>The clock of the running scene.</summary>
    public static Clock clock = new();

    /// <summary>Server time minus device time: zero until the first synchronisation.</summary>
    public static TimeSpan spanDiff;
    static DateTime _dateNowCached;

    /// <summary>The server's time, one and the same for a whole frame.</summary>
    public static DateTime dateNow
    {
        get
        {
            if (!VHScheduler.IsDateUpdated)
            {
                VHScheduler.IsDateUpdated = true;
                _dateNowCached = clock.Utc + spanDiff;
            }
            return _dateNowCached;
        }
    }

    /// <summary>Now, as text with the time of day, for requests.</summary>
    public static string dateNowYYYYMMdd => DateToString(clock.Utc + spanDiff);

    /// <summary>The one form in which dates go to the server and into files. Wants a UTC date.</summary>
    public static string DateToString(DateTime dateTime) => dateTime.ToString("yyyy-MM-dd'T'HH:mm:ss.fff'Z'", CultureInfo.InvariantCulture);

    public static DateTime FromMilliSec(long milliSec) => DateTime.UnixEpoch.AddMilliseconds(milliSec);

    /// <summary>Until the last second of the server's day.</summary>
    public static TimeSpan TodayRemainingTime() => new(23 - dateNow.Hour, 59 - dateNow.Minute, 59 - dateNow.Second);

    /// <summary>The range may wrap over midnight; its end is not part of it.</summary>
    public static bool HourIsBetween(int hour, int startHour, int endHour)
    {
        hour %= 24;
        return endHour < startHour ? hour < endHour || hour >= startHour : startHour <= hour && hour < endHour;
    }

    public static bool IsValidDate(string? dateStr) => WireDate.TryRead(dateStr, out _);

    /// <summary>The largest unit alone.</summary>
    public static string FormatDate1Infos(TimeSpan d) =>
        d.TotalSeconds switch
        {
            < 60 => d.Seconds + TimeRef.SEC,
            < 3600 => d.Minutes + TimeRef.MIN,
            < 86400 => d.Hours + TimeRef.HOUR,
            _ => d.Days + TimeRef.DAY,
        };

    /// <summary>The two largest units.</summary>
    public static string FormatDate2Infos(TimeSpan d) =>
        d.TotalSeconds switch
        {
            < 3600 => $"{d.Minutes}{TimeRef.MIN} {d.Seconds}{TimeRef.SEC}",
            < 86400 => $"{d.Hours}{TimeRef.HOUR} {d.Minutes}{TimeRef.MIN}",
            _ => $"{d.Days}{TimeRef.DAY} {d.Hours}{TimeRef.HOUR}",
        };

    /// <summary>The player's day, as his language writes it in short.</summary>
    public static string ShortDate(DateTime date) => date.ToLocalTime().ToString("d", texts.Culture);

    /// <summary>The time left until a date.</summary>
    public static string TimeUtils(DateTime utilsDate) => FormatDate2Infos(utilsDate - dateNow);

    public static string LocalizedMonthAndYear(int month, string year) => texts.Format(monthKeys.ElementAtOrDefault(month - 1) ?? "", year);

    /// <summary>Names a season by the month in which most of it lies.</summary>
    public static string GetMonth(string? start, string? end)
    {
        if (!WireDate.TryRead(start, out var s) || !WireDate.TryRead(end, out var e))
            return "???";
        var month = new DateTime(e.Year, e.Month, 1, 0, 0, 0, DateTimeKind.Utc);
        var label = s < month && e - month > (e - s) * .5 ? e : s;
        return LocalizedMonthAndYear(label.Month, $"{label.Year}");
    }

    /// <summary>
    /// Plans the next look of a countdown with <paramref name="ts"/> left: every hour, minute or second. A panel begins with
    /// the start of the running minute and goes on with the date that its callback gets.
    /// </summary>
    public static void CalculNextShedule(TimeSpan ts, DateTime precEndDate, ScheduleAction foncCasBase)
    {
        var step =
            ts.TotalDays > 1 ? TimeSpan.FromHours(1)
            : ts.TotalHours > 1 ? TimeSpan.FromMinutes(1)
            : TimeSpan.FromSeconds(1);
        bool first = precEndDate == dateNow.AddSeconds(-dateNow.Second);
        VHScheduler.GetInstance()?.ScheduleIn(() => foncCasBase(first ? precEndDate : precEndDate + step), precEndDate + step);
    }
}
