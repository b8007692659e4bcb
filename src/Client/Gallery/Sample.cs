/*
 * Builds a fixed cast from names of avatar parts. Man and Woman add the prefixes and the human
 * head, so that a person is told by short words, and Person.Of gets the full names.
 */
namespace Vardholm.Client;

/// <summary>Made-up players that the screens of the gallery share.</summary>
static class Sample
{
    /// <summary>
    /// Gruk goes to Person.Of directly, because both helpers would give him a human head.
    /// </summary>
    public static readonly Person Aldwin = Man("slate", "tunic-blue", "fair", "smile", "brown", "crown", "full"),
        Isaura = Woman("rust", "tunic-red", "pale", "calm", "green", "circlet"),
        Toren = Man("moss", "jerkin", "olive", "smirk", "brown", "knot-black", "goatee"),
        Osmund = Man("plum", "robe", "honey", "stern", "grey", "sides-grey", "long"),
        Maren = Woman("sea", "ranger", "honey", "smile", "blue", "hood"),
        Sabeth = Woman("dusk", "scales", "umber", "smile", "narrow", "locks-black"),
        Rolf = Man("mountains", "fur", "freckles", "grin", "blue", "braids-red", "moustache"),
        Gruk = Person.Of("bg-flames", "arm-plate-black", "head-notched", "fur-red-tiger", "mouth-fanged-tiger", "cateyes-narrow");

    /// <summary>
    /// "slate" becomes "bg-slate" and "smile" becomes "mouth-smile-human"; a word must complete the
    /// name of a part.
    /// </summary>
    static Person Man(string back, string clothes, string skin, string mouth, string eyes, string hair, string beard) =>
        Person.Of(
            "bg-" + back,
            "arm-" + clothes,
            "head-human",
            "skin-" + skin,
            $"mouth-{mouth}-human",
            "eyes-" + eyes,
            "hair-" + hair,
            "beard-" + beard
        );

    /// <summary>
    /// Mouths have an ending of their own here, and there is no beard, so seven parts are passed
    /// instead of eight.
    /// </summary>
    static Person Woman(string back, string clothes, string skin, string mouth, string eyes, string hair) =>
        Person.Of("bg-" + back, "arm-" + clothes, "head-human", "skin-" + skin, $"mouth-{mouth}-femalehuman", "eyes-" + eyes, "hair-" + hair);
}
