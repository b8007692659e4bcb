namespace Vardholm.LocalServer;

/// <summary>
/// Whom a friends' world still takes in. Friends are few; whoever signs up by the hundred leaves them no room, and makes each save a pause for
/// everybody.
/// </summary>
sealed class SignUps(Game game)
{
    const int MostPeople = 100,
        MostFromOneAddress = 10;

    /// <summary>Since the server was started.</summary>
    readonly Dictionary<string, int> taken = [];

    /// <param name="guest">The address of another machine. On the host's own nobody is counted.</param>
    public bool Take(string? guest)
    {
        if (guest == null)
            return true;
        int before = taken.GetValueOrDefault(guest);
        if (before >= MostFromOneAddress || game.World.Accounts.Count >= MostPeople)
            return false;
        taken[guest] = before + 1;
        return true;
    }
}
