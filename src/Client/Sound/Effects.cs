/*
 * Maps the key of each effect to a function that builds its Wave, so filling the table renders no
 * sound yet. A recipe starts a Tape of a given length, adds instruments at times counted from its
 * start, and ends with Finish, which takes a room and a level. Families of similar sounds share
 * methods: Growth yields whole entries for the table, Reveal and Chest return finished waves, and
 * Coins and Shimmer add to a tape that the caller goes on using.
 */
using static Vardholm.Client.Instruments;
using static Vardholm.Client.Materials;

namespace Vardholm.Client;

/// <summary>The short sounds, each a moment on the war table: wood, leather, paper, coin and small bells. Rarer things ring longer and brighter.</summary>
static class Effects
{
    /// <summary>
    /// Pitches in hertz. 740 and 1480 are F sharp in standard tuning, so D, F and A together make a
    /// D major chord. Halving a value goes down an octave: D5 / 2 is about 293.7.
    /// </summary>
    const float D5 = 587.3f,
        F5 = 740,
        A5 = 880,
        D6 = 1174.7f,
        F6 = 1480,
        A6 = 1760,
        D7 = 2349.3f;

    /// <summary>The fanfare of a new level ends in a chord, on which the panel lets the shield land.</summary>
    public const float LastChord = 1.4f;

    /// <summary>
    /// The small room serves the short, dry sounds, the large one the fanfares, fights and chests
    /// that may ring on.
    /// </summary>
    static readonly Room table = new(.05f, .5f),
        hall = new(.14f, 1.8f);

    /// <summary>
    /// The entries of Growth go in first, then those below. The index form replaces an entry with
    /// the same key instead of throwing, so a clash of names would pass unnoticed.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Wave>> All = new Dictionary<string, Func<Wave>>(Growth())
    {
        // Heard a thousand times a day: quiet and dry
        [Sounds.EachTap] = () => new Tape(.16).Add(0, Wood(820)).Finish(table, .22f),
        [Sounds.EachTapButton] = () => new Tape(.2).Add(0, Wood(540)).Add(.004, Leather(), .8f).Finish(table, .32f),
        [Sounds.Popup] = () => new Tape(.45).Add(0, Paper(.2), .8f).Add(.13, Wood(390), .9f).Finish(table, .4f),
        [Sounds.PageTurn] = () => new Tape(.4).Add(0, Paper(.28)).Finish(table, .3f),
        [Sounds.OpenCityMenu] = () =>
            new Tape(.6)
                .Add(0, Leather())
                .Add(.02, Wood(460), .6f)
                .Add(.03, Lute(D5 / 2, .2), .5f)
                .Add(.1, Lute(A5 / 2, .2), .5f)
                .Finish(table, .42f),
        [Sounds.OpenLeaderboard] = () => new Tape(.9).Add(0, Paper(.3)).Add(.2, Bell(D6, .5), .35f).Finish(table, .42f),
        [Sounds.OpenAchievement] = () => new Tape(1).Add(0, Paper(.24)).Add(.16, Bell(A5, .5), .35f).Add(.27, Bell(D6, .5), .35f).Finish(table, .42f),
        [Sounds.OpenAttack] = () => new Tape(1).Add(0, Drum(70, 1), 1.3f).Add(.06, Blade(1900), .7f, .2f).Finish(hall, .6f),
        [Sounds.OpenBundle] = () => Chest(.35, 2, [D6, F6, A6]),

        // Orders and their results
        [Sounds.Purchase] = () => Coins(new(1.2), .02, 6).Add(.34, Bell(D6, 1), .4f).Add(.42, Bell(A6, 1), .3f).Finish(table, .5f),
        [Sounds.MultiScout] = () =>
            new Tape(.9)
                .Add(0, Wood(620), .5f, -.5f)
                .Add(.08, Wood(700), .5f)
                .Add(.16, Wood(790), .5f, .5f)
                .Add(.22, Recorder(D6, .07), .3f)
                .Add(.31, Recorder(A6, .12), .3f)
                .Finish(table, .4f),
        [Sounds.Regroup] = () =>
            new Tape(1.1).Add(0, Drum(82, 1)).Add(.16, Drum(82, 1)).Add(.3, Drum(64, 1), 1.2f).Add(.3, Horn(D5 / 2, .35), .6f).Finish(hall, .55f),
        [Sounds.Battle] = () =>
            new Tape(1.1).Add(0, Blade(1700), 1, -.4f).Add(.15, Blade(2150), .8f, .4f).Add(.15, Drum(66, 1), 1.2f).Finish(hall, .6f),
        [Sounds.CityTaken] = () =>
            new Tape(2.6)
                .Add(0, Wood(180), .4f)
                .Add(0, Drum(58, 1), .9f)
                .Add(.3, Leather(), .9f)
                .Add(.35, Drum(70, 1))
                .Add(.35, Horn(A5 / 2, .14), .8f)
                .Add(.52, Horn(D5, .22), .9f)
                .Add(.78, Horn(F5, .8))
                .Add(.78, Horn(A5 / 2, .8), .5f, -.4f)
                .Add(.8, Bell(D6, 1), .35f, .4f)
                .Finish(hall, .65f),
        [Sounds.CityHeld] = () =>
            new Tape(2)
                .Add(0, Blade(1500), .3f, .4f)
                .Add(0, Wood(150), .25f)
                .Add(.04, Drum(54, 1))
                .Add(.4, Horn(D5 / 2, .2), .8f)
                .Add(.62, Horn(A5 / 2, .7), .9f)
                .Finish(hall, .6f),
        [Sounds.CityLost] = () =>
            new Tape(2.6)
                .Add(0, Drum(48, 1))
                .Add(.05, Wood(140), .25f, -.4f)
                .Add(.18, Wood(110), .25f, .3f)
                .Add(.4, Horn(D5 / 2, .35), .8f)
                .Add(.78, Horn(233, .3), .8f)
                .Add(1.12, Horn(D5 * .375f, .9), .8f)
                .Finish(hall, .55f),
        [Sounds.CampTaken] = () =>
            Coins(new(2), .5, 9).Add(0, Drum(62, 1), 1.3f).Add(.1, Wood(210), 1.1f).Add(.3, Horn(D5, .4), .7f).Finish(hall, .55f),
        [Sounds.Scouted] = () =>
            new Tape(1.2).Add(0, Recorder(A5, .08), .4f).Add(.12, Recorder(D6, .2), .4f).Add(.14, Bell(A6, .4), .2f).Finish(table, .35f),
        [Sounds.CityUpgradeDone] = () =>
            new Tape(1.8)
                .Add(0, Wood(330), 1.1f)
                .Add(.14, Wood(330), 1.1f)
                .Add(.3, Bell(D5, 1), .5f)
                .Add(.39, Bell(F5, 1), .5f)
                .Add(.48, Bell(A5, 1), .5f)
                .Add(.57, Bell(D6, 1), .6f)
                .Finish(hall, .6f),
        [Sounds.PlayerLevelUp] = () =>
            Shimmer(new(3.9), 1.6)
                .Add(0, Horn(D5 / 2, .28))
                .Add(.4, Horn(D5 / 2, .12))
                .Add(.6, Horn(A5 / 2, .6))
                .Add(LastChord, Horn(D5, 1.3), 1.1f)
                .Add(LastChord, Horn(F5 / 2, 1.3), .7f, -.4f)
                .Add(LastChord, Drum(60, 1), 1.2f)
                .Finish(hall, .75f),

        // News at the edge of the screen
        [Sounds.Achievement] = () => new Tape(1.6).Add(0, Bell(A5, 1), .5f).Add(.1, Bell(D6, 1), .5f).Add(.2, Bell(F6, 1), .5f).Finish(hall, .45f),
        [Sounds.Victory] = () =>
            new Tape(1.8).Add(0, Drum(70, 1)).Add(0, Horn(A5 / 2, .14), .8f).Add(.18, Horn(D5, .7)).Add(.2, Bell(D6, 1), .3f).Finish(hall, .6f),
        [Sounds.Defeat] = () =>
            new Tape(1.8).Add(0, Drum(58, 1), 1.2f).Add(.02, Horn(D5 / 2, .3), .8f).Add(.36, Horn(233, .8), .8f).Finish(hall, .5f),

        ["ItemAppearingCommon"] = () => Reveal(1, false),
        ["ItemAppearingRare"] = () => Reveal(2, false),
        ["ItemAppearingEpic"] = () => Reveal(3, true),
        ["ItemAppearingMythical"] = () => Reveal(4, true),
        ["ItemAppearingLegendary"] = () => Reveal(5, true),
        ["SmallChestOpenCommon"] = () => Chest(.25, 3, [D6]),
        ["SmallChestOpenRare"] = () => Chest(.35, 5, [D6, A6]),
        ["SmallChestOpenEpic"] = () => Chest(.45, 8, [D6, F6, A6, D7]),
    };

    /// <summary>A mason's hammer that climbs two octaves, without the notes that could ever sound wrong.</summary>
    static IEnumerable<KeyValuePair<string, Func<Wave>>> Growth()
    {
        // Semitones above D within one octave: the major pentatonic scale, which has no two notes
        // a semitone apart.
        int[] scale = [0, 2, 4, 7, 9];
        for (int step = 0; step < Sounds.GrowthSteps; step++)
        {
            // The whole division counts octaves and the remainder picks the note. Step 7 gives
            // octave 1 and note 4, so 16 semitones, or about 1480 Hz. Declared inside the loop, hz
            // belongs to one step; declared outside, all the functions would share the last pitch.
            float hz = D5 * MathF.Pow(2, (12 * (step / scale.Length) + scale[step % scale.Length]) / 12f);
            yield return new(
                Sounds.Growth(step + 1),
                () => new Tape(.5).Add(0, Wood(hz / 1.5f), .8f).Add(.01, Bell(hz, .25), .35f).Finish(table, .34f)
            );
        }
    }

    /// <summary>
    /// Rarity runs from 1 to 5 and drives everything: the number of bells, the length, the pitch of
    /// the knock and the final level. A value above 5 would run past the end of notes.
    /// </summary>
    static Wave Reveal(int rarity, bool shines)
    {
        float[] notes = [D5, A5, D6, F6, A6];
        // The tape grows with the bells: 1.35 long for rarity 1, 3.15 for rarity 5.
        var tape = new Tape(.9 + rarity * .45).Add(0, Leather()).Add(0, Wood(300 + rarity * 40), .7f);
        // Bells follow each other .085 apart, and the last argument alternates between -.3 and .3.
        // At rarity 5 the fifth one starts at .42.
        for (int i = 0; i < rarity; i++)
            tape.Add(.08 + i * .085, Bell(notes[i], 1), .5f, (i % 2 - .5f) * .6f);
        // Starts after the last bell: for rarity 3 that bell comes at .25 and the shimmer at .355.
        // The result can be dropped, because Shimmer adds to this same tape.
        if (shines)
            Shimmer(tape, .1 + rarity * .085);
        // The highest rarity alone gets two horns a fifth apart and a drum, all at .5, once its
        // five bells have begun.
        if (rarity == 5)
            tape.Add(.5, Horn(D5 / 2, 1.4), .6f).Add(.5, Horn(A5 / 2, 1.4), .5f, .4f).Add(.5, Drum(55, 1), 1.1f);
        return tape.Finish(hall, .4f + rarity * .07f);
    }

    /// <summary>
    /// Everything hangs on lid, the time at which the hinge ends and the wood knocks. With a lid of
    /// .45, coins start at .5 and bells at .55, .64, .73 and .82, on a tape 2.15 long, so a slower
    /// lid shifts the rest without further changes.
    /// </summary>
    static Wave Chest(double lid, int coins, float[] notes)
    {
        var tape = new Tape(lid + 1.7).Add(0, Hinge(lid), .8f).Add(lid, Wood(240), 1.2f);
        Coins(tape, lid + .05, coins);
        for (int i = 0; i < notes.Length; i++)
            tape.Add(lid + .1 + i * .09, Bell(notes[i], 1), .4f, (i % 2 - .5f) * .6f);
        return tape.Finish(hall, .55f);
    }

    /// <summary>
    /// Adds to the given tape and returns it, so that recipes can go on chaining, as Purchase and
    /// CampTaken do.
    /// </summary>
    static Tape Coins(Tape tape, double at, int count)
    {
        // Seeded with the count, so the scatter depends on the number of coins and not on chance
        // at run time. Pitch, strength, side and gap are drawn in turn from the same dice; another
        // order of draws would change the sound.
        var dice = new Dice((uint)count);
        for (int i = 0; i < count; i++, at += .03 + .05 * dice.Real())
            tape.Add(at, Coin(2900 + 1400 * dice.Real()), .5f + .3f * dice.Real(), dice.Real() - .5f);
        return tape;
    }

    /// <summary>Gold dust in the air: many tiny bells.</summary>
    static Tape Shimmer(Tape tape, double at)
    {
        // A fixed seed gives each shimmer the same pattern, wherever it starts.
        var dice = new Dice(17);
        // 1.26 is about four semitones, so the last note is near 2960, an octave above F6, and
        // stays within the chord. All are doubled again below.
        float[] notes = [D6, F6, A6, D7, D7 * 1.26f];
        // Sixteen bells .055 apart, the last at .825 after the start. Their strength falls from
        // .11 to about .018; dividing by 18 and not 16 keeps the last ones from fading to almost
        // nothing.
        for (int i = 0; i < 16; i++)
            tape.Add(at + i * .055, Bell(notes[dice.Next(notes.Length)] * 2, .3), .11f * (1 - i / 18f), dice.Real() * 1.6f - .8f);
        return tape;
    }
}
