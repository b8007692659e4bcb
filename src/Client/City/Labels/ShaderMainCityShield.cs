using System.Numerics;

namespace Vardholm.Client;

/// <summary>Tints the dome over a main city. Foreign courts cannot be attacked, and theirs is plain to see; others only shimmer.</summary>
static class ShaderMainCityShield
{
    static readonly Vector4 shimmer = new(1, 1, 1, .4f),
        enemy = new(1, .26f, .26f, .8f),
        ally = new(Relation.Ally.Color(), .8f);

    public static Vector4 ChangeShield(Relation whose) =>
        whose switch
        {
            Relation.Ally => ally,
            Relation.Enemy => enemy,
            _ => shimmer,
        };
}
