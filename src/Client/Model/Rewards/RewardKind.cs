using System.Numerics;

namespace Vardholm.Client;

/// <summary>A place that holds a number, to be read and written: <c>player => ref player.skyDust</c>.</summary>
public delegate ref T Slot<in TOwner, T>(TOwner owner);

/// <summary>One kind of reward and all that the game wants to know of it: how it looks, adds up and reaches the player.</summary>
/// <param name="Card">Its key on the cards that tell what a reward holds; none: it is never on a card.</param>
/// <param name="Icon">Its picture, on cards and in the reveal.</param>
public sealed record RewardKind(string Card, string Icon)
{
    /// <summary>Its key in the reveal.</summary>
    public string Step { get; init; } = "";

    /// <summary>When it is given and revealed: the lower the earlier. Cards keep the order of the table.</summary>
    public int Turn { get; init; }

    /// <summary>What follows its amount on a card: "72 h".</summary>
    public string UnitKey { get; init; } = "";

    public Func<RewardData, IEnumerable<(string Key, double Amount)>> Cards { get; init; } = _ => [];

    /// <summary>Whether the mail must offer a claim for it.</summary>
    public Func<RewardData, bool> Claims { get; init; } = _ => false;

    /// <summary>Takes what the second holds into the first. None: sums leave it out.</summary>
    public Action<RewardData, RewardData>? Add { get; init; }

    public Action<RewardGrant>? Give { get; init; }

    /// <summary>Notes in a reward how much of it the player holds. None: it is no supply to be used at will.</summary>
    public Action<RewardData, MyPlayerData>? Count { get; init; }

    /// <summary>Where the player's supply of it is kept.</summary>
    public Slot<MyPlayerData, int>? Stock { get; init; }

    /// <summary>The counter that tells of boxes to be opened.</summary>
    public string Badge { get; init; } = "";

    /// <summary>Its name stands under "VH_GOODS_" and the key of its card, or of its step when it has no card.</summary>
    public string NameKey => "VH_GOODS_" + (Card == "" ? Step : Card);

    /// <summary>An amount that a reward tells in one number.</summary>
    public static RewardKind Amount<T>(string card, string icon, Slot<RewardData, T> of)
        where T : struct, INumber<T> =>
        new(card, icon)
        {
            Cards = reward => of(reward) > T.Zero && card != "" ? [(card, double.CreateChecked(of(reward)))] : [],
            Claims = reward => of(reward) != T.Zero,
            Add = (sum, reward) => of(sum) += of(reward),
        };

    /// <summary>The same, with what it does to the player.</summary>
    public static RewardKind Given<T>(
        string card,
        string icon,
        int turn,
        string step,
        Slot<RewardData, T> of,
        Action<RewardGrant, T> give,
        Func<double, string>? says = null
    )
        where T : struct, INumber<T> =>
        Amount(card, icon, of) with
        {
            Turn = turn,
            Step = step,
            Give = grant =>
            {
                if (of(grant.Reward) is var amount && amount <= T.Zero)
                    return;
                give(grant, amount);
                grant.Show(step, (says ?? NumberFormat.FormatLong)(double.CreateChecked(amount)));
            },
        };

    /// <summary>A supply that the player holds and uses at will.</summary>
    public static RewardKind Held(
        string card,
        string icon,
        int turn,
        string step,
        Slot<RewardData, int> of,
        Slot<MyPlayerData, int> held,
        Func<double, string>? says = null
    ) =>
        Given(card, icon, turn, step, of, (grant, amount) => held(grant.Player) += amount, says) with
        {
            Stock = held,
            Count = (reward, player) => of(reward) = Math.Max(0, held(player)),
        };
}
