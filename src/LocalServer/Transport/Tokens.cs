using System.Globalization;
using System.Security.Cryptography;
using System.Text;

namespace Vardholm.LocalServer;

/// <summary>
/// Session tokens: subject id and time of issue, signed with the world's secret. No table of sessions exists, so none is lost with a restart.
/// </summary>
sealed class Tokens(Game game)
{
    /// <summary>What a token is for: the game as a player, the account backend, or proof of a purchase in the test store.</summary>
    public const string Player = "player",
        Account = "account",
        Receipt = "receipt";
    const string Scheme = "Bearer ";

    public string Issue(string kind, string id)
    {
        var text = $"{kind}.{id}.{game.Now.Ticks:x}";
        return $"{text}.{Sign(text)}";
    }

    /// <summary>The id in a token of this kind, or null when it is not ours.</summary>
    public string? Read(string kind, string token)
    {
        int end = token.LastIndexOf('.');
        if (end < 0 || token.Split('.') is not [var found, var id, _, var signature] || found != kind)
            return null;
        return CryptographicOperations.FixedTimeEquals(Encoding.UTF8.GetBytes(signature), Encoding.UTF8.GetBytes(Sign(token[..end]))) ? id : null;
    }

    /// <summary>When a token was made that <see cref="Read"/> has found to be ours.</summary>
    public static DateTime Issued(string token) =>
        new(long.Parse(token.Split('.')[2], NumberStyles.HexNumber, CultureInfo.InvariantCulture), DateTimeKind.Utc);

    /// <summary>
    /// The player of an Authorization header. An older token is that of somebody whom a crash has taken from the world, and whose id was given anew.
    /// </summary>
    public Player? Find(string header) =>
        header.StartsWith(Scheme, StringComparison.OrdinalIgnoreCase)
        && Read(Player, header[Scheme.Length..]) is { } id
        && game.World.Players.GetValueOrDefault(id) is { } player
        && Issued(header) >= player.Created
        && !(Issued(header) < game.World.Accounts.GetValueOrDefault(player.AccountId ?? "")?.SessionsSince)
            ? player
            : null;

    string Sign(string text) => Convert.ToHexStringLower(HMACSHA256.HashData(game.World.Secret, Encoding.UTF8.GetBytes(text)));
}
