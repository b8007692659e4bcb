using System.Text.RegularExpressions;

namespace Vardholm.Client;

/// <summary>Takes out of a text what no log, file or report may hold.</summary>
public static partial class Secrets
{
    public const string Hidden = "***";

    public static string Hide(string text, GameInfo session) => MailAddress().Replace(HideKeys(text, session), Hidden);

    /// <summary>Whoever writes a letter may give his address in it, but no key to his account.</summary>
    public static string HideKeys(string text, GameInfo session)
    {
        foreach (var secret in new[] { session.SessionTicket, session.Token })
        {
            if (!string.IsNullOrEmpty(secret))
                text = text.Replace(secret, Hidden);
        }
        return text;
    }

    [GeneratedRegex(@"[\w.+-]+(@|%40)[\w-]+(\.[\w-]+)+")]
    private static partial Regex MailAddress();
}
