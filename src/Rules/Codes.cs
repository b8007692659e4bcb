namespace Vardholm.Rules;

/// <summary>What the game server answers to an order, beside the usual codes of HTTP. They travel as its status.</summary>
public static class Codes
{
    /// <summary>Not now, or not like that.</summary>
    public const int Refused = 409;

    public const int NameTaken = 603,
        NothingToClaim = 613,
        NoPlayerYet = 624,
        WatcherRefused = 641,
        NoLevelUp = 646,
        TooLittleGold = 650;

    /// <summary>The purchase has brought its goods before; the second is for sapphires.</summary>
    public const int AlreadyGranted = 656,
        SapphiresAlreadyGranted = 657;

    /// <summary>The soldiers are not there; the answer tells how many are.</summary>
    public const int TooFewSoldiers = 680;

    public const int TooFewSapphires = 681;

    /// <summary>The order is granted, and takes the whole army.</summary>
    public const int AllMarch = 684;

    public const int TargetTooWeak = 685,
        TooEarly = 686,
        UnderAttack = 687,
        MoveRefused = 688,
        TargetGone = 694;

    /// <summary>The client is too old.</summary>
    public const int OtherVersion = 700;

    public const int GemPutBack = 724;

    /// <summary>A board that the server is still counting.</summary>
    public const int InTheMaking = 730;

    public const int SkillsRefused = 731,
        WrongPromoCode = 732,
        AlreadyTaken = 733,
        NotReached = 734,
        HealingTooDear = 735,
        NothingToHeal = 736,
        NothingToSpeedUp = 737,
        OfferOver = 738,
        SeasonOver = 777;
}
