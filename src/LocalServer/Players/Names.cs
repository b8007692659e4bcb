/*
 * Checks names by length, characters and repetition, tells whether a name is taken, and proposes
 * free ones. Propose joins random parts from a data file and tries until a result passes both
 * IsValid and IsFree.
 */
namespace Vardholm.LocalServer;

/// <summary>Which names may be given, and proposals.</summary>
sealed class Names(Game game)
{
    record Parts(string[] Starts, string[] Ends);

    public const int MinLength = 3,
        MaxLength = 12;

    readonly Parts parts = DataFile.Read<Parts>("Names.json");

    /// <summary>
    /// Differs from the newcomer's check only in the repetition rule, which here ignores case.
    /// </summary>
    public static bool IsValid(string name, int maxLength = MaxLength) => Fits(name, maxLength) && !Spelling.RepeatsInAnyCase(name);

    public static bool IsValidForNewcomer(string name) => Fits(name, MaxLength) && !Spelling.Repeats(name);

    /// <param name="bearer">May write his own name in another way.</param>
    public bool IsFree(string name, Player? bearer = null) =>
        !game.World.Players.Values.Any(player =>
            player.Name.Equals(name, player == bearer ? StringComparison.Ordinal : StringComparison.OrdinalIgnoreCase)
        );

    public string Propose()
    {
        for (int tries = 0; ; tries++)
        {
            // The first 50 tries use plain names; later ones add a number from 10 to 99. Its two
            // digits count towards MaxLength, so only joined parts of up to 10 characters can
            // still pass.
            var name = Pick(parts.Starts) + Pick(parts.Ends) + (tries < 50 ? "" : game.Random.Next(10, 100));
            if (IsValid(name) && IsFree(name))
                return name;
        }
    }

    string Pick(string[] choice) => choice[game.Random.Next(choice.Length)];

    /// <summary>
    /// Surrounding spaces make a name unfit rather than being cut off, so callers trim first if
    /// they want to allow them.
    /// </summary>
    static bool Fits(string name, int maxLength) =>
        name.Trim() == name && name.Length >= MinLength && name.Length <= maxLength && Spelling.Allowed().IsMatch(name);
}
