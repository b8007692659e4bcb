namespace Vardholm.LocalServer;

/// <summary>
/// Whom a friends' world still takes in. Friends are few, though all may share one address; whoever signs up by the hundred leaves them no room,
/// and makes each save a pause for everybody.
/// </summary>
sealed class SignUps(Game game)
{
    const int MostPeople = 100,
        MostFromOneAddress = 30;

    /// <summary>The accounts that were made since the server was started, by address.</summary>
    readonly Dictionary<string, List<Account>> taken = [];

    /// <summary>Makes an account if there is room for it.</summary>
    /// <param name="guest">The address of another machine. On the host's own nobody is counted.</param>
    public Account? Take(string? guest, Func<Account> make)
    {
        if (guest == null)
            return make();
        var before = taken.TryGetValue(guest, out var known) ? known : taken[guest] = [];
        before.RemoveAll(account => !game.World.Accounts.ContainsKey(account.Id));
        if (before.Count >= MostFromOneAddress || game.World.Accounts.Count >= MostPeople)
            return null;
        before.Add(make());
        return before[^1];
    }
}
