namespace Vardholm.Client;

/// <summary>The boards of the running season.</summary>
public enum LeaderBoardType
{
    /// <summary>The best by valour.</summary>
    PLAYER,

    /// <summary>By valour, around the player.</summary>
    MYPLAYER,
    CLAN,
    PRESTIGE,
}
