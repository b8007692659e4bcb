using System.Globalization;

namespace Vardholm.Client;

/// <summary>The server's clock, its dates and the labels of countdowns.</summary>
public static partial class Utils
{
    public delegate void ScheduleAction(DateTime precEndDate);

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

    public static string dateNowYYYYMMdd => DateToString(clock.Utc + spanDiff);

    /// <summary>The one form in which dates go to the server and into files. Wants a UTC date.</summary>
    public static string DateToString(DateTime dateTime) => dateTime.ToString("yyyy-MM-dd'T'HH:mm:ss.fff'Z'", CultureInfo.InvariantCulture);

    public static DateTime FromMilliSec(long milliSec) => DateTime.UnixEpoch.AddMilliseconds(milliSec);
}
