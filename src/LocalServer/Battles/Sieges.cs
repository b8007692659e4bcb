/*
 * Settles scouting and attacks at cities, and gives the figures an attack can be reckoned with
 * beforehand. Attack reads garrison, wall and bonuses, lets Fight decide and writes the outcome
 * into one report. It then books from that report to both sides, so that players read the same
 * numbers they are given. A victory hands the city over through Conquer; a defeat only lowers its
 * garrison.
 */
namespace Vardholm.LocalServer;

/// <summary>Battles and scouts at foreign cities.</summary>
sealed class Sieges(Game game)
{
    /// <summary>Share of the fallen that can be healed.</summary>
    public const double Wounded = 0.2;

    static readonly int[] AttackSkills = [Skills.Striker, Skills.Scavenger, Skills.Fearless],
        DefenceSkills = [Skills.Cautious, Skills.Salvager, Skills.Guardian, Skills.Brave];

    public void Scout(Movement movement, int leg, Player scout, City target)
    {
        var owner = OwnerOf(target);
        long garrison = (long)game.Garrisons.Army(target);
        // Nothing changes in the city, so the garrison stands both before and after. Sent = 1 is
        // also what puts the report on the pile of scouts. The scout's skills are read from the
        // player as he is now, not from the movement.
        var report = Report(movement, leg, scout, owner, target) with
        {
            Sent = 1,
            Garrison = garrison,
            Remaining = garrison,
            SkillLists = new(game.Reports.SkillsOf(scout, AttackSkills), game.Reports.SkillsOf(owner, [.. DefenceSkills, .. AttackSkills])),
        };
        game.Reports.Deliver(scout, movement, leg, report);
        game.Reports.Deliver(owner, movement, leg, report);
    }

    public void Attack(Movement movement, Player attacker, City target, long army)
    {
        var owner = OwnerOf(target);
        // Both are noted before the battle changes anything; abandoned later decides whether the
        // conquest counts for the day.
        bool temple = TileTypes.IsTemple(target.Type),
            abandoned = owner != null && game.Realm.IsAway(owner);
        long garrison = (long)game.Garrisons.Army(target),
            wall = game.Realm.Wall(target);
        var fight = Fight.Of(army, BattleRules.AttackPower(army, game.Bonuses.Full(movement, Skills.Striker)), garrison, Defence(target));
        // The wall gives experience only once the city has been held long enough: with a timer of
        // 12 hours, one taken at 08:00 counts from 20:00 on. Without OwnerSince the comparison is
        // false, and the wall counts.
        bool wallCounts = fight.AttackerWins && !(target.OwnerSince?.AddHours(game.Settings.BattleWallsXPTimer) > game.Now);
        // Has to be built before Conquer, which changes the level, type and owner that the
        // description, the factor and the saved gold are read from. The promised factor holds only
        // while the city still has the same foe; otherwise it is worked out anew, and a defeat has
        // factor 1. Gold shares are whole numbers rounded down: 150 fallen at 15 percent give 22.
        var report = Report(movement, 0, attacker, owner, target) with
        {
            AttackerWon = fight.AttackerWins,
            Sent = army,
            AttackerLoss = fight.AttackerLoss,
            Garrison = garrison,
            DefenderLoss = fight.DefenderLoss,
            Remaining = fight.AttackerWins ? army - fight.AttackerLoss : garrison - fight.DefenderLoss,
            AttackerExperience = new(
                Lost: fight.AttackerLoss,
                Wall: wallCounts ? wall : 0,
                Factor: !fight.AttackerWins ? 1
                    : movement.Promise is { } promise && promise.Foe == owner?.Id ? promise.Factor
                    : Factor(attacker, owner)
            ),
            DefenderExperience = owner == null ? new() : new(Killed: fight.AttackerLoss),
            AttackerLoot = new(Scavenged: fight.AttackerLoss * game.Reports.Percent(movement, Skills.Scavenger) / 100),
            DefenderSavings = new(
                fight.DefenderLoss * game.Reports.Percent(owner, Skills.Salvager) / 100,
                fight.AttackerWins && !temple ? (long)(GoldPerHour(target) * game.Reports.Percent(owner, Skills.Cautious) / 100) : 0
            ),
            AttackerWounded = (long)(fight.AttackerLoss * Wounded),
            DefenderWounded = owner == null ? 0 : (long)(fight.DefenderLoss * Wounded),
            SkillLists = new(game.Reports.SkillsOf(movement, AttackSkills), game.Reports.SkillsOf(owner, DefenceSkills)),
        };

        FeatBook.Battle(attacker, owner, fight);
        // The survivors become the new garrison: of 5000 with 1200 fallen, 3800 stay in the city.
        if (fight.AttackerWins)
            Conquer(attacker, target, owner, report.Remaining, abandoned);
        else
            game.Garrisons.Set(target, report.Remaining);
        Book(attacker, report.AttackerExperience, report.AttackerLoot.Scavenged, report.AttackerWounded);
        // Unlike the gold, this share keeps its fraction: 150 fallen at 15 percent are 22.5.
        Return(attacker, fight.AttackerLoss, game.Reports.Percent(movement, Skills.Fearless));
        if (owner != null)
        {
            // Counts the fallen attackers whether or not the city was held.
            owner.Deeds.Event.Resistance += fight.AttackerLoss;
            Book(owner, report.DefenderExperience, report.DefenderSavings.Salvaged + report.DefenderSavings.Kept, report.DefenderWounded);
            // Comes after the garrison was set. If the target is the owner's main city, setting it
            // later would wipe out those who return.
            Return(owner, fight.DefenderLoss, game.Reports.Percent(owner, Skills.Brave));
        }
        game.Reports.Deliver(attacker, movement, 0, report);
        // Needs no check for an owner: Deliver drops a report for nobody, or for a player without
        // an account.
        game.Reports.Deliver(owner, movement, 0, report);
    }

    /// <summary>What an attack on a city can count on; without one, on a camp.</summary>
    public Promise Promise(Player attacker, City? target)
    {
        var foe = target == null ? null : OwnerOf(target);
        // The foe is noted with the factor, so that Attack can tell whether the city has changed
        // hands since. For a camp there is no foe, the factor is 1 and only the rate matters; for
        // a city the rate is 0.
        return new(
            AttackSkills.ToDictionary(skill => skill, skill => game.Bonuses.Full(attacker, skill)),
            foe?.Id,
            Factor(attacker, foe),
            target == null ? game.Camps.RewardRate(attacker) : 0
        );
    }

    /// <summary>On the experience of a victory.</summary>
    float Factor(Player attacker, Player? owner) =>
        owner == null ? 1 : BattleRules.ExperienceFactor(game.Realm.Power(attacker), game.Realm.Power(owner));

    /// <summary>What an attack must exceed now, or later if nobody sends help.</summary>
    public double Defence(City city, TimeSpan later = default) =>
        BattleRules.DefencePower(
            (long)game.Garrisons.Army(city, later),
            OwnerOf(city) is { } owner ? game.Bonuses.Full(owner, Skills.Guardian) : 0,
            TileTypes.IsTemple(city.Type) ? 0 : CityRules.DefencePercent(game.Settings.CityBonus, city.Level),
            game.Realm.Wall(city)
        );

    /// <summary>
    /// Hands a won city to the attacker and counts the deed. Expects a battle already decided, with
    /// army as the survivors.
    /// </summary>
    void Conquer(Player attacker, City target, Player? owner, double army, bool abandoned)
    {
        // Runs while the city still belongs to the loser; it is given away only at the end.
        if (owner != null)
            game.Realm.Settle(owner);
        // A temple keeps its type and level and counts neither as win nor as loss; the clans of
        // both sides are told instead.
        if (TileTypes.IsTemple(target.Type))
        {
            Tell(attacker, ChatEntry.TempleWon, target);
            if (owner != null)
                Tell(owner, ChatEntry.TempleLost, target);
        }
        else
        {
            target.Type = TileTypes.OwnedCity;
            // Never below 1: with a decrease of 2, level 5 becomes 3 and level 2 becomes 1.
            target.Level = Math.Max(1, target.Level - game.Settings.CityLevelDecreaseOnBattleLost);
            attacker.Deeds.WinsToday++;
            if (owner != null)
            {
                owner.Deeds.LossesToday++;
                game.Occasions.Lost(owner);
                game.SmallTalk.Remark(owner, attacker, target);
            }
            attacker.Deeds.Event.Conquests++;
            // Only cities without an owner or with one who is away count here; WinsToday and
            // Event.Conquests count these and the others alike.
            if (owner == null || abandoned)
                attacker.Deeds.ConquestsToday++;
            if (game.World.ClanOf(attacker) is { } clan && game.Settings.BattleClanActiveDay.Contains(game.Now.DayOfWeek))
                clan.QuestProgress++;
        }
        // Last, so that the city changes hands with its new type and level already set.
        game.Settlement.Give(target, attacker, army);
    }

    /// <summary>
    /// Says nothing for a player without a clan.
    /// </summary>
    void Tell(Player member, int type, City temple)
    {
        if (game.World.ClanOf(member) is { } clan)
            game.Clans.Tell(clan, type, member, temple);
    }

    /// <summary>
    /// The factor is already in the sum: 1000 lost and a wall of 500 at factor 1.5 add 2250.
    /// </summary>
    static void Book(Player player, Experience experience, long gold, long wounded)
    {
        player.Experience += experience.Sum;
        player.Stock.Gold += gold;
        player.Stock.Wounded += wounded;
    }

    /// <summary>Part of the fallen turn up at the main city.</summary>
    void Return(Player player, long losses, int percent) => game.Garrisons.Add(game.World.HomeOf(player), losses * percent / 100.0);

    /// <summary>
    /// The part that scouting and attacks share; callers add their numbers using with. The key
    /// carries the leg for scouts, so that each has a report of its own.
    /// </summary>
    BattleReport Report(Movement movement, int leg, Player attacker, Player? owner, City target) =>
        new()
        {
            Id = Reports.Key(movement, leg),
            Start = movement.Start,
            End = movement.Arrival,
            Attacker = game.Reports.Describe(attacker),
            Defender = owner == null ? null : game.Reports.Describe(owner),
            From = Reports.Describe(game.World.Cities[movement.Legs[leg].From!]),
            Target = Reports.Describe(target),
        };

    /// <summary>
    /// Null for a city that nobody holds; any other owner must be among the players.
    /// </summary>
    Player? OwnerOf(City city) => city.Owner is { } id ? game.World.Players[id] : null;

    /// <summary>
    /// Depends on the level, so Attack asks before Conquer lowers it.
    /// </summary>
    double GoldPerHour(City city) => CityRules.PerHour(game.Settings.GoldPerHour, game.Settings.GoldMultiplicator, city.Level);
}
