using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>What somebody's city is to the player.</summary>
public enum Relation
{
    Neutral,
    Own,
    Ally,
    Enemy,
}

public static class Relations
{
    /// <summary>Cities of players who have left count as nobody's; their temples are still defended.</summary>
    public static Relation To(CityData city) =>
        city.isNeutral || city.GetPlayer is not { } owner ? Relation.Neutral
        : Utils.isMe(owner._id) ? Relation.Own
        : owner.IsInMyClan ? Relation.Ally
        : !city.isTemple && owner.IsAway ? Relation.Neutral
        : Relation.Enemy;

    /// <summary>Of roofs, banners and borders.</summary>
    public static Vector3 Color(this Relation relation) => colors[(int)relation];

    static readonly Vector3[] colors = [OnMap(Theme.Neutral, .3f), OnMap(Theme.Mine), OnMap(Theme.Ally), OnMap(Theme.Enemy)];

    /// <summary>Outside, in the sun, colours must be lighter to look the same.</summary>
    static Vector3 OnMap(SKColor color, float lighter = .08f) => Vector3.Lerp(ModelMaker.Rgb((uint)color), Vector3.One, lighter);
}
