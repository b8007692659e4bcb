/*
 * Maps each way a battle can end to its sound, word, colours and bursts of particles. BattleScene
 * fetches its look once through Of and reads it while it plays. The looks are built once from
 * shared styles and effects, so all scenes with the same end use the same objects.
 */
using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>How the end of a battle looks and sounds.</summary>
/// <param name="Key">Of the word that names it.</param>
sealed record BattleLook(string Sound, string Key, TextStyle Word, MapEffectLook Burst)
{
    static readonly TextStyle won = Theme.Display.At(58),
        lost = Theme.Display.At(54).In(Theme.LossLight);

    /// <summary>Rises from where something was lost.</summary>
    public MapEffectLook? Smoke { get; init; }

    /// <summary>Stands there where no banner does.</summary>
    public string Icon { get; init; } = "";
    public Ramp Face { get; init; } = Theme.Gold;
    public SKColor Losses { get; init; } = Theme.LossLight;

    /// <summary>
    /// Each starts from Shower and replaces only what differs: sight shrinks Size from .2 to .12
    /// but keeps the MoteTime of 1.5. Smoke shares too little with them and is built whole.
    /// </summary>
    static readonly MapEffectLook gold = Shower(new(1, .8f, .3f)) with { Motes = 44, Reach = 3.4f, Rise = 9, Fall = 9 },
        steel = Shower(new(.62f, .8f, 1)) with { Motes = 26, Reach = 3.6f, Rise = 3, Fall = 3 },
        dust = Shower(new(.86f, .74f, .56f)) with { Motes = 22, Size = .45f, Rise = 2, Fall = 1 },
        sight = Shower(new(.55f, .82f, 1)) with { Motes = 12, Size = .12f, Reach = 4, Rise = .8f, Spin = 2.5f, Rings = 2 },
        smoke =
            new("", Theme.Grey, new(.25f, .22f, .22f), 2)
            {
                Motes = 18,
                MoteTime = 1.6f,
                Size = .55f,
                Reach = 1.1f,
                Rise = 4,
                Scatter = .2f,
                Rings = 0,
            };

    /// <summary>
    /// Must stay below the styles and effects: static fields are set in the order of the text, and
    /// an entry made earlier would hold null. Scouted has no key because its sign shows a number of
    /// soldiers instead.
    /// </summary>
    static readonly Dictionary<BattleEnd, BattleLook> all = new()
    {
        [BattleEnd.CityTaken] = new(Sounds.CityTaken, "VH_VICTORY", won, gold),
        [BattleEnd.Repelled] = new(Sounds.Defeat, "VH_DEFEAT", lost, dust),
        [BattleEnd.Scouted] = new(Sounds.Scouted, "", Theme.OnMap.At(44), sight) { Icon = "eye", Face = Theme.Blue },
        [BattleEnd.CityHeld] = new(Sounds.CityHeld, "VH_VICTORY", won, steel),
        [BattleEnd.CityLost] = new(Sounds.CityLost, "VH_CITY_LOST", lost, dust) { Smoke = smoke },
        [BattleEnd.TempleLost] = new(Sounds.CityLost, "VH_DEFEAT", lost, dust) { Smoke = smoke },
        [BattleEnd.CampTaken] = new(Sounds.CampTaken, "VH_VICTORY", won, gold) { Smoke = smoke, Icon = "gold-pile" },
    };

    /// <summary>
    /// Throws for an end without an entry, so a new BattleEnd needs one here.
    /// </summary>
    public static BattleLook Of(BattleEnd end) => all[end];

    static MapEffectLook Shower(Vector3 color) =>
        new("", Theme.Gold, color, 1.6f)
        {
            MoteTime = 1.5f,
            Size = .2f,
            Scatter = .1f,
            RingTime = .6f,
        };
}
