namespace Vardholm.Client;

public enum ExpeditionState
{
    /// <summary>None is under way.</summary>
    NONE,

    /// <summary>The hero walks on.</summary>
    RUN,

    /// <summary>Hurt, the hero asks whether to go on.</summary>
    PAUSE,

    /// <summary>The hero has fallen.</summary>
    DEAD,

    /// <summary>On the way home.</summary>
    BACK,

    /// <summary>At home, with a bag to be unpacked.</summary>
    WAITCLAIM,
}
