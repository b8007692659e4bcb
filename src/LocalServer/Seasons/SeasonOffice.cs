namespace Vardholm.LocalServer;

/// <summary>
/// Ends a season and begins the next: the land closes, the heralds count, and everybody begins anew on a land of its own. All of it is
/// done to a copy of the world, so that a fault or a crash at any moment leaves the old one, and the change is tried again.
/// </summary>
sealed class SeasonOffice(Game game)
{
    /// <summary>For clients to draw the curtain, and between two tries.</summary>
    static readonly TimeSpan Pause = TimeSpan.FromSeconds(3);

    /// <summary>By then no save leads back to the old land.</summary>
    static readonly TimeSpan LongSaved = TimeSpan.FromHours(1);

    /// <summary>A season that is in no save yet. Nobody shall see a land that a crash could take back.</summary>
    Season? unsaved;

    public bool IsOver => game.Now >= game.World.Season.End || AwaitsSave;

    public bool AwaitsSave => unsaved != null;

    /// <summary>Also when the end has long passed: what fell due before it still happens first.</summary>
    public void Resume() => game.Timeline.At(game.World.Season.End, Close);

    /// <summary>To be called once a save that holds this season was written, or has failed.</summary>
    public void Open(Season? season) => Interlocked.CompareExchange(ref unsaved, null, season);

    void Close()
    {
        game.Rivals.Grow();
        Wait();
    }

    /// <summary>On the closed land only days and passes go on, for letters, quests and what is paid for. Armies that are still under way never arrive.</summary>
    void Wait()
    {
        game.Timeline.Clear();
        game.Midnight.Resume();
        game.Subscriptions.Resume();
        var next = game.Now + Pause;
        game.Timeline.At(next > game.Present ? next : game.Present, Change);
    }

    void Change()
    {
        var (world, atlas) = (game.World, game.Atlas);
        int number = world.Season.Number + 1;
        try
        {
            var next = WorldMaker.Renew(world.Copy(), game.Random.Next(), game.Now);
            game.Enter(next, new(next, game.Options.DataFolder));
            game.Options.Log($"Season {number}: the land is made.");
            var players = game.Heralds.Count();
            game.Options.Log($"Season {number}: the one before is counted.");
            next.Season = unsaved = Season.From(game.Now, number);
            Settle(players);
            game.Timeline.Clear();
            game.Resume();
            game.Timeline.At(game.Now + LongSaved, game.Atlas.RemoveOthers);
            game.Options.Log($"Season {number}: everybody has a home.");
        }
        catch (Exception e)
        {
            game.Options.Log($"Season {number} cannot begin yet and will be tried again: {e}");
            unsaved = null;
            game.Enter(world, atlas);
            Wait();
        }
    }

    /// <param name="players">Who chooses a home first.</param>
    void Settle(List<Player> players)
    {
        var world = game.World;
        world.Cities.Clear();
        world.Movements.Clear();
        WorldMaker.Settle(game);
        foreach (var player in players)
        {
            game.Newcomers.Renew(player);
            player.Attention = new();
            game.Settlement.Found(player);
        }
        RivalMaker.Renew(game, [.. players.Where(player => player.Seasons.LastOrDefault()?.Number == world.Season.Number - 1)]);
        game.ComputerClans.WinTemples();
        players.ForEach(game.ComputerClans.Welcome);
        // Marks into a land that is gone.
        foreach (var account in world.Accounts.Values)
            account.Data.Remove("bookmark");
    }
}
