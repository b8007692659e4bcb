/*
 * Gives each single kind a bit of its own, so that one mask can name several.
 */
namespace Vardholm.Client;

/// <summary>Who a part suits.</summary>
[Flags]
public enum RaceMask
{
    None = 0,
    Human = 1,
    FemaleHuman = 2,
    Lion = 4,
    FemaleLion = 8,
    Tiger = 16,
    FemaleTiger = 32,
    Panther = 64,
    FemalePanther = 128,
    Cheetah = 256,
    FemaleCheetah = 512,

    Humans = Human | FemaleHuman,
    Tigers = Tiger | FemaleTiger,
    Panthers = Panther | FemalePanther,
    Cheetahs = Cheetah | FemaleCheetah,
    Females = FemaleHuman | FemaleLion | FemaleTiger | FemalePanther | FemaleCheetah,
    /// <summary>
    /// 4 + 8 + 48 + 192 + 768 = 1020, which is All (1023) without Humans (3).
    /// </summary>
    Cats = Lion | FemaleLion | Tigers | Panthers | Cheetahs,
    All = Humans | Cats,
}
