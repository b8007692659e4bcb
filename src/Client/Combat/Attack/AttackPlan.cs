namespace Vardholm.Client;

/// <summary>
/// An order against a city while it is being prepared: how many go, how long they walk, and what comes of it by all that the player knows.
/// The server decides with the same rules.
/// </summary>
public sealed class AttackPlan
{
    /// <summary>The amount is chosen in tenths of the army.</summary>
    public const float Most = 10;

    const int FarTooWeak = -3;
    readonly CityData from,
        target;
    readonly int tiles;

    /// <param name="owner">Whom the server names; none for nobody.</param>
    public AttackPlan(Attack attack, PlayerData? owner)
    {
        (from, target, tiles) = (attack.From, attack.Target, attack.Path.Length);
        IsMine = Utils.isMe(owner?._id);
        if (owner == null || IsMine)
            return;
        double mine = Store.player.valorPoint;
        Factor = Utils.GetXpMultiplicator(mine, owner.valorPoint);
        IsUnwilling = !target.isTemple && !owner.IsAway && Utils.GetPowerDiff(mine, owner.valorPoint) == FarTooWeak;
    }

    static GameData Store => GameManager.Data!;
    static SkillsManager Skilled => hub.skillsManager;

    public bool IsMine { get; }

    /// <summary>On the experience.</summary>
    public float Factor { get; } = 1;

    /// <summary>Soldiers march badly against somebody far too weak.</summary>
    public bool IsUnwilling { get; }

    public long Soldiers { get; private set; } = 1;
    public bool IsScout => !IsMine && Soldiers == 1;
    public bool IsHurried { get; set; }

    public TimeSpan Time => Utils.CalculateTravelTimeSpan(tiles, Soldiers, IsUnwilling) / (IsHurried ? GameSettings.accelFactor : 1);

    public double Attack => IsScout ? 1 : PowerOf(Soldiers);

    public long Wall => WallOf(target);

    /// <summary>Soldiers inside when the player last looked.</summary>
    public long? Seen => SeenIn(target);

    public double Defence => DefenceOf(target);

    public bool IsBeaten => !IsMine && !IsScout && Attack <= Defence;

    /// <summary>Until then the wall of a city that has just changed hands is worth nothing.</summary>
    public TimeSpan WallRest => target.WallRest;

    public Fight Fight => Fight.Of(Soldiers, Attack, Seen ?? 0, Defence);

    public double Experience =>
        IsMine || IsScout ? 0
        : Fight is { AttackerWins: true, AttackerLoss: var lost } ? (lost + (target.isOnWall ? 0 : Wall)) * Factor
        : Soldiers;

    static long WallOf(CityData city) => city.isTemple ? 0 : city.Wall;

    static long? SeenIn(CityData city) => Store.ArmySeen(city.cubePosition)?.armyAmountInfo;

    /// <summary>As far as the player knows from his reports.</summary>
    public static double DefenceOf(CityData city) =>
        BattleRules.DefencePower(SeenIn(city) ?? 0, Store.GuardianSeen(city), city.isTemple ? 0 : city.DefenseInPercent, WallOf(city));

    /// <summary>Of so many own soldiers when they attack.</summary>
    public static double PowerOf(long soldiers) =>
        BattleRules.AttackPower(soldiers, Skilled.GetSkill(Skills.Striker) + Skilled.GetSkillByTempleId(Skills.Striker, true));

    /// <summary>The soldiers that a share of the army is: at least one.</summary>
    public static long Part(CityData from, float share) => Math.Max(1, (long)Math.Min(from.armyAmount * share / Most, from.armyAmount));

    /// <param name="share">From 0, a scout, to <see cref="Most"/>.</param>
    /// <returns>The share that is possible.</returns>
    public float Choose(float share)
    {
        if (!IsUnwilling)
        {
            Soldiers = Part(from, share);
            return share;
        }
        share = Math.Min(share, Most / 2);
        double cap = Math.Min(from.armyAmount, MathF.Floor((GameSettings.demotivation?.wallMult ?? 1) * target.Wall));
        Soldiers = Math.Max(1, (long)Math.Round(share * .2 * .99999 * cap) - 1);
        return share;
    }
}
