/*
 * Tells the kinds of promo apart; the converter reads them by name, so renaming a member breaks
 * JSON that names it.
 */
using System.Text.Json.Serialization;

namespace Vardholm.Client;

[JsonConverter(typeof(JsonStringEnumConverter<PopUpType>))]
public enum PopUpType
{
    Facebook,
    Discord,
    Twitter,
    ClanQuest,
    Advisors,
    Templars,
    CustomBundle,
    PromoBundle,
    ProgressiveBundle,
    Watcher,
    News,
    Calendar,

    /// <summary>Whether to be told of attacks.</summary>
    Notices,
}
