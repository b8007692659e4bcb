/*
 * Builds a table of three leagues with six bands each, listed from the widest band to the best.
 * The literals hold only moves, wounded rules and gains; Bands then adds each band's share and
 * reward type by its position. Every read of the property builds new objects, so a change to one
 * result does not reach the next. The moves and shares together decide what the queries of this
 * class report, such as who is promoted.
 */
namespace Vardholm.Client;

public sealed partial class LeagueSetting
{
    /// <summary>
    /// Shares by band number, each including all better bands, so they have to fall from left to
    /// right. Band 2 reaches down to the top 50 percent, but only the 25 percent between .5 and .25
    /// end in it. On a board of 5000, NextStep turns .06 into place 300 and .01 into place 50 as
    /// the worst places of bands 4 and 5.
    /// </summary>
    static readonly float[] shares = [1, .95f, .5f, .25f, .06f, .01f];

    /// <summary>The three leagues until the server's rules arrive.</summary>
    public static LeagueSetting[] Defaults =>
        [
            new()
            {
                // The index repeats the league's position in the array. All six bands here move
                // up, so GetPercentToPromote finds band 0 with its share of 1 and gives 100, which
                // the rules show as everybody promoted. In league 1 bands 4 and 5 move up, which
                // makes it 6 percent; in league 2 bands 0 and 1 move down and the top 50 percent
                // stay. No band of the first league moves down and none of the last moves up, so
                // no move leaves the table.
                index = 0,
                woundedArmyPriceMultiplicator = .5f,
                fearlessBonus = .5f,
                braveBonus = .5f,
                rank = Bands(
                    "bronzeReward",
                    new()
                    {
                        leagueMove = 1,
                        gain = new() { saphirs = 5, fAcc = 1 },
                    },
                    new()
                    {
                        leagueMove = 1,
                        gain = new() { saphirs = 10, fAcc = 2 },
                    },
                    new()
                    {
                        leagueMove = 1,
                        gain = new()
                        {
                            saphirs = 15,
                            fAcc = 3,
                            itemRand = [new() { n = 2, r = [0] }],
                        },
                    },
                    new()
                    {
                        leagueMove = 1,
                        gain = new()
                        {
                            saphirs = 20,
                            fAcc = 4,
                            itemRand = [new() { n = 1, r = [1] }],
                        },
                    },
                    new()
                    {
                        leagueMove = 1,
                        gain = new()
                        {
                            saphirs = 25,
                            fAcc = 5,
                            itemRand = [new() { n = 2, r = [1] }],
                        },
                    },
                    new()
                    {
                        leagueMove = 1,
                        gain = new()
                        {
                            saphirs = 50,
                            fAcc = 6,
                            itemRand = [new() { n = 1, r = [2] }],
                        },
                    }
                ),
            },
            new()
            {
                index = 1,
                woundedArmyPriceMultiplicator = 1,
                fearlessBonus = .25f,
                braveBonus = .25f,
                rank = Bands(
                    "silverReward",
                    new()
                    {
                        leagueMove = 0,
                        gain = new()
                        {
                            saphirs = 15,
                            fAcc = 3,
                            itemRand = [new() { n = 2, r = [0] }],
                        },
                    },
                    new()
                    {
                        leagueMove = 0,
                        gain = new()
                        {
                            saphirs = 20,
                            fAcc = 4,
                            itemRand = [new() { n = 1, r = [1] }],
                        },
                    },
                    new()
                    {
                        leagueMove = 0,
                        gain = new()
                        {
                            saphirs = 25,
                            fAcc = 5,
                            itemRand = [new() { n = 2, r = [1] }],
                        },
                    },
                    new()
                    {
                        leagueMove = 0,
                        gain = new()
                        {
                            saphirs = 50,
                            fAcc = 6,
                            itemRand = [new() { n = 1, r = [2] }],
                        },
                    },
                    new()
                    {
                        leagueMove = 1,
                        woundedAllowed = false,
                        gain = new()
                        {
                            saphirs = 100,
                            fAcc = 7,
                            itemRand = [new() { n = 2, r = [2] }],
                        },
                    },
                    new()
                    {
                        leagueMove = 1,
                        woundedAllowed = false,
                        gain = new()
                        {
                            saphirs = 200,
                            fAcc = 8,
                            itemRand = [new() { n = 1, r = [3] }],
                        },
                    }
                ),
            },
            new()
            {
                index = 2,
                woundedArmyPriceMultiplicator = 1,
                fearlessBonus = 0,
                braveBonus = 0,
                rank = Bands(
                    "goldReward",
                    new()
                    {
                        leagueMove = -1,
                        gain = new()
                        {
                            wmDay = 1,
                            sd = 15,
                            fAcc = 5,
                            itemRand = [new() { n = 2, r = [1] }],
                        },
                    },
                    new()
                    {
                        leagueMove = -1,
                        gain = new()
                        {
                            wmDay = 2,
                            sd = 25,
                            fAcc = 6,
                            itemRand = [new() { n = 1, r = [2] }],
                        },
                    },
                    new()
                    {
                        leagueMove = 0,
                        gain = new()
                        {
                            wmDay = 3,
                            sd = 50,
                            fAcc = 7,
                            itemRand = [new() { n = 2, r = [2] }],
                        },
                    },
                    new()
                    {
                        leagueMove = 0,
                        gain = new()
                        {
                            wmDay = 7,
                            sd = 100,
                            fAcc = 8,
                            itemRand = [new() { n = 1, r = [3] }],
                        },
                    },
                    new()
                    {
                        leagueMove = 0,
                        woundedAllowed = false,
                        gain = new()
                        {
                            wmDay = 10,
                            sd = 150,
                            fAcc = 9,
                            itemRand = [new() { n = 2, r = [3] }],
                        },
                    },
                    new()
                    {
                        leagueMove = 0,
                        woundedAllowed = false,
                        gain = new()
                        {
                            wmDay = 15,
                            sd = 250,
                            fAcc = 10,
                            itemRand = [new() { n = 1, r = [4] }],
                        },
                    }
                ),
            },
        ];

    /// <summary>
    /// Completes the bands of one league. They must come from the widest to the best, as their
    /// position alone decides share and type. Six are expected: a seventh would run past the end of
    /// the shares and throw, and with five the last would get .06 instead of .01, so nobody would
    /// be in a top 1 percent band.
    /// </summary>
    static LeagueRank[] Bands(string name, params LeagueRank[] bands)
    {
        // The index serves as band number for both values, so moving a band in the list changes
        // its share and its type together.
        for (int i = 0; i < bands.Length; i++)
        {
            // Whatever share a literal might set is overwritten here; to change a share, change
            // the table above, which all three leagues use.
            bands[i].percent = shares[i];
            // Each band needs a gain, or this line throws. The type joins the league's prefix and
            // the band number, so the third band of the last league becomes goldReward2 and its
            // best one goldReward5.
            bands[i].gain!.type = name + i;
        }
        // The same array and the same bands come back, changed in place. That is harmless to other
        // callers because the literals are created anew for each call.
        return bands;
    }
}
