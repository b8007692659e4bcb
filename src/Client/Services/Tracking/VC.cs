namespace Vardholm.Client;

/// <summary>What was paid with.</summary>
public enum VC
{
    Sapphire,
    Skydust,

    /// <summary>Vouchers for expeditions.</summary>
    Exp_Acc,
    Exp_Rrl,
    Exp_Sta,
    Exp_Res,

    /// <summary>Of an event.</summary>
    LO_Currency,
}
